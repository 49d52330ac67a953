import {convertToError} from '@/engine/errors'
import type {Action} from '@/util/action'
import type {ListenerApi} from '@/util/listener'

/** For a call's `catch`: notes the failure in the store, and lets it pass to the screen that waits. */
export const noteFailure =
  ({dispatch}: ListenerApi, note: (payload: {error: Error}) => Action) =>
  (problem: unknown): never => {
    dispatch(note({error: convertToError(problem)}))
    throw problem
  }
