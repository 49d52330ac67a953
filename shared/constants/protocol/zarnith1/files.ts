/*
 * Binds the calls for files, favorites, incoming shares and the mount to their protocol names, all
 * through `oneShot`. A constant's name joins the last two parts of its string, with the method's
 * first letter in upper case, and adds `RpcPromise`: `zarnith.1.SimpleFS.simpleFSStat` becomes
 * `SimpleFSSimpleFSStatRpcPromise`. The doubled `SimpleFS` thus comes from the protocol and isn't
 * a slip to tidy away. The constants don't depend on each other, so their order here has no
 * effect.
 */
import {oneShot} from '../stub'

export const SimpleFSSimpleFSCancelDownloadRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSCancelDownload')
export const SimpleFSSimpleFSCheckReachabilityRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSCheckReachability'
)
export const SimpleFSSimpleFSClearConflictStateRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSClearConflictState'
)
export const SimpleFSSimpleFSConfigureDownloadRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSConfigureDownload'
)
export const SimpleFSSimpleFSCopyRecursiveRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSCopyRecursive')
export const SimpleFSSimpleFSDismissDownloadRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSDismissDownload')
/**
 * Uploads have just this dismiss call, whereas downloads have separate calls to cancel and to
 * dismiss, so the two can't share one set of handlers unchanged.
 */
export const SimpleFSSimpleFSDismissUploadRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSDismissUpload')
export const SimpleFSSimpleFSFinishResolvingConflictRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSFinishResolvingConflict'
)
export const SimpleFSSimpleFSFolderSyncConfigAndStatusRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSFolderSyncConfigAndStatus'
)
export const SimpleFSSimpleFSGetDownloadInfoRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSGetDownloadInfo')
export const SimpleFSSimpleFSGetDownloadStatusRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSGetDownloadStatus'
)
export const SimpleFSSimpleFSGetFilesTabBadgeRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSGetFilesTabBadge'
)
export const SimpleFSSimpleFSGetFolderRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSGetFolder')
export const SimpleFSSimpleFSGetGUIFileContextRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSGetGUIFileContext'
)
export const SimpleFSSimpleFSGetOnlineStatusRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSGetOnlineStatus')
export const SimpleFSSimpleFSGetUploadStatusRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSGetUploadStatus')
export const SimpleFSSimpleFSListFavoritesRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSListFavorites')
export const SimpleFSSimpleFSListRecursiveToDepthRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSListRecursiveToDepth'
)
/**
 * This method name is also the beginning of `simpleFSListFavorites` and
 * `simpleFSListRecursiveToDepth`, so a plain text search or replace for it hits those as well.
 */
export const SimpleFSSimpleFSListRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSList')
export const SimpleFSSimpleFSMakeTempDirForUploadRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSMakeTempDirForUpload'
)
export const SimpleFSSimpleFSMoveRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSMove')
export const SimpleFSSimpleFSOpenRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSOpen')
export const SimpleFSSimpleFSReadListRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSReadList')
export const SimpleFSSimpleFSRemoveRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSRemove')
export const SimpleFSSimpleFSSetDebugLevelRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSSetDebugLevel')
export const SimpleFSSimpleFSSetFolderSyncConfigRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSSetFolderSyncConfig'
)
export const SimpleFSSimpleFSSetNotificationThresholdRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSSetNotificationThreshold'
)
export const SimpleFSSimpleFSSetSyncOnCellularRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSSetSyncOnCellular'
)
/**
 * The notification threshold and syncing on cellular each have a setter of their own above, so a
 * change to one is sent without the other.
 */
export const SimpleFSSimpleFSSettingsRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSSettings')
export const SimpleFSSimpleFSStartDownloadRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSStartDownload')
export const SimpleFSSimpleFSStartUploadRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSStartUpload')
export const SimpleFSSimpleFSStatRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSStat')
export const SimpleFSSimpleFSSubscribeNonPathRpcPromise = oneShot(
  'zarnith.1.SimpleFS.simpleFSSubscribeNonPath'
)
export const SimpleFSSimpleFSSubscribePathRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSSubscribePath')
export const SimpleFSSimpleFSSyncStatusRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSSyncStatus')
/**
 * The one counterpart to both subscribe calls above: paths and other topics are subscribed to
 * through different methods but are given up through the same one.
 */
export const SimpleFSSimpleFSUnsubscribeRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSUnsubscribe')
export const SimpleFSSimpleFSUserInRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSUserIn')
export const SimpleFSSimpleFSUserOutRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSUserOut')
export const SimpleFSSimpleFSWaitRpcPromise = oneShot('zarnith.1.SimpleFS.simpleFSWait')

/**
 * Ignoring a favorite belongs to the `favorite` protocol, although listing favorites goes through
 * `SimpleFS`. The prefix follows the protocol, not the topic.
 */
export const favoriteFavoriteIgnoreRpcPromise = oneShot('zarnith.1.favorite.favoriteIgnore')

export const incomingShareGetIncomingShareItemsRpcPromise = oneShot(
  'zarnith.1.incomingShare.getIncomingShareItems'
)
export const incomingShareGetPreferenceRpcPromise = oneShot('zarnith.1.incomingShare.getPreference')
export const incomingShareSetPreferenceRpcPromise = oneShot('zarnith.1.incomingShare.setPreference')

/**
 * `ZNFS` keeps its capitals because the name is taken over from the method; only the first letter
 * of `getZNFSPathInfo` changes.
 */
export const znfsMountGetZNFSPathInfoRpcPromise = oneShot('zarnith.1.znfsMount.getZNFSPathInfo')
