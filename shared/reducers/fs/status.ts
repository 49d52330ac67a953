/*
 * Tracks the badge, the settings, the disk-space status and the connection to the daemon. Sync
 * status and settings meet in one place: lowering the threshold can withdraw a warning before the
 * next status arrives.
 */
import type {FsState} from '@/constants/fs/state'
import {ZnfsOnlineStatus} from '@/constants/protocol/zarnith1/enums'
import type {Handlers} from '@/util/make-reducer'

const onlineStatuses = ['offline', 'trying', 'online'] as const

export const status: Handlers<FsState> = {
  'fs:loadedFilesTabBadge': (draft, {payload}) => {
    draft.badge = payload.badge
  },
  'fs:loadSettings': ({settings}) => {
    settings.isLoading = true
  },
  'fs:overallSyncStatusChanged': ({overallSyncStatus}, {payload}) => {
    overallSyncStatus.diskSpaceStatus = payload.diskSpaceStatus
    overallSyncStatus.syncingFoldersProgress = payload.progress
  },
  'fs:settingsLoaded': (draft, {payload}) => {
    // Read before the settings are replaced. If it was 100 and is now 50, a 'warning' becomes 'ok'
    // and the banner is hidden; a payload without settings leaves both as they are.
    const last = draft.settings.spaceAvailableNotificationThreshold
    draft.settings = payload.settings ?? {...draft.settings, isLoading: false}
    // There may be more room than the user now wants, or no warning wanted. The next status tells.
    const {overallSyncStatus: status, settings} = draft
    if (status.diskSpaceStatus === 'warning' && settings.spaceAvailableNotificationThreshold < last)
      Object.assign(status, {diskSpaceStatus: 'ok', showingBanner: false})
  },
  'fs:showHideDiskSpaceBanner': ({overallSyncStatus}, {payload}) => {
    overallSyncStatus.showingBanner = payload.show
  },
  'fs:waitForZnfsDaemon': ({znfsDaemonStatus}) => {
    znfsDaemonStatus.rpcStatus = 'waiting'
  },
  'fs:znfsDaemonOnlineStatusChanged': ({znfsDaemonStatus}, {payload}) => {
    znfsDaemonStatus.onlineStatus =
      onlineStatuses.find(name => ZnfsOnlineStatus[name] === payload.onlineStatus) ?? 'unknown'
  },
  'fs:znfsDaemonRpcStatusChanged': (draft, {payload: {rpcStatus}}) => {
    // Each report of 'connected' is counted and leaves onlineStatus to its own event; any other
    // RPC status means offline.
    if (rpcStatus === 'connected') draft.connections++
    else draft.znfsDaemonStatus.onlineStatus = 'offline'
    draft.znfsDaemonStatus.rpcStatus = rpcStatus
  },
}
