/*
 * Boils one message and the store around it down to the flags that its row is drawn from. The
 * message is looked up first, then whether the thread is centred on it or it is being edited, and
 * the result mixes these. WrapperMessage selects this with a shallow comparison, so a field
 * holding a new object or array on each call would redraw the row after every store change.
 */
import {
  type ConversationIDKey,
  canReplyTo,
  getMessage,
  getMessageCenterOrdinal,
  hasSuccessfulInlinePayments,
  isPendingPaymentMessage,
  isTextOrAttachment,
  type Ordinal,
} from '@/constants/chat'
import type {RootState} from '@/reducers'
import {getEcrType} from './ecr-type'

/** Plain values only, so that nothing but a change that shows draws the row again. */
export const getWrapperState = (state: RootState, conversationIDKey: ConversationIDKey, ordinal: Ordinal) => {
  const message = getMessage(state, conversationIDKey, ordinal)
  // With no message there are no flags at all, and the caller has to cope through defaults and
  // checks for falsy values.
  if (!message) return {}
  const {author, botUsername, id} = message
  // Other kinds of message get an empty object here, which leaves all three undefined and the
  // flags that rest on them falsy.
  const {exploded, exploding, submitState} = isTextOrAttachment(message) ? message : {}
  const center = getMessageCenterOrdinal(state, conversationIDKey)
  const isCentered = center?.ordinal === ordinal && center.highlightMode !== 'none'
  const isEditing = state.chat2.editingMap.get(conversationIDKey) === ordinal
  // From this device: it keeps the place that it had before the service numbered it.
  const youSent = author === state.config.username && id !== ordinal
  const isVideo = message.type === 'attachment' && message.inlineVideoPlayable
  return {
    botname: botUsername === author ? undefined : botUsername,
    canReply: canReplyTo(message),
    ecrType: getEcrType(message, state.config.username),
    exploding: exploding || exploded,
    hasBeenEdited: 'hasBeenEdited' in message && message.hasBeenEdited && !exploded,
    hasReactions: 'reactions' in message && !!message.reactions?.size,
    isEditing,
    isHighlighted: isCentered || isEditing,
    isOnItsWay: submitState === 'pending',
    isPendingPayment: isPendingPaymentMessage(state, message),
    showCoinsIcon: hasSuccessfulInlinePayments(state, message),
    showExplodingCountdown: exploding && !exploded && submitState !== 'failed',
    showRevoked: 'deviceRevokedAt' in message && !!message.deviceRevokedAt,
    showSendIndicator: youSent && !!submitState && !exploded && !isVideo,
    youSent,
  }
}
