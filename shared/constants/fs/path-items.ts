import {GUIViewType} from '../protocol/zarnith1/enums'
import {defaultPath, type FsPath, getPathLevel, getTlfPath} from './paths'

/** How much of something is on the device, for use without a network. */
type PrefetchStatus =
  | {state: 'not-started'}
  | {state: 'complete'}
  | {bytesFetched: number; bytesTotal: number; endEstimate: number; startTime: number; state: 'in-progress'}

export const prefetchNotStarted: PrefetchStatus = {state: 'not-started'}
export const prefetchComplete: PrefetchStatus = {state: 'complete'}

interface Metadata {
  lastModifiedTimestamp: number
  lastWriter: string
  name: string
  prefetchStatus: PrefetchStatus
  size: number
  writable: boolean
}

export interface FolderPathItem extends Metadata {
  children: ReadonlySet<string>
  /** Whether the children have been listed. */
  progress: 'loaded' | 'pending'
  type: 'folder'
}

export type PathItem = FolderPathItem | (Metadata & {type: 'file' | 'symlink' | 'unknown'})
type PathType = PathItem['type']
type PathItems = ReadonlyMap<FsPath, PathItem>

/** What has not been loaded is this very record. */
export const unknownPathItem: PathItem = {
  lastModifiedTimestamp: 0,
  lastWriter: '',
  name: 'unknown',
  prefetchStatus: prefetchNotStarted,
  size: 0,
  type: 'unknown',
  writable: false,
}

export const emptyFolder: FolderPathItem = {
  ...unknownPathItem,
  children: new Set(),
  progress: 'pending',
  type: 'folder',
}

export const getPathItem = (pathItems: PathItems, path: FsPath) => pathItems.get(path) ?? unknownPathItem
export const isFolder = (path: FsPath, item: PathItem) => getPathLevel(path) <= 3 || item.type === 'folder'
export const pathTypeToTextType = (type: PathType) => (type === 'folder' ? 'BodySemibold' : 'Body')

export interface FileContext {
  contentType: string
  /** Where the service shows the file. */
  url: string
  viewType: GUIViewType
}

export const emptyFileContext: FileContext = {contentType: '', url: '', viewType: GUIViewType.default}

export const canSaveMedia = ({type}: PathItem, {viewType}: FileContext) =>
  type === 'file' && (viewType === GUIViewType.image || viewType === GUIViewType.video)

/** How a path is reached from outside the app. */
export interface FsPathInfo {
  deeplinkPath: string
  platformAfterMountPath: string
}

export const emptyPathInfo: FsPathInfo = {deeplinkPath: '', platformAfterMountPath: ''}

/** Shown in place of a path's content. */
export type SoftError = 'no-access' | 'non-existent'
export type SoftErrors = Record<'pathErrors' | 'tlfErrors', Map<FsPath, SoftError>>

export const getSoftError = ({pathErrors, tlfErrors}: SoftErrors, path: FsPath) =>
  pathErrors.get(path) ?? tlfErrors.get(getTlfPath(path) ?? '')

export type EditID = string

/** A row in which a name is being typed. */
export interface FsEdit {
  error?: string
  name: string
  originalName: string
  parentPath: FsPath
  type: 'new-folder' | 'rename'
}

export const emptyNewFolder: FsEdit = {
  name: 'New Folder',
  originalName: 'New Folder',
  parentPath: defaultPath,
  type: 'new-folder',
}
