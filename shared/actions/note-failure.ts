import {convertToError} from '@/engine/errors'
import {dispatchAll, type ListenerApi, type ListenerResult} from '@/util/listener'

/** For a call's `catch`: notes the failure in the store, and lets it pass to the screen that waits. */
export const noteFailure =
  ({dispatch}: ListenerApi, note: (payload: {error: Error}) => ListenerResult) =>
  (problem: unknown): never => {
    dispatchAll(dispatch, note({error: convertToError(problem)}))
    throw problem
  }
