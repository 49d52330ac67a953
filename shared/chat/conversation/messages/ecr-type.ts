import type {Message} from '@/constants/chat'
import {OutboxErrorType} from '@/constants/protocol/chat1'

/** What can be done about a message that could not be sent. */
export type EcrType = 'CANCEL' | 'EDIT_CANCEL' | 'RETRY_CANCEL'

export const getEcrType = (message: Message, you: string): EcrType | undefined => {
  if (!you || (message.type !== 'text' && message.type !== 'attachment')) return undefined
  const {errorReason, errorTyp, outboxID, submitState} = message
  const isUnsent = submitState === 'pending' || submitState === 'failed'
  const isCoinFlip = message.type === 'text' && !!message.flipGameID
  if (!errorReason || !isUnsent || isCoinFlip) return undefined
  // What has left the outbox can't be tried again.
  if (!outboxID) return 'CANCEL'
  switch (errorTyp) {
    case OutboxErrorType.toolong:
      return 'EDIT_CANCEL'
    case OutboxErrorType.minwriter:
    case OutboxErrorType.restrictedbot:
      return 'CANCEL'
    default:
      return 'RETRY_CANCEL'
  }
}
