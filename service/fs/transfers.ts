/*
 * Moves files between the phone's storage and the file trees, with a made-up pace. Starting a
 * transfer checks access, records a state under a fresh ID and returns that ID at once, while
 * download or upload goes on in the background. These change the recorded state object in place
 * and announce it, so the status calls see the progress without further bookkeeping. Downloads end
 * in deviceFiles, uploads in put. The sync status and the badge come from the journal that put
 * fills.
 */
import {randomUUID} from 'node:crypto'
import {getLocalPathName} from '@/constants/fs/local-path'
import {getPathName, pathConcat} from '@/constants/fs/paths'
import {pathToZnfsPath, rpcPathToPath} from '@/constants/fs/rpc-paths'
import {emptyDownloadState} from '@/constants/fs/transfers'
import type {RPCDownloadState, UploadState} from '@/constants/protocol/calls/fs-records'
import {FilesTabBadge, SubscriptionTopic} from '@/constants/protocol/zarnith1/enums'
import {convertToError} from '@/engine/errors'
import type {File} from '../chat/state'
import {deviceFiles} from '../device-files'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import type {World} from '../world'
import {announce} from './notices'
import {deviceEntry, put} from './operations'
import {fileAt, writableFolderAt} from './tree'

/**
 * Five steps of 300 milliseconds, so a download takes at least a second and a half.
 */
const [steps, stepTime] = [5, 300]

const step = (world: World) => new Promise<void>(resolve => world.later(stepTime, resolve))

/** "cat.png", or else "cat (1).png": nothing is written over. */
const freeName = (name: string, isTaken: (name: string) => boolean) => {
  let free = name
  // The count goes before the last extension: "archive.tar.gz" gives "archive.tar (1).gz", and
  // "notes" gives "notes (1)". Each try starts from the original name, so counts don't pile up as
  // "cat (1) (2).png".
  for (let count = 1; isTaken(free); count++) free = name.replace(/(\.[^.]*)?$/, ` (${count})$1`)
  return free
}

const download = async (world: World, state: RPCDownloadState, file: File, folder: string, name: string) => {
  for (let done = 1; done <= steps && !state.error; done++) {
    await step(world)
    // A failure is noted rather than thrown, as nobody awaits the download. This round still
    // announces it, and the loop condition then ends the work.
    await world.server('zarnith.1.remote.downloadFile').catch(error => {
      state.error = convertToError(error).message
    })
    // Asked after the waiting, since the cancelling may have come meanwhile. Nothing is saved, and
    // the handler that cancelled has made its own announcement.
    if (state.canceled) return
    state.progress = done / steps
    if (done === steps && !state.error) {
      // The name is chosen at the very end, with no wait before the file is stored. Two downloads
      // of cat.png running side by side therefore get two names.
      state.localPath = `${folder}/${freeName(name, free => deviceFiles.has(`${folder}/${free}`))}`
      state.done = true
      deviceFiles.set(state.localPath, file)
    }
    announce(world, SubscriptionTopic.downloadStatus)
  }
}

const upload = async (world: World, state: UploadState, write: () => void) => {
  announce(world, SubscriptionTopic.uploadStatus)
  try {
    await step(world)
    await world.server('zarnith.1.remote.uploadFile')
    // The target is checked again here by put, because the folder may have changed during the
    // wait. If it throws, the upload stays in the list with its error until it is dismissed.
    write()
    world.fs.uploads.delete(state.uploadID)
  } catch (error) {
    state.error = convertToError(error).message
  }
  announce(world, SubscriptionTopic.uploadStatus)
}

const cancel = ({fs}: World, downloadID: string) => {
  const state = fs.downloads.get(downloadID)?.state
  // A finished download keeps its state; its file is already on the phone.
  if (state && !state.done) state.canceled = true
}

