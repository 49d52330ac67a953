import type {TextInput} from 'react-native'
import type {Selection} from './text-info'

export const selectText = (field: TextInput, {end, start}: Selection) => field.setSelection(start, end)

/** A field of several lines grows with its text by itself. */
export const growing = undefined
