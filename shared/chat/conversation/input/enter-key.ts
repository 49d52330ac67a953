import type {TextInputKeyPressEvent} from 'react-native'

/** A phone doesn't tell which keyboard a key comes from, and on its own one Enter begins a new line. */
export const isToSend = (_event: TextInputKeyPressEvent) => false
