/*
 * Turns an operation's error into a sentence for the user. The error's own code picks the text;
 * for a failed decryption or signature check, causeOf looks for a closer reason in the error's
 * fields. What neither explains ends as the fallback, such as "Failed to decrypt text."
 */
import type {RPCError} from '@/engine/errors'
import {StatusCode} from '../protocol/zarnith1/status-code'
import type {Operation} from './operations'

const offline = 'You are offline.'
export const unknownSigner = "This message couldn't be verified, because the signing key wasn't recognized."

const hints: Partial<Record<Operation, string>> = {
  decrypt: ' Did you mean to verify it?',
  verify: ' Did you mean to decrypt it?',
}

/** Why a message couldn't be read stands in the error's second field. */
const causeOf = ({fields}: RPCError, operation: Operation) => {
  // Built on each call, because the text for a wrong message type ends with the operation's hint;
  // encrypt and sign have none and add nothing.
  const causes: Readonly<Record<number, string>> = {
    [StatusCode.scapinetworkerror]: offline,
    [StatusCode.scdecryptionkeynotfound]:
      "This message was encrypted for someone else or for a key you don't have.",
    [StatusCode.scverificationkeynotfound]: unknownSigner,
    [StatusCode.scwrongcryptomsgtype]: `This Tarnwrap format is unexpected.${hints[operation] ?? ''}`,
  }
  const field = fields?.[1]
  // The value is made a number to match the status codes. A code without an entry gives undefined,
  // which sends the caller to its fallback.
  return field?.key === 'Code' ? causes[Number(field.value)] : undefined
}

/** What to tell the user about a failed operation. */
export const getStatusCodeMessage = (error: RPCError, operation: Operation) => {
  const fallback = `Failed to ${operation} text.`
  switch (error.code) {
    case StatusCode.scapinetworkerror:
      return offline
    case StatusCode.scgeneric:
      // The generic code doesn't tell a lost network from other failures, so the message's wording
      // decides.
      return error.message.includes('API network error') ? offline : fallback
    case StatusCode.scstreamunknown:
      return operation === 'verify'
        ? 'This signed message is not in a valid Tarnwrap format. Please enter a Tarnwrap signed message.'
        : 'This ciphertext is not in a valid Tarnwrap format. Please enter Tarnwrap ciphertext.'
    case StatusCode.scdecryptionerror:
    case StatusCode.scsigcannotverify:
      return causeOf(error, operation) ?? fallback
    default:
      return fallback
  }
}

export const getWarningMessageForSBS = (assertion: string) =>
  `Note: Encrypted for "${assertion}" who is not yet a Zarnith user. One of your devices will need to be online after they join Zarnith in order for them to decrypt the message.`
