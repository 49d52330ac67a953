import {createNavigateAppend, createNavigateUp, type RoutePathItem} from '@/constants/actions/route-tree'
import type {RouteName} from '@/constants/routes/route-params'
import type {Tab} from '@/constants/tabs'
import type {WaitingKey} from '@/constants/waiting'
import {getVisibleScreen} from '@/router-v2/navigation'
import type {ListenerApi, ListenerResult} from '@/util/listener'
import {raiseWaiting} from './raise-waiting'

/** One run of a flow. Once it has been cancelled, its prompts are refused and nothing comes of it. */
export interface Attempt extends ListenerApi {
  /** Takes its page away. */
  close: () => void
  /** Its page is this one, on view or covered. */
  isShowing: (page: RouteName) => boolean
  /**
   * Each page takes the place of the one before, so that going back leaves the flow. The first opens only where
   * the user has asked; if they have gone on by then, the attempt is cancelled.
   */
  show: (page: Exclude<RoutePathItem, Tab>) => void
}

interface Start {
  /** If one of these is on view, it is the attempt's first page. */
  from?: ReadonlyArray<RouteName>
  /** Dispatched when the attempt is over, also when it is cancelled. */
  onOver?: () => ListenerResult
}

const makeAttempt = (api: ListenerApi, from: ReadonlyArray<RouteName>, cancel: () => void): Attempt => {
  const isLoggedIn = () => api.getState().config.loggedIn
  let page = from.find(name => name === getVisibleScreen()?.name)
  let pageKey = api.place.getPage()
  let wasLoggedIn = isLoggedIn()
  const isShowing = (name?: RouteName) =>
    !!name && name === page && api.place.getPage() === pageKey && api.place.isOpen()
  // A login takes the page away as well, and the service may have more to ask after it.
  api
    .take(
      ({type}) =>
        type === 'route-tree:onNavChanged' && !!page && !isShowing(page) && wasLoggedIn === isLoggedIn()
    )
    .then(cancel)
  return {
    ...api,
    close: () => {
      if (isShowing(page)) api.dispatch(createNavigateUp())
      page = undefined
    },
    isShowing,
    show: next => {
      if (typeof next === 'string' && isShowing(next)) return
      const replace = isShowing(page)
      if (!replace && !api.place.isOnView()) return cancel()
      page = typeof next === 'string' ? next : next.selected
      wasLoggedIn = isLoggedIn()
      api.dispatch(createNavigateAppend({path: [next], replace}))
      pageKey = api.place.getPage()
    },
  }
}

/**
 * A long call in which the service leads from page to page with its questions. One attempt runs at a time. It
 * is cancelled by the next one, by a logout, and when the user leaves its page, by whatever way. The next one waits
 * no longer than `patience` for the service to let go of it, and not at all where the service can do both.
 */
export const makeFlow = (waitingKey: WaitingKey, patience = 2000) => {
  let last = {cancel: () => {}, ended: () => Promise.resolve(), isLive: () => false}

  const run = (api: ListenerApi, {from = [], onOver}: Start, task: (attempt: Attempt) => Promise<void>) => {
    const former = last
    former.cancel()
    return new Promise<void>((resolve, reject) => {
      const {cancel} = api.fork(async own => {
        const attempt = makeAttempt(own, from, () => cancel())
        const lower = raiseWaiting(own, waitingKey)
        if (onOver) own.onEnd(onOver)
        const ended = Promise.race([former.ended(), own.delay(patience)])
          .then(async () => {
            if (!own.isLive()) return
            // The call takes the key over before it is lowered here, so that no page stops waiting in between.
            const running = task(attempt)
            lower()
            await running
          })
          .then(resolve, reject)
          .then(() => cancel())
        // The call of a user who has left never ends.
        last = {
          cancel: () => cancel(),
          ended: async () => (api.isLive() ? ended : undefined),
          isLive: own.isLive,
        }
      })
    })
  }
  return {cancel: () => last.cancel(), isRunning: () => last.isLive(), run}
}
