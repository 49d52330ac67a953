import type {MessageID, OutboxID} from '@/constants/chat/ids'
import type {Message} from '@/constants/chat/records/message'
import type {AttachmentViewInfo} from '@/constants/chat/state'
import type {GalleryItemTyp} from '@/constants/protocol/chat1/enums'
import {action} from '@/util/action'
import type {OfConversation, OfMessage} from './of-conversation'

/** How a message goes out. After a failure, the next attempt is to go out the same way. */
export interface Attempt {
  /** In seconds; 0 when it stays. */
  lifetime: number
  /** It may have arrived all the same, and the service takes an id only once. */
  outboxID: OutboxID
}

/** A voice message that has yet to be sent. */
export interface Recording {
  /** How loud it is over time. */
  amps: number[]
  /** Milliseconds. */
  duration: number
  path: string
  tried?: Attempt
}

/** A file to send. It has an id already when the service holds it as a temporary file. */
export interface PathAndOutboxID {
  outboxID: OutboxID | null
  path: string
  /** Of an attempt that has failed. */
  tried?: Attempt
}

// Sending them
interface Files extends OfConversation {
  paths: ReadonlyArray<PathAndOutboxID>
  /** One for each path. */
  titles: ReadonlyArray<string>
}
export const createAttachmentsUpload = action('chat2:attachmentsUpload').with<
  Files & {
    /** The name of the conversation's folder, where its meta may be missing. */
    tlfName?: string
  }
>()
export const createAttachFromDragAndDrop = action('chat2:attachFromDragAndDrop').with<Files>()
/** A picture out of the clipboard. */
export const createAttachmentPasted = action('chat2:attachmentPasted').with<
  OfConversation & {data: Uint8Array}
>()
/** It waits in the input until it is sent or discarded. */
export const createKeepRecording = action('chat2:keepRecording').with<OfConversation & Recording>()
export const createDiscardRecording = action('chat2:discardRecording').with<OfConversation & Recording>()
export const createSendAudioRecording = action('chat2:sendAudioRecording').with<OfConversation & Recording>()
export const createAttachmentUploadCanceled = action('chat2:attachmentUploadCanceled').with<{
  outboxIDs: ReadonlyArray<OutboxID>
}>()
export const createAttachmentUploading = action('chat2:attachmentUploading').with<
  OfConversation & {
    outboxID: OutboxID
    /** From 0 to 1. */
    ratio: number
  }
>()
export const createAttachmentUploaded = action('chat2:attachmentUploaded').with<OfMessage>()

// Getting them
export const createAttachmentPreviewSelect = action('chat2:attachmentPreviewSelect').with<OfMessage>()
export const createAttachmentDownload = action('chat2:attachmentDownload').with<OfMessage>()
export const createAttachmentDownloaded = action('chat2:attachmentDownloaded').with<{
  error?: string
  message: Message
  path?: string
}>()
export const createMessageAttachmentNativeShare = action('chat2:messageAttachmentNativeShare').with<{
  message: Message
}>()
export const createMessageAttachmentNativeSave = action('chat2:messageAttachmentNativeSave').with<{
  message: Message
}>()
/** Into the phone's photo library. */
export const createAttachmentMobileSave = action('chat2:attachmentMobileSave').with<OfMessage>()
export const createAttachmentMobileSaved = action('chat2:attachmentMobileSaved').with<OfMessage>()

// The conversation's media, links and documents
interface View extends OfConversation {
  viewType: GalleryItemTyp
}
/** Those older than `fromMsgID`, or the newest. */
export const createLoadAttachmentView = action('chat2:loadAttachmentView').with<
  View & {fromMsgID?: MessageID}
>()
export const createAddAttachmentViewMessage = action('chat2:addAttachmentViewMessage').with<
  View & {message: Message}
>()
export const createSetAttachmentViewStatus = action('chat2:setAttachmentViewStatus').with<
  View & {last?: boolean; status: AttachmentViewInfo['status']}
>()
export const createClearAttachmentView = action('chat2:clearAttachmentView').with<OfConversation>()
