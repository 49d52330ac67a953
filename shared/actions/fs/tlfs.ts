/*
 * Loads the lists of TLFs, single further TLFs and their sync settings, and carries out the user's
 * changes to them. Changes to syncing, conflicts and members do not edit the state here: once the
 * service has accepted one, a load action fetches the result. Loaded lists also set the badge
 * count of the Files tab. Errors of loads go through orFsError and those of most changes through
 * orRedbar, while ignoring a favorite has an error action of its own.
 */
import {
  createFavoriteIgnoreError,
  createFavoritesLoad,
  createFavoritesLoaded,
  createLoadedAdditionalTlf,
  createLoadTlfSyncConfig,
  createTlfSyncConfigLoaded,
} from '@/constants/actions/fs'
import {createSetBadgeCounts} from '@/constants/actions/notifications'
import {createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {getSyncConfigFromRPC, rpcFolderToTlf} from '@/constants/fs/convert'
import {syncToggleWaitingKey} from '@/constants/fs/ids'
import {parsePath} from '@/constants/fs/parse-path'
import {type FsPath, getPathLevel, getPathName, isWithin, type TlfType} from '@/constants/fs/paths'
import {folderRPCFromPath, pathToRPCPath, pathToZnfsPath} from '@/constants/fs/rpc-paths'
import {computeBadgeNumberForAll, type TlfList} from '@/constants/fs/tlfs'
import {
  FolderSyncMode,
  favoriteFavoriteIgnoreRpcPromise,
  SimpleFSSimpleFSClearConflictStateRpcPromise,
  SimpleFSSimpleFSFinishResolvingConflictRpcPromise,
  SimpleFSSimpleFSFolderSyncConfigAndStatusRpcPromise,
  SimpleFSSimpleFSGetFolderRpcPromise,
  SimpleFSSimpleFSListFavoritesRpcPromise,
  SimpleFSSimpleFSSetFolderSyncConfigRpcPromise,
  StatusCode,
  teamsTeamReAddMemberAfterResetRpcPromise,
} from '@/constants/protocol/zarnith1'
import {toRPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {getRouteParamsFromRoute, getVisibleScreen} from '@/router-v2/navigation'
import {newestSoFar} from '@/util/latest-only'
import {type ListenerHandler, listenAction} from '@/util/listener'
import {errorToActionOrThrow, orFsError, orRedbar, unlessGone} from './errors'

/**
 * Gives false instead of an action while the private list is empty, so that an early answer does
 * not replace the lists in the state.
 */
const loadFavorites = async (me: string) => {
  const {favoriteFolders, ignoredFolders, newFolders} = await SimpleFSSimpleFSListFavoritesRpcPromise()
  const lists: Record<TlfType, TlfList> = {private: new Map(), public: new Map(), team: new Map()}
  // The flags record which list a folder came from, and a new folder is a favorite too. Folders
  // are then filed by type and name in this order, so one that is among both the favorites and the
  // new ones ends up marked as new.
  for (const [folders, flags] of [
    [favoriteFolders, {isFavorite: true}],
    [ignoredFolders, {isIgnored: true}],
    [newFolders, {isFavorite: true, isNew: true}],
  ] as const)
    for (const folder of folders ?? []) {
      // A folder that can't be converted is left out, and the others still load.
      const found = rpcFolderToTlf(folder, me, flags)
      if (found) lists[found.type].set(found.tlf.name, found.tlf)
    }
  // Everybody has a private folder: without one, the service isn't ready yet.
  return lists.private.size > 0 && createFavoritesLoaded(lists)
}

const loadTlf = async (tlfPath: FsPath, me: string) => {
  try {
    const {folder, ...flags} = await SimpleFSSimpleFSGetFolderRpcPromise({path: pathToZnfsPath(tlfPath)})
    const found = rpcFolderToTlf(folder, me, flags)
    return found && createLoadedAdditionalTlf({tlf: found.tlf, tlfPath})
  } catch (error) {
    const {code, fields = []} = toRPCError(error)
    if (code !== StatusCode.scteamcontactsettingsblock) throw error
    const shown = getRouteParamsFromRoute(getVisibleScreen(), 'fsRoot')?.path
    // The user may have moved on while the call ran. The notice about contacts is shown only if
    // the path on view still lies within this TLF; otherwise the refusal is passed over.
    if (!shown || !isWithin(shown, tlfPath)) return undefined
    // The names come as one text with commas: "ann,bob" gives two usernames. Other fields add
    // nothing, and an error without fields gives an empty list.
    const usernames = fields.flatMap(({key, value}) => (key === 'usernames' ? value.split(',') : []))
    // Leaves the refused folder before opening the notice, so that going back from the notice does
    // not lead into that folder again.
    return [
      createNavigateUp(),
      createNavigateAppend({
        path: [{props: {source: 'newFolder', usernames}, selected: 'contactRestricted'}],
      }),
    ]
  }
}

const loadTlfSyncConfig: ListenerHandler<'fs:loadTlfSyncConfig'> = (_state, {payload: {tlfPath}}) =>
  orFsError(async () => {
    const parsed = parsePath(tlfPath)
    // Paths of other kinds end here without a call. For these two kinds the parsed path also has
    // the tlfName and tlfType needed below.
    if (parsed.kind !== 'group-tlf' && parsed.kind !== 'team-tlf') return
    const {tlfName, tlfType} = parsed
    const {config} = await SimpleFSSimpleFSFolderSyncConfigAndStatusRpcPromise({path: pathToRPCPath(tlfPath)})
    return createTlfSyncConfigLoaded({
      syncConfig: getSyncConfigFromRPC(tlfName, tlfType, config),
      tlfName,
      tlfType,
    })
  }, tlfPath)

const ignoreFavorite: ListenerHandler<'fs:favoriteIgnore'> = async (_state, {payload: {path}}, api) => {
  const folder = folderRPCFromPath(path)
  if (!folder) throw new Error('No folder specified')
  try {
    // The await matters: a promise returned bare would reject only after the try had been left,
    // and the catch below would not run.
    return await favoriteFavoriteIgnoreRpcPromise({folder})
  } catch (error) {
    // Dispatched at once and not returned, because the next line may throw, and a returned action
    // would then be lost.
    api.dispatch(createFavoriteIgnoreError({path}))
    return errorToActionOrThrow(`ignore "${getPathName(path)}"`, error, path)
  }
}

export const initTlfs = () => {
  // Used without a key, unlike the guards in path-items.ts, since all these loads fill the same
  // lists.
  const newest = newestSoFar()
  listenAction(
    'fs:favoritesLoad',
    ({config}) => config.loggedIn && newest(() => orFsError(() => loadFavorites(config.username)))
  )
  listenAction('fs:favoritesLoaded', ({fs}) =>
    createSetBadgeCounts({counts: new Map([['tabs.fsTab', computeBadgeNumberForAll(fs.tlfs)]])})
  )
  // Level 3 is that of a TLF itself, as in "/zarnith/team/acme". A path above or below it is only
  // logged.
  listenAction('fs:loadAdditionalTlf', ({config}, {payload: {tlfPath}}) =>
    getPathLevel(tlfPath) === 3
      ? orFsError(() => loadTlf(tlfPath, config.username), tlfPath)
      : logger.warn('loadAdditionalTlf called on non-TLF path')
  )
  listenAction('fs:favoriteIgnore', ignoreFavorite)
  listenAction('fs:loadTlfSyncConfig', loadTlfSyncConfig)
  listenAction('fs:setTlfSyncConfig', (_state, {payload: {enabled, tlfPath}}) =>
    orRedbar(`change the syncing of "${getPathName(tlfPath)}"`, async () => {
      const mode = enabled ? FolderSyncMode.enabled : FolderSyncMode.disabled
      await SimpleFSSimpleFSSetFolderSyncConfigRpcPromise(
        {config: {mode}, path: pathToRPCPath(tlfPath)},
        syncToggleWaitingKey
      )
      // Runs only after the service has taken the new mode, so the state shows what was kept there
      // and not what was asked for.
      return createLoadTlfSyncConfig({tlfPath})
    })
  )
  listenAction('fs:startManualConflictResolution', (_state, {payload}) =>
    orRedbar('begin to resolve the conflict', async () => {
      await SimpleFSSimpleFSClearConflictStateRpcPromise({path: pathToRPCPath(payload.tlfPath)})
      return createFavoritesLoad()
    })
  )
  listenAction('fs:finishManualConflictResolution', (_state, {payload}) =>
    orRedbar('finish resolving the conflict', async () => {
      const path = pathToRPCPath(payload.localViewTlfPath)
      // A local view that is already gone counts as finished, and the favorites are still loaded
      // anew.
      await SimpleFSSimpleFSFinishResolvingConflictRpcPromise({path}).catch(unlessGone)
      return createFavoritesLoad()
    })
  )
  listenAction('fs:letResetUserBackIn', (_state, {payload}) =>
    orRedbar(`let ${payload.username} back in`, async () => {
      await teamsTeamReAddMemberAfterResetRpcPromise(payload)
      return createFavoritesLoad()
    })
  )
}
