import type {UnfurlMapInfo} from '@/constants/protocol/calls/chat-records'
import {UnfurlType} from '@/constants/protocol/chat1/enums'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {messageIDToOrdinal} from './find-message'
import type {ConversationIDKey, MessageID} from './ids'
import type {MessageAttachment} from './records/attachment'
import type {Message, MessageType} from './records/message'
import type {MessageRequestPayment, MessageSendPayment} from './records/payments'

import type {MessageText} from './records/text'

/** Names a message among those of all conversations. */
export const getMessageKey = ({conversationIDKey, ordinal}: Message) => `${conversationIDKey}:${ordinal}`

/** Which row draws the message. */
export const getMessageRenderType = (message: Message) => {
  if (message.type !== 'attachment') return message.type
  const {attachmentType, inlineVideoPlayable} = message
  return inlineVideoPlayable && attachmentType !== 'audio'
    ? 'attachment:video'
    : `attachment:${attachmentType}`
}

export const isTextOrAttachment = (message: Message) =>
  message.type === 'text' || message.type === 'attachment'

const withoutReactions = new Set<MessageType>([
  'placeholder',
  'deleted',
  'systemJoined',
  'systemLeft',
  'journeycard',
])

export const isMessageWithReactions = (message: Message) =>
  !withoutReactions.has(message.type) && isUsable(message)

/** It is there, can be read and hasn't failed to send. */
export const isUsable = (message?: Message | null) =>
  !!message &&
  message.type !== 'deleted' &&
  !('exploded' in message && (message.exploded || message.errorReason))

export const canReplyTo = (message: Message) =>
  isTextOrAttachment(message) && !!message.id && isUsable(message)

/** It was deleted, or has exploded. */
export const isGone = (message?: Message | null) =>
  !!message && (message.type === 'deleted' || ('exploded' in message && message.exploded))

/** The message that a reply or a pin holds a copy of: as it is by now, if it is loaded. */
export const getOriginal = ({chat2}: RootState, conversationIDKey: ConversationIDKey, copy: Message) => {
  const ordinal = messageIDToOrdinal(chat2, conversationIDKey, copy.id)
  const original = ordinal ? chat2.messageMap.get(conversationIDKey)?.get(ordinal) : undefined
  return original && original.type !== 'placeholder' ? original : copy
}

export const linkFromConvAndMessage = (label: string, messageID: MessageID) =>
  `zarnith://chat/${label}/${messageID}`

export const isVideoAttachment = ({fileType}: MessageAttachment) => fileType.startsWith('video')

const laterInfo = (state: RootState, {conversationIDKey, id}: Message) =>
  state.chat2.accountsInfoMap.get(conversationIDKey)?.get(id)

const logWrongInfo = (found: string, {conversationIDKey, id, type}: Message) =>
  logger.error(
    `Found impossible type ${found} in info meant for ${type} message. convID: ${conversationIDKey} msgID: ${id}`
  )

/** What the service told last of the payment. */
export const getPaymentMessageInfo = (state: RootState, message: MessageSendPayment | MessageText) => {
  const info = laterInfo(state, message)
  if (info?.type === 'paymentInfo') return info
  if (info) logWrongInfo(info.type, message)
  return message.paymentInfo
}

/** What the service told last of the request. */
export const getRequestMessageInfo = (state: RootState, message: MessageRequestPayment) => {
  const info = laterInfo(state, message)
  if (info?.type === 'requestInfo') return info
  if (info) logWrongInfo(info.type, message)
  return message.requestInfo
}

export const isPendingPaymentMessage = (state: RootState, message?: Message | null) =>
  message?.type === 'sendPayment' && getPaymentMessageInfo(state, message)?.status === 'pending'

export const hasSuccessfulInlinePayments = (state: RootState, message: Message) =>
  message.type === 'text' &&
  !!message.inlinePaymentIDs &&
  (message.inlinePaymentSuccessful ||
    message.inlinePaymentIDs.some(id => {
      const status = state.chat2.paymentStatusMap.get(id)?.status
      return status === 'completed' || status === 'claimable'
    }))

/** The map of a shared location. */
export const getMapUnfurl = (message: Message) => {
  if (message.type !== 'text') return null
  const [first] = message.unfurls.values()
  return first?.unfurl.unfurlType === UnfurlType.generic && first.unfurl.generic.mapInfo
    ? first.unfurl.generic
    : null
}

/** It waits in the outbox, or has yet to get there. */
export const isUnsent = (message: Message) => !message.id && 'outboxID' in message && !!message.outboxID

/** The service hasn't told of it yet, and may be out of reach. */
export const isSending = (message: Message) => 'isSending' in message && !!message.isSending

/** It follows whoever shares it, until that ends. */
export const isLivePlace = ({isLiveLocationDone, liveLocationEndTime}: UnfurlMapInfo) =>
  !!liveLocationEndTime && !isLiveLocationDone

const withoutPopup = new Set<MessageType>([
  'deleted',
  'placeholder',
  'systemCreateTeam',
  'systemJoined',
  'systemLeft',
])

/** Whether the message has a menu. */
export const shouldShowPopup = (state: RootState, message?: Message | null) => {
  if (!message) return false
  switch (message.type) {
    case 'setChannelname':
      return message.newChannelname !== 'general'
    case 'sendPayment': {
      const status = getPaymentMessageInfo(state, message)?.status
      return !!status && status !== 'claimable' && status !== 'pending' && status !== 'canceled'
    }
    default:
      return !withoutPopup.has(message.type)
  }
}
