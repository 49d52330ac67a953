import {type HiddenString, noText} from '@/util/hidden-string'
import {makeSubState} from '../team-building'

/** What an operation has made of its input. */
export interface CryptoOutput {
  output: HiddenString
  outputSenderFullname?: HiddenString
  outputSenderUsername?: HiddenString
  outputSigned: boolean
}

export interface CryptoOperationState extends CryptoOutput {
  bytesComplete: number
  bytesTotal: number
  errorMessage: HiddenString
  /** By the service's reports, which it need not send. A running call shows under its waiting key. */
  inProgress: boolean
  input: HiddenString
  /** "pending" between the service's report that it is done and the result. */
  outputStatus?: 'error' | 'pending' | 'success'
  /** The output belongs to the input, the recipients and the options as they are now. */
  outputValid: boolean
  warningMessage: HiddenString
}

export interface EncryptOptions {
  includeSelf: boolean
  sign: boolean
}

interface Addressing {
  meta: {
    hasRecipients: boolean
    /** Somebody was picked by an address or an account elsewhere, and may have no account here yet. */
    hasSBS: boolean
    /** The user is among the recipients. */
    hideIncludeSelf: boolean
  }
  options: EncryptOptions
  /** Assertions, in the order of their picking. */
  recipients: ReadonlyArray<string>
}

export const makeAddressing = (): Addressing => ({
  meta: {hasRecipients: false, hasSBS: false, hideIncludeSelf: false},
  options: {includeSelf: true, sign: true},
  recipients: [],
})

const makeOperationState = (): CryptoOperationState => ({
  bytesComplete: 0,
  bytesTotal: 0,
  errorMessage: noText,
  inProgress: false,
  input: noText,
  output: noText,
  outputSigned: false,
  outputValid: false,
  warningMessage: noText,
})

export const makeState = () => ({
  decrypt: makeOperationState(),
  encrypt: {...makeOperationState(), ...makeAddressing()},
  sign: makeOperationState(),
  teamBuilding: makeSubState(),
  verify: makeOperationState(),
})
