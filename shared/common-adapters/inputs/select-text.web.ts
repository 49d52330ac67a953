import type {TextInput} from 'react-native'
import type {Selection} from './text-info'

export const selectText = (field: TextInput, {end, start}: Selection) => {
  const element: unknown = field
  const canSelect = element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement
  // Fields for e-mail addresses have no selection.
  if (canSelect && element.selectionStart !== null) element.setSelectionRange(start, end)
}

export const growing = {fieldSizing: 'content', minWidth: 0}
