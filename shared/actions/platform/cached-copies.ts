import type {MessageAttachment} from '@/constants/chat'
import {getLocalPathName} from '@/constants/fs/local-path'
import logger from '@/engine/logger'
import {androidUnlink, fsCacheDir} from '@/engine/native-module'
import {
  clearShares,
  clearTraces,
  findPastedPictures,
  isLeftOver,
  readCopyList,
  writeCopyList,
} from '@/platform/cached-copies'
import {listenAction} from '@/util/listener'

/** No path holds it. */
const separator = '\0'

const read = () => readCopyList().split(separator).filter(Boolean)

/**
 * Notes files that are to go with their user: what was fetched only to be handed on, which the other app reads when it
 * likes, and what was picked. They are noted one by one, since the cache also holds logs and what waits to be sent.
 */
export const noteCachedCopies = (paths: ReadonlyArray<string>) => {
  const copies = paths.filter(path => path.startsWith(fsCacheDir))
  if (copies.length === 0) return
  try {
    writeCopyList([...new Set([...read(), ...copies])].join(separator))
  } catch {
    logger.warn('Failed to note a cached copy')
  }
}

export const removeCachedCopy = (path: string) =>
  androidUnlink(path).catch(() => {
    logger.warn('failed to unlink')
    noteCachedCopies([path])
  })

/**
 * The phone's recorder and picker leave a file under the name that its message bears. Until the service has sent that,
 * another try may need it, and the thread goes on drawing a picture from it.
 */
export const dropSentFile = ({attachmentType, fileName}: MessageAttachment) => {
  // What is forwarded bears a name that somebody else has chosen.
  const name = getLocalPathName(fileName)
  if (attachmentType === 'audio') removeCachedCopy(`${fsCacheDir}/Audio/${name}`)
  else noteCachedCopies([`${fsCacheDir}/ImagePicker/${name}`])
}

const removeCopies = async (isDone: (path: string) => boolean) => {
  const copies = [...new Set([...read(), ...findPastedPictures()])]
  const done = new Set(copies.filter(isDone))
  writeCopyList(copies.filter(path => !done.has(path)).join(separator))
  await Promise.all([...done].map(removeCachedCopy))
}

/** The next user finds nothing in the cache that was decrypted for this one, who may also never sign out. */
export const initCachedCopies = () => {
  listenAction('common:resetStore', clearTraces)
  // Whoever only switches to another account comes back, and may still have to send what was shared or pasted.
  listenAction('common:resetStore', ({config}) => {
    if (!config.userSwitching) clearShares()
  })
  listenAction('common:resetStore', ({config}) => {
    const kept = config.userSwitching ? findPastedPictures() : []
    return removeCopies(path => !kept.includes(path))
  })
  // The phone is asked about each file, for which the first screen must not wait.
  listenAction(
    'config:loadOnStart',
    (_state, {payload}) => payload.phase === 'startupOrReloginButNotInARush' && removeCopies(isLeftOver)
  )
}
