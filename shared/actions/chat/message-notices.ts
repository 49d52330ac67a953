/*
 * Turns the service's notices about single messages into store actions: prompts to unfurl a link,
 * upload progress, and payment or request details. Each handler converts the service's IDs into
 * the store's keys and returns one action. The payment and request handlers throw instead when
 * their details can't be converted.
 */
import {
  createAttachmentUploading,
  createPaymentInfoReceived,
  createRequestInfoReceived,
  createUnfurlTogglePrompt,
} from '@/constants/actions/chat'
import {
  noConversationIDKey,
  uiPaymentInfoToChatPaymentInfo,
  uiRequestInfoToChatRequestInfo,
} from '@/constants/chat'
import {conversationIDToKey, rpcOutboxIDToOutboxID} from '@/constants/chat/ids'
import {listenAction} from '@/util/listener'

const mayBeOutdated = 'The local version may be absent or out of date.'

/** What the service tells of single messages. */
export const initMessageNotices = () => {
  listenAction('engine-gen:chat1NotifyChatChatPromptUnfurl', (_state, {payload: {params}}) =>
    createUnfurlTogglePrompt({
      conversationIDKey: conversationIDToKey(params.convID),
      domain: params.domain,
      messageID: params.msgID,
      show: true,
    })
  )
  listenAction('engine-gen:chat1NotifyChatChatAttachmentUploadStart', (_state, {payload: {params}}) =>
    createAttachmentUploading({
      conversationIDKey: conversationIDToKey(params.convID),
      outboxID: rpcOutboxIDToOutboxID(params.outboxID),
      ratio: 0.01,
    })
  )
  // The ratio is the share of bytes done: 50 of 200 gives 0.25. A total of 0 gives 0, since 0 / 0
  // would be NaN.
  listenAction('engine-gen:chat1NotifyChatChatAttachmentUploadProgress', (_state, {payload: {params}}) =>
    createAttachmentUploading({
      conversationIDKey: conversationIDToKey(params.convID),
      outboxID: rpcOutboxIDToOutboxID(params.outboxID),
      ratio: params.bytesTotal ? params.bytesComplete / params.bytesTotal : 0,
    })
  )
  listenAction('engine-gen:chat1NotifyChatChatPaymentInfo', (_state, {payload: {params}}) => {
    const {convID, info, msgID: messageID} = params
    // A payment notice may come without a conversation. It then goes out under noConversationIDKey
    // and is still told apart by its message ID.
    const conversationIDKey = convID ? conversationIDToKey(convID) : noConversationIDKey
    // The converter takes a list, so the single info is wrapped in one. Missing info skips the
    // conversion and ends in the error below.
    const paymentInfo = info && uiPaymentInfoToChatPaymentInfo([info])
    if (paymentInfo) return createPaymentInfoReceived({conversationIDKey, messageID, paymentInfo})
    throw new Error(
      `got 'NotifyChat.ChatPaymentInfo' with no valid paymentInfo for convID ${conversationIDKey} messageID: ${messageID}. ${mayBeOutdated}`
    )
  })
  listenAction('engine-gen:chat1NotifyChatChatRequestInfo', (_state, {payload: {params}}) => {
    const {convID, info, msgID: messageID} = params
    const conversationIDKey = conversationIDToKey(convID)
    const requestInfo = uiRequestInfoToChatRequestInfo(info)
    // An empty result dispatches nothing. The error names the conversation and the message, so
    // that the log shows which one lacks its details.
    if (requestInfo) return createRequestInfoReceived({conversationIDKey, messageID, requestInfo})
    throw new Error(
      `got 'NotifyChat.ChatRequestInfo' with no valid requestInfo for convID ${conversationIDKey} messageID: ${messageID}. ${mayBeOutdated}`
    )
  })
}
