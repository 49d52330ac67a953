import type {Dispatch} from '@reduxjs/toolkit'
import type {AnyAction} from '@/constants/actions'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import type {Action} from './action'
import type {Place} from './place'

type Falsy = false | null | undefined
/** Actions to dispatch once the listener is done. */
export type ListenerResult = Action | ReadonlyArray<Action | Falsy> | Falsy | void

/**
 * What a listener may use, also after it has finished. It ends when the user signs out, or its fork is
 * cancelled: then `dispatch` does nothing, and `delay` and `take` never return, so that no `finally` runs.
 */
export interface ListenerApi {
  dispatch: (action: Action) => void
  getState: () => RootState
  /** The next action that passes the test, however long it takes. */
  take: {
    <Taken extends AnyAction>(test: (action: AnyAction) => action is Taken): Promise<[Taken]>
    (test: (action: AnyAction) => boolean): Promise<[AnyAction]>
  }
  delay: (ms: number) => Promise<void>
  /** Cancelling ends whatever the task does through the interface that it is given. */
  fork: (task: (api: ListenerApi) => Promise<void>) => {cancel: () => void}
  /** To be asked after waiting for the phone, and in a fork: only a logout keeps a call from returning. */
  isLive: () => boolean
  /** Runs at the end, or at once after it; what it returns is still dispatched. Returns what calls it off. */
  onEnd: (cleanUp: () => ListenerResult) => () => void
  /** Where the user has asked for it. What is dispatched late navigates only there. */
  place: Place
}

/** Dispatches whatever actions a handler returned, in order. */
export const dispatchAll = (dispatch: (action: Action) => void, result: ListenerResult) => {
  for (const action of [result].flat()) {
    if (action) dispatch(action)
  }
}

interface Owned {
  isLive: () => boolean
}

/** The interfaces of one store's listeners. */
export const makeApis = (store: {dispatch: Dispatch<Action>; getState: () => RootState}) => {
  /** `offer` tells whether this was the action that it waited for. */
  const takers = new Set<Owned & {offer: (action: AnyAction) => boolean}>()
  const cleanUps = new Set<Owned & {run: () => ListenerResult}>()

  const cleanUpEnded = () => {
    for (const cleanUp of cleanUps) {
      if (!cleanUp.isLive() && cleanUps.delete(cleanUp)) dispatchAll(store.dispatch, cleanUp.run())
    }
  }

  const begin = (place: Place, isParentLive = () => true) => {
    let isCancelled = false
    const isLive = () => !isCancelled && isParentLive()

    function take<Taken extends AnyAction>(test: (action: AnyAction) => action is Taken): Promise<[Taken]>
    function take(test: (action: AnyAction) => boolean): Promise<[AnyAction]>
    function take(test: (action: AnyAction) => boolean) {
      return new Promise<[AnyAction]>((resolve, reject) => {
        const offer = (action: AnyAction) => {
          try {
            if (!test(action)) return false
            resolve([action])
          } catch (error) {
            reject(error)
          }
          return true
        }
        takers.add({isLive, offer})
      })
    }
    const api: ListenerApi = {
      delay: ms => new Promise(resolve => setTimeout(() => isLive() && resolve(), ms)),
      dispatch: action => {
        if (isLive()) place.run(() => store.dispatch(action))
      },
      fork: task => {
        const {api, cancel} = begin(place, isLive)
        task(api).catch(error => logger.error('A forked task failed:', error))
        return {cancel}
      },
      getState: store.getState,
      isLive,
      onEnd: run => {
        const cleanUp = {isLive, run}
        cleanUps.add(cleanUp)
        if (!isLive()) cleanUpEnded()
        return () => void cleanUps.delete(cleanUp)
      },
      place,
      take,
    }
    const cancel = () => {
      isCancelled = true
      cleanUpEnded()
    }
    return {api, cancel}
  }

  return {
    /** An interface that lasts until it is cancelled. */
    begin,
    /** Shows the action to everybody who waits for one. */
    offer: (action: AnyAction) => {
      for (const taker of takers) {
        if (!taker.isLive() || taker.offer(action)) takers.delete(taker)
      }
    },
  }
}
