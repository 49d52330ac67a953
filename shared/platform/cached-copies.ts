import {Directory, File, Paths} from 'expo-file-system'
import {Image} from 'expo-image'
import {dismissAllNotificationsAsync} from 'expo-notifications'

/** It lies beside the copies, so it tells nobody more than they do. */
const list = () => new File(Paths.cache, 'cached-copies.txt')

/** What has been noted, also before this start. */
export const readCopyList = () => (list().exists ? list().textSync() : '')

export const writeCopyList = (text: string) => list().write(text)

/** Every picture that was shown is kept, a message's as well. Those that React Native draws by itself lie apart. */
const clearPictures = async () => {
  await Promise.all([Image.clearDiskCache(), Image.clearMemoryCache()])
  const others = new Directory(Paths.cache, 'image_cache')
  if (others.exists) others.delete()
}

/** Of what the phone has shown to the user, and would show to the next one. */
export const clearTraces = async () => {
  await Promise.all([clearPictures(), dismissAllNotificationsAsync()])
}
