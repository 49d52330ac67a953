import {type ReactNode, useRef} from 'react'
import {Pressable, type View} from 'react-native'
import {globalMargins, globalStyles, styleSheetCreate} from '@/styles'
import {Box} from './box'
import {FloatingBox} from './floating-box'
import {useBackPress} from './use-back-press'
import {useBorrowedFocus} from './use-borrowed-focus'

interface OverlayProps {
  children?: ReactNode
  /** The user wants to leave. The overlay stays until its owner hides it. */
  onHidden?: () => void
  visible?: boolean
}

/** Dims the window and shows its children as a sheet at the bottom. */
export const Overlay = ({children, onHidden, visible = true}: OverlayProps) =>
  visible && (
    <FloatingBox hideKeyboard>
      <Sheet onHidden={onHidden}>{children}</Sheet>
    </FloatingBox>
  )

const Sheet = ({children, onHidden}: Omit<OverlayProps, 'visible'>) => {
  const styles = useStyles()
  const cover = useRef<View>(null)
  useBackPress(onHidden)
  useBorrowedFocus(cover)
  return (
    <Box ref={cover} aria-modal role="dialog" style={styles.cover} tabIndex={-1}>
      <Pressable
        aria-label="Dismiss"
        role="button"
        style={globalStyles.fillAbsolute}
        tabIndex={-1}
        onPress={onHidden}
      />
      <Box style={styles.sheet}>{children}</Box>
    </Box>
  )
}

const useStyles = styleSheetCreate(colors => ({
  cover: {
    ...globalStyles.fillAbsolute,
    backgroundColor: colors.black_50OrBlack_60,
    justifyContent: 'flex-end',
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingTop: globalMargins.xlarge,
  },
  sheet: {
    backgroundColor: colors.white,
    borderTopLeftRadius: globalMargins.small,
    borderTopRightRadius: globalMargins.small,
    // In the dark, the dimming alone doesn't show where the sheet begins.
    boxShadow: `0 0 0 1px ${colors.black_10}`,
    flexShrink: 1,
    overflow: 'hidden',
  },
}))
