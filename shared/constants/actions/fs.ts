/*
 * Declares the creators for the actions about files: the folder tree, edits, transfers,
 * subscriptions, the file service's status and settings. Nothing is handled here; a creator ties a
 * type string to the shape of its payload, and that string is the key by which reducers and
 * listeners are checked. Many actions come as a request and its answer, such as folderListLoad and
 * folderListLoaded, which both carry the path so that the answer can be matched to the folder. A
 * creator with neither `with` nor `withOptional` declares no payload.
 */
import type {EditID, FileContext, FsPathInfo, PathItem, SoftError} from '@/constants/fs/path-items'
import type {FsPath, TlfType} from '@/constants/fs/paths'
import type {FsSettings} from '@/constants/fs/settings'
import type {Redbar} from '@/constants/fs/state'
import type {DiskSpaceStatus, ZnfsDaemonStatus} from '@/constants/fs/status'
import type {TlfEntry, TlfList, TlfSyncConfig} from '@/constants/fs/tlfs'
import type {
  DownloadInfo,
  DownloadIntent,
  FsDownloads,
  PathItemActionMenuView,
} from '@/constants/fs/transfers'
import type {PrefetchProgress, SharedFile, UploadState} from '@/constants/protocol/calls/fs-records'
import type {
  FilesTabBadge,
  PathSubscriptionTopic,
  SubscriptionTopic,
  ZnfsOnlineStatus,
} from '@/constants/protocol/zarnith1/enums'
import type {MediaKind} from '@/platform/types'
import {action} from '@/util/action'

/**
 * The default of unknown adds nothing to an intersection, so a bare At is just {path}, while
 * At<{filter: string}> is {filter, path}. The three types below work the same way with their own
 * key.
 */
type At<More = unknown> = More & {path: FsPath}
type OfTlf<More = unknown> = More & {tlfPath: FsPath}
type OfEdit<More = unknown> = More & {editID: EditID}
type OfDownload<More = unknown> = More & {downloadID: string}

// The tree and its top-level folders
/** A recursive listing goes one level deeper. */
export const createFolderListLoad = action('fs:folderListLoad').with<At<{recursive: boolean}>>()
/**
 * The path is the one the listing belongs to, and the pairs give the items by their own paths. An
 * empty list is a valid answer; a failure goes through folderListFailed instead.
 */
export const createFolderListLoaded =
  action('fs:folderListLoaded').with<At<{pathItems: ReadonlyArray<readonly [FsPath, PathItem]>}>>()
export const createFolderListFailed = action('fs:folderListFailed').with<At<{error: Error}>>()
export const createLoadPathMetadata = action('fs:loadPathMetadata').with<At>()
export const createPathItemLoaded = action('fs:pathItemLoaded').with<At<{pathItem: PathItem}>>()
export const createFavoritesLoad = action('fs:favoritesLoad')
/**
 * The Record asks for a list under each TlfType, so an answer that lacks one of them doesn't
 * compile.
 */
export const createFavoritesLoaded = action('fs:favoritesLoaded').with<Record<TlfType, TlfList>>()
export const createLoadAdditionalTlf = action('fs:loadAdditionalTlf').with<OfTlf>()
/**
 * Brings a single entry with its path, where favoritesLoaded brings whole lists. A handler has to
 * put it in beside what is there.
 */
export const createLoadedAdditionalTlf = action('fs:loadedAdditionalTlf').with<OfTlf<{tlf: TlfEntry}>>()
export const createSetTlfsAsUnloaded = action('fs:setTlfsAsUnloaded')
export const createLoadTlfSyncConfig = action('fs:loadTlfSyncConfig').with<OfTlf>()
export const createSetTlfSyncConfig = action('fs:setTlfSyncConfig').with<OfTlf<{enabled: boolean}>>()
/**
 * The request names the folder by tlfPath, but this answer names it by type and name. A handler
 * that wants to match the two has to get from one form to the other.
 */
