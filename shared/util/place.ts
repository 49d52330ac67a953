import {getPageKey, getRootState, getRoute} from '@/router-v2/navigation'

/**
 * The page on which the user has asked for something, or the last one that this has led to since. What comes of
 * it late counts only there: by then the user may have turned to something else.
 */
export interface Place {
  /** The user is there, or has been taken away by a login or logout. */
  isOnView: () => boolean
  /** The page is still there, on view or covered. */
  isOpen: () => boolean
  getPage: () => string | undefined
  /** What was asked for has opened. Also what leads in any case belongs to that page from now on. */
  arrive: () => void
  /** What was asked for goes on here, or on the page named. */
  moveOn: (page?: string) => void
  /** Whatever the task dispatches belongs to this place. */
  run: <Result>(task: () => Result) => Result
}

/** There is no page before the first is drawn, as at the start and right after a login. */
const look = () => {
  const root = getRootState()
  const bottom = root?.routes[0]
  return {page: bottom?.state && getPageKey(root), user: bottom?.key}
}

let current: Place | undefined

const make = (isBound: boolean): Place => {
  let seen: ReturnType<typeof look> | undefined
  // A screen often dispatches and then closes itself: until the tap has been dealt with, everything counts.
  if (isBound)
    Promise.resolve().then(() => {
      seen = look()
    })
  const place: Place = {
    arrive: () => {
      seen = look()
    },
    getPage: () => (seen ?? look()).page,
    isOnView: () => {
      const now = look()
      return !seen?.page || seen.user !== now.user || seen.page === now.page
    },
    isOpen: () => !seen?.page || !!getRoute(seen.page),
    moveOn: page => {
      if (seen) seen = page === undefined ? look() : {...seen, page}
    },
    run: task => {
      const before = current
      current = place
      try {
        return task()
      } finally {
        current = before
      }
    },
  }
  return place
}

/** For what leads the user in any case, until it has opened a page. */
export const anywhere = () => make(false)

/** The place of whatever dispatches right now; for a tap or a notice of the service, where the user is. */
export const getPlace = () => current ?? make(true)
