import {stringToDeviceType} from '@/constants/devices'
import type {
  Asset,
  AttachmentBody,
  AttachmentUploadedBody,
  TextBody,
  UIMessageValid,
  UIPaymentInfo,
} from '@/constants/protocol/calls/chat-records'
import {MessageType, TextPaymentResultTyp} from '@/constants/protocol/chat1/enums'
import type {PaymentID} from '@/constants/wallets/ids'
import {emptyList, emptyMap} from '../empty'
import {type ConversationIDKey, numberToOrdinal} from '../ids'
import {type MessageAttachment, makeMessageAttachment} from '../records/attachment'
import type {Message} from '../records/message'
import {
  makeMessagePin,
  makeMessageSetChannelname,
  makeMessageSetDescription,
  makeMessageSystemJoined,
  makeMessageSystemLeft,
} from '../records/notices'
import {makeMessageRequestPayment, makeMessageSendPayment} from '../records/payments'
import {type MessageText, makeMessageText} from '../records/text'
import {hidden, hiddenOrNull} from './hidden'
import {mentions} from './mentions'
import {uiPaymentInfoToChatPaymentInfo, uiRequestInfoToChatRequestInfo} from './payments'
import {previewSpecs} from './previews'
import {reactionMapToReactions} from './reactions'
import {uiMessageToSystemMessage} from './system'
import {skipUnknown} from './unknown'

const commonFields = (conversationIDKey: ConversationIDKey, valid: UIMessageValid) => ({
  author: valid.senderUsername,
  bodySummary: hidden(valid.bodySummary),
  botUsername: valid.botUsername || undefined,
  conversationIDKey,
  deviceName: valid.senderDeviceName,
  deviceRevokedAt: valid.senderDeviceRevokedAt || undefined,
  deviceType: stringToDeviceType(valid.senderDeviceType),
  id: valid.messageID,
  isDeleteable: valid.isDeleteable,
  ordinal: numberToOrdinal(valid.messageID),
  outboxID: valid.outboxID || undefined,
  reactions: reactionMapToReactions(valid.reactions),
  timestamp: valid.ctime,
})

const explodingFields = (valid: UIMessageValid) => ({
  exploded: valid.isEphemeralExpired,
  explodedBy: valid.explodedBy ?? '',
  exploding: valid.isEphemeral,
  explodingTime: valid.etime,
})

const writtenFields = (conversationIDKey: ConversationIDKey, valid: UIMessageValid) => ({
  decoratedText: hiddenOrNull(valid.decoratedTextBody),
  hasBeenEdited: valid.superseded,
  isEditable: valid.isEditable,
  ...mentions(valid),
  ...explodingFields(valid),
  ...commonFields(conversationIDKey, valid),
})

const sentPaymentIDs = (body: TextBody): PaymentID[] | null => {
  if (!body.payments) return null
  const ids: PaymentID[] = []
  for (const {result} of body.payments)
    if (result.resultTyp === TextPaymentResultTyp.sent && result.sent) ids.push(result.sent)
  return ids
}

const isSuccessful = ({statusDescription}: UIPaymentInfo) =>
  statusDescription === 'completed' || statusDescription === 'claimable'

const textMessage = (
  conversationIDKey: ConversationIDKey,
  valid: UIMessageValid,
  text: string,
  replyTo: Message | null,
  inlinePaymentIDs: PaymentID[] | null
): MessageText =>
  makeMessageText({
    flipGameID: valid.flipGameID ?? null,
    inlinePaymentIDs,
    inlinePaymentSuccessful: valid.paymentInfos?.some(isSuccessful) ?? false,
    replyTo,
    text: hidden(text),
    unfurls: valid.unfurls?.length ? new Map(valid.unfurls.map(unfurl => [unfurl.url, unfurl])) : emptyMap,
    ...writtenFields(conversationIDKey, valid),
  })

const attachmentMessage = (
  conversationIDKey: ConversationIDKey,
  valid: UIMessageValid,
  {object}: AttachmentBody | AttachmentUploadedBody,
  preview: Asset | null | undefined,
  transferState: MessageAttachment['transferState']
): MessageAttachment => {
  const spec = previewSpecs(preview?.metadata, object.metadata)
  const urls = valid.assetUrlInfo
  return makeMessageAttachment({
    attachmentType: spec.attachmentType,
    audioAmps: spec.audioAmps,
    audioDuration: spec.audioDuration,
    fileName: object.filename,
    fileSize: object.size,
    fileType: urls?.mimeType ?? '',
    fileURL: urls?.fullUrl ?? '',
    fileURLCached: urls?.fullUrlCached ?? false,
    inlineVideoPlayable: urls?.inlineVideoPlayable ?? false,
    isCollapsed: valid.isCollapsed,
    previewHeight: spec.height,
    previewURL: urls?.previewUrl ?? '',
    previewWidth: spec.width,
    showPlayButton: spec.showPlayButton,
    title: object.title,
    transferState,
    videoDuration: urls?.videoDuration || null,
    ...writtenFields(conversationIDKey, valid),
  })
}

/** A message that the service could read; `replyTo` is the converted message that it answers. */
export const validUIMessagetoMessage = (
  conversationIDKey: ConversationIDKey,
  valid: UIMessageValid,
  replyTo: Message | null
): Message | null => {
  const {messageBody: body} = valid
  const common = () => commonFields(conversationIDKey, valid)
  if (valid.isEphemeralExpired)
    return makeMessageText({...common(), ...explodingFields(valid), isEditable: false})

  switch (body.messageType) {
    case MessageType.text:
      return textMessage(conversationIDKey, valid, body.text.body, replyTo, sentPaymentIDs(body.text))
    case MessageType.flip:
      return textMessage(conversationIDKey, valid, body.flip.text, replyTo, null)
    case MessageType.attachment: {
      const {attachment} = body
      const preview = attachment.preview ?? attachment.previews?.[0]
      const transferState = attachment.uploaded ? null : 'remoteUploading'
      return attachmentMessage(conversationIDKey, valid, attachment, preview, transferState)
    }
    case MessageType.attachmentuploaded: {
      const {attachmentuploaded} = body
      return attachmentMessage(
        conversationIDKey,
        valid,
        attachmentuploaded,
        attachmentuploaded.previews?.[0],
        null
      )
    }
    case MessageType.join:
      return makeMessageSystemJoined({
        joiners: body.join?.joiners ?? emptyList,
        leavers: body.join?.leavers ?? emptyList,
        ...common(),
      })
    case MessageType.leave:
      return makeMessageSystemLeft(common())
    case MessageType.system:
      return body.system ? uiMessageToSystemMessage(common(), body.system, valid.decoratedTextBody) : null
    case MessageType.headline:
      return makeMessageSetDescription({...common(), newDescription: hidden(body.headline.headline)})
    case MessageType.metadata:
      return makeMessageSetChannelname({...common(), newChannelname: body.metadata.conversationTitle})
    case MessageType.pin:
      return makeMessagePin({...common(), pinnedMessageID: valid.pinnedMessageID || valid.messageID})
    case MessageType.sendpayment:
      return makeMessageSendPayment({
        paymentInfo: uiPaymentInfoToChatPaymentInfo(valid.paymentInfos),
        ...common(),
      })
    case MessageType.requestpayment:
      return makeMessageRequestPayment({
        note: hidden(valid.decoratedTextBody),
        requestID: body.requestpayment.requestID,
        requestInfo: uiRequestInfoToChatRequestInfo(valid.requestInfo),
        ...common(),
      })
    default:
      return body.messageType in MessageType ? null : skipUnknown('message type', body.messageType)
  }
}
