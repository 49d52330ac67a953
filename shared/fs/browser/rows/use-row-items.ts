import {useState} from 'react'
import {getPathItem} from '@/constants/fs/path-items'
import {type FsPath, getPathName, getPathParent, getPathVisibility, isInTlf} from '@/constants/fs/paths'
import type {FsState} from '@/constants/fs/state'
import type {FsUploads} from '@/constants/fs/transfers'
import {useSelector} from '@/util/container'
import {memoize, sameItems} from '@/util/memoize'
import {filePlaceholders, folderPlaceholders, stillItems, tlfItems, withEdits} from './row-items'

/** The names in a folder, apart by kind; nothing until it is listed. */
const listingOf = (pathItems: FsState['pathItems'], uploads: FsUploads['writingToJournal'], path: FsPath) => {
  const folder = getPathItem(pathItems, path)
  if (folder.type !== 'folder' || folder.progress === 'pending') return undefined
  const folders: string[] = []
  const files: string[] = []
  for (const name of folder.children)
    (pathItems.get(`${path}/${name}`)?.type === 'folder' ? folders : files).push(name)
  // An upload may fail before there is a file, and only its row can tell of that.
  for (const target of uploads.keys())
    if (getPathParent(target) === path && !folder.children.has(getPathName(target)))
      files.push(getPathName(target))
  return {files, folders}
}

type Listing = ReturnType<typeof listingOf>

const sameListing = (a: Listing, b: Listing) =>
  a === b || (!!a && !!b && sameItems(a.folders, b.folders) && sameItems(a.files, b.files))

/** Sorts again only when the names change, not for news of a single item. */
const useFolderItems = (path: FsPath) => {
  const [list] = useState(() => memoize(listingOf))
  const listing = useSelector(({fs}) => list(fs.pathItems, fs.uploads.writingToJournal, path), sameListing)
  return listing ? stillItems(listing.folders, listing.files) : filePlaceholders
}

const useTlfItems = (path: FsPath) => {
  const tlfs = useSelector(state => state.fs.tlfs)
  const username = useSelector(state => state.config.username)
  const tlfType = getPathVisibility(path)
  if (!tlfType || isInTlf(path)) return undefined
  // Everybody has a private folder of their own.
  return tlfs.private.size ? tlfItems(tlfs[tlfType], tlfType, username) : folderPlaceholders
}

export const useRowItems = (path: FsPath) => {
  const edits = useSelector(state => state.fs.edits)
  const folderItems = useFolderItems(path)
  return useTlfItems(path) ?? withEdits(folderItems, edits, path)
}
