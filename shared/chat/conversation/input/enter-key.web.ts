import type {TextInputKeyPressEvent} from 'react-native'

/** The window loses more height to a keyboard on the screen than to anything else. */
const hasScreenKeyboard = () => {
  const {height, scale} = window.visualViewport ?? {height: window.innerHeight, scale: 1}
  return window.innerHeight - height * scale > 100
}

// Some browsers only tell by this code that the key confirms what an input method suggests.
const isComposing = (key: KeyboardEvent) => key.isComposing || key.keyCode === 229

/** Enter on a real keyboard, which with Shift begins a new line. */
export const isToSend = ({nativeEvent}: TextInputKeyPressEvent) => {
  const key: unknown = nativeEvent
  return (
    key instanceof KeyboardEvent &&
    key.key === 'Enter' &&
    !key.shiftKey &&
    !isComposing(key) &&
    !hasScreenKeyboard()
  )
}
