/*
 * Focuses the field at once, or does nothing while the reference is empty.
 */
import type {RefObject} from 'react'
import type {TextInput} from 'react-native'

export const focusField = (field: RefObject<TextInput | null>) => field.current?.focus()
