/*
 * Turns the error of an unsent message into text to show with it. Codes with a sentence in the
 * table use that one, `misc` uses the service's own text, and the remaining codes show both that
 * text and the number.
 */
import type {OutboxStateError} from '@/constants/protocol/calls/chat-records'
import {OutboxErrorType} from '@/constants/protocol/chat1/enums'

/**
 * Partial, as a code may lack an entry. With the message "no route" and an unlisted code 99, the
 * result is "no route (code: 99)".
 */
const reasons: Partial<Record<OutboxErrorType, string>> = {
  [OutboxErrorType.offline]: 'disconnected from chat server',
  [OutboxErrorType.identify]: 'proofs failed for recipient user',
  [OutboxErrorType.toolong]: 'message is too long',
  [OutboxErrorType.duplicate]: 'message already sent',
  [OutboxErrorType.expired]: 'took too long to send',
  [OutboxErrorType.restrictedbot]: 'bot is restricted from sending to this conversation',
  [OutboxErrorType.minwriter]: 'not high enough team role to post in this conversation',
}

/** Why a message could not be sent. */
export const rpcErrorToString = ({message, typ}: OutboxStateError) =>
  typ === OutboxErrorType.misc
    ? message || 'unknown error'
    : (reasons[typ] ?? `${message ?? ''} (code: ${typ})`)
