/*
 * Starts uploads and follows their progress. Picking only yields one upload action for each asset,
 * so each file then starts, and may fail, by itself. Progress comes in two ways: the upload status
 * is loaded on request, and the journal is polled in a loop until nothing is left to sync.
 */
import {
  createCheckZnfsDaemonRpcStatus,
  createJournalUpdate,
  createLoadedUploadStatus,
  createUpload,
} from '@/constants/actions/fs'
import {createBadgeApp} from '@/constants/actions/notifications'
import {getLocalPathName} from '@/constants/fs/local-path'
import {stringToPath} from '@/constants/fs/paths'
import {pathToZnfsPath} from '@/constants/fs/rpc-paths'
import {
  ListFilter,
  SimpleFSSimpleFSDismissUploadRpcPromise,
  SimpleFSSimpleFSGetUploadStatusRpcPromise,
  SimpleFSSimpleFSStartUploadRpcPromise,
  SimpleFSSimpleFSSyncStatusRpcPromise,
} from '@/constants/protocol/zarnith1'
import {clamp} from '@/util/clamp'
import {latestOnly} from '@/util/latest-only'
import {type ListenerApi, listenAction} from '@/util/listener'
import {launchImageLibraryAsync, parseUri} from '@/util/media-pickers'
import {noteCachedCopies} from '../platform/cached-copies'
import {orFsError, orRedbar} from './errors'
import {oneAtATime} from './one-at-a-time'

/**
 * In milliseconds. The bounds keep a near or past estimate from making a busy loop and a distant
 * one from leaving the progress stale.
 */
const [shortestPause, longestPause] = [100, 4000]

const pollJournalFlushStatusUntilDone = async ({delay, dispatch}: ListenerApi) => {
  try {
    for (;;) {
      const status = await SimpleFSSimpleFSSyncStatusRpcPromise({filter: ListFilter.filterSystemHidden})
      const syncingPaths = status.syncingPaths?.flatMap(path => stringToPath(path) ?? []) ?? []
      const {endEstimate, totalSyncingBytes} = status
      dispatch(createJournalUpdate({endEstimate: endEstimate ?? 0, syncingPaths, totalSyncingBytes}))
      // Both have to be used up, as paths can remain when the byte count is 0. The update goes out
      // before this line, so the state also gets the final empty status.
      if (totalSyncingBytes <= 0 && !syncingPaths.length) return
      dispatch(createBadgeApp({key: 'znfsUploading', on: true}))
      // The estimate is a point in time, not a duration. One that lies 1500 ms ahead waits 1500,
      // one already past waits 100, and one 10 seconds ahead or missing waits 4000.
      await delay(endEstimate ? clamp(endEstimate - Date.now(), shortestPause, longestPause) : longestPause)
    }
  } finally {
    // In the finally block, so a failed status call or an aborted delay does not leave the badge
    // on.
    dispatch(createBadgeApp({key: 'znfsUploading', on: false}))
    dispatch(createCheckZnfsDaemonRpcStatus())
  }
}

export const initUploads = () => {
  listenAction('fs:pickAndUpload', (_state, {payload: {parentPath, type}}) =>
    orRedbar('choose what to upload', async () => {
      const {assets} = await launchImageLibraryAsync(type, {quality: 1, several: true})
      return assets.map(item => createUpload({localPath: parseUri(item), parentPath}))
    })
  )
  listenAction('fs:upload', (_state, {payload: {localPath, parentPath}}) =>
    orRedbar(`upload "${getLocalPathName(localPath)}"`, async () => {
      // Also if this fails, or its user leaves meanwhile.
      noteCachedCopies([localPath])
      await SimpleFSSimpleFSStartUploadRpcPromise({
        sourceLocalPath: localPath,
        targetParentPath: pathToZnfsPath(parentPath),
      })
    })
  )
  const latest = latestOnly()
  const loadUploadStatus = async () =>
    createLoadedUploadStatus({uploadStates: (await SimpleFSSimpleFSGetUploadStatusRpcPromise()) ?? []})
  listenAction('fs:loadUploadStatus', (_state, _action, api) =>
    latest(api, () => orFsError(loadUploadStatus))
  )
  listenAction('fs:dismissUpload', (_state, {payload}) => SimpleFSSimpleFSDismissUploadRpcPromise(payload))
  // The loop asks the service afresh on each round, so a request that comes while it runs can be
  // dropped.
  const alone = oneAtATime()
  listenAction('fs:pollJournalStatus', (_state, _action, api) => alone(api, pollJournalFlushStatusUntilDone))
}
