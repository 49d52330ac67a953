/*
 * Lays a pressable over the whole cover and draws the card after it, so the card lies on top and
 * only taps on the uncovered edge reach `onClose`.
 */
import type {ReactNode} from 'react'
import {Pressable, type StyleProp, type ViewStyle} from 'react-native'
import {globalMargins, globalStyles, padding, styleSheetCreate} from '@/styles'
import {Box} from './box'

interface PopupDialogProps {
  children?: ReactNode
  /**
   * Without it a tap beside the card does nothing.
   */
  onClose?: () => void
  styleContainer?: StyleProp<ViewStyle>
  styleCover?: StyleProp<ViewStyle>
}

/** A screen that shows a card on a dark cover. A tap beside the card closes it. */
export const PopupDialog = ({children, onClose, styleContainer, styleCover}: PopupDialogProps) => {
  const styles = useStyles()
  return (
    <Box style={[styles.cover, styleCover]}>
      <Pressable
        aria-label="Dismiss"
        role="button"
        style={globalStyles.fillAbsolute}
        tabIndex={-1}
        onPress={onClose}
      />
      <Box style={[styles.card, styleContainer]}>{children}</Box>
    </Box>
  )
}

/**
 * The card grows to fill the cover, so by default the cover's padding is all that is left to tap.
 */
const useStyles = styleSheetCreate(colors => ({
  card: {backgroundColor: colors.white, borderRadius: 4, flexGrow: 1, overflow: 'hidden'},
  cover: {
    ...padding(globalMargins.small, globalMargins.large),
    backgroundColor: colors.blackOrBlack,
    flex: 1,
  },
}))
