import type {TextInput} from 'react-native'
import type {Selection} from './text-info'

export const selectText = (field: TextInput, {end, start}: Selection) => field.setSelection(start, end)

/** The phone tells of every move of the cursor by itself. */
export const readSelection = (_field: TextInput | null): Selection | undefined => undefined

/** A field of several lines grows with its text by itself. Without a padding of its own it gets Android's. */
export const growing = {padding: 0}
