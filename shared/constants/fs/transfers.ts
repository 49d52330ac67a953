import type {RPCDownloadState, SharedFile, UploadState} from '../protocol/calls/fs-records'
import {getLocalPathName, getSharePathArrayDescription} from './local-path'
import {defaultPath, type FsPath, getPathName, type TlfType} from './paths'

export type DownloadIntent = 'camera-roll' | 'none' | 'share'
export type DownloadState = Omit<RPCDownloadState, 'downloadID'>

export interface DownloadInfo {
  filename: string
  /** The user wants to keep the file, not to share it or add it to the photos. */
  isRegularDownload: boolean
  path: FsPath
  startTime: number
}

export const emptyDownloadInfo: DownloadInfo = {
  filename: '',
  isRegularDownload: false,
  path: defaultPath,
  startTime: 0,
}

export const emptyDownloadState: DownloadState = {
  canceled: false,
  done: false,
  endEstimate: 0,
  error: '',
  localPath: '',
  progress: 0,
}

export interface FsDownloads {
  info: Map<string, DownloadInfo>
  regularDownloads: ReadonlyArray<string>
  state: Map<string, DownloadState>
}

export const downloadIsOngoing = (state: DownloadState) =>
  state !== emptyDownloadState && !state.error && !state.done && !state.canceled

export interface FsUploads {
  endEstimate?: number
  /** On their way from the service's journal to the servers. */
  syncingPaths: ReadonlySet<FsPath>
  totalSyncingBytes: number
  writingToJournal: Map<FsPath, UploadState>
}

export type PathItemActionMenuView = 'confirm-save-media' | 'confirm-send-to-other-app' | 'root' | 'share'

export interface PathItemActionMenuState {
  /** The download that the menu has started, to share or to save a file. */
  downloadID: string | null
  downloadIntent: DownloadIntent | null
  previousView: PathItemActionMenuView
  view: PathItemActionMenuView
}

export const emptyPathItemActionMenu: PathItemActionMenuState = {
  downloadID: null,
  downloadIntent: null,
  previousView: 'root',
  view: 'root',
}

/** What a running download of the path is for. */
export const getDownloadIntent = (
  path: FsPath,
  {info, state}: FsDownloads,
  menu: PathItemActionMenuState
) => {
  for (const [id, download] of info)
    if (download.path === path && downloadIsOngoing(state.get(id) ?? emptyDownloadState))
      return (id === menu.downloadID && menu.downloadIntent) || 'none'
  return undefined
}

export interface DestinationPickerState {
  /** The folder of each picker on the stack. */
  destinationParentPath: Array<FsPath | undefined>
  source:
    | {type: 'none'}
    | {path: FsPath; type: 'move-or-copy'}
    | {source: ReadonlyArray<SharedFile>; type: 'incoming-share'}
}

export const getDestinationPickerPathName = ({source}: DestinationPickerState) => {
  if (source.type === 'none') return ''
  if (source.type === 'move-or-copy') return getPathName(source.path)
  return getSharePathArrayDescription(
    source.source.flatMap(({originalPath}) => (originalPath ? getLocalPathName(originalPath) : []))
  )
}

/** Nothing can be put into other people's public folders. */
export const hideOrDisableInDestinationPicker = (type: TlfType, name: string, me: string, index?: number) =>
  index !== undefined && type === 'public' && name !== me
