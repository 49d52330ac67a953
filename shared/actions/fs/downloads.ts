/*
 * Turns requests for downloads into calls to the file service, and its answers into actions for
 * the store. A regular download is started and left to run, while one begun from an item's menu is
 * tied to that menu by its ID and ends in the photos or in another app. What is known of them is
 * kept in `fs.downloads` and refreshed by the load actions. The end of a download is reported by
 * an action, upon which the file at its local path is handed on. `initDownloads` registers the
 * listeners, so it has to run before these actions are dispatched.
 */
import {
  createCancelDownload,
  createDismissDownload,
  createLoadedDownloadInfo,
  createLoadedDownloadStatus,
  createSaveMedia,
  createSetPathItemActionMenuDownload,
  createShareNative,
} from '@/constants/actions/fs'
import {type FsPath, getPathName} from '@/constants/fs/paths'
import {pathToZnfsPath, rpcPathToPath} from '@/constants/fs/rpc-paths'
import {downloadIsOngoing, emptyDownloadState, type FsDownloads} from '@/constants/fs/transfers'
import {
  SimpleFSSimpleFSCancelDownloadRpcPromise,
  SimpleFSSimpleFSConfigureDownloadRpcPromise,
  SimpleFSSimpleFSDismissDownloadRpcPromise,
  SimpleFSSimpleFSGetDownloadInfoRpcPromise,
  SimpleFSSimpleFSGetDownloadStatusRpcPromise,
  SimpleFSSimpleFSStartDownloadRpcPromise,
} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {androidAddCompleteDownload, fsCacheDir, fsDownloadDir} from '@/engine/native-module'
import {latestOnly} from '@/util/latest-only'
import {type ListenerApi, type ListenerHandler, listenAction} from '@/util/listener'
import {
  requestPermissionsToWrite,
  saveAttachmentToCameraRoll,
  showShareActionSheet,
} from '@/util/share-and-save'
import {noteCachedCopies} from '../platform/cached-copies'
import {orFsError, orRedbar, showRedbar} from './errors'

/**
 * The intent goes into the store beside the ID, and the verb into the words of a red bar:
 * `fs:saveMedia` gives `camera-roll`, that gives "save", and a failure reads `Couldn't save
 * "cat.png".` with its reason. `wishes` leads back from an intent to the action that a second try
 * begins with.
 */
const intents = {'fs:saveMedia': 'camera-roll', 'fs:shareNative': 'share'} as const
const verbs = {'camera-roll': 'save', share: 'share'} as const
const wishes = {'camera-roll': createSaveMedia, share: createShareNative}

const startDownload = async (api: ListenerApi, path: FsPath, isRegularDownload: boolean) => {
  // The question for permission can stay open for long, so whether the run is still wanted is
  // checked after it. If it isn't, the result is `false` and the service is not called.
  await requestPermissionsToWrite()
  return (
    api.isLive() && SimpleFSSimpleFSStartDownloadRpcPromise({isRegularDownload, path: pathToZnfsPath(path)})
  )
}

/** The open menu sees it to its end. If that has closed meanwhile, the user has changed their mind. */
const downloadForMenu: ListenerHandler<keyof typeof intents> = (_state, {payload, type}, api) =>
  orRedbar(`${verbs[intents[type]]} "${getPathName(payload.path)}"`, async () => {
    let hasClosed = false
    // The watcher has to be in place before the start, since the menu may close while permission
    // is asked for or the service is answering. An action without a `downloadID` is the sign of
    // that.
    const watching = api.fork(async ({take}) => {
      await take(action => action.type === 'fs:setPathItemActionMenuDownload' && !action.payload.downloadID)
      hasClosed = true
    })
    // Cancelled after a failure too, or the watcher would wait on for a menu that no longer
    // concerns it.
    const downloadID = await startDownload(api, payload.path, false).finally(watching.cancel)
    if (!downloadID) return
    // The service is already at work by now, so a closed menu takes two actions: one to stop the
    // transfer, one to clear its entry away.
    return hasClosed
      ? [createCancelDownload({downloadID}), createDismissDownload({downloadID})]
      : createSetPathItemActionMenuDownload({downloadID, intent: intents[type]})
  })

/**
 * The name comes from a separate call for the info. Until that has been loaded, the text says "a
 * file".
 */
const interrupted = ({info}: FsDownloads, downloadID: string) =>
  showRedbar(`The download of ${info.get(downloadID)?.filename ?? 'a file'} was interrupted.`)

const loadDownloadStatus = async ({getState}: ListenerApi) => {
  const {regularDownloadIDs, states} = await SimpleFSSimpleFSGetDownloadStatusRpcPromise()
  // The service may send no list; `new Map(undefined)` is then an empty map.
  const state = new Map(states?.map(({downloadID, ...rest}) => [downloadID, rest]))
  noteCachedCopies(
    [...state].flatMap(([id, {localPath}]) => (regularDownloadIDs?.includes(id) ? [] : localPath))
  )
  // Read after the answer has come, so that it is compared with what the store holds now, not with
  // what it held when the load began.
  const known = getState().fs.downloads
  // A service that has started anew has forgotten what it was doing.
  const lost = known.regularDownloads.filter(
    id => !state.has(id) && downloadIsOngoing(known.state.get(id) ?? emptyDownloadState)
  )
  // `known` dates from before this answer is stored, so the file names can still be found in it.
  // With A ongoing and B done in the store, an empty answer reports A alone.
  return [
    createLoadedDownloadStatus({regularDownloads: regularDownloadIDs ?? [], state}),
    ...lost.map(id => interrupted(known, id)),
  ]
}

