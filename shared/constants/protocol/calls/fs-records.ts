/*
 * Holds the records that the calls in `fs.ts` pass around: paths, directory entries, folders and
 * the state of transfers. `RPCPath` serves where a path may also be local, `ZnfsPath` where it may
 * not. Many fields are both optional and nullable, so treat undefined and null alike.
 */
import type {
  ConflictStateType,
  DirentType,
  FolderSyncMode,
  FolderType,
  PathType,
  PrefetchStatus,
  TLFIdentifyBehavior,
} from '../zarnith1/enums'

/** Its path lacks the root's name: "/private/alice". */
export interface ZnfsPath {
  identifyBehavior?: TLFIdentifyBehavior
  path: string
}

/**
 * `PathType` is the discriminant: `local` holds a plain string, `znfs` a record.
 */
export type RPCPath =
  {PathType: typeof PathType.local; local: string} | {PathType: typeof PathType.znfs; znfs: ZnfsPath}

export interface PrefetchProgress {
  bytesFetched: number
  bytesTotal: number
  endEstimate: number
  start: number
}

export interface RPCDirent {
  direntType: DirentType
  lastWriterUnverified: {username: string}
  /** In a recursive listing also "folder/name". */
  name: string
  prefetchProgress: PrefetchProgress
  prefetchStatus: PrefetchStatus
  size: number
  time: number
  writable: boolean
}

/**
 * The views refer to each other: a local view names its `normalView`, and a normal one lists its
 * `localViews`.
 */
export interface RPCConflictState {
  conflictStateType: ConflictStateType
  manualresolvinglocalview?: {normalView: RPCPath} | null
  normalview?: {localViews?: RPCPath[] | null; resolvingConflict: boolean; stuckInConflict: boolean} | null
}

export interface RPCSyncConfig {
  mode: FolderSyncMode
  paths?: string[] | null
}

export interface RPCFolder {
  conflictState?: RPCConflictState | null
  created?: boolean
  folderType: FolderType
  mtime?: number | null
  name: string
  reset_members?: Array<{username: string}> | null
  syncConfig?: RPCSyncConfig | null
  team_id?: string | null
}

export interface RPCDownloadState {
  canceled: boolean
  done: boolean
  downloadID: string
  endEstimate: number
  /**
   * Can't be null or missing, unlike in `UploadState`, so test its content.
   */
  error: string
  localPath: string
  /** From 0 to 1. */
  progress: number
}

export interface UploadState {
  canceled: boolean
  error?: string | null
  targetPath: ZnfsPath
  uploadID: string
}

/** Something that another app has handed over. A text has no path. */
export interface SharedFile {
  originalPath?: string | null
  scaledPath?: string | null
}
