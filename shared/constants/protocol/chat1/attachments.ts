/*
 * Binds each attachment request to a constant by handing its full method name to `oneShot` as the
 * module loads. The string selects the method, so its capitals must stay, as in
 * `DownloadFileAttachmentLocal`.
 */
import {oneShot} from '../stub'

export const localMakeUploadTempFileRpcPromise = oneShot('chat.1.local.makeUploadTempFile')
export const localGetUploadTempFileRpcPromise = oneShot('chat.1.local.getUploadTempFile')
export const localCancelUploadTempFileRpcPromise = oneShot('chat.1.local.cancelUploadTempFile')
export const localMakePreviewRpcPromise = oneShot('chat.1.local.makePreview')
export const localMakeAudioPreviewRpcPromise = oneShot('chat.1.local.makeAudioPreview')
export const localDownloadFileAttachmentLocalRpcPromise = oneShot('chat.1.local.DownloadFileAttachmentLocal')
export const localConfigureFileAttachmentDownloadLocalRpcPromise = oneShot(
  'chat.1.local.ConfigureFileAttachmentDownloadLocal'
)
