/*
 * Converts a message that the service could read into its record, in two steps. First the type of
 * the body selects a maker, which fills in only what that type has. Then the fields that all
 * messages share are written straight into the new record, and texts and attachments get their
 * exploding, editing and mention fields on top. Expired exploding messages skip the first step and
 * end up as empty texts. A null from the first step means that the message has no record of its
 * own, and it ends the conversion.
 */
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
import {withoutDirectionMarks} from '@/util/directions'
import {emptyList, emptyMap} from '../empty'
import {type ConversationIDKey, numberToOrdinal} from '../ids'
import {type MessageAttachment, makeMessageAttachment} from '../records/attachment'
import type {Message, SentMessage} from '../records/message'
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
import {channelMentionToMentionsChannel, mentionsAt, mentionsChannelName} from './mentions'
import {uiPaymentInfoToChatPaymentInfo, uiRequestInfoToChatRequestInfo} from './payments'
import {previewSpecs} from './previews'
import {reactionMapToReactions} from './reactions'
import {uiMessageToSystemMessage} from './system'
import {skipUnknown} from './unknown'

/**
 * Null means that the text names no payments at all; an empty list means that it names some, but
 * none was sent. Failed ones are left out, so the list may be shorter than `body.payments`.
 */
const sentPaymentIDs = (body: TextBody): PaymentID[] | null => {
  if (!body.payments) return null
  const ids: PaymentID[] = []
  for (const {result} of body.payments)
    if (result.resultTyp === TextPaymentResultTyp.sent && result.sent) ids.push(result.sent)
  return ids
}

/**
 * 'claimable' counts as well as 'completed'.
 */
const isSuccessful = ({statusDescription}: UIPaymentInfo) =>
  statusDescription === 'completed' || statusDescription === 'claimable'

/**
 * Serves texts and flips alike. One successful payment among several is enough for
 * `inlinePaymentSuccessful`. The unfurls are keyed by URL, so of two with the same URL the later
 * one remains.
 */
const textMessage = (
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
  })

const attachmentMessage = (
  valid: UIMessageValid,
  {object}: AttachmentBody | AttachmentUploadedBody,
  preview: Asset | null | undefined,
  transferState: MessageAttachment['transferState']
): MessageAttachment => {
  // Sizes come from the preview, while the file's own metadata tells whether it is audio or video.
  const spec = previewSpecs(preview?.metadata, object.metadata)
  const urls = valid.assetUrlInfo
  // The title is compared with the raw name further down, because a title that merely repeats the
  // name repeats its direction marks too. In that case the stripped name serves as the title; a
  // title of the user's own is kept unchanged.
  const fileName = withoutDirectionMarks(object.filename)
  return makeMessageAttachment({
    attachmentType: spec.attachmentType,
    audioAmps: spec.audioAmps,
    audioDuration: spec.audioDuration,
    fileName,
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
    title: object.title === object.filename ? fileName : object.title,
    transferState,
    videoDuration: urls?.videoDuration || null,
  })
}

