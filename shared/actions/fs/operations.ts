/*
 * Carries out edits, deletions, moves and copies through SimpleFS calls and turns their outcomes
 * into actions. Moves, copies and deletions are started under an operation ID and then awaited
 * with the same ID, so a start that succeeds is not yet the end of the work. Errors take different
 * roads: an edit's error goes back to that edit, a deletion's goes through orRedbar, and those of
 * a move or copy are gathered into one message for the whole batch.
 */
import {createEditError, createEditSuccess} from '@/constants/actions/fs'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {commitEditWaitingKey, makeUUID} from '@/constants/fs/ids'
import {getLocalPathName} from '@/constants/fs/local-path'
import type {FsEdit} from '@/constants/fs/path-items'
import {getPathName, pathConcat} from '@/constants/fs/paths'
import {pathToRPCPath} from '@/constants/fs/rpc-paths'
import type {RPCPath} from '@/constants/protocol/calls/fs-records'
import {
  OpenFlags,
  PathType,
  SimpleFSSimpleFSCopyRecursiveRpcPromise,
  SimpleFSSimpleFSMoveRpcPromise,
  SimpleFSSimpleFSOpenRpcPromise,
  SimpleFSSimpleFSRemoveRpcPromise,
  SimpleFSSimpleFSWaitRpcPromise,
  StatusCode,
} from '@/constants/protocol/zarnith1'
import {isInDoubt, toRPCError} from '@/engine/errors'
import type {RootState} from '@/reducers'
import {dismissOutdated, type ListenerHandler, listenAction} from '@/util/listener'
import {noteFailure} from '@/util/outdated-failure'
import {isPathElement} from '@/util/path-element'
import {checkIfGone, errorText, orRedbar, showRedbar, softErrorOf, unlessGone} from './errors'
import {loadPathMetadata} from './path-items'

/**
 * Resolves when the wait has ended, not when the operation has begun. The fresh opID ties the wait
 * to this one transfer, so several can run side by side, as they do in moveOrCopy.
 */
const transfer = async (
  start: typeof SimpleFSSimpleFSMoveRpcPromise | typeof SimpleFSSimpleFSCopyRecursiveRpcPromise,
  src: RPCPath,
  dest: RPCPath,
  waitingKey?: string
) => {
  const opID = makeUUID()
  await start({dest, opID, overwriteExistingFiles: false, src}, waitingKey)
  await SimpleFSSimpleFSWaitRpcPromise({opID}, waitingKey)
}

/**
 * A new folder is made by opening its path with the directory flag, with no separate wait. Any
 * other edit is a move within one parent, say from "a.txt" to "b.txt". If the name is unchanged
 * nothing is sent, and commitEdit still reports success.
 */
const carryOutEdit = async ({name, originalName, parentPath, type}: FsEdit) => {
  const dest = pathToRPCPath(pathConcat(parentPath, name))
  if (type === 'new-folder')
    await SimpleFSSimpleFSOpenRpcPromise(
      {dest, flags: OpenFlags.directory, opID: makeUUID()},
      commitEditWaitingKey
    )
  else if (name !== originalName)
    await transfer(
      SimpleFSSimpleFSMoveRpcPromise,
      pathToRPCPath(pathConcat(parentPath, originalName)),
      dest,
      commitEditWaitingKey
    )
}

const takenCodes: ReadonlyArray<number> = [StatusCode.scsimplefsnameexists, StatusCode.scsimplefsdirnotempty]

const commitEdit: ListenerHandler<'fs:commitEdit'> = async ({fs}, {payload: {editID}}) => {
  const edit = fs.edits.get(editID)
  if (!edit) return
  // The name gets joined to the parent path, so "a/b" could point somewhere other than straight
  // into this folder. It is turned down before any call is made.
  if (!isPathElement(edit.name))
    return createEditError({editID, error: 'A name can\'t be empty, "." or "..", or contain "/".'})
  try {
    await carryOutEdit(edit)
    return createEditSuccess({editID})
  } catch (error) {
    const {code, desc} = toRPCError(error)
    // For a taken name the service's own description is shown, or "name exists" if that is empty.
    // Other errors get their text from errorText.
    const text = takenCodes.includes(code) ? desc || 'name exists' : errorText(error)
    return [createEditError({editID, error: text}), checkIfGone(error)]
  }
}

