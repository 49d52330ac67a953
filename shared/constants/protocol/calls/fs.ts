/*
 * Types the calls on the file system and the pushes that tell of changes in it. Listings, copies,
 * moves and removals run as operations: the caller supplies an `opID`, starts the work with it and
 * waits with `simpleFSWait` under the same id. Downloads and uploads go another way: the start
 * call answers with a string, and their state is asked for separately. Changes are heard through
 * subscriptions, whose pushes name a topic but bring no new content, so the client has to read
 * again.
 */
import type {Call, Incoming} from '../wire'
import type {
  ClientType,
  FilesTabBadge,
  GUIViewType,
  ListFilter,
  OpenFlags,
  PathSubscriptionTopic,
  SubscriptionTopic,
  TLFIdentifyBehavior,
  ZnfsOnlineStatus,
} from '../zarnith1/enums'
import type {
  PrefetchProgress,
  RPCDirent,
  RPCDownloadState,
  RPCFolder,
  RPCPath,
  RPCSyncConfig,
  UploadState,
  ZnfsPath,
} from './fs-records'

/** A long operation: the call starts it, and `simpleFSWait` tells how it has ended. */
type Operation<Params = unknown> = Params & {opID: string}
/**
 * Starting a listing gives no entries. They come from `simpleFSReadList` under the same `opID`,
 * once `simpleFSWait` has told that the listing ended.
 */
type Listing = Operation<{filter: ListFilter; path: RPCPath; refreshSubscription: boolean}>
/**
 * Copy and move share it. Either end is an `RPCPath`, so its `PathType` has to be set for `src`
 * and `dest` separately.
 */
type Transfer = Operation<{dest: RPCPath; overwriteExistingFiles: boolean; src: RPCPath}>
/**
 * The default `unknown` adds nothing to an intersection, so a bare `Subscription` is just these
 * three fields. That is what `simpleFSUnsubscribe` takes; `Operation` works the same way for
 * `simpleFSWait`.
 */
type Subscription<Params = unknown> = Params & {
  clientID: string
  identifyBehavior: TLFIdentifyBehavior
  /**
   * Chosen by the caller, as the subscribe calls type no answer. Keep it: unsubscribing needs it
   * again, and the pushes don't repeat it.
   */
  subscriptionID: string
}
/**
 * In the answer of `simpleFSListFavorites` a list can be null as well as missing, so give it a
 * default before going through it.
 */
type Folders = RPCFolder[] | null

/**
 * Paths come in more than one form here: most calls want a tagged `RPCPath`, some a `ZnfsPath`,
 * and `simpleFSSubscribePath` a bare string. They aren't interchangeable, so convert at the call.
 */
