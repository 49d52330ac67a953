/*
 * Handles top-level folders as a whole: how they stand with a user, whether they are synced, and
 * what becomes of conflicts. Handlers find a Tlf through tlfOf, which also checks access, then
 * change it in place and announce the change. folderOf puts together the record the app receives,
 * and standingOf decides in which list a folder appears. Clearing a conflict sets a copy aside as
 * a second Tlf that points back to the first through localViewOf; finishing it deletes that copy.
 */
import {pathToRPCPath, rpcFolderTypeToTlfType, rpcPathToPath} from '@/constants/fs/rpc-paths'
import type {RPCConflictState, RPCFolder} from '@/constants/protocol/calls/fs-records'
import {
  ConflictStateType,
  FolderSyncMode,
  FolderType,
  SubscriptionTopic,
} from '@/constants/protocol/zarnith1/enums'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {teamNamed} from '../teams/state'
import type {World} from '../world'
import {announce, announcePath} from './notices'
import type {Tlf} from './state'
import {copyOfFolder, ensureTlf, isMember, pathOf, pathOfTlf, tlfOf} from './tree'

const rpcPathOf = (tlf: Tlf) => pathToRPCPath(pathOfTlf(tlf))
/**
 * The link is kept only on the view, so the views of a folder are found by searching. They are
 * compared by identity, which works because ensureTlf keeps one object for each path.
 */
const localViewsOf = ({fs}: World, tlf: Tlf) => [...fs.tlfs.values()].filter(view => view.localViewOf === tlf)
const syncConfigOf = ({isSynced}: Tlf) => ({
  mode: isSynced ? FolderSyncMode.enabled : FolderSyncMode.disabled,
})

const conflictStateOf = (world: World, tlf: Tlf): RPCConflictState =>
  tlf.localViewOf
    ? {
        conflictStateType: ConflictStateType.manualresolvinglocalview,
        manualresolvinglocalview: {normalView: rpcPathOf(tlf.localViewOf)},
      }
    : {
        conflictStateType: ConflictStateType.normalview,
        normalview: {
          localViews: localViewsOf(world, tlf).map(rpcPathOf),
          resolvingConflict: false,
          stuckInConflict: tlf.isStuck,
        },
      }

const folderOf = (world: World, tlf: Tlf): RPCFolder => {
  // Only teams have an ID and locked-out members; other folders get undefined and an empty list.
  const team = tlf.type === 'team' ? teamNamed(world, tlf.name) : undefined
  return {
    conflictState: conflictStateOf(world, tlf),
    folderType: FolderType[tlf.type],
    mtime: tlf.root.time,
    name: tlf.name,
    reset_members: [...(team?.lockedOut.keys() ?? [])].map(username => ({username})),
    syncConfig: syncConfigOf(tlf),
    team_id: team?.id,
  }
}

const standingOf = (world: World, tlf: Tlf, me: string) => {
  // A member who has made nothing of the folder has it as a favourite. Anyone else needs an entry
  // of their own, and then only for a public folder; undefined puts the folder in none of the
  // lists.
  if (isMember(world, tlf, me)) return tlf.standing.get(me) ?? 'favorite'
  return tlf.type === 'public' ? tlf.standing.get(me) : undefined
}

export const tlfs: Handlers = {
  'zarnith.1.favorite.favoriteIgnore': ({folder}, world, {me}) => {
    const path = `/${rpcFolderTypeToTlfType(folder.folderType)}/${folder.name}`
    tlfOf(world, rpcPathToPath({path}), me).standing.set(me, 'ignored')
    announce(world, SubscriptionTopic.favorites)
  },
  'zarnith.1.SimpleFS.simpleFSClearConflictState': ({path}, world, {me}) => {
    const tlf = tlfOf(world, pathOf(path), me)
    if (!tlf.isStuck) throw refusal('scgeneric', 'This folder has no conflict.')
    tlf.isStuck = false
    // The suffix carries the day in UTC. A second conflict on the same day gets the same view
    // back, and its root is replaced below.
    const view = ensureTlf(
      world,
      tlf.type,
      `${tlf.name} (local conflicted copy ${new Date().toISOString().slice(0, 10)})`
    )
    // This link also makes the view read-only, since mayWrite refuses any folder that has it.
    view.localViewOf = tlf
    // A copy of its own, so that later writes to the folder don't show up in what was set aside.
    view.root = copyOfFolder(tlf.root)
    announce(world, SubscriptionTopic.favorites)
  },
  'zarnith.1.SimpleFS.simpleFSFinishResolvingConflict': ({path}, world, {me}) => {
    const view = tlfOf(world, pathOf(path), me)
    if (!view.localViewOf) throw refusal('scgeneric', 'This is no conflict view.')
    world.fs.tlfs.delete(pathOfTlf(view))
    announce(world, SubscriptionTopic.favorites)
    // The view is gone from the map, but its path comes from the name and type in the object,
    // which are still at hand.
    announcePath(world, pathOfTlf(view))
  },
  'zarnith.1.SimpleFS.simpleFSFolderSyncConfigAndStatus': ({path}, world, {me}) => ({
    config: syncConfigOf(tlfOf(world, pathOf(path), me)),
  }),
  'zarnith.1.SimpleFS.simpleFSGetFolder': ({path}, world, {me}) => {
    const tlf = tlfOf(world, rpcPathToPath(path), me)
    const standing = standingOf(world, tlf, me)
    return {
      folder: folderOf(world, tlf),
      isFavorite: standing === 'favorite' || standing === 'new',
      isIgnored: standing === 'ignored',
      isNew: standing === 'new',
    }
  },
  'zarnith.1.SimpleFS.simpleFSListFavorites': (_params, world, {me}) => {
    // Folders come to be only when asked for, so the user's own and those of their teams are made
    // first; otherwise they would be absent until somebody opened them.
    ensureTlf(world, 'private', me)
    ensureTlf(world, 'public', me)
    for (const team of world.teams.values()) if (team.members.has(me)) ensureTlf(world, 'team', team.name)
    // A folder has one standing per user and so lands in one list at most. A new one appears under
    // newFolders only, though simpleFSGetFolder calls it a favourite too.
    const all = (standing: ReturnType<typeof standingOf>) =>
      [...world.fs.tlfs.values()]
        .filter(tlf => standingOf(world, tlf, me) === standing)
        .map(tlf => folderOf(world, tlf))
    return {favoriteFolders: all('favorite'), ignoredFolders: all('ignored'), newFolders: all('new')}
  },
  'zarnith.1.SimpleFS.simpleFSSetFolderSyncConfig': ({config, path}, world, {me}) => {
    const tlf = tlfOf(world, pathOf(path), me)
    tlf.isSynced = config.mode === FolderSyncMode.enabled
    announce(world, SubscriptionTopic.favorites)
    announcePath(world, pathOfTlf(tlf))
  },
}
