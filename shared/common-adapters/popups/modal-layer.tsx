import {type ReactNode, useRef} from 'react'
import {type StyleProp, StyleSheet, type View, type ViewStyle} from 'react-native'
import {globalStyles} from '@/styles'
import {useBorrowedFocus} from '../focus/use-borrowed-focus'
import {useBackPress} from '../keys/use-back-press'
import {Box} from '../layout/box'

interface ModalLayerProps {
  children?: ReactNode
  /** The back key or a keyboard's Escape. */
  onBack?: () => void
  style?: StyleProp<ViewStyle>
}

/** Covers what is below it, for the back key, the keyboard and screen readers, too. */
export const ModalLayer = ({children, onBack, style}: ModalLayerProps) => {
  const layer = useRef<View>(null)
  useBackPress(onBack)
  useBorrowedFocus(layer)
  return (
    <Box ref={layer} aria-modal role="dialog" style={[styles.layer, style]} tabIndex={-1}>
      {children}
    </Box>
  )
}

const styles = StyleSheet.create({
  layer: {...globalStyles.fillAbsolute, outlineStyle: 'solid', outlineWidth: 0},
})