export interface FsCalls {
  'zarnith.1.config.waitForClient': Call<{clientType: ClientType; timeout: number}, boolean>
  'zarnith.1.favorite.favoriteIgnore': Call<{folder: RPCFolder}>
  'zarnith.1.SimpleFS.simpleFSCancelDownload': Call<{downloadID: string}>
  'zarnith.1.SimpleFS.simpleFSCheckReachability': Call
  'zarnith.1.SimpleFS.simpleFSClearConflictState': Call<{path: RPCPath}>
  'zarnith.1.SimpleFS.simpleFSConfigureDownload': Call<{
    /**
     * Both directories are required, so a caller that means to change one still has to give the
     * other.
     */
    cacheDirOverride: string
    downloadDirOverride: string
  }>
  'zarnith.1.SimpleFS.simpleFSCopyRecursive': Call<Transfer>
  'zarnith.1.SimpleFS.simpleFSDismissDownload': Call<{downloadID: string}>
  'zarnith.1.SimpleFS.simpleFSDismissUpload': Call<{uploadID: string}>
  'zarnith.1.SimpleFS.simpleFSFinishResolvingConflict': Call<{path: RPCPath}>
  'zarnith.1.SimpleFS.simpleFSFolderSyncConfigAndStatus': Call<{path: RPCPath}, {config: RPCSyncConfig}>
  'zarnith.1.SimpleFS.simpleFSGetDownloadInfo': Call<
    {downloadID: string},
    {filename: string; isRegularDownload: boolean; path: ZnfsPath; startTime: number}
  >
  'zarnith.1.SimpleFS.simpleFSGetDownloadStatus': Call<
    undefined,
    {regularDownloadIDs?: string[] | null; states?: RPCDownloadState[] | null}
  >
  'zarnith.1.SimpleFS.simpleFSGetFilesTabBadge': Call<undefined, FilesTabBadge>
  'zarnith.1.SimpleFS.simpleFSGetFolder': Call<
    {path: ZnfsPath},
    {folder: RPCFolder; isFavorite: boolean; isIgnored: boolean; isNew: boolean}
  >
  'zarnith.1.SimpleFS.simpleFSGetGUIFileContext': Call<
    {path: ZnfsPath},
    {contentType: string; url: string; viewType: GUIViewType}
  >
  'zarnith.1.SimpleFS.simpleFSGetOnlineStatus': Call<{clientID: string}, ZnfsOnlineStatus>
  'zarnith.1.SimpleFS.simpleFSGetUploadStatus': Call<undefined, UploadState[] | null>
  'zarnith.1.SimpleFS.simpleFSList': Call<Listing>
  'zarnith.1.SimpleFS.simpleFSListFavorites': Call<
    undefined,
    {favoriteFolders?: Folders; ignoredFolders?: Folders; newFolders?: Folders}
  >
  'zarnith.1.SimpleFS.simpleFSListRecursiveToDepth': Call<Listing & {depth: number}>
  'zarnith.1.SimpleFS.simpleFSMove': Call<Transfer>
  'zarnith.1.SimpleFS.simpleFSOpen': Call<Operation<{dest: RPCPath; flags: OpenFlags}>>
  'zarnith.1.SimpleFS.simpleFSReadList': Call<Operation, {entries?: RPCDirent[] | null}>
  'zarnith.1.SimpleFS.simpleFSRemove': Call<Operation<{path: RPCPath; recursive: boolean}>>
  'zarnith.1.SimpleFS.simpleFSSetDebugLevel': Call<{level: string}>
  'zarnith.1.SimpleFS.simpleFSSetFolderSyncConfig': Call<{config: RPCSyncConfig; path: RPCPath}>
  'zarnith.1.SimpleFS.simpleFSSetNotificationThreshold': Call<{threshold: number}>
  'zarnith.1.SimpleFS.simpleFSSetSyncOnCellular': Call<{syncOnCellular: boolean}>
  'zarnith.1.SimpleFS.simpleFSSettings': Call<
    undefined,
    {spaceAvailableNotificationThreshold: number; syncOnCellular: boolean}
  >
  'zarnith.1.SimpleFS.simpleFSStartDownload': Call<{isRegularDownload: boolean; path: ZnfsPath}, string>
  'zarnith.1.SimpleFS.simpleFSStartUpload': Call<
    {sourceLocalPath: string; targetParentPath: ZnfsPath},
    string
  >
  'zarnith.1.SimpleFS.simpleFSStat': Call<{path: RPCPath; refreshSubscription: boolean}, RPCDirent>
  'zarnith.1.SimpleFS.simpleFSSubscribeNonPath': Call<
    Subscription<{deduplicateIntervalSecond: number; topic: SubscriptionTopic}>
  >
  'zarnith.1.SimpleFS.simpleFSSubscribePath': Call<
    Subscription<{deduplicateIntervalSecond: number; topic: PathSubscriptionTopic; znfsPath: string}>
  >
  'zarnith.1.SimpleFS.simpleFSSyncStatus': Call<
    {filter: ListFilter},
    {endEstimate?: number | null; syncingPaths?: string[] | null; totalSyncingBytes: number}
  >
  'zarnith.1.SimpleFS.simpleFSUnsubscribe': Call<Subscription>
  'zarnith.1.SimpleFS.simpleFSUserIn': Call<{clientID: string}>
  'zarnith.1.SimpleFS.simpleFSUserOut': Call<{clientID: string}>
  'zarnith.1.SimpleFS.simpleFSWait': Call<Operation>
  'zarnith.1.znfsMount.getZNFSPathInfo': Call<
    {standardPath: string},
    {deeplinkPath: string; platformAfterMountPath: string}
  >
}

export interface FsIncoming {
  'zarnith.1.NotifyFS.FSOverallSyncStatusChanged': Incoming<{
    status: {localDiskBytesAvailable: number; outOfSyncSpace: boolean; prefetchProgress: PrefetchProgress}
  }>
  'zarnith.1.NotifyFS.FSSubscriptionNotify': Incoming<{clientID: string; topic: SubscriptionTopic}>
  'zarnith.1.NotifyFS.FSSubscriptionNotifyPath': Incoming<{
    /**
     * Matches the `clientID` given when subscribing, so a listener can pass over what is meant for
     * another client.
     */
    clientID: string
    path: string
    /**
     * One push can carry several topics, though a subscription names a single one, so look through
     * the whole list.
     */
    topics?: PathSubscriptionTopic[] | null
  }>
}
