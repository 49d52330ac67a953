/*
 * Builds the reducer for the file state out of a reset handler and six tables of handlers from the
 * sibling modules. All of them work on one FsState, so they meet in its fields: a new-folder edit
 * looks up the path items to find a free name, and a loaded listing removes renames whose original
 * name has gone.
 */
import {emptySettings} from '@/constants/fs/settings'
import type {FsState} from '@/constants/fs/state'
import {emptyOverallSyncStatus, unknownZnfsDaemonStatus} from '@/constants/fs/status'
import {emptyPathItemActionMenu} from '@/constants/fs/transfers'
import {FilesTabBadge} from '@/constants/protocol/zarnith1/enums'
import {BigMap} from '@/util/big-map'
import {joinUnique} from '@/util/join-unique'
import {type Handlers, makeReducer} from '@/util/make-reducer'
import {edits} from './edits'
import {pathItems} from './path-items'
import {status} from './status'
import {tlfs} from './tlfs'
import {transfers} from './transfers'
import {view} from './view'

/**
 * A reset returns this very object, so code that changed it outside a draft would alter the state
 * after later resets too.
 */
const initialState: FsState = {
  badge: FilesTabBadge.none,
  connections: 0,
  destinationPicker: {destinationParentPath: [], source: {type: 'none'}},
  downloads: {info: new Map(), regularDownloads: [], state: new Map()},
  edits: new Map(),
  errors: [],
  fileContext: new Map(),
  folderViewFilter: null,
  folderViewFilterPath: '',
  lastPublicBannerClosedTlf: '',
  listingErrors: new Map(),
  overallSyncStatus: emptyOverallSyncStatus,
  pathInfos: new Map(),
  pathItemActionMenu: emptyPathItemActionMenu,
  pathItems: new BigMap(),
  settings: emptySettings,
  softErrors: {pathErrors: new Map(), tlfErrors: new Map()},
  tlfs: {additionalTlfs: new Map(), loaded: false, private: new Map(), public: new Map(), team: new Map()},
  uploads: {syncingPaths: new Set(), totalSyncingBytes: 0, writingToJournal: new Map()},
  znfsDaemonStatus: unknownZnfsDaemonStatus,
}

export default makeReducer(
  initialState,
  joinUnique<Handlers<FsState>>(
    {'common:resetStore': () => initialState},
    edits,
    pathItems,
    status,
    tlfs,
    transfers,
    view
  )
)