/** A file service that has started anew knows nothing of the download, and the menu would wait for ever. */
const giveUpMenuDownload: ListenerHandler<'fs:znfsDaemonRpcStatusChanged'> = ({fs}) => {
  // This runs on each change of status, whichever it is, so the menu doesn't have to wait for a
  // new connection to be let go.
  const {downloadID} = fs.pathItemActionMenu
  if (!downloadID) return
  return [
    createSetPathItemActionMenuDownload({downloadID: null, intent: null}),
    createDismissDownload({downloadID}),
    interrupted(fs.downloads, downloadID),
  ]
}

/** A file that comes after the user has left is handed to nobody, and would stay in the cache. */
const cancelCopies: ListenerHandler<'config:logoutHandshake'> = ({fs: {downloads}}) =>
  [...downloads.state]
    .filter(([id, state]) => !downloads.regularDownloads.includes(id) && downloadIsOngoing(state))
    .map(([downloadID]) => createCancelDownload({downloadID}))

const loadDownloadInfo = async (downloadID: string) => {
  const {path, ...info} = await SimpleFSSimpleFSGetDownloadInfoRpcPromise({downloadID})
  return createLoadedDownloadInfo({downloadID, info: {...info, path: rpcPathToPath(path)}})
}

/** Every screen that shows a download reports its end, but the file is handed on only once. */
const initHandingOver = () => {
  // Both listeners below share these IDs, which are kept as long as the app runs.
  const handled = new Set<string>()

  listenAction(
    'fs:finishedDownloadWithIntent',
    ({fs}, {payload: {downloadID, downloadIntent, mimeType}}, api) => {
      const state = fs.downloads.state.get(downloadID)
      if (!state) return logger.warn('missing download', downloadID)
      // A report that comes too early leaves no mark, so the one sent after the end still gets
      // through.
      if (downloadIntent === 'none' || downloadIsOngoing(state) || handled.has(downloadID)) return
      // Marked before anything is awaited. Otherwise a second report could pass the check above
      // while the share sheet is still open.
      handled.add(downloadID)
      const info = fs.downloads.info.get(downloadID)
      const handOver = async () => {
        // A cancelled download ends without a word, but still reaches the dismissal below.
        if (state.canceled) return
        if (state.error) throw new Error(state.error)
        if (downloadIntent === 'camera-roll') await saveAttachmentToCameraRoll(state.localPath, mimeType)
        else if (!(await showShareActionSheet({filePath: state.localPath, mimeType})).completed)
          throw new Error("The file couldn't be handed to another app.")
      }
      // The dismissal follows success, cancelling and failure alike. Without the info there is no
      // path to build a wish from, so the red bar then stands without one.
      return orRedbar(
        `${verbs[downloadIntent]} ${info ? `"${info.filename}"` : 'the file'}`,
        handOver,
        info && wishes[downloadIntent]({path: info.path})
      ).finally(() => api.dispatch(createDismissDownload({downloadID})))
    }
  )

  listenAction('fs:finishedRegularDownload', async ({fs}, {payload: {downloadID, mimeType}}) => {
    const [state, info] = [fs.downloads.state.get(downloadID), fs.downloads.info.get(downloadID)]
    if (state?.canceled) return createDismissDownload({downloadID})
    if (!state || !info) return logger.warn('missing download', downloadID)
    if (!state.done || state.error || handled.has(downloadID)) return
    handled.add(downloadID)
    await androidAddCompleteDownload({
      description: `Zarnith downloaded ${info.filename}`,
      mime: mimeType,
      path: state.localPath,
      showNotification: true,
      title: info.filename,
    }).catch(() => {
      // With the mark gone, the next report tries again.
      handled.delete(downloadID)
      logger.warn('Failed to addCompleteDownload')
    })
  })
}

export const initDownloads = () => {
  const latest = latestOnly()
  listenAction('fs:download', (_state, {payload}, api) =>
    orRedbar(`download "${getPathName(payload.path)}"`, async () => {
      // The block returns nothing, so the ID is not taken for a result to be dispatched.
      await startDownload(api, payload.path, true)
    })
  )
  listenAction(['fs:shareNative', 'fs:saveMedia'], downloadForMenu)
  listenAction('fs:cancelDownload', (_state, {payload}) =>
    orRedbar('cancel the download', () => SimpleFSSimpleFSCancelDownloadRpcPromise(payload))
  )
  listenAction('config:logoutHandshake', cancelCopies)
  // Through `orFsError` a lost connection is passed over in silence, whereas a cancel that fails
  // for that reason is told to the user.
  listenAction('fs:dismissDownload', (_state, {payload}) =>
    orFsError(() => SimpleFSSimpleFSDismissDownloadRpcPromise(payload))
  )
  listenAction('fs:loadDownloadStatus', (_state, _action, api) =>
    latest(api, own => orFsError(() => loadDownloadStatus(own)))
  )
  listenAction('fs:loadDownloadInfo', (_state, {payload}) =>
    orFsError(() => loadDownloadInfo(payload.downloadID))
  )
  listenAction(
    'fs:znfsDaemonRpcStatusChanged',
    (_state, {payload}) =>
      payload.rpcStatus === 'connected' &&
      SimpleFSSimpleFSConfigureDownloadRpcPromise({
        cacheDirOverride: fsCacheDir,
        downloadDirOverride: fsDownloadDir,
      })
  )
  listenAction('fs:znfsDaemonRpcStatusChanged', giveUpMenuDownload)
  initHandingOver()
}
