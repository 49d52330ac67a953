import type {OutboxErrorType} from '@/constants/protocol/chat1/enums'
import type {ConversationIDKey, Ordinal, OutboxID} from './ids'
import {type MessageAttachment, makeMessageAttachment, type PreviewSpec} from './records/attachment'

/** Sorts a message after the one it was written after, and before the next one of the service. */
export const nextFractionalOrdinal = (ordinal: Ordinal): Ordinal => ordinal + 0.001

export const makePendingAttachmentMessage = (
  conversationIDKey: ConversationIDKey,
  author: string,
  getLastOrdinal: () => Ordinal,
  title: string,
  fileName: string,
  previewURL: string,
  previewSpec: PreviewSpec,
  outboxID: OutboxID,
  ordinal?: Ordinal,
  errorReason?: string,
  errorTyp?: OutboxErrorType,
  exploding = false
): MessageAttachment =>
  makeMessageAttachment({
    attachmentType: previewSpec.attachmentType,
    audioAmps: previewSpec.audioAmps,
    audioDuration: previewSpec.audioDuration,
    author,
    conversationIDKey,
    errorReason,
    errorTyp,
    exploding,
    fileName,
    inlineVideoPlayable: previewSpec.showPlayButton,
    ordinal: ordinal || nextFractionalOrdinal(getLastOrdinal()),
    outboxID,
    previewHeight: previewSpec.height,
    previewURL,
    previewWidth: previewSpec.width,
    showPlayButton: previewSpec.showPlayButton,
    submitState: errorReason === undefined ? 'pending' : 'failed',
    timestamp: Date.now(),
    title,
    transferState: errorReason ? null : 'uploading',
  })
