/*
 * Finds folders and files by path and decides who may read or write them. tlfOf is the gate: it
 * checks access, and makes a top-level folder on first use through ensureTlf. entryAt walks down
 * from there, and fileAt, folderAt and writableFolderAt narrow what it finds or throw a refusal.
 * The folders live in fs.tlfs under canonical paths, so that different spellings of one name lead
 * to the same Tlf. Lookups return the stored objects themselves, and callers change them in place.
 */
import {
  getUsernamesFromTlfName,
  splitTlfIntoReadersAndWriters,
  withoutSuffix,
} from '@/constants/fs/folder-names'
import {
  type FsPath,
  getPathElements,
  getPathVisibility,
  pathConcat,
  type TlfType,
  tlfTypeAndNameToPath,
} from '@/constants/fs/paths'
import {rpcPathToPath} from '@/constants/fs/rpc-paths'
import type {RPCPath} from '@/constants/protocol/calls/fs-records'
import {PathType, TeamRole} from '@/constants/protocol/zarnith1/enums'
import {refusal} from '../error'
import {reposFolderName, reposFolderOf} from '../git/state'
import {isSomebody} from '../team-building/assertions'
import {isAtLeast, teamNamed} from '../teams/state'
import {ensure, type World} from '../world'
import type {Entry, Folder, Tlf} from './state'

export const newFolder = (writer: string, time = Date.now()): Folder => ({children: new Map(), time, writer})

/** Everybody writes a folder's name with their own first. */
const canonicalName = (type: TlfType, name: string) => {
  if (type === 'team') return name
  const users = withoutSuffix(name)
  // Writers and readers are sorted apart: "bob,alice#dave,carol" becomes "alice,bob#carol,dave".
  // Without readers no "#" is added, and a suffix is put back unchanged.
  const {readers, writers} = splitTlfIntoReadersAndWriters(users)
  return (
    [writers, readers].flatMap(names => names?.sort().join(',') ?? []).join('#') + name.slice(users.length)
  )
}

export const canonicalPath = (path: FsPath) => {
  const [type, [, , name = '', ...rest]] = [getPathVisibility(path), getPathElements(path)]
  // A path that names no folder type has no name to reorder and comes back as it is.
  return type ? pathConcat(tlfTypeAndNameToPath(type, canonicalName(type, name)), rest.join('/')) : path
}

export const pathOfTlf = ({name, type}: Tlf) => tlfTypeAndNameToPath(type, name)

export const pathOf = (path: RPCPath) => {
  if (path.PathType === PathType.znfs) return rpcPathToPath(path.znfs)
  throw refusal('scgeneric', 'That is a path of the phone.')
}

/** A top-level folder comes to be when it is first asked for. */
export const ensureTlf = ({fs}: World, type: TlfType, given: string) => {
  // The name is made canonical before it serves as a key; otherwise "bob,alice" would get a
  // second, empty folder beside "alice,bob". The root's time of 0 means that nothing has been
  // written yet.
  const name = canonicalName(type, given)
  return ensure(
    fs.tlfs,
    tlfTypeAndNameToPath(type, name),
    (): Tlf => ({
      isStuck: false,
      isSynced: false,
      name,
      root: newFolder('', 0),
      standing: new Map(),
      type,
    })
  )
}

type Named = Pick<Tlf, 'name' | 'type'>

const hasRole = (world: World, name: string, me: string, role: TeamRole) => {
  // Without its suffix, the name of a conflict view still leads to its team.
  const team = teamNamed(world, withoutSuffix(name))
  return !!team && isAtLeast(team, me, role)
}

export const isMember = (world: World, {name, type}: Named, me: string) =>
  type === 'team'
    ? hasRole(world, name, me, TeamRole.reader)
    : getUsernamesFromTlfName(withoutSuffix(name)).includes(me)

/**
 * Nobody may write into a conflict view, whatever their role. Otherwise a team asks for the writer
 * role, and other folders for a place among the writers in the name.
 */
export const mayWrite = (world: World, {localViewOf, name, type}: Tlf, me: string) =>
  !localViewOf &&
  (type === 'team'
    ? hasRole(world, name, me, TeamRole.writer)
    : splitTlfIntoReadersAndWriters(name).writers.includes(me))

const missing = (path: FsPath) => refusal('scsimplefsnotexist', `${path} does not exist.`)

/** The top-level folder of a path that somebody may read. */
export const tlfOf = (world: World, path: FsPath, me: string) => {
  const [type, name] = [getPathVisibility(path), getPathElements(path)[2]]
  if (!type || !name) throw missing(path)
  // Access is checked before existence, so an outsider gets the same refusal whether or not the
  // folder has been made. Public folders are open to everybody.
  if (type !== 'public' && !isMember(world, {name, type}, me))
    throw refusal('scsimplefsnoaccess', `${me} has no access to ${name}.`)
  const isKnown = world.fs.tlfs.has(canonicalPath(tlfTypeAndNameToPath(type, name)))
  const canBe =
    !name.includes(' ') &&
    (type === 'team' || getUsernamesFromTlfName(name).every(user => isSomebody(world, user)))
  // A folder not yet made can come to be only if its name has no space and its users exist. The
  // suffix of a conflict view contains spaces, so such a view can be found but never made by
  // asking for its path.
  if (!isKnown && !canBe) throw missing(path)
  return ensureTlf(world, type, name)
}

export const isInRepos = (path: FsPath) => getPathElements(path)[3] === reposFolderName

export const entryAt = (world: World, path: FsPath, me: string) => {
  const tlf = tlfOf(world, path, me)
  // The folder of repositories is not stored in the root but comes from reposFolderOf. It already
  // stands for the element at index 3, so the walk below starts at 4 instead of 3.
  let entry: Entry | undefined = isInRepos(path) ? reposFolderOf(world, tlf) : tlf.root
  // Once a name is missing, or the way leads through a file or a link, entry stays undefined to
  // the end. Links are not followed.
  for (const name of getPathElements(path).slice(isInRepos(path) ? 4 : 3))
    entry = entry && 'children' in entry ? entry.children.get(name) : undefined
  if (!entry) throw missing(path)
  return entry
}

export const fileAt = (world: World, path: FsPath, me: string) => {
  const entry = entryAt(world, path, me)
  if ('file' in entry) return entry.file
  throw refusal('scgeneric', `${path} is no file.`)
}

export const folderAt = (world: World, path: FsPath, me: string) => {
  const entry = entryAt(world, path, me)
  if ('children' in entry) return entry
  throw refusal('scgeneric', `${path} is no folder.`)
}

export const writableFolderAt = (world: World, path: FsPath, me: string) => {
  // The right to write is checked before the folder is looked up, so a reader is refused even
  // where the path leads nowhere.
  if (mayWrite(world, tlfOf(world, path, me), me) && !isInRepos(path)) return folderAt(world, path, me)
  throw refusal('scsimplefsnoaccess', 'This folder can only be read.')
}

/**
 * Copies the folders all the way down, each with a Map of its own, so adding or removing on one
 * side leaves the other alone. The File objects are shared between both.
 */
export const copyOfFolder = (folder: Folder): Folder => ({
  ...folder,
  children: new Map([...folder.children].map(([name, entry]) => [name, copyOf(entry)])),
})

export const copyOf = (entry: Entry): Entry => ('children' in entry ? copyOfFolder(entry) : {...entry})
