/*
 * Declares the actions of the cryptographic forms: filling one in, running it and hearing how it
 * went. Most payloads name their `Operation`, which keeps the input, progress and outcome of one
 * form apart from those of another. A run carries no text, so the input has to be set before it.
 * It is answered by a separate success or error action.
 */
import type {Operation} from '@/constants/crypto/operations'
import type {CryptoOutput, EncryptOptions} from '@/constants/crypto/state'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'

interface OfOperation {
  operation: Operation
}

// The form
export const createSetInput = action('crypto:setInput').with<OfOperation & {value: HiddenString}>()
export const createClearInput = action('crypto:clearInput').with<OfOperation>()
export const createSetRecipients = action('crypto:setRecipients').with<{
  hasSBS: boolean
  recipients: ReadonlyArray<string>
}>()
export const createClearRecipients = action('crypto:clearRecipients')
/**
 * The options are partial: a payload with one field says nothing about the others, which is
 * different from turning them off.
 */
export const createSetEncryptOptions = action('crypto:setEncryptOptions').with<{
  hideIncludeSelf?: boolean
  options: Partial<EncryptOptions>
}>()
/** Forgets all of an operation, and the result that may still come. */
export const createResetOperation = action('crypto:resetOperation').with<OfOperation>()

// Running
export const createRunTextOperation = action('crypto:runTextOperation').with<OfOperation>()
/**
 * The input travels with the output, so a result can be compared with what the form holds by then.
 */
export const createOnOperationSuccess = action('crypto:onOperationSuccess').with<
  CryptoOutput & OfOperation & {input: HiddenString; warningMessage?: HiddenString}
>()
export const createOnOperationError = action('crypto:onOperationError').with<
  OfOperation & {errorMessage: HiddenString}
>()

// What the service reports meanwhile
export const createTarnwrapStart = action('crypto:tarnwrapStart').with<OfOperation>()
export const createTarnwrapProgress = action('crypto:tarnwrapProgress').with<
  OfOperation & {bytesComplete: number; bytesTotal: number}
>()
export const createTarnwrapDone = action('crypto:tarnwrapDone').with<OfOperation>()
