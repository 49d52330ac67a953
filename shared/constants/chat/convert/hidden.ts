import {HiddenString} from '@/util/hidden-string'
import {noText} from '../records/common'

export const hidden = (text?: string | null) => (text ? new HiddenString(text) : noText)

export const hiddenOrNull = (text?: string | null) => (text ? new HiddenString(text) : null)