export const createTlfSyncConfigLoaded = action('fs:tlfSyncConfigLoaded').with<{
  syncConfig: TlfSyncConfig
  tlfName: string
  tlfType: TlfType
}>()
export const createLoadPathInfo = action('fs:loadPathInfo').with<At>()
export const createLoadedPathInfo = action('fs:loadedPathInfo').with<At<{pathInfo: FsPathInfo}>>()
export const createLoadFileContext = action('fs:loadFileContext').with<At>()
export const createLoadedFileContext = action('fs:loadedFileContext').with<At<{fileContext: FileContext}>>()
export const createFavoriteIgnore = action('fs:favoriteIgnore').with<At>()
export const createFavoriteIgnoreError = action('fs:favoriteIgnoreError').with<At>()
export const createLetResetUserBackIn = action('fs:letResetUserBackIn').with<{id: string; username: string}>()
export const createStartManualConflictResolution = action('fs:startManualConflictResolution').with<OfTlf>()
/**
 * The key is localViewTlfPath here and tlfPath in the action that starts the resolution, so the
 * payload of one can't be passed on to the other.
 */
export const createFinishManualConflictResolution = action('fs:finishManualConflictResolution').with<{
  localViewTlfPath: FsPath
}>()

// Edits, moves and copies
export const createNewFolderRow = action('fs:newFolderRow').with<{parentPath: FsPath}>()
/**
 * Like newFolderRow, this begins an edit without an edit id in its payload. The edit actions that
 * follow know the edit by that id alone, so it has to exist before setEditName can be sent.
 */
export const createStartRename = action('fs:startRename').with<At>()
export const createSetEditName = action('fs:setEditName').with<OfEdit<{name: string}>>()
/**
 * Carries no name. The text comes with setEditName, which therefore has to be sent before the
 * commit.
 */
export const createCommitEdit = action('fs:commitEdit').with<OfEdit>()
export const createEditSuccess = action('fs:editSuccess').with<OfEdit>()
export const createEditError = action('fs:editError').with<OfEdit<{error: string}>>()
export const createDiscardEdit = action('fs:discardEdit').with<OfEdit>()
export const createDeleteFile = action('fs:deleteFile').with<At>()
/**
 * Says where to, but not what. The source travels in actions of its own, setMoveOrCopySource or
 * setIncomingShareSource, and has to be set before a move or copy is asked for. The same holds for
 * copy.
 */
export const createMove = action('fs:move').with<{destinationParentPath: FsPath}>()
export const createCopy = action('fs:copy').with<{destinationParentPath: FsPath}>()
export const createShowMoveOrCopy = action('fs:showMoveOrCopy').with<{initialDestinationParentPath: FsPath}>()
export const createSetMoveOrCopySource = action('fs:setMoveOrCopySource').with<At>()
export const createSetIncomingShareSource = action('fs:setIncomingShareSource').with<{
  source: ReadonlyArray<SharedFile>
}>()
export const createSetDestinationPickerParentPath = action('fs:setDestinationPickerParentPath').with<
  At<{index: number}>
>()

// Transfers
export const createDownload = action('fs:download').with<At>()
export const createShareNative = action('fs:shareNative').with<At>()
export const createSaveMedia = action('fs:saveMedia').with<At>()
/**
 * Downloads are started by path, with download, shareNative or saveMedia, but from here on they
 * are known by downloadID. Two downloads of one path can thus be told apart.
 */
export const createCancelDownload = action('fs:cancelDownload').with<OfDownload>()
export const createDismissDownload = action('fs:dismissDownload').with<OfDownload>()
export const createLoadDownloadStatus = action('fs:loadDownloadStatus')
/**
 * Leaves out the info part of the downloads, which loadedDownloadInfo brings for one download at a
 * time. A handler that put this payload in place of the whole state would lose the info already
 * loaded.
 */
export const createLoadedDownloadStatus = action('fs:loadedDownloadStatus').with<Omit<FsDownloads, 'info'>>()
export const createLoadDownloadInfo = action('fs:loadDownloadInfo').with<OfDownload>()
export const createLoadedDownloadInfo =
  action('fs:loadedDownloadInfo').with<OfDownload<{info: DownloadInfo}>>()
/**
 * For a download without an intent; the action below is the same with the intent added. Both carry
 * the MIME type.
 */
export const createFinishedRegularDownload = action('fs:finishedRegularDownload').with<
  OfDownload<{mimeType: string}>
>()
export const createFinishedDownloadWithIntent = action('fs:finishedDownloadWithIntent').with<
  OfDownload<{downloadIntent: DownloadIntent; mimeType: string}>
>()
/**
 * Null stands for no download and no intent. The two are typed apart, so the compiler doesn't stop
 * one from being null while the other is set.
 */
export const createSetPathItemActionMenuDownload = action('fs:setPathItemActionMenuDownload').with<{
  downloadID: string | null
  intent: DownloadIntent | null
}>()
export const createSetPathItemActionMenuView = action('fs:setPathItemActionMenuView').with<{
  view: PathItemActionMenuView
}>()
/**
 * localPath is a plain string and parentPath an FsPath: the first is a place on the device, the
 * second a folder in the file tree. Don't mix them up.
 */
