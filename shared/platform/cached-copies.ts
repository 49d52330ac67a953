import {File, Paths} from 'expo-file-system'
import {Image} from 'expo-image'

/** It lies beside the copies, so it tells nobody more than they do. */
const list = () => new File(Paths.cache, 'cached-copies.txt')

/** What has been noted, also before this start. */
export const readCopyList = () => (list().exists ? list().textSync() : '')

export const writeCopyList = (text: string) => list().write(text)

/** Every picture that was shown is kept, a message's as well. */
export const clearPictureCache = async () => {
  await Promise.all([Image.clearDiskCache(), Image.clearMemoryCache()])
}
