import type {EditID, FsEdit} from '@/constants/fs/path-items'
import type {FsPath, TlfType} from '@/constants/fs/paths'
import type {TlfEntry} from '@/constants/fs/tlfs'
import {sortNames} from '@/util/compare-names'
import {toSearchable} from '@/util/words'

/** One line of a list of top-level folders, or of a folder. */
export type RowItem = {key: string} & (
  | {rowType: 'edit'; editID: EditID; name?: string}
  | {rowType: 'refusal'; error: string; name?: string}
  | {rowType: 'placeholder'; type: 'file' | 'folder'}
  | {rowType: 'still'; name: string}
  | {rowType: 'tlf'; name: string; tlfType: TlfType}
)

const placeholders = (type: 'file' | 'folder') =>
  [1, 2, 3].map((n): RowItem => ({key: `placeholder:${n}`, rowType: 'placeholder', type}))
export const filePlaceholders = placeholders('file')
export const folderPlaceholders = placeholders('folder')

/** The user's own first, then what is new to them, then the last changed. */
export const tlfItems = (tlfs: ReadonlyMap<string, TlfEntry>, tlfType: TlfType, username: string) => {
  const rank = (name: string, tlf: TlfEntry) =>
    tlfType !== 'team' && name === username ? 2 : tlf.isNew ? 1 : 0
  return [...tlfs]
    .filter(([, tlf]) => !tlf.isIgnored)
    .sort((a, b) => rank(...b) - rank(...a) || b[1].tlfMtime - a[1].tlfMtime)
    .map(([name]): RowItem => ({key: `tlf:${name}`, name, rowType: 'tlf', tlfType}))
}

/** Folders, then the rest, each from A to Z. */
export const stillItems = (folders: ReadonlyArray<string>, files: ReadonlyArray<string>) =>
  [folders, files].flatMap(names =>
    sortNames(names).map((name): RowItem => ({key: `still:${name}`, name, rowType: 'still'}))
  )

/** What a name is typed in, and below it why that has been refused. */
const editItems = (editID: EditID, {error}: FsEdit, name?: string) => {
  const items: RowItem[] = [{editID, key: `edit:${editID}`, name, rowType: 'edit'}]
  if (error) items.push({error, key: `refusal:${editID}`, name, rowType: 'refusal'})
  return items
}

/** New folders stand on top; what is being renamed keeps its place. */
export const withEdits = (
  items: ReadonlyArray<RowItem>,
  edits: ReadonlyMap<EditID, FsEdit>,
  path: FsPath
) => {
  const newFolders: RowItem[] = []
  const renames = new Map<string, RowItem[]>()
  for (const [editID, edit] of edits) {
    const {originalName, parentPath, type} = edit
    if (parentPath !== path) continue
    if (type === 'rename') renames.set(`still:${originalName}`, editItems(editID, edit, originalName))
    else newFolders.push(...editItems(editID, edit))
  }
  return newFolders.length || renames.size
    ? [...newFolders, ...items.flatMap(item => renames.get(item.key) ?? item)]
    : items
}

export const filterRowItems = (items: ReadonlyArray<RowItem>, filter: string) => {
  if (!filter) return items
  const wanted = toSearchable(filter)
  return items.filter(item => !('name' in item) || !item.name || toSearchable(item.name).includes(wanted))
}
