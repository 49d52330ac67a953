import {useEffect, useRef} from 'react'
import {growingPause} from './growing-pause'
import {useEvent} from './hooks'
import {useTimeout} from './use-timers'

/** What loads a list piece by piece. */
export interface More {
  hasMore: boolean
  /** Changes whenever a load has brought something. */
  held: unknown
  isLoading: boolean
  load: () => void
}

export const noMore: More = {hasMore: false, held: undefined, isLoading: false, load: () => {}}

const notAsked = {}
/** In which new rows find their places. Before, a list may take its first row for the one in view. */
const layoutTime = 100

/**
 * Loads on until the view is full or nothing is left: where there is nowhere to scroll to, no scroll asks for more.
 * A load that has brought nothing has failed, and is tried again less and less often.
 */
export const useLoadOn = ({hasMore, held, isLoading, load}: More, isEndInView: () => boolean) => {
  /** What was held when more was last asked for. */
  const asked = useRef<unknown>(notAsked)
  const failures = useRef(0)
  const loadMore = useEvent(() => {
    if (!hasMore || isLoading || asked.current === held) return
    asked.current = held
    load()
  })
  const loadIfInView = useEvent(() => {
    if (isEndInView()) loadMore()
  })
  const fillView = useTimeout(loadIfInView, layoutTime)
  useEffect(() => {
    if (!hasMore || isLoading) return undefined
    if (asked.current !== held) {
      failures.current = 0
      fillView()
      return undefined
    }
    const tryAgain = () => {
      failures.current++
      asked.current = notAsked
      loadIfInView()
    }
    const timeout = setTimeout(tryAgain, growingPause(failures.current))
    return () => clearTimeout(timeout)
  }, [fillView, hasMore, held, isLoading, loadIfInView])
  return {
    /** For rows that have changed their size, or their place. */
    fillView,
    /** For a user who comes near the end. */
    loadMore,
  }
}