export const createUpload = action('fs:upload').with<{localPath: string; parentPath: FsPath}>()
export const createPickAndUpload = action('fs:pickAndUpload').with<{parentPath: FsPath; type: MediaKind}>()
export const createLoadUploadStatus = action('fs:loadUploadStatus')
export const createLoadedUploadStatus = action('fs:loadedUploadStatus').with<{
  uploadStates: ReadonlyArray<UploadState>
}>()
export const createDismissUpload = action('fs:dismissUpload').with<{uploadID: string}>()
export const createPollJournalStatus = action('fs:pollJournalStatus')
export const createJournalUpdate = action('fs:journalUpdate').with<{
  endEstimate: number
  syncingPaths: ReadonlyArray<FsPath>
  totalSyncingBytes: number
}>()

// Subscriptions and the file service's status
export const createSubscribePath =
  action('fs:subscribePath').with<At<{subscriptionID: string; topic: PathSubscriptionTopic}>>()
/**
 * Has no path, unlike subscribePath, and takes its topic from another enum. The caller picks the
 * subscriptionID in both cases, and must keep it in order to unsubscribe.
 */
export const createSubscribeNonPath = action('fs:subscribeNonPath').with<{
  subscriptionID: string
  topic: SubscriptionTopic
}>()
/**
 * The id is all there is, with no word on whether it was a path subscription. An id shared between
 * the two kinds would be ambiguous here.
 */
export const createUnsubscribe = action('fs:unsubscribe').with<{subscriptionID: string}>()
export const createUserIn = action('fs:userIn')
export const createUserOut = action('fs:userOut')
export const createCheckZnfsDaemonRpcStatus = action('fs:checkZnfsDaemonRpcStatus')
export const createWaitForZnfsDaemon = action('fs:waitForZnfsDaemon')
/**
 * Takes just the rpcStatus field of the daemon's status. The online status arrives by the next
 * action, so a handler should change its own field and leave the other alone.
 */
export const createZnfsDaemonRpcStatusChanged = action('fs:znfsDaemonRpcStatusChanged').with<
  Pick<ZnfsDaemonStatus, 'rpcStatus'>
>()
export const createZnfsDaemonOnlineStatusChanged = action('fs:znfsDaemonOnlineStatusChanged').with<{
  onlineStatus: ZnfsOnlineStatus
}>()
export const createGetOnlineStatus = action('fs:getOnlineStatus')
export const createOverallSyncStatusChanged = action('fs:overallSyncStatusChanged').with<{
  diskSpaceStatus: DiskSpaceStatus
  progress: PrefetchProgress
}>()
export const createShowHideDiskSpaceBanner = action('fs:showHideDiskSpaceBanner').with<{show: boolean}>()
export const createLoadFilesTabBadge = action('fs:loadFilesTabBadge')
export const createLoadedFilesTabBadge = action('fs:loadedFilesTabBadge').with<{badge: FilesTabBadge}>()

// What is on view
export const createSetFolderViewFilter = action('fs:setFolderViewFilter').with<At<{filter: string | null}>>()
export const createSetLastPublicBannerClosedTlf = action('fs:setLastPublicBannerClosedTlf').with<{
  tlf: string
}>()
export const createRedbar = action('fs:redbar').with<Redbar>()
/**
 * An index rather than an id: it holds good only while the list it was taken from stays unchanged.
 */
export const createDismissRedbar = action('fs:dismissRedbar').with<{index: number}>()
export const createSetPathSoftError = action('fs:setPathSoftError').with<At<{softError: SoftError}>>()
/**
 * Built on At, not OfTlf, so the folder's path is under `path` here and not under `tlfPath`.
 */
export const createSetTlfSoftError = action('fs:setTlfSoftError').with<At<{softError: SoftError}>>()

// Settings
export const createLoadSettings = action('fs:loadSettings')
/** Without settings the load has failed. */
export const createSettingsLoaded = action('fs:settingsLoaded').withOptional<{settings: FsSettings}>()
export const createSetSpaceAvailableNotificationThreshold = action(
  'fs:setSpaceAvailableNotificationThreshold'
).with<{spaceAvailableNotificationThreshold: number}>()
export const createSetDebugLevel = action('fs:setDebugLevel').with<{level: string}>()
