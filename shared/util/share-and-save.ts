import logger from '@/engine/logger'
import {androidShare, androidShareText, androidUnlink} from '@/engine/native-module'
import {requestPhotoLibraryPermission, saveToPhotoLibrary} from '@/platform/photo-library'
import {neverThrowPromiseFunc} from './promises'

interface ShareRequest {
  /** Goes before the message. */
  filePath?: string
  message?: string
  mimeType: string
}

/** Offers a file or a text to the phone's other apps. It does not fail, but may not complete. */
export const showShareActionSheet = async ({filePath = '', message, mimeType}: ShareRequest) => {
  try {
    await (!filePath && message ? androidShareText(message, mimeType) : androidShare(filePath, mimeType))
    return {completed: true}
  } catch {
    return {completed: false}
  }
}

export const requestPermissionsToWrite = async () => {
  if (!(await requestPhotoLibraryPermission())) throw new Error('Unable to acquire storage permissions')
}

/** Moves a file to the phone's photos. It is gone from its path even if that fails. */
export const saveAttachmentToCameraRoll = async (path: string, mimeType: string) => {
  const log = (text: string) => logger.info(`[saveAttachmentToCameraRoll] ${text}`)
  // Without the permission the phone refuses the file itself.
  await neverThrowPromiseFunc(requestPermissionsToWrite)
  log(`Attempting to save as ${mimeType.startsWith('video') ? 'video' : 'photo'}`)
  try {
    await saveToPhotoLibrary(path)
    log('Success')
  } catch (error) {
    logger.debug('[saveAttachmentToCameraRoll] failed to save:', error)
    throw error
  } finally {
    await androidUnlink(path).catch(() => logger.warn('failed to unlink'))
  }
}