export const transfers: Handlers = {
  'zarnith.1.SimpleFS.simpleFSCancelDownload': ({downloadID}, world) => {
    cancel(world, downloadID)
    announce(world, SubscriptionTopic.downloadStatus)
  },
  'zarnith.1.SimpleFS.simpleFSConfigureDownload': ({cacheDirOverride, downloadDirOverride}, {fs}) => {
    fs.localFolders = {cache: cacheDirOverride, downloads: downloadDirOverride}
  },
  'zarnith.1.SimpleFS.simpleFSDismissDownload': ({downloadID}, world) => {
    // Deleting the record would not stop the loop in download, which holds the state itself, so it
    // is cancelled first.
    cancel(world, downloadID)
    world.fs.downloads.delete(downloadID)
    announce(world, SubscriptionTopic.downloadStatus)
  },
  'zarnith.1.SimpleFS.simpleFSDismissUpload': ({uploadID}, world) => {
    world.fs.uploads.delete(uploadID)
    announce(world, SubscriptionTopic.uploadStatus)
  },
  'zarnith.1.SimpleFS.simpleFSGetDownloadInfo': ({downloadID}, {fs}) => {
    const info = fs.downloads.get(downloadID)?.info
    if (!info) throw refusal('scnotfound', 'There is no such download.')
    return {...info, path: pathToZnfsPath(info.path)}
  },
  'zarnith.1.SimpleFS.simpleFSGetDownloadStatus': (_params, {fs}, {me}) => {
    // A Map keeps the order of insertion, so the reversed IDs begin with the latest download,
    // while the states stay oldest first.
    const downloads = [...fs.downloads.values()].filter(({by}) => by === me)
    return {
      regularDownloadIDs: downloads
        .flatMap(({info, state}) => (info.isRegularDownload ? state.downloadID : []))
        .reverse(),
      states: downloads.map(({state}) => state),
    }
  },
  'zarnith.1.SimpleFS.simpleFSGetFilesTabBadge': (_params, {fs}) =>
    fs.journal.size ? FilesTabBadge.uploading : FilesTabBadge.none,
  'zarnith.1.SimpleFS.simpleFSGetUploadStatus': (_params, {fs}, {me}) =>
    [...fs.uploads.values()].flatMap(({by, state}) => (by === me ? state : [])),
  'zarnith.1.SimpleFS.simpleFSStartDownload': ({isRegularDownload, ...params}, world, {me}) => {
    const {downloads, localFolders} = world.fs
    const path = rpcPathToPath(params.path)
    const file = fileAt(world, path, me)
    const info = {filename: getPathName(path), isRegularDownload, path, startTime: Date.now()}
    const state = {
      ...emptyDownloadState,
      downloadID: randomUUID(),
      endEstimate: info.startTime + steps * stepTime,
    }
    downloads.set(state.downloadID, {by: me, info, state})
    announce(world, SubscriptionTopic.downloadStatus)
    // A download for the cache gets a folder named after its ID, which lets it keep its file name
    // whatever else is cached.
    const folder = isRegularDownload ? localFolders.downloads : `${localFolders.cache}/${state.downloadID}`
    download(world, state, file, folder, info.filename)
    return state.downloadID
  },
  'zarnith.1.SimpleFS.simpleFSStartUpload': ({sourceLocalPath, targetParentPath}, world, {me}) => {
    const parent = rpcPathToPath(targetParentPath)
    // Access and source are checked before anything is recorded, so these refusals reach the
    // caller directly and leave no failed upload behind.
    const {children} = writableFolderAt(world, parent, me)
    const entry = deviceEntry(sourceLocalPath, me)
    // Names promised to uploads still in the list count as taken. Of two uploads of cat.png
    // started together, the second heads for "cat (1).png".
    const coming = [...world.fs.uploads.values()].map(({state}) => rpcPathToPath(state.targetPath))
    const isTaken = (name: string) => children.has(name) || coming.includes(pathConcat(parent, name))
    const path = pathConcat(parent, freeName(getLocalPathName(sourceLocalPath), isTaken))
    const state = {canceled: false, targetPath: pathToZnfsPath(path), uploadID: randomUUID()}
    world.fs.uploads.set(state.uploadID, {by: me, state})
    upload(world, state, () => put(world, path, entry, me))
    return state.uploadID
  },
  'zarnith.1.SimpleFS.simpleFSSyncStatus': (_params, {fs}) => {
    // With an empty journal the end estimate is 0; without that first argument Math.max would give
    // minus infinity.
    const writes = [...fs.journal]
    return {
      endEstimate: Math.max(0, ...writes.map(({end}) => end)),
      syncingPaths: writes.map(({path}) => path),
      totalSyncingBytes: writes.reduce((sum, {bytes}) => sum + bytes, 0),
    }
  },
}
