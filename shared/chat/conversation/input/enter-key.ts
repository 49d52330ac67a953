import type {TextInputKeyPressEvent} from 'react-native'

/** A phone doesn't tell which keyboard a key comes from, and on its own one Enter begins a new line. */
export const sendOnEnter = (_send: () => void): ((event: TextInputKeyPressEvent) => void) | undefined =>
  undefined
