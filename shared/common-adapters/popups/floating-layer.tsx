import {NavigationContext} from '@react-navigation/native'
import {type ComponentProps, use, useEffect, useEffectEvent} from 'react'
import {FloatingBox} from './floating-box'
import {ModalLayer} from './modal-layer'

interface FloatingLayerProps extends ComponentProps<typeof ModalLayer> {
  hideKeyboard?: boolean
}

/** Covers the window for the screen that opened it. `onBack` says that it is to close, and its owner closes it. */
export const FloatingLayer = ({hideKeyboard, ...layer}: FloatingLayerProps) => {
  useLeaveWithScreen(layer.onBack)
  return (
    <FloatingBox hideKeyboard={hideKeyboard}>
      <ModalLayer {...layer} />
    </FloatingBox>
  )
}

/** What a link or a notification opens would lie below it. */
const useLeaveWithScreen = (onLeave?: () => void) => {
  const screen = use(NavigationContext)
  const leave = useEffectEvent(() => onLeave?.())
  useEffect(() => {
    if (!screen) return
    // What the user was asked meanwhile may open it late.
    if (!screen.isFocused()) leave()
    return screen.addListener('blur', () => leave())
  }, [screen])
}
