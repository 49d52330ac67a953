/*
 * Types the content of a message as a union told apart by `messageType`: narrowing on it opens the
 * one field that belongs to that kind. Attachments build on `Asset` and team events on
 * `SystemBody`, while edits, deletions and finished uploads point to other messages by their ids.
 */
import type {MessageID} from '@/constants/chat/ids'
import type {MessageType, TextPaymentResultTyp} from '../../chat1'
import type {Asset} from './assets'
import type {List} from './list'
import type {SystemBody} from './system'

export type MessageBody =
  | {messageType: typeof MessageType.text; text: TextBody}
  | {messageType: typeof MessageType.flip; flip: {text: string}}
  | {messageType: typeof MessageType.attachment; attachment: AttachmentBody}
  | {messageType: typeof MessageType.attachmentuploaded; attachmentuploaded: AttachmentUploadedBody}
  | {messageType: typeof MessageType.edit; edit: EditBody}
  | {messageType: typeof MessageType.delete; delete: {messageIDs?: List<MessageID>}}
  | {messageType: typeof MessageType.join; join?: {joiners?: List<string>; leavers?: List<string>}}
  | {messageType: typeof MessageType.system; system?: SystemBody}
  | {messageType: typeof MessageType.headline; headline: {headline: string}}
  | {messageType: typeof MessageType.metadata; metadata: {conversationTitle: string}}
  | {messageType: typeof MessageType.requestpayment; requestpayment: {requestID: string}}
  | {
      /**
       * These kinds have no payload in the type, so code that narrows to one of them can read
       * nothing but the tag.
       */
      messageType:
        | typeof MessageType.none
        | typeof MessageType.tlfname
        | typeof MessageType.leave
        | typeof MessageType.deletehistory
        | typeof MessageType.reaction
        | typeof MessageType.sendpayment
        | typeof MessageType.unfurl
        | typeof MessageType.pin
    }

export interface TextBody {
  body: string
  payments?: List<{result: TextPaymentResult}>
}

/**
 * `sent` is required but `error` may be missing, so a failed payment has to be recognised by
 * `resultTyp`, not by whether there is an error text.
 */
export type TextPaymentResult =
  | {resultTyp: typeof TextPaymentResultTyp.sent; sent: string}
  | {resultTyp: typeof TextPaymentResultTyp.error; error?: string}

export interface EditBody {
  body?: string
  messageID: MessageID
}

export interface AttachmentBody {
  object: Asset
  preview?: Asset | null
  previews?: List<Asset>
  uploaded: boolean
}

export interface AttachmentUploadedBody {
  /** The message that the upload was announced with. */
  messageID: MessageID
  object: Asset
  previews?: List<Asset>
}
