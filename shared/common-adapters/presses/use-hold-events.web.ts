import {useRef} from 'react'
import type {GestureResponderEvent} from 'react-native'
import usePressEvents from 'react-native-web/dist/modules/usePressEvents'
import {withoutTap} from './without-tap.web'

/** Press events whose long press is also behind a right click, the menu key and Shift+F10. */
export const useHoldEvents = ({onLongPress, ...config}: Parameters<typeof usePressEvents>[1]) => {
  const events = usePressEvents(useRef(null), {
    ...config,
    onLongPress: onLongPress && withoutTap(onLongPress),
  })
  if (!onLongPress || config.disabled) return events
  return {
    ...events,
    onContextMenu: (event: GestureResponderEvent) => {
      events.onContextMenu(event)
      // The one that comes from a finger has been taken for the long press that it is.
      if (event.defaultPrevented) return
      event.preventDefault()
      event.stopPropagation()
      onLongPress(event)
    },
    // A list also moves by itself, when something new comes. A finger that scrolls ends the touch anyway.
    onResponderTerminationRequest: (event: GestureResponderEvent) =>
      Object(event.nativeEvent).type !== 'scroll' && events.onResponderTerminationRequest(event),
  }
}
