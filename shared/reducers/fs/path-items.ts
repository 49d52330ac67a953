/*
 * Merges loaded files and folders into the state while keeping existing objects where nothing has
 * changed. A folder listing is compared item by item with the stored map; the differences,
 * including children that have vanished, are applied together, and renames of vanished names are
 * dropped. A single loaded item goes through the same merge and clears the soft errors on its path
 * and its folder.
 */
import {type FolderPathItem, getPathItem, type PathItem} from '@/constants/fs/path-items'
import {type FsPath, getTlfPath} from '@/constants/fs/paths'
import type {FsState} from '@/constants/fs/state'
import {compareFields, keepSame} from '@/util/keep-same'
import type {Handlers} from '@/util/make-reducer'

const isSameFile = compareFields<Exclude<PathItem, FolderPathItem>>({
  lastModifiedTimestamp: true,
  lastWriter: true,
  name: true,
  prefetchStatus: true,
  size: true,
  type: true,
  writable: true,
})

/** A folder's metadata comes without its children, and must not wipe those that are known. */
const updatePathItem = (current: PathItem | undefined, incoming: PathItem): PathItem => {
  if (!current) return incoming
  if (current.type !== 'folder' && incoming.type !== 'folder' && isSameFile(current, incoming)) return current
  // A loaded folder with children a and b that meets a 'pending' version takes the new metadata
  // but keeps a, b and 'loaded'. An incoming 'loaded' folder brings its own children instead.
  return keepSame(
    current,
    current.type === 'folder' &&
      current.progress === 'loaded' &&
      incoming.type === 'folder' &&
      incoming.progress === 'pending'
      ? {...incoming, children: current.children, progress: 'loaded'}
      : incoming
  )
}

export const pathItems: Handlers<FsState> = {
  'fs:folderListFailed': ({listingErrors}, {payload}) => void listingErrors.set(payload.path, payload.error),
  'fs:folderListLoad': ({listingErrors}, {payload}) => void listingErrors.delete(payload.path),
  'fs:folderListLoaded': (_draft, {payload}, stored) => {
    const changes: Array<[FsPath, PathItem | undefined]> = []
    for (const [path, incoming] of payload.pathItems) {
      const current = stored.pathItems.get(path)
      const merged = updatePathItem(current, incoming)
      if (merged === current) continue
      // Frozen here, it need not be searched for working copies.
      changes.push([path, Object.freeze(merged)])
      if (current?.type !== 'folder') continue
      // If a folder held a and b and now lists only a, b is pushed as undefined; if the path is no
      // longer a folder, both are.
      for (const name of current.children)
        if (merged.type !== 'folder' || !merged.children.has(name))
          changes.push([`${path}/${name}`, undefined])
    }
    // Returning the stored state leaves its reference as it was when nothing differs.
    if (!changes.length) return stored
    const items = stored.pathItems.with(changes)
    // Checked against the new items: a rename lives only while its parent is a folder that still
    // lists the original name. New-folder edits pass.
    const edits = [...stored.edits].filter(([, {originalName, parentPath, type}]) => {
      const parent = getPathItem(items, parentPath)
      return type !== 'rename' || (parent.type === 'folder' && parent.children.has(originalName))
    })
    return {
      ...stored,
      edits: edits.length < stored.edits.size ? new Map(edits) : stored.edits,
      pathItems: items,
    }
  },
  'fs:loadedFileContext': ({fileContext}, {payload}) => {
    fileContext.set(payload.path, payload.fileContext)
  },
  'fs:loadedPathInfo': ({pathInfos}, {payload}) => {
    pathInfos.set(payload.path, payload.pathInfo)
  },
  'fs:pathItemLoaded': (draft, {payload: {path, pathItem}}, stored) => {
    draft.pathItems.set(path, updatePathItem(stored.pathItems.get(path), pathItem))
    draft.softErrors.pathErrors.delete(path)
    // Whoever can read something in a folder has access to all of it.
    draft.softErrors.tlfErrors.delete(getTlfPath(path) ?? '')
  },
  'fs:setPathSoftError': ({softErrors}, {payload}) => {
    softErrors.pathErrors.set(payload.path, payload.softError)
  },
  'fs:setTlfSoftError': ({softErrors}, {payload}) => {
    softErrors.tlfErrors.set(payload.path, payload.softError)
  },
}
