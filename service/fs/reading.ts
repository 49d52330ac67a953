/*
 * Answers questions about the file trees: listings, the facts of a single entry, and a URL from
 * which the app can show a file. Listings run through operate, so the caller gets no entries at
 * first; simpleFSReadList hands them out later under the same opID. Listings and simpleFSStat
 * share direntsOf, which turns a stored entry into the record of the protocol.
 */
import {randomUUID} from 'node:crypto'
import {escapePath, type FsPath, getPathName} from '@/constants/fs/paths'
import {pathToZnfsPath, rpcPathToPath} from '@/constants/fs/rpc-paths'
import type {RPCDirent, RPCPath} from '@/constants/protocol/calls/fs-records'
import {DirentType, GUIViewType, PrefetchStatus, SubscriptionTopic} from '@/constants/protocol/zarnith1/enums'
import {reposFolderName} from '../git/state'
import type {Handlers} from '../handlers'
import type {World} from '../world'
import {announce} from './notices'
import {operate} from './operations'
import type {Entry, Folder} from './state'
import {entryAt, fileAt, folderAt, isInRepos, mayWrite, pathOf, tlfOf} from './tree'

const direntsOf = (world: World, path: FsPath, me: string) => {
  const tlf = tlfOf(world, path, me)
  // Settled once for the path and then shared by the entries described with it, since the right to
  // write belongs to the top-level folder and not to single files.
  const writable = mayWrite(world, tlf, me) && !isInRepos(path)
  return (name: string, entry: Entry): RPCDirent => ({
    direntType: 'children' in entry ? DirentType.dir : 'file' in entry ? DirentType.file : DirentType.sym,
    lastWriterUnverified: {username: entry.writer},
    name,
    prefetchProgress: {bytesFetched: 0, bytesTotal: 0, endEstimate: 0, start: 0},
    prefetchStatus: tlf.isSynced ? PrefetchStatus.complete : PrefetchStatus.notStarted,
    size: 'file' in entry ? entry.file.content.length : 0,
    time: entry.time,
    writable,
  })
}

const list = (world: World, me: string, listed: RPCPath, depth: number) => {
  const path = pathOf(listed)
  const tlf = tlfOf(world, path, me)
  const dirent = direntsOf(world, path, me)
  // Lists a folder before what is in it, with names relative to the listed path. Depth 0 gives
  // "Photos" alone; depth 1 adds "Photos/gull.mp4", because left is then 1 at the top and 0 inside
  // Photos.
  const below = ({children}: Folder, prefix: string, left: number): RPCDirent[] =>
    [...children]
      .filter(([name]) => !name.startsWith(reposFolderName))
      .flatMap(([name, entry]) => [
        dirent(prefix + name, entry),
        ...(left && 'children' in entry ? below(entry, `${prefix}${name}/`, left - 1) : []),
      ])
  // Being listed ends a folder's time as new for this user; the others keep their own standing.
  if (tlf.standing.get(me) === 'new') {
    tlf.standing.set(me, 'favorite')
    announce(world, SubscriptionTopic.favorites)
  }
  return below(folderAt(world, path, me), '', depth)
}

const viewTypeOf = (type: string) => {
  // The start of the content type decides: "image/png" finds "image". "application/pdf" finds none
  // of the four and gets its own case, and the rest falls to default.
  const kind = (['audio', 'image', 'text', 'video'] as const).find(known => type.startsWith(known))
  return GUIViewType[kind ?? (type === 'application/pdf' ? 'pdf' : 'default')]
}

export const reading: Handlers = {
  'zarnith.1.SimpleFS.simpleFSGetGUIFileContext': (params, world, {me}) => {
    const path = rpcPathToPath(params.path)
    const {type} = fileAt(world, path, me)
    // The random ticket makes the URL differ from call to call, even for the same file.
    const query = new URLSearchParams({path, ticket: randomUUID(), token: world.token})
    return {contentType: type, url: `http://${world.address}/file?${query}`, viewType: viewTypeOf(type)}
  },
  'zarnith.1.SimpleFS.simpleFSList': ({opID, path}, world, {me}) =>
    operate(world, opID, () => list(world, me, path, 0)),
  'zarnith.1.SimpleFS.simpleFSListRecursiveToDepth': ({depth, opID, path}, world, {me}) =>
    operate(world, opID, () => list(world, me, path, depth)),
  'zarnith.1.SimpleFS.simpleFSReadList': ({opID}, {fs}) => {
    const entries = fs.operations.get(opID)?.entries
    // Entries can be read once; a second call with this opID gets undefined.
    fs.operations.delete(opID)
    return {entries}
  },
  'zarnith.1.SimpleFS.simpleFSStat': (params, world, {me}) => {
    const path = pathOf(params.path)
    return direntsOf(world, path, me)(getPathName(path), entryAt(world, path, me))
  },
  'zarnith.1.znfsMount.getZNFSPathInfo': ({standardPath}) => ({
    deeplinkPath: escapePath(standardPath),
    platformAfterMountPath: pathToZnfsPath(standardPath).path,
  }),
}
