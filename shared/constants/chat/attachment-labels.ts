/*
 * Turns the transfer state of an attachment into its label, and guesses from a path what kind of
 * file is being sent.
 */
import type {MessageAttachment, TransferState} from './records/attachment'

/**
 * The Record type demands a label for each state, so a new state doesn't compile until it has one.
 */
const progressLabels: Record<NonNullable<TransferState>, string> = {
  downloading: 'Downloading',
  mobileSaving: 'Saving...',
  remoteUploading: 'waiting...',
  uploading: 'Uploading',
}

export const messageAttachmentTransferStateToProgressLabel = (transferState?: TransferState) =>
  transferState ? progressLabels[transferState] : ''

export const messageAttachmentHasProgress = ({transferState}: MessageAttachment) =>
  transferState === 'uploading' || transferState === 'downloading'

/** What a file that the user is about to send looks like, by its name. */
export const pathToAttachmentType = (path: string) => {
  // A character other than a slash must precede the dot: "/tmp/a.JPG" is an image, but "/tmp/.jpg"
  // is a plain file.
  if (/[^/]\.(jpg|png|gif|jpeg|bmp)$/i.test(path)) return 'image'
  return /[^/]\.(mp4|mov|avi|mkv)$/i.test(path) ? 'video' : 'file'
}
