import {
  createCheckZnfsDaemonRpcStatus,
  createRedbar,
  createSetPathSoftError,
  createSetTlfSoftError,
} from '@/constants/actions/fs'
import {type FsPath, getTlfPath} from '@/constants/fs/paths'
import {StatusCode} from '@/constants/protocol/zarnith1'
import {convertToError, isLost, niceError, toRPCError} from '@/engine/errors'
import type {Action} from '@/util/action'
import {type ListenerResult, UserFailure} from '@/util/listener'
import {noteFailure} from '@/util/outdated-failure'
import {getShownPath} from './shown-path'

const noAccessCodes: ReadonlyArray<number> = [
  StatusCode.scsimplefsnoaccess,
  StatusCode.scteamnotfound,
  StatusCode.scteamreaderror,
]

const deletedAccount = 'A user in this shared folder has deleted their account.'

export const errorText = (thrown: unknown) => {
  const error = toRPCError(thrown)
  return error.code === StatusCode.scdeleted ? deletedAccount : niceError(error)
}

export const softErrorOf = (error: unknown, path: FsPath) => {
  const {code} = toRPCError(error)
  if (code === StatusCode.scsimplefsnotexist) return createSetPathSoftError({path, softError: 'non-existent'})
  const tlfPath = getTlfPath(path)
  return tlfPath && noAccessCodes.includes(code)
    ? createSetTlfSoftError({path: tlfPath, softError: 'no-access'})
    : undefined
}

/** For the `catch` of what removes something: that has gone already. */
export const unlessGone = (error: unknown) => {
  if (toRPCError(error).code !== StatusCode.scsimplefsnotexist) throw error
}

export const showRedbar = (error: string, cause?: Error) => createRedbar({cause, error, path: getShownPath()})

/** `what` has failed, as in "delete it". */
const failureOf = (what: string, error: unknown) => {
  const text = errorText(error)
  return showRedbar(text === deletedAccount ? text : `Couldn't ${what}. ${text}`, convertToError(error))
}

/** A file service that hasn't answered in time may have gone. */
export const checkIfGone = (error: unknown) =>
  toRPCError(error).code === StatusCode.scznfsclienttimeout && createCheckZnfsDaemonRpcStatus()

/** What is thrown becomes a red bar, unless a screen waits to show it. */
export const errorToActionOrThrow = (what: string, error: unknown, path?: FsPath): ListenerResult => {
  // The folder's banner tells of broken proofs.
  if (toRPCError(error).code === StatusCode.scidentifiesfailed) return undefined
  const known = checkIfGone(error) || (path && softErrorOf(error, path))
  if (known) return known
  throw new UserFailure(error, () => failureOf(what, error))
}

/**
 * For what is loaded in order to be shown. What a lost connection cuts off is loaded again with the next. One
 * cause fails many loads at once, so all go by the same words, and the user is told only once.
 */
export const orFsError = (attempt: () => Promise<ListenerResult>, path?: FsPath) =>
  attempt().catch(error =>
    isLost(error) ? undefined : errorToActionOrThrow('bring your files up to date', error, path)
  )

/**
 * For what the user has asked to be done: no failure of that passes without a word. If it comes of a later action,
 * `wish` is the one that a second try begins with.
 */
export const orRedbar = (what: string, attempt: () => Promise<ListenerResult>, wish?: Action) =>
  attempt().catch(error => {
    throw new UserFailure(error, () => {
      if (wish) noteFailure(wish, error)
      return [failureOf(what, error), checkIfGone(error)]
    })
  })
