import {useTimeout} from '@/util/use-timers'

/** Returns what has `run` called in the next frame: the phone scrolls first, and only then draws the rows that have come. */
export const useOnceDrawn = (run: () => void) => useTimeout(run, 0)