/** The record with what its type alone has. */
const ownMessage = (valid: UIMessageValid, replyTo: Message | null): SentMessage | null => {
  const {messageBody: body} = valid
  switch (body.messageType) {
    case MessageType.text:
      // Only a text's own body lists payments, so a flip passes null for them.
      return textMessage(valid, body.text.body, replyTo, sentPaymentIDs(body.text))
    case MessageType.flip:
      return textMessage(valid, body.flip.text, replyTo, null)
    case MessageType.attachment: {
      const {attachment} = body
      // The single `preview` goes first, and the head of `previews` is used only when that is
      // missing.
      const preview = attachment.preview ?? attachment.previews?.[0]
      // Until the upload is done, the record says 'remoteUploading'. The attachmentuploaded case
      // below has no such check and always passes null.
      return attachmentMessage(valid, attachment, preview, attachment.uploaded ? null : 'remoteUploading')
    }
    case MessageType.attachmentuploaded: {
      const {attachmentuploaded} = body
      return attachmentMessage(valid, attachmentuploaded, attachmentuploaded.previews?.[0], null)
    }
    case MessageType.join:
      return makeMessageSystemJoined({
        joiners: body.join?.joiners ?? emptyList,
        leavers: body.join?.leavers ?? emptyList,
      })
    case MessageType.leave:
      return makeMessageSystemLeft()
    case MessageType.system:
      return body.system ? uiMessageToSystemMessage(body.system, valid.decoratedTextBody) : null
    case MessageType.headline:
      return makeMessageSetDescription({newDescription: hidden(body.headline.headline)})
    case MessageType.metadata:
      return makeMessageSetChannelname({newChannelname: body.metadata.conversationTitle})
    case MessageType.pin:
      // A missing or zero `pinnedMessageID` falls back on the ID of the pin message itself.
      return makeMessagePin({pinnedMessageID: valid.pinnedMessageID || valid.messageID})
    case MessageType.sendpayment:
      // The payment info is null unless the message has exactly one payment; the record is made
      // either way.
      return makeMessageSendPayment({paymentInfo: uiPaymentInfoToChatPaymentInfo(valid.paymentInfos)})
    case MessageType.requestpayment:
      return makeMessageRequestPayment({
        note: hidden(valid.decoratedTextBody),
        requestID: body.requestpayment.requestID,
        requestInfo: uiRequestInfoToChatRequestInfo(valid.requestInfo),
      })
    default:
      // Types that the enum knows but that have no record here are skipped without a word. Only a
      // number outside the enum is logged.
      return body.messageType in MessageType ? null : skipUnknown('message type', body.messageType)
  }
}

/**
 * Changes the record in place, so it may only get one that was just made and isn't in the state
 * yet.
 */
const fillWritten = (message: MessageText | MessageAttachment, valid: UIMessageValid) => {
  message.exploded = valid.isEphemeralExpired
  message.explodedBy = valid.explodedBy ?? ''
  message.exploding = valid.isEphemeral
  message.explodingTime = valid.etime
  // Expiry overrides what the service says about editing.
  message.isEditable = valid.isEditable && !valid.isEphemeralExpired
  // What follows describes the content. An expired message keeps the defaults of its maker there,
  // so nothing of the old text or its mentions gets into the record.
  if (valid.isEphemeralExpired) return
  message.decoratedText = hiddenOrNull(valid.decoratedTextBody)
  message.hasBeenEdited = valid.superseded
  message.mentionsAt = mentionsAt(valid)
  message.mentionsChannel = channelMentionToMentionsChannel(valid.channelMention)
  message.mentionsChannelName = mentionsChannelName(valid)
}

/** A message that the service could read; `replyTo` is the converted message that it answers. */
export const validUIMessagetoMessage = (
  conversationIDKey: ConversationIDKey,
  valid: UIMessageValid,
  replyTo: Message | null
): Message | null => {
  // An expired message becomes a text whatever it was before, an attachment included, and its body
  // isn't looked at.
  const message = valid.isEphemeralExpired ? makeMessageText() : ownMessage(valid, replyTo)
  if (!message) return null
  // The record is new and nobody else's yet. Filling it in is several times as fast as spreading objects.
  message.author = valid.senderUsername
  message.bodySummary = hidden(valid.bodySummary)
  // `||` turns an empty name into undefined, so that "no bot" has a single form. The revocation
  // time and the outbox ID below are treated likewise, with 0 or an empty string as none.
  message.botUsername = valid.botUsername || undefined
  message.conversationIDKey = conversationIDKey
  message.deviceName = valid.senderDeviceName
  message.deviceRevokedAt = valid.senderDeviceRevokedAt || undefined
  message.deviceType = stringToDeviceType(valid.senderDeviceType)
  message.id = valid.messageID
  message.isDeleteable = valid.isDeleteable
  // A sent message's ordinal is its ID. Pending ones get fractions after it, so 57.001 sorts
  // between the messages 57 and 58.
  message.ordinal = numberToOrdinal(valid.messageID)
  message.outboxID = valid.outboxID || undefined
  // Reactions are content too, so an expired message keeps the default of its record.
  if (!valid.isEphemeralExpired) message.reactions = reactionMapToReactions(valid.reactions)
  message.timestamp = valid.ctime
  // This checks the type of the record, not of the body, so expired messages always pass, being
  // texts by now.
  if (message.type === 'text' || message.type === 'attachment') fillWritten(message, valid)
  return message
}
