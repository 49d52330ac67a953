/*
 * Wraps text in HiddenString; missing or empty text becomes the shared noText, or null where a
 * caller must notice its absence.
 */
import {HiddenString, noText} from '@/util/hidden-string'

export const hidden = (text?: string | null) => (text ? new HiddenString(text) : noText)

export const hiddenOrNull = (text?: string | null) => (text ? new HiddenString(text) : null)