/** What the destination picker was opened for. */
const itemsToPlace = ({config, fs}: RootState): Array<{name: string; src: RPCPath}> => {
  const {source} = fs.destinationPicker
  if (source.type === 'none') return []
  if (source.type === 'move-or-copy')
    return [{name: getPathName(source.path), src: pathToRPCPath(source.path)}]
  return source.source.flatMap(({originalPath, scaledPath}) => {
    if (!originalPath) return []
    // The scaled copy is sent if there is one and the user has not chosen originals. The name
    // comes from the original either way: for "/a/cat.jpg" scaled to "/tmp/1.jpg", the bytes come
    // from the second path and the name from the first.
    const local = (!config.incomingShareUseOriginal && scaledPath) || originalPath
    return {name: getLocalPathName(originalPath), src: {local, PathType: PathType.local}}
  })
}

const moveOrCopy: ListenerHandler<'fs:copy' | 'fs:move'> = async (
  state,
  {payload: {destinationParentPath: parent}, type},
  api
) => {
  const [start, verb] =
    type === 'fs:move'
      ? [SimpleFSSimpleFSMoveRpcPromise, 'move']
      : [SimpleFSSimpleFSCopyRecursiveRpcPromise, 'copy']
  // Each item catches its own error and yields a text, or undefined on success. One failed item
  // therefore does not cut short the wait for the others: three items with one failure give a
  // message of one line.
  const outcomes = await Promise.all(
    itemsToPlace(state).map(async ({name, src}) => {
      try {
        // Thrown inside the try, so a bad name is listed among the failures like a refused
        // transfer.
        if (!isPathElement(name)) throw new Error('That is no name for a file.')
        await transfer(start, src, pathToRPCPath(pathConcat(parent, name)))
        return undefined
      } catch (error) {
        return `Couldn't ${verb} "${name}": ${errorText(error)}`
      }
    })
  )
  // The action itself names only the folder.
  const wish = {payload: {parent, source: state.fs.destinationPicker.source}, type}
  const failures = outcomes.filter(Boolean)
  // The same wish goes to dismissOutdated here and to noteFailure below, so both speak of one
  // type, folder and source.
  if (!failures.length) return dismissOutdated(wish, api)
  const failure = new Error(failures.join('\n'))
  noteFailure(wish, failure)
  api.dispatch(showRedbar(failure.message, failure))
  // The failure may be the source's, so the destination is asked itself.
  return loadPathMetadata(parent).catch(error => [softErrorOf(error, parent), checkIfGone(error)])
}

export const initOperations = () => {
  listenAction('fs:commitEdit', commitEdit)
  listenAction('fs:deleteFile', (_state, {payload: {path}}) =>
    orRedbar(`delete "${getPathName(path)}"`, () => {
      const remove = async () => {
        // Made anew for each attempt, so a second removal does not wait on the operation of the
        // first.
        const opID = makeUUID()
        await SimpleFSSimpleFSRemoveRpcPromise({opID, path: pathToRPCPath(path), recursive: true})
        await SimpleFSSimpleFSWaitRpcPromise({opID})
      }
      // How it has ended is told only once, but deleting again does no harm.
      const orAgain = (error: unknown) => (isInDoubt(error) ? remove() : Promise.reject(error))
      // An error in doubt leads to one more removal, and any other passes straight on. unlessGone
      // stands last so that it judges the second attempt too, which may find nothing left because
      // the first one did work.
      return remove().catch(orAgain).catch(unlessGone)
    })
  )
  listenAction(['fs:move', 'fs:copy'], moveOrCopy)
  listenAction('fs:showMoveOrCopy', () =>
    createNavigateAppend({path: [{props: {index: 0}, selected: 'destinationPicker'}]})
  )
}
