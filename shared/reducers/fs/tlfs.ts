/*
 * Maintains the folder maps by type and the additional folders by path. Ignoring a folder is shown
 * at once, and an error sets it back to not ignored. Marking the lists as unloaded lowers a flag
 * without removing entries.
 */
import {
  type FsPath,
  getPathElements,
  getPathVisibility,
  tlfTypeAndNameToPath,
  tlfTypes,
} from '@/constants/fs/paths'
import type {FsState} from '@/constants/fs/state'
import {getTlfFromPath} from '@/constants/fs/tlfs'
import {keepSame, keepSameValues} from '@/util/keep-same'
import type {Handlers} from '@/util/make-reducer'

const setIgnored = (draft: FsState, stored: FsState, path: FsPath, isIgnored: boolean) => {
  // The name is the third path element; a path that lacks a type or a name is ignored.
  const [type, name] = [getPathVisibility(path), getPathElements(path)[2]]
  if (type && name) draft.tlfs[type].set(name, {...getTlfFromPath(stored.tlfs, path), isIgnored, name})
}

export const tlfs: Handlers<FsState> = {
  'fs:favoriteIgnore': (draft, {payload}, stored) => setIgnored(draft, stored, payload.path, true),
  'fs:favoriteIgnoreError': (draft, {payload}, stored) => setIgnored(draft, stored, payload.path, false),
  'fs:favoritesLoaded': (draft, {payload}, stored) => {
    for (const type of tlfTypes) draft.tlfs[type] = keepSameValues(stored.tlfs[type], payload[type])
    draft.tlfs.loaded = true
  },
  'fs:loadedAdditionalTlf': (draft, {payload: {tlf, tlfPath}}, stored) => {
    draft.tlfs.additionalTlfs.set(tlfPath, keepSame(stored.tlfs.additionalTlfs.get(tlfPath), tlf))
  },
  'fs:setTlfsAsUnloaded': draft => {
    draft.tlfs.loaded = false
  },
  'fs:tlfSyncConfigLoaded': (draft, {payload: {syncConfig, tlfName, tlfType}}) => {
    // The map of the type is searched first, then the additional folders; a config for a folder in
    // neither is dropped.
    const tlf =
      draft.tlfs[tlfType].get(tlfName) ??
      draft.tlfs.additionalTlfs.get(tlfTypeAndNameToPath(tlfType, tlfName))
    if (tlf) tlf.syncConfig = syncConfig
  },
}
