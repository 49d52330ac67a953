/*
 * Maps each text operation to one call of the service and brings the four different answers into
 * one shape. An entry gets the text, the waiting key and the state that its caller holds; encrypt
 * and sign take the user's name from that state. Errors are not caught here, so a refusal rejects
 * the promise and is the caller's to handle.
 */
import {getWarningMessageForSBS} from '@/constants/crypto/messages'
import type {Operation} from '@/constants/crypto/operations'
import type {CryptoOutput} from '@/constants/crypto/state'
import type {TarnwrapSender} from '@/constants/protocol/calls/crypto'
import {
  tarnwrapTarnwrapDecryptStringRpcPromise,
  tarnwrapTarnwrapEncryptStringRpcPromise,
  tarnwrapTarnwrapSignStringRpcPromise,
  tarnwrapTarnwrapVerifyStringRpcPromise,
} from '@/constants/protocol/zarnith1'
import type {RootState} from '@/reducers'
import {HiddenString} from '@/util/hidden-string'

const hide = (text?: string) => (text ? new HiddenString(text) : undefined)

/**
 * Sender fields are added for a signed result alone, since spreading `false` adds nothing. A
 * sender with a username but an empty or absent fullname gets outputSenderFullname undefined,
 * because `hide` wraps no empty text.
 */
const outputOf = (text: string, isSigned: boolean, sender: Partial<TarnwrapSender>): CryptoOutput => ({
  output: new HiddenString(text),
  outputSigned: isSigned,
  ...(isSigned && {outputSenderFullname: hide(sender.fullname), outputSenderUsername: hide(sender.username)}),
})

type Call = (
  text: string,
  waitingKey: string,
  state: RootState
) => Promise<CryptoOutput & {warningMessage?: HiddenString}>

/** What the service is asked for each operation, and what becomes of its answer. */
export const calls: Readonly<Record<Operation, Call>> = {
  decrypt: async (ciphertext, waitingKey) => {
    const {info, plaintext, signed} = await tarnwrapTarnwrapDecryptStringRpcPromise({ciphertext}, waitingKey)
    return outputOf(plaintext, signed, info.sender)
  },
  encrypt: async (plaintext, waitingKey, {config: {username}, crypto}) => {
    const {options, recipients} = crypto.encrypt
    // Without picked recipients the text goes to the user: an empty list and the username 'bob'
    // give ['bob'].
    const opts = {
      includeSelf: options.includeSelf,
      recipients: recipients.length > 0 ? recipients : [username],
      signed: options.sign,
    }
    const result = await tarnwrapTarnwrapEncryptStringRpcPromise({opts, plaintext}, waitingKey)
    // Whether the output counts as signed is taken from the option that was sent, with the user as
    // its sender.
    return {
      ...outputOf(result.ciphertext, options.sign, {username}),
      warningMessage: result.usedUnresolvedSBS
        ? new HiddenString(getWarningMessageForSBS(result.unresolvedSBSAssertion))
        : undefined,
    }
  },
  sign: async (plaintext, waitingKey, {config: {username}}) =>
    outputOf(await tarnwrapTarnwrapSignStringRpcPromise({plaintext}, waitingKey), true, {username}),
  verify: async (signedMsg, waitingKey) => {
    const {plaintext, sender, verified} = await tarnwrapTarnwrapVerifyStringRpcPromise(
      {signedMsg},
      waitingKey
    )
    return outputOf(plaintext, verified, sender)
  },
}
