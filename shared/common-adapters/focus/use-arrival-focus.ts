import {useEffect, useRef} from 'react'
import {AccessibilityInfo, TextInput, type View} from 'react-native'

/** The ref for a screen's header: the screen reader begins there, unless a field has taken the focus. */
export const useArrivalFocus = () => {
  const header = useRef<View>(null)
  useEffect(() => {
    if (header.current && !TextInput.State.currentlyFocusedInput())
      AccessibilityInfo.sendAccessibilityEvent(header.current, 'focus')
  }, [])
  return header
}
