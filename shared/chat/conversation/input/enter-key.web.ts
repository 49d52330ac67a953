import type {TextInputKeyPressEvent} from 'react-native'

/** The window loses more height to a keyboard on the screen than to anything else. */
const hasScreenKeyboard = () => {
  const {height, scale} = window.visualViewport ?? {height: window.innerHeight, scale: 1}
  return window.innerHeight - height * scale > 100
}

// Some browsers only tell by this code that the key confirms what an input method suggests.
const isComposing = (event: KeyboardEvent) => event.isComposing || event.keyCode === 229

/** Enter on a real keyboard sends, with Shift it begins a new line. */
export const sendOnEnter = (send: () => void) => (event: TextInputKeyPressEvent) => {
  const key: unknown = event.nativeEvent
  if (!(key instanceof KeyboardEvent) || key.key !== 'Enter') return
  if (key.shiftKey || isComposing(key) || hasScreenKeyboard()) return
  event.preventDefault()
  send()
}
