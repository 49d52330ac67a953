/*
 * Derives what is shown about syncing: an icon for a path, for a list of folders and for the files
 * tab, and which banner applies. The functions keep no state of their own and work from the parts
 * of the state handed to them. Several conditions can hold at once, so the order of the checks
 * decides: conflicts come before uploads, and uploads before the progress of fetching.
 */
import type {PrefetchProgress} from '../protocol/calls/fs-records'
import {FilesTabBadge} from '../protocol/zarnith1/enums'
import {type PathItem, unknownPathItem} from './path-items'
import {type FsPath, getTlfPath, getTlfTypePathFromTlfType, isInTlf, isWithin, type TlfType} from './paths'
import {type FsTlfs, getTlfFromPath, type TlfEntry, type TlfList, tlfIsStuckInConflict} from './tlfs'
import type {FsUploads} from './transfers'

export interface ZnfsDaemonStatus {
  /** Whether the file service reaches its servers. */
  onlineStatus: 'offline' | 'online' | 'trying' | 'unknown'
  /** Whether we reach the file service. */
  rpcStatus: 'connected' | 'waiting'
}

export const unknownZnfsDaemonStatus: ZnfsDaemonStatus = {onlineStatus: 'unknown', rpcStatus: 'waiting'}

export type DiskSpaceStatus = 'error' | 'ok' | 'warning'

export interface OverallSyncStatus {
  diskSpaceStatus: DiskSpaceStatus
  showingBanner: boolean
  syncingFoldersProgress: PrefetchProgress
}

export const emptyOverallSyncStatus: OverallSyncStatus = {
  diskSpaceStatus: 'ok',
  showingBanner: false,
  syncingFoldersProgress: {bytesFetched: 0, bytesTotal: 0, endEstimate: 0, start: 0},
}

type UploadIcon = 'awaiting-to-upload' | 'uploading' | 'uploading-stuck'

/** A number is the share that has been fetched. */
type PathStatusIcon =
  UploadIcon | 'awaiting-to-sync' | 'local-conflict' | 'online-only' | 'synced' | 'unknown' | number

const isOffline = ({onlineStatus}: ZnfsDaemonStatus) => onlineStatus === 'offline'
const uploadIcon = (daemon: ZnfsDaemonStatus) => (isOffline(daemon) ? 'awaiting-to-upload' : 'uploading')

export const isOfflineUnsynced = (daemon: ZnfsDaemonStatus, item: PathItem, path: FsPath) =>
  isOffline(daemon) && isInTlf(path) && item.prefetchStatus.state !== 'complete'

/**
 * In partial mode a path counts when it lies within an enabled one; a folder that merely contains
 * an enabled path does not.
 */
const isPathEnabledForSync = ({syncConfig}: TlfEntry, path: FsPath) =>
  syncConfig.mode === 'partial'
    ? syncConfig.enabledPaths.some(enabled => isWithin(path, enabled))
    : syncConfig.mode === 'enabled'

export const getPathStatusIconInMergeProps = (
  daemon: ZnfsDaemonStatus,
  tlf: TlfEntry,
  item: PathItem,
  syncingPaths: ReadonlySet<FsPath>,
  path: FsPath
): PathStatusIcon => {
  // This has to be asked separately, since tlfIsStuckInConflict is true only for the server view.
  if (tlf.conflictState.type === 'manual-resolving-local-view') return 'local-conflict'
  const isStuck = tlfIsStuckInConflict(tlf)
  // The list of its kind is marked, too, and there it has to be found.
  if (isStuck && path === getTlfPath(path)) return 'uploading-stuck'
  // In a stuck folder only the paths still to be uploaded are marked as stuck; the others go on to
  // the checks below.
  if (syncingPaths.has(path)) return isStuck ? 'uploading-stuck' : uploadIcon(daemon)
  if (!isPathEnabledForSync(tlf, path)) return 'online-only'
  // Compared by identity, so another item with the same values is judged by its prefetch status
  // instead.
  if (item === unknownPathItem) return 'unknown'
  const status = item.prefetchStatus
  if (status.state === 'complete') return 'synced'
  // A total of 0 ends here, which keeps the division below from giving NaN or Infinity. With 25 of
  // 100 bytes fetched the result is 0.25, but offline the same item is shown as waiting.
  if (status.state === 'not-started' || isOffline(daemon) || !status.bytesTotal) return 'awaiting-to-sync'
  return status.bytesFetched / status.bytesTotal
}

/**
 * The caller must pass the list that belongs to the type, as nothing checks that they match. One
 * stuck folder in it outweighs any upload under way.
 */
export const getUploadIconForTlfType = (
  daemon: ZnfsDaemonStatus,
  {syncingPaths, writingToJournal}: FsUploads,
  list: TlfList,
  type: TlfType
): UploadIcon | undefined => {
  if ([...list.values()].some(tlfIsStuckInConflict)) return 'uploading-stuck'
  // Journal entries with an error are left out, so a failed write alone does not show as an
  // upload.
  const paths = [...syncingPaths, ...[...writingToJournal].flatMap(([path, {error}]) => (error ? [] : path))]
  return paths.some(path => isWithin(path, getTlfTypePathFromTlfType(type))) ? uploadIcon(daemon) : undefined
}

const tabIcons: Partial<Record<FilesTabBadge, UploadIcon>> = {
  [FilesTabBadge.awaitingUpload]: 'awaiting-to-upload',
  [FilesTabBadge.uploading]: 'uploading',
  [FilesTabBadge.uploadingStuck]: 'uploading-stuck',
}

export const getUploadIconForFilesTab = (badge: FilesTabBadge) => tabIcons[badge]

export const getMainBannerType = (
  {onlineStatus}: ZnfsDaemonStatus,
  {diskSpaceStatus, showingBanner}: OverallSyncStatus
) => {
  // Trouble with the connection hides any news about disk space. A status of 'warning' is not
  // looked at here: that banner depends on showingBanner alone.
  if (onlineStatus === 'offline') return 'offline'
  if (onlineStatus === 'trying') return 'trying-to-connect'
  if (diskSpaceStatus === 'error') return 'out-of-space'
  return showingBanner ? 'low-on-space' : 'none'
}

/** A number tells how many of the others have reset their accounts. */
export const resetBannerType = (state: {config: {username: string}; fs: {tlfs: FsTlfs}}, path: FsPath) => {
  const {resetParticipants} = getTlfFromPath(state.fs.tlfs, path)
  if (!resetParticipants.length) return 'none'
  return resetParticipants.includes(state.config.username) ? 'self' : resetParticipants.length
}
