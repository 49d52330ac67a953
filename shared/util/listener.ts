import type {Dispatch, Middleware} from '@reduxjs/toolkit'
import {type ActionMap, type ActionType, type AnyAction, isAction} from '@/constants/actions'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import type {Action} from './action'

/** What a listener may use. `dispatch` goes on working after the listener has finished. */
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
}

type Falsy = false | null | undefined
/** Actions to dispatch once the listener is done. */
export type ListenerResult = Action | ReadonlyArray<Action | Falsy> | Falsy | void

export type ListenerHandler<Type extends ActionType> = (
  state: RootState,
  action: ActionMap[Type],
  api: ListenerApi
) => ListenerResult | Promise<ListenerResult>

type Listener = (
  state: RootState,
  action: AnyAction,
  api: ListenerApi
) => ListenerResult | Promise<ListenerResult>

/** Dispatches whatever actions a handler returned, in order. */
export const dispatchAll = (dispatch: (action: Action) => void, result: ListenerResult) => {
  for (const action of [result].flat()) {
    if (action) dispatch(action)
  }
}

/** The listeners of the store that was made last, by action type. */
let listeners = new Map<string, Array<Listener>>()

/** Runs the handler after each action of the type, or of one of the types, once the reducers are done. */
export const listenAction = <Type extends ActionType>(
  types: Type | ReadonlyArray<Type>,
  handler: ListenerHandler<Type>
) => {
  const all: ReadonlyArray<string> = typeof types === 'string' ? [types] : types
  const isOurs = (action: Action): action is ActionMap[Type] => all.includes(action.type)
  const listener: Listener = (state, action, api) =>
    isOurs(action) ? handler(state, action, api) : undefined
  all.forEach(type => {
    listeners.set(type, [...(listeners.get(type) ?? []), listener])
  })
}

/** Starts a task that runs beside everything else, once every area listens. */
export const spawn = (task: (api: ListenerApi) => Promise<void> | void, name: string) => {
  listenAction('config:initListenerLoops', async (_state, _action, api) => {
    try {
      await task(api)
    } catch (error) {
      logger.error(`Task ${name} failed:`, error)
    }
  })
}

interface Taker {
  isLive: () => boolean
  /** Whether this was the action it waited for. */
  offer: (action: AnyAction) => boolean
}

const makeApi = (
  store: {dispatch: Dispatch<Action>; getState: () => RootState},
  takers: Set<Taker>,
  isLive: () => boolean
): ListenerApi => {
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
  return {
    delay: ms => new Promise(resolve => setTimeout(() => isLive() && resolve(), ms)),
    dispatch: action => {
      if (isLive()) store.dispatch(action)
    },
    fork: task => {
      let cancelled = false
      task(makeApi(store, takers, () => !cancelled && isLive())).catch(error =>
        logger.error('A forked task failed:', error)
      )
      return {
        cancel: () => {
          cancelled = true
        },
      }
    },
    getState: store.getState,
    take,
  }
}

export const isPromise = <Result>(value: Result | Promise<Result>): value is Promise<Result> =>
  typeof value === 'object' && value !== null && 'then' in value

/** What the listeners of an action threw, once all have finished. */
const endings = new WeakMap<Action, Promise<ReadonlyArray<unknown>>>()

/** Waits for the listeners of an action that was dispatched, and throws what the first of them threw. */
export const finished = async (action: Action) => {
  const [failure] = (await endings.get(action)) ?? []
  if (failure) throw failure
}

const middleware: Middleware<object, RootState, Dispatch<Action>> = store => {
  const ours = new Map<string, Array<Listener>>()
  listeners = ours
  const takers = new Set<Taker>()
  const api = makeApi(store, takers, () => true)

  return next => action => {
    const result = next(action)
    if (!isAction(action)) return result
    const state = store.getState()
    const failures: Array<unknown> = []
    const fail = (error: unknown) => {
      failures.push(error)
      logger.error(`A listener of ${action.type} failed:`, error)
    }

    for (const taker of takers) {
      if (!taker.isLive() || taker.offer(action)) takers.delete(taker)
    }
    // All start before anything that one of them returns is dispatched.
    const returned = ours.get(action.type)?.map(listener => {
      try {
        return listener(state, action, api)
      } catch (error) {
        return fail(error)
      }
    })
    const running = returned?.map(value =>
      isPromise(value)
        ? value.then(result => dispatchAll(store.dispatch, result)).catch(fail)
        : dispatchAll(store.dispatch, value)
    )
    if (running)
      endings.set(
        action,
        Promise.all(running).then(() => failures)
      )
    return result
  }
}

export const listenerMiddleware = {middleware}
