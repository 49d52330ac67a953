/*
 * Lays out a modal with a centred body above a full-width column of buttons, leaving content,
 * buttons and exit behaviour to the caller.
 */
import type {ReactNode} from 'react'
import type {StyleProp, ViewStyle} from 'react-native'
import {Box2, ButtonBar, Modal, useModalHeaderTitleAndCancel} from '@/common-adapters'
import {globalMargins, styleSheetCreate} from '@/styles'

interface Props {
  banner?: ReactNode
  bottomButtons: ReactNode
  children: ReactNode
  containerStyle?: StyleProp<ViewStyle>
  /**
   * Reaches only the header hook, so a caller that must also block `bottomButtons` has to disable
   * them itself.
   */
  isLocked?: boolean
  onExit: () => void
}

/** The frame of both steps of removing an account. */
export const WalletPopup = ({banner, bottomButtons, children, containerStyle, isLocked, onExit}: Props) => {
  const styles = useStyles()
  return (
    <Modal
      backgroundStyle={containerStyle}
      banners={banner}
      header={useModalHeaderTitleAndCancel('', onExit, isLocked)}
    >
      <Box2 centerChildren direction="vertical" gap="small" style={styles.body}>
        {children}
      </Box2>
      <ButtonBar fullWidth direction="column" style={styles.buttons}>
        {bottomButtons}
      </ButtonBar>
    </Modal>
  )
}

/**
 * `flexGrow` lets the body take up spare height, which keeps short content from leaving the
 * buttons directly beneath it.
 */
const useStyles = styleSheetCreate(() => ({
  body: {flexGrow: 1, padding: globalMargins.medium},
  buttons: {paddingBottom: globalMargins.xtiny, paddingHorizontal: globalMargins.small},
}))
