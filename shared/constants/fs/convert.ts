/*
 * Turns the file service's records into the app's own. rpcFolderToTlf converts a top-level folder
 * with its conflict and sync state, while listingToPathItems converts a directory listing into
 * pairs of path and item, using makeEntry for each entry. Absent optional fields become defaults
 * here, so that later code needn't test for them.
 */
import type {
  RPCConflictState,
  RPCDirent,
  RPCFolder,
  RPCPath,
  RPCSyncConfig,
} from '../protocol/calls/fs-records'
import {
  ConflictStateType,
  DirentType,
  FolderSyncMode,
  PathType,
  PrefetchStatus,
} from '../protocol/zarnith1/enums'
import {tlfToPreferredOrder} from './folder-names'
import {emptyFolder, type PathItem, prefetchComplete, prefetchNotStarted} from './path-items'
import {
  defaultPath,
  type FsPath,
  getPathName,
  isInTlf,
  pathConcat,
  type TlfType,
  tlfTypeAndNameToPath,
} from './paths'
import {rpcFolderTypeToTlfType, rpcPathToPath} from './rpc-paths'
import {
  type ConflictState,
  makeTlf,
  type TlfEntry,
  type TlfSyncConfig,
  tlfNormalViewWithNoConflict,
  tlfSyncDisabled,
  tlfSyncEnabled,
} from './tlfs'

/**
 * A path of another type than znfs gives undefined; callers drop it or put a default in its place.
 */
const pathOf = (path?: RPCPath) => (path?.PathType === PathType.znfs ? rpcPathToPath(path.znfs) : undefined)

const rpcConflictStateToConflictState = (state?: RPCConflictState | null): ConflictState => {
  if (!state) return tlfNormalViewWithNoConflict
  const {conflictStateType, manualresolvinglocalview, normalview} = state
  // A state that isn't the normal view is taken as the local view of a conflict being resolved. In
  // the normal view, flatMap leaves out local views whose path can't be converted.
  return conflictStateType === ConflictStateType.normalview
    ? {
        localViewTlfPaths: normalview?.localViews?.flatMap(view => pathOf(view) ?? []) ?? [],
        resolvingConflict: normalview?.resolvingConflict ?? false,
        stuckInConflict: normalview?.stuckInConflict ?? false,
        type: 'manual-server-view',
      }
    : {
        normalViewTlfPath: pathOf(manualresolvinglocalview?.normalView) ?? defaultPath,
        type: 'manual-resolving-local-view',
      }
}

export const getSyncConfigFromRPC = (
  name: string,
  type: TlfType,
  config?: RPCSyncConfig | null
): TlfSyncConfig => {
  // A missing config counts as disabled. The partial mode alone needs paths, which arrive relative
  // to the folder: "docs" in the team "t" becomes "/zarnith/team/t/docs".
  if (config?.mode !== FolderSyncMode.partial)
    return config?.mode === FolderSyncMode.enabled ? tlfSyncEnabled : tlfSyncDisabled
  const tlfPath = tlfTypeAndNameToPath(type, name)
  return {enabledPaths: config.paths?.map(path => pathConcat(tlfPath, path)) ?? [], mode: 'partial'}
}

/** Nothing, for a kind of folder that we don't know. */
export const rpcFolderToTlf = (
  folder: RPCFolder,
  me: string,
  flags: Partial<Pick<TlfEntry, 'isFavorite' | 'isIgnored' | 'isNew'>>
) => {
  const type = rpcFolderTypeToTlfType(folder.folderType)
  if (!type) return undefined
  // The reordered name must also go to getSyncConfigFromRPC, whose enabled paths start with it.
  // With the name as received, "w,me", they would not lie within the folder shown as "me,w".
  const name = type === 'team' ? folder.name : tlfToPreferredOrder(folder.name, me)
  const tlf = makeTlf({
    ...flags,
    conflictState: rpcConflictStateToConflictState(folder.conflictState),
    name,
    resetParticipants: folder.reset_members?.map(({username}) => username) ?? [],
    syncConfig: getSyncConfigFromRPC(name, type, folder.syncConfig),
    teamId: folder.team_id ?? '',
    tlfMtime: folder.mtime ?? 0,
  })
  return {tlf, type}
}

const getPrefetchStatusFromRPC = ({
  prefetchProgress,
  prefetchStatus,
}: RPCDirent): PathItem['prefetchStatus'] => {
  // A status other than complete or in progress counts as not started.
  if (prefetchStatus !== PrefetchStatus.inProgress)
    return prefetchStatus === PrefetchStatus.complete ? prefetchComplete : prefetchNotStarted
  const {start, ...progress} = prefetchProgress
  return {...progress, startTime: start, state: 'in-progress'}
}

export const makeEntry = (entry: RPCDirent, children?: ReadonlySet<string>): PathItem => {
  // A directory is called 'file' here too; the folder record below sets its own type after the
  // spread, and would lose it if the spread came last.
  const item: PathItem = {
    lastModifiedTimestamp: entry.time,
    lastWriter: entry.lastWriterUnverified.username,
    name: getPathName(entry.name),
    prefetchStatus: getPrefetchStatusFromRPC(entry),
    size: entry.size,
    type: entry.direntType === DirentType.sym ? 'symlink' : 'file',
    writable: entry.writable,
  }
  if (entry.direntType !== DirentType.dir) return item
  // A browser is slow to add fields to what was spread.
  return {
    children: children ?? emptyFolder.children,
    progress: children ? 'loaded' : 'pending',
    ...item,
    type: 'folder',
  }
}

/** The listed folder, which keeps what is known of it, and all that was found in it. */
export const listingToPathItems = (
  path: FsPath,
  known: PathItem,
  entries: ReadonlyArray<RPCDirent>,
  isRecursive: boolean
) => {
  // The first pass creates a set for each directory directly in the listed folder, before the
  // second fills them. The order of the entries therefore doesn't matter: "a/b" may come before
  // "a".
  const children = new Set<string>()
  const grandchildren = new Map<string, Set<string>>()
  for (const {direntType, name} of entries) {
    if (name.includes('/')) continue
    children.add(name)
    if (isRecursive && direntType === DirentType.dir) grandchildren.set(name, new Set())
  }
  const items: Array<[FsPath, PathItem]> = []
  // A folder known already keeps its metadata, such as its last writer; one not known as a folder
  // starts empty with its name from the path.
  const folder = known.type === 'folder' ? known : {...emptyFolder, name: getPathName(path)}
  // The root and the lists of top-level folders get no item of their own.
  if (isInTlf(path)) items.push([path, {...folder, children, progress: 'loaded'}])
  for (const entry of entries) {
    const slash = entry.name.indexOf('/')
    if (slash >= 0) grandchildren.get(entry.name.slice(0, slash))?.add(entry.name.slice(slash + 1))
    // With "a" and "a/b" in a recursive listing, "a" is loaded with the child "b". If "a/b" is
    // itself a directory, it has no set and stays pending. The set handed over for "a" may still
    // be filled by later entries, since the item holds the same set.
    items.push([`${path}/${entry.name}`, makeEntry(entry, grandchildren.get(entry.name))])
  }
  return items
}
