import type {BigMap} from '@/util/big-map'
import type {FilesTabBadge} from '../protocol/zarnith1/enums'
import type {EditID, FileContext, FsEdit, FsPathInfo, PathItem, SoftErrors} from './path-items'
import type {FsPath} from './paths'
import type {FsSettings} from './settings'
import type {OverallSyncStatus, ZnfsDaemonStatus} from './status'
import type {FsTlfs} from './tlfs'
import type {DestinationPickerState, FsDownloads, FsUploads, PathItemActionMenuState} from './transfers'

export interface Redbar {
  /** What was thrown: the bar goes when the same has worked. */
  cause?: Error
  error: string
  /** The folder or file on whose screen it stands; without one, on all. */
  path?: FsPath
}

export interface FsState {
  badge: FilesTabBadge
  /** How often the file service has attached. */
  connections: number
  destinationPicker: DestinationPickerState
  downloads: FsDownloads
  edits: Map<EditID, FsEdit>
  /** The red bars, oldest first. */
  errors: Redbar[]
  fileContext: Map<FsPath, FileContext>
  /** Null while the filter is closed. */
  folderViewFilter: string | null
  folderViewFilterPath: FsPath
  lastPublicBannerClosedTlf: string
  /** Why a folder could not be listed again after a change. */
  listingErrors: Map<FsPath, Error>
  overallSyncStatus: OverallSyncStatus
  pathInfos: Map<FsPath, FsPathInfo>
  pathItemActionMenu: PathItemActionMenuState
  pathItems: BigMap<FsPath, PathItem>
  settings: FsSettings
  softErrors: SoftErrors
  tlfs: FsTlfs
  uploads: FsUploads
  znfsDaemonStatus: ZnfsDaemonStatus
}
