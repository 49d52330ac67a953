/*
 * Keeps the names being typed for new folders and renames, each under a generated edit ID. An edit
 * ends by success or by being discarded, while a failure stays on it as an error.
 */
import {makeUUID} from '@/constants/fs/ids'
import {emptyNewFolder, getPathItem} from '@/constants/fs/path-items'
import {getPathName, getPathParent} from '@/constants/fs/paths'
import type {FsState} from '@/constants/fs/state'
import type {Handlers} from '@/util/make-reducer'

export const edits: Handlers<FsState> = {
  'fs:discardEdit': (draft, {payload}) => void draft.edits.delete(payload.editID),
  'fs:editError': (draft, {payload}) => {
    const edit = draft.edits.get(payload.editID)
    // An edit that has ended meanwhile is not brought back.
    if (edit) edit.error = payload.error
  },
  'fs:editSuccess': (draft, {payload}) => void draft.edits.delete(payload.editID),
  'fs:newFolderRow': (draft, {payload: {parentPath}}, stored) => {
    const parent = getPathItem(stored.pathItems, parentPath)
    if (parent.type !== 'folder') return console.warn(`bad parentPath: ${parent.type}`)
    // Names in all open edits count as taken, whatever their folder. If the plain name and the one
    // ending in 2 are taken, the loop stops at 3.
    const typed = new Set([...stored.edits.values()].map(edit => edit.name))
    let {name} = emptyNewFolder
    for (let count = 2; parent.children.has(name) || typed.has(name); count++)
      name = `${emptyNewFolder.name} ${count}`
    draft.edits.set(makeUUID(), {...emptyNewFolder, name, originalName: name, parentPath})
  },
  'fs:setEditName': (draft, {payload}) => {
    const edit = draft.edits.get(payload.editID)
    if (edit) edit.name = payload.name
  },
  'fs:startRename': (draft, {payload: {path}}) => {
    const name = getPathName(path)
    draft.edits.set(makeUUID(), {name, originalName: name, parentPath: getPathParent(path), type: 'rename'})
  },
}
