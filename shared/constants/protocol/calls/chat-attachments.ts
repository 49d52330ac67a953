/*
 * Types the calls that prepare uploads and fetch attachments. A temporary upload file is made and
 * cancelled under an `outboxID`, while a download names its message by conversation and message id
 * and gives back the path of the file.
 */
import type {MessageID} from '@/constants/chat/ids'
import type {Call} from '../wire'
import type {TLFIdentifyBehavior} from '../zarnith1'
import type {MakePreviewResult} from './chat-records'

export interface ChatAttachmentsCalls {
  'chat.1.local.cancelUploadTempFile': Call<{outboxID: Uint8Array}>
  'chat.1.local.ConfigureFileAttachmentDownloadLocal': Call<{
    cacheDirOverride: string
    downloadDirOverride: string
  }>
  'chat.1.local.DownloadFileAttachmentLocal': Call<
    {
      conversationID: Uint8Array
      /**
       * Required like `preview`, so a caller has to choose both.
       */
      downloadToCache: boolean
      identifyBehavior: TLFIdentifyBehavior
      messageID: MessageID
      preview: boolean
    },
    {filePath: string}
  >
  /** The loudness of a recording over time becomes its picture. */
  'chat.1.local.makeAudioPreview': Call<{amps: number[]; duration: number}, MakePreviewResult>
  /** Gives the path of the file. */
  'chat.1.local.makeUploadTempFile': Call<{data: Uint8Array; filename: string; outboxID: Uint8Array}, string>
}
