/*
 * Tracks downloads, uploads, the destination picker and the item action menu. Status reports carry
 * whole lists, which are compared with the stored ones, while the details of downloads are added
 * one by one. The picker holds a source and a list of parent paths filled by index.
 */
import {defaultPath} from '@/constants/fs/paths'
import {rpcPathToPath} from '@/constants/fs/rpc-paths'
import type {FsState} from '@/constants/fs/state'
import {keepSame, keepSameValues} from '@/util/keep-same'
import type {Handlers} from '@/util/make-reducer'

export const transfers: Handlers<FsState> = {
  'fs:journalUpdate': ({uploads}, {payload}, stored) => {
    uploads.syncingPaths = keepSame(stored.uploads.syncingPaths, new Set(payload.syncingPaths))
    uploads.totalSyncingBytes = payload.totalSyncingBytes
    // An estimate of 0 counts as none.
    uploads.endEstimate = payload.endEstimate || undefined
  },
  'fs:loadedDownloadInfo': ({downloads}, {payload}) => {
    downloads.info.set(payload.downloadID, payload.info)
  },
  'fs:loadedDownloadStatus': ({downloads}, {payload}, stored) => {
    downloads.regularDownloads = keepSame(stored.downloads.regularDownloads, payload.regularDownloads)
    downloads.state = keepSameValues(stored.downloads.state, payload.state)
    // Details of downloads missing from the new state are dropped, or the map would keep growing.
    // The loop runs over the stored keys, so deleting from the draft does not disturb it.
    for (const id of stored.downloads.info.keys()) if (!payload.state.has(id)) downloads.info.delete(id)
  },
  'fs:loadedUploadStatus': ({uploads}, {payload}, stored) => {
    // Keyed by the converted target path; if two uploads have the same target, the later one in
    // the list wins.
    uploads.writingToJournal = keepSameValues(
      stored.uploads.writingToJournal,
      new Map(payload.uploadStates.map(upload => [rpcPathToPath(upload.targetPath), upload]))
    )
  },
  'fs:setDestinationPickerParentPath': ({destinationPicker}, {payload}) => {
    destinationPicker.destinationParentPath[payload.index] = payload.path
  },
  'fs:setIncomingShareSource': ({destinationPicker}, {payload}) => {
    destinationPicker.source = {source: payload.source, type: 'incoming-share'}
  },
  'fs:setMoveOrCopySource': ({destinationPicker}, {payload}) => {
    destinationPicker.source = {path: payload.path, type: 'move-or-copy'}
  },
  'fs:setPathItemActionMenuDownload': ({pathItemActionMenu}, {payload}) => {
    pathItemActionMenu.downloadID = payload.downloadID
    pathItemActionMenu.downloadIntent = payload.intent
  },
  'fs:setPathItemActionMenuView': ({pathItemActionMenu}, {payload}) => {
    // Must be saved before view is overwritten.
    pathItemActionMenu.previousView = pathItemActionMenu.view
    pathItemActionMenu.view = payload.view
  },
  'fs:showMoveOrCopy': ({destinationPicker: picker}, {payload}) => {
    // A source that is already move-or-copy stays, so fs:setMoveOrCopySource may come first.
    if (picker.source.type !== 'move-or-copy') picker.source = {path: defaultPath, type: 'move-or-copy'}
    picker.destinationParentPath = [payload.initialDestinationParentPath]
  },
}
