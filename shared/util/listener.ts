import type {Dispatch, Middleware} from '@reduxjs/toolkit'
import {type ActionMap, type ActionType, type AnyAction, isAction} from '@/constants/actions'
import {createGlobalError} from '@/constants/actions/config'
import {createDismissRedbar} from '@/constants/actions/fs'
import {leadsAnyway} from '@/constants/leads-anyway'
import {outlivesUser} from '@/constants/outlives-user'
import {getEngine} from '@/engine/accessors'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import type {Action} from './action'
import {dispatchAll, type ListenerApi, type ListenerResult, makeApis} from './listener-api'
import {isOutdatedBy, noteFailure} from './outdated-failure'
import {anywhere, getPlace} from './place'

export {dispatchAll, type ListenerApi, type ListenerResult}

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

export const isPromise = <Result>(value: Result | Promise<Result>): value is Promise<Result> =>
  typeof value === 'object' && value !== null && 'then' in value

/** A failure that the user has to learn of: from the dialog that waits for the action, else from `report`. */
export class UserFailure extends Error {
  constructor(
    cause: unknown,
    readonly report: () => ListenerResult
  ) {
    super('What the user asked for has failed', {cause})
  }
}

/** What the listeners of an action threw, once all have finished. */
const endings = new WeakMap<Action, Promise<ReadonlyArray<unknown>>>()
const awaited = new WeakSet<Action>()

/**
 * Waits for the listeners of an action that was just dispatched, and throws what the first of them threw.
 * Telling the user of it is then up to the caller.
 */
export const finished = async (action: Action) => {
  awaited.add(action)
  const failures = await endings.get(action)
  if (!failures) throw new Error(`Nothing listens to ${action.type}`)
  if (failures.length > 0) throw failures[0]
}

/** What has worked at last is no longer said to have failed. */
export const dismissOutdated = (
  success: Action,
  {dispatch, getState}: Pick<ListenerApi, 'dispatch' | 'getState'>
) => {
  const {config, fs} = getState()
  if (isOutdatedBy(success, config.globalError)) dispatch(createGlobalError())
  // From the end, so that the others keep their places.
  for (let index = fs.errors.length - 1; index >= 0; index--)
    if (isOutdatedBy(success, fs.errors[index]?.cause)) dispatch(createDismissRedbar({index}))
}

const middleware: Middleware<object, RootState, Dispatch<Action>> = store => {
  const ours = new Map<string, Array<Listener>>()
  listeners = ours
  const {begin, offer} = makeApis(store)
  /** Its listeners end with it. */
  let user = begin(anywhere())

  return next => action => {
    const result = next(action)
    if (!isAction(action)) return result
    // Comparing `action.type` itself has TypeScript sort out all actions, which are too many for it.
    const type: ActionType = action.type
    const state = store.getState()
    offer(action)
    if (type === 'common:resetStore') {
      const former = user
      user = begin(anywhere())
      getEngine()?.abandonCalls()
      former.cancel()
    }
    const ourListeners = ours.get(type)
    if (!ourListeners) return result

    const place = leadsAnyway.has(type) ? anywhere() : getPlace()
    const {api} = begin(place, outlivesUser.has(type) ? undefined : user.api.isLive)
    const failures: Array<unknown> = []
    let hasFailed = false
    const fail = (error: unknown) => {
      const cause = error instanceof UserFailure ? error.cause : error
      hasFailed = true
      noteFailure(action, cause)
      if (error instanceof UserFailure && !awaited.has(action))
        return dispatchAll(api.dispatch, error.report())
      failures.push(cause)
      logger.error(`A listener of ${type} failed:`, cause)
    }
    // All start before anything that one of them returns is dispatched.
    const returned = ourListeners.map(listener => {
      try {
        return listener(state, action, api)
      } catch (error) {
        return fail(error)
      }
    })
    const running = returned.map(value =>
      isPromise(value)
        ? value.then(result => dispatchAll(api.dispatch, result)).catch(fail)
        : dispatchAll(api.dispatch, value)
    )
    endings.set(
      action,
      Promise.all(running).then(() => {
        if (!hasFailed) dismissOutdated(action, store)
        return failures
      })
    )
    return result
  }
}

export const listenerMiddleware = {middleware}
