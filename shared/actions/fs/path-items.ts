/*
 * Loads folder listings, the metadata of single items, path info and file contexts, and turns each
 * answer into a loaded action. A listing takes three calls tied together by one operation ID:
 * start, wait, then read. Listings and metadata are each guarded by newestSoFar per path, and
 * failures pass through orFsError.
 */
import {
  createFolderListFailed,
  createFolderListLoaded,
  createLoadedFileContext,
  createLoadedPathInfo,
  createPathItemLoaded,
} from '@/constants/actions/fs'
import {listingToPathItems, makeEntry} from '@/constants/fs/convert'
import {folderListWaitingKey, makeUUID, statWaitingKey} from '@/constants/fs/ids'
import {getPathItem} from '@/constants/fs/path-items'
import type {FsPath} from '@/constants/fs/paths'
import {pathToRPCPath, pathToZnfsPath} from '@/constants/fs/rpc-paths'
import {
  ListFilter,
  SimpleFSSimpleFSGetGUIFileContextRpcPromise,
  SimpleFSSimpleFSListRecursiveToDepthRpcPromise,
  SimpleFSSimpleFSListRpcPromise,
  SimpleFSSimpleFSReadListRpcPromise,
  SimpleFSSimpleFSStatRpcPromise,
  SimpleFSSimpleFSWaitRpcPromise,
  znfsMountGetZNFSPathInfoRpcPromise,
} from '@/constants/protocol/zarnith1'
import {convertToError} from '@/engine/errors'
import {newestSoFar} from '@/util/latest-only'
import {type ListenerApi, listenAction, UserFailure} from '@/util/listener'
import {orFsError} from './errors'

const folderList = async (api: ListenerApi, path: FsPath, recursive: boolean) => {
  const opID = makeUUID()
  const listing = {
    filter: ListFilter.filterSystemHidden,
    opID,
    path: pathToRPCPath(path),
    refreshSubscription: false,
  }
  // Even the recursive form is bounded by its depth, so it does not walk the whole tree.
  await (recursive
    ? SimpleFSSimpleFSListRecursiveToDepthRpcPromise({...listing, depth: 1})
    : SimpleFSSimpleFSListRpcPromise(listing))
  await SimpleFSSimpleFSWaitRpcPromise({opID}, folderListWaitingKey)
  const {entries} = await SimpleFSSimpleFSReadListRpcPromise({opID})
  // Read through getState after the calls have ended, because the item may have changed during the
  // wait.
  const known = getPathItem(api.getState().fs.pathItems, path)
  return createFolderListLoaded({path, pathItems: listingToPathItems(path, known, entries ?? [], recursive)})
}

/**
 * Leaves errors to its callers: the listener below wraps it in orFsError, while moveOrCopy in
 * operations.ts turns a rejection into a soft error.
 */
export const loadPathMetadata = async (path: FsPath) => {
  const entry = await SimpleFSSimpleFSStatRpcPromise(
    {path: pathToRPCPath(path), refreshSubscription: false},
    statWaitingKey
  )
  return createPathItemLoaded({path, pathItem: makeEntry(entry)})
}

export const initPathItems = () => {
  // Two separate guards, so that loading the metadata of a path does not make a running listing of
  // the same path look outdated.
  const [newestListing, newestMetadata] = [newestSoFar<FsPath>(), newestSoFar<FsPath>()]
  listenAction('fs:folderListLoad', (_state, {payload: {path, recursive}}, api) =>
    newestListing(() => orFsError(() => folderList(api, path, recursive), path), path).catch(
      (failure: unknown) => {
        // A UserFailure is thrown again with the same cause, plus an action that records the
        // failed listing for this path. Anything else goes on unchanged.
        if (!(failure instanceof UserFailure)) throw failure
        const {cause} = failure
        // No screen waits for the listing that follows a change, but it has to offer another try.
        throw new UserFailure(cause, () => createFolderListFailed({error: convertToError(cause), path}))
      }
    )
  )
  listenAction('fs:loadPathMetadata', (_state, {payload: {path}}) =>
    newestMetadata(() => orFsError(() => loadPathMetadata(path), path), path)
  )
  listenAction('fs:loadPathInfo', (_state, {payload: {path}}) =>
    orFsError(async () =>
      createLoadedPathInfo({path, pathInfo: await znfsMountGetZNFSPathInfoRpcPromise({standardPath: path})})
    )
  )
  listenAction('fs:loadFileContext', (_state, {payload: {path}}) =>
    orFsError(async () => {
      const fileContext = await SimpleFSSimpleFSGetGUIFileContextRpcPromise({path: pathToZnfsPath(path)})
      return createLoadedFileContext({fileContext, path})
    })
  )
}
