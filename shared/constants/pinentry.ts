import type {Pinentry} from './protocol/calls/login'
import {PassphraseType} from './protocol/zarnith1/enums'

/** What the service asks the user for, outside any call of ours. */
export interface PinentryState extends Omit<Pinentry, 'features'> {
  showTyping?: {allow: boolean; label: string}
}

export const initialState: PinentryState = {prompt: '', type: PassphraseType.none, windowTitle: ''}
