/*
 * Changes the file trees held in memory and keeps the outcome of long operations. The handlers
 * wrap copying, moving and removing in operate, which files the result under the caller's opID
 * until simpleFSWait fetches it; simpleFSOpen runs directly and throws to its caller. Additions go
 * through put and removals through remove. Both need a writable parent folder and end in changed,
 * which stamps times and tells subscribers. Files written by the signed-in user also spend a while
 * in the journal, as if on their way to the servers.
 */
import {getUsernamesFromTlfName} from '@/constants/fs/folder-names'
import {getLocalPathName} from '@/constants/fs/local-path'
import {type FsPath, getPathName, getPathParent, isWithin} from '@/constants/fs/paths'
import type {RPCDirent, RPCPath} from '@/constants/protocol/calls/fs-records'
import {PathType, SubscriptionTopic} from '@/constants/protocol/zarnith1/enums'
import {isPathElement} from '@/util/path-element'
import {deviceFiles} from '../device-files'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import type {World} from '../world'
import {announce, announcePath} from './notices'
import type {Entry} from './state'
import {canonicalPath, copyOf, entryAt, newFolder, pathOf, tlfOf, writableFolderAt} from './tree'

/** The start of a long operation always succeeds; whoever waits for it learns the rest. */
export const operate = ({fs}: World, opID: string, work: () => RPCDirent[] | void) => {
  try {
    // The work runs to its end before operate returns. Work without a result leaves entries
    // undefined, which simpleFSWait takes as a sign that nothing is left to read.
    fs.operations.set(opID, {entries: work() ?? undefined})
  } catch (error) {
    fs.operations.set(opID, {error})
  }
}

const flushTime = 1500

const flush = (world: World, path: FsPath, bytes: number) => {
  const write = {bytes, end: Date.now() + flushTime, path}
  const tell = () => announce(world, SubscriptionTopic.journalStatus, SubscriptionTopic.filesTabBadge)
  // The Set holds this very object, so two writes to one path count separately and each timer
  // takes out its own.
  world.fs.journal.add(write)
  tell()
  world.later(flushTime, () => {
    world.fs.journal.delete(write)
    tell()
  })
}

const changed = (world: World, path: FsPath, me: string) => {
  const change = {time: Date.now(), writer: me}
  const {name, root, standing, type} = tlfOf(world, path, me)
  // Whoever writes into a folder wants to see it.
  if (standing.get(me) === 'ignored') standing.delete(me)
  // With its first file a private folder is news to the others in it.
  if (type === 'private' && !root.time)
    for (const user of getUsernamesFromTlfName(name)) if (user !== me) standing.set(user, 'new')
  // This has to follow the check of root.time above: a zero there marks a folder nobody has
  // written into, and stamping it earlier would keep the others from seeing it as new.
  Object.assign(root, change)
  Object.assign(entryAt(world, getPathParent(path), me), change)
  announcePath(world, path)
  announce(world, SubscriptionTopic.favorites)
}

export const put = (world: World, path: FsPath, entry: Entry, me: string) => {
  const [{children}, name] = [writableFolderAt(world, getPathParent(path), me), getPathName(path)]
  if (!isPathElement(name)) throw refusal('scgeneric', `"${name}" is no name for a file.`)
  if (children.has(name)) throw refusal('scsimplefsnameexists', `"${name}" already exists.`)
  children.set(name, entry)
  changed(world, path, me)
  // A folder adds nothing to the journal, even when it is copied with files in it.
  if ('file' in entry && me === world.username) flush(world, path, entry.file.content.length)
}

const remove = (world: World, path: FsPath, me: string) => {
  // Throws if nothing is there; Map.delete alone would let the removal of a missing entry pass as
  // a success.
  entryAt(world, path, me)
  writableFolderAt(world, getPathParent(path), me).children.delete(getPathName(path))
  changed(world, path, me)
}

export const deviceEntry = (path: string, writer: string): Entry => {
  const file = deviceFiles.get(path)
  if (file) return {file, time: Date.now(), writer}
  throw refusal('scsimplefsnotexist', `There is no file ${getLocalPathName(path)} on this phone.`)
}

const copy = (world: World, src: RPCPath, dest: FsPath, me: string) => {
  if (src.PathType === PathType.local) return put(world, dest, deviceEntry(src.local, me), me)
  // Both sides are brought to one spelling first, so that "bob,alice" and "alice,bob" count as the
  // same folder.
  if (isWithin(canonicalPath(getPathParent(dest)), canonicalPath(pathOf(src))))
    throw refusal('scgeneric', "A folder can't be put into itself.")
  put(world, dest, copyOf(entryAt(world, pathOf(src), me)), me)
}

export const operations: Handlers = {
  'zarnith.1.SimpleFS.simpleFSCopyRecursive': ({dest, opID, src}, world, {me}) =>
    operate(world, opID, () => copy(world, src, pathOf(dest), me)),
  'zarnith.1.SimpleFS.simpleFSMove': ({dest, opID, src}, world, {me}) =>
    operate(world, opID, () => {
      // Asked before the copy is made: if remove were the first to refuse, the copy would already
      // stand at the destination.
      writableFolderAt(world, getPathParent(pathOf(src)), me)
      copy(world, src, pathOf(dest), me)
      remove(world, pathOf(src), me)
    }),
  'zarnith.1.SimpleFS.simpleFSOpen': ({dest}, world, {me}) => put(world, pathOf(dest), newFolder(me), me),
  'zarnith.1.SimpleFS.simpleFSRemove': ({opID, path}, world, {me}) =>
    operate(world, opID, () => remove(world, pathOf(path), me)),
  'zarnith.1.SimpleFS.simpleFSWait': ({opID}, {fs}) => {
    const operation = fs.operations.get(opID)
    if (!operation) throw refusal('scnotfound', 'There is no such operation.')
    // A listing stays for simpleFSReadList to collect. Anything else, errors included, is
    // forgotten here, so a second wait for it ends in scnotfound.
    if (!operation.entries) fs.operations.delete(opID)
    if (operation.error) throw operation.error
  },
}
