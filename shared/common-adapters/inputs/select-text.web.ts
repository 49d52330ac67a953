import type {TextInput} from 'react-native'
import type {Selection} from './text-info'

export const selectText = (field: TextInput, {end, start}: Selection) => {
  const element: unknown = field
  const canSelect = element instanceof HTMLInputElement || element instanceof HTMLTextAreaElement
  // Fields for e-mail addresses have no selection.
  if (canSelect && element.selectionStart !== null) element.setSelectionRange(start, end)
}

/** The browser doesn't tell of a cursor that has moved without a key, as by an input method. */
export const readSelection = (field: TextInput | null): Selection | undefined => {
  const element: unknown = field
  return element instanceof HTMLTextAreaElement
    ? {end: element.selectionEnd, start: element.selectionStart}
    : undefined
}

export const growing = {fieldSizing: 'content', minWidth: 0}
