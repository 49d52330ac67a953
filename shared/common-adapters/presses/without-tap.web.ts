import type {GestureResponderEvent} from 'react-native'
import {forgetLastTap} from '@/util/second-tap'

type PressHandler = (event: GestureResponderEvent) => void

/**
 * A long press often brings up a popup. When the finger goes up, the browser can still send a tap to what has
 * appeared below it, such as a button that follows somebody.
 */
export const withoutTap = (onLongPress: PressHandler) => (event: GestureResponderEvent) => {
  const touch = new AbortController()
  const {signal} = touch
  const end = (touchEnd: Event) => {
    touchEnd.preventDefault()
    touch.abort()
  }
  window.addEventListener('touchend', end, {capture: true, passive: false, signal})
  window.addEventListener('touchstart', () => touch.abort(), {capture: true, signal})
  forgetLastTap()
  onLongPress(event)
}
