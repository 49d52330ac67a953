import type {FsPath, TlfType} from '@/constants/fs/paths'
import type {DownloadInfo} from '@/constants/fs/transfers'
import type {RPCDirent, RPCDownloadState, UploadState} from '@/constants/protocol/calls/fs-records'
import type {PathSubscriptionTopic, SubscriptionTopic} from '@/constants/protocol/zarnith1/enums'
import type {File} from '../chat/state'

interface Change {
  time: number
  writer: string
}

export interface Folder extends Change {
  children: Map<string, Entry>
}

export type Entry = Folder | (Change & {file: File}) | (Change & {linkTarget: string})

export interface Tlf {
  type: TlfType
  /** Writers and readers each in the order of the alphabet. */
  name: string
  root: Folder
  /** What somebody has made of the folder. Without an entry it is a favourite of those in its name. */
  standing: Map<string, 'favorite' | 'ignored' | 'new'>
  /** This phone keeps a copy. */
  isSynced: boolean
  /** This phone has changes that can't be merged. */
  isStuck: boolean
  /** The folder whose changes were set aside here. */
  localViewOf?: Tlf
}

export interface FsState {
  /** By their paths. */
  tlfs: Map<FsPath, Tlf>
  /** What each long operation has come to. */
  operations: Map<string, {entries?: RPCDirent[]; error?: unknown}>
  pathSubscriptions: Map<string, {clientID: string; path: FsPath; topic: PathSubscriptionTopic}>
  topicSubscriptions: Map<string, {clientID: string; topic: SubscriptionTopic}>
  downloads: Map<string, {by: string; info: DownloadInfo; state: RPCDownloadState}>
  uploads: Map<string, {by: string; state: UploadState}>
  /** What is written on this phone and not yet on the servers. */
  journal: Set<{bytes: number; end: number; path: FsPath}>
  localFolders: {cache: string; downloads: string}
  /** Of this phone, whoever is signed in. */
  settings: {spaceAvailableNotificationThreshold: number; syncOnCellular: boolean}
}

export const emptyFs = (): FsState => ({
  downloads: new Map(),
  journal: new Set(),
  localFolders: {cache: '/zarnith/cache', downloads: '/zarnith/downloads'},
  operations: new Map(),
  pathSubscriptions: new Map(),
  settings: {spaceAvailableNotificationThreshold: 0, syncOnCellular: false},
  tlfs: new Map(),
  topicSubscriptions: new Map(),
  uploads: new Map(),
})
