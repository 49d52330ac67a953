import {Directory, File, Paths} from 'expo-file-system'
import {Image} from 'expo-image'
import {dismissAllNotificationsAsync} from 'expo-notifications'
import {clearSharedPayloads} from 'expo-sharing'
import {day} from '@/util/time-units'
import {uriOf} from './files'

/** It lies beside the copies, so it tells nobody more than they do. */
const list = () => new File(Paths.cache, 'cached-copies.txt')

/** What has been noted, also before this start. */
export const readCopyList = () => (list().exists ? list().textSync() : '')

export const writeCopyList = (text: string) => list().write(text)

/** Pictures that were pasted. They lie in the cache itself, named by the time and a number. */
export const findPastedPictures = () =>
  Paths.cache
    .list()
    .flatMap(({name, uri}) => (/^\d+_\d+\.(gif|jpg|png)$/.test(name) ? uri.replace('file://', '') : []))

/** An upload may have to wait for days, but no longer. */
export const isLeftOver = (path: string) => {
  const file = new File(uriOf(path))
  // Asked for its time, a folder throws. A file that was forwarded under the name ".." reads like one.
  return !file.exists || (file.modificationTime ?? 0) < Date.now() - 7 * day
}

/** Every picture that was shown is kept, a message's as well. Those that React Native draws by itself lie apart. */
const clearPictures = async () => {
  await Promise.all([Image.clearDiskCache(), Image.clearMemoryCache()])
  const others = new Directory(Paths.cache, 'image_cache')
  if (others.exists) others.delete()
}

/** What other apps have shared, with the copies of it. */
export const clearShares = () => clearSharedPayloads()

/** Of what the phone has shown to the user, and would show to the next one. */
export const clearTraces = async () => {
  await Promise.all([clearPictures(), dismissAllNotificationsAsync()])
}
