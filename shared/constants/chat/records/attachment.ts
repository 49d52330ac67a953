import {emptyList} from '../empty'
import {maker} from './common'
import {type Written, written} from './written'

/** How an attachment is to be shown, as its metadata says. */
export interface PreviewSpec {
  attachmentType: 'file' | 'image' | 'audio'
  audioAmps: number[]
  /** Milliseconds. */
  audioDuration: number
  height: number
  showPlayButton: boolean
  width: number
}

/** The most loudness samples that an audio attachment carries. */
export const maxAmpsLength = 60

export type TransferState = 'uploading' | 'downloading' | 'mobileSaving' | 'remoteUploading' | null

/** A file, picture, video or voice message. */
export interface MessageAttachment extends Written {
  attachmentType: PreviewSpec['attachmentType']
  audioAmps: number[]
  audioDuration: number
  /** Where the file was saved on this device. */
  downloadPath: string | null
  fileName: string
  fileSize: number
  /** MIME type. */
  fileType: string
  /** On the service's own web server, like the preview. */
  fileURL: string
  fileURLCached: boolean
  inlineVideoPlayable: boolean
  isCollapsed: boolean
  previewHeight: number
  previewTransferState: null
  previewURL: string
  previewWidth: number
  showPlayButton: boolean
  title: string
  transferErrMsg: string | null
  /** From 0 to 1. */
  transferProgress: number
  /** 'remoteUploading': the sender's device is still at it. */
  transferState: TransferState
  type: 'attachment'
  /** As the service writes it for display. */
  videoDuration: string | null
}

export const makeMessageAttachment = maker<MessageAttachment>({
  ...written,
  attachmentType: 'file',
  audioAmps: emptyList,
  audioDuration: 0,
  downloadPath: null,
  fileName: '',
  fileSize: 0,
  fileType: '',
  fileURL: '',
  fileURLCached: false,
  inlineVideoPlayable: false,
  isCollapsed: false,
  previewHeight: 0,
  previewTransferState: null,
  previewURL: '',
  previewWidth: 0,
  showPlayButton: false,
  title: '',
  transferErrMsg: null,
  transferProgress: 0,
  transferState: null,
  type: 'attachment',
  videoDuration: null,
})
