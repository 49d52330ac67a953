import {type FsPath, getPathElements, getPathVisibility, getTlfPath, type TlfType, tlfTypes} from './paths'

export type TlfSyncConfig =
  {mode: 'enabled'} | {mode: 'disabled'} | {enabledPaths: ReadonlyArray<FsPath>; mode: 'partial'}

export const tlfSyncEnabled: TlfSyncConfig = {mode: 'enabled'}
export const tlfSyncDisabled: TlfSyncConfig = {mode: 'disabled'}

/** What a device could not merge is set aside as a local view, beside the server's normal one. */
export type ConflictState =
  | {
      localViewTlfPaths: ReadonlyArray<FsPath>
      resolvingConflict: boolean
      stuckInConflict: boolean
      type: 'manual-server-view'
    }
  | {normalViewTlfPath: FsPath; type: 'manual-resolving-local-view'}

export const tlfNormalViewWithNoConflict: ConflictState = {
  localViewTlfPaths: [],
  resolvingConflict: false,
  stuckInConflict: false,
  type: 'manual-server-view',
}

export interface TlfEntry {
  conflictState: ConflictState
  isFavorite: boolean
  isIgnored: boolean
  isNew: boolean
  name: string
  /** They have reset their accounts and have not been let back in. */
  resetParticipants: ReadonlyArray<string>
  syncConfig: TlfSyncConfig
  teamId: string
  tlfMtime: number
}

/** Told from a folder with these values by its identity. */
export const unknownTlf: TlfEntry = {
  conflictState: tlfNormalViewWithNoConflict,
  isFavorite: false,
  isIgnored: false,
  isNew: false,
  name: '',
  resetParticipants: [],
  syncConfig: tlfSyncDisabled,
  teamId: '',
  tlfMtime: 0,
}

export const makeTlf = (fields: Partial<TlfEntry>): TlfEntry => ({...unknownTlf, ...fields})

/** By name, which begins with the user's own. */
export type TlfList = Map<string, TlfEntry>

export interface FsTlfs extends Record<TlfType, TlfList> {
  /** Those that the user has opened and that are in no list. */
  additionalTlfs: Map<FsPath, TlfEntry>
  loaded: boolean
}

const getTlfFromTlfs = (tlfs: FsTlfs, type: TlfType, name: string) => tlfs[type].get(name) ?? unknownTlf

export const getTlfFromPathInFavoritesOnly = (tlfs: FsTlfs, path: FsPath) => {
  const [type, name] = [getPathVisibility(path), getPathElements(path)[2]]
  return type && name ? getTlfFromTlfs(tlfs, type, name) : unknownTlf
}

export const getTlfFromPath = (tlfs: FsTlfs, path: FsPath) => {
  const favorite = getTlfFromPathInFavoritesOnly(tlfs, path)
  return favorite === unknownTlf ? (tlfs.additionalTlfs.get(getTlfPath(path) ?? '') ?? unknownTlf) : favorite
}

const tlfIsBadged = ({isIgnored, isNew}: TlfEntry) => isNew && !isIgnored
export const tlfIsStuckInConflict = ({conflictState}: TlfEntry) =>
  conflictState.type === 'manual-server-view' && conflictState.stuckInConflict

export const computeBadgeNumberForTlfList = (list: TlfList) => [...list.values()].filter(tlfIsBadged).length
export const computeBadgeNumberForAll = (tlfs: FsTlfs) =>
  tlfTypes.reduce((sum, type) => sum + computeBadgeNumberForTlfList(tlfs[type]), 0)
