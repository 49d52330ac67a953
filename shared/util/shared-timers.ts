import logger from '@/engine/logger'
import {callAll, type Observers} from './observers'

interface Timer {
  observers: Observers
  timeout: ReturnType<typeof setTimeout>
}

const timers = new Map<string, Timer>()
let firing: Observers | undefined
let lastID = 0

const startTimer = (key: string, ms?: number): Timer => {
  if (!ms) {
    const problem = `SharedTimers: Tried to add timer observer with key '${key}' but no timer exists`
    logger.error(problem)
    throw new Error(problem)
  }
  const observers: Observers = new Map()
  const timeout = setTimeout(() => {
    // First, so that whoever registers from now on gets a timer that still runs.
    timers.delete(key)
    firing = observers
    callAll(observers)
    firing = undefined
  }, ms)
  const timer = {observers, timeout}
  timers.set(key, timer)
  return timer
}

/** One-shot timers under a name. Everyone who joins one is called when it fires, whenever they joined. */
export const SharedTimers = {
  /** Joins the timer, or starts it with `ms`. */
  addObserver: (observer: () => void, {key, ms}: {key: string; ms?: number}) => {
    const {observers} = timers.get(key) ?? startTimer(key, ms)
    lastID++
    observers.set(lastID, observer)
    return lastID
  },
  removeObserver: (key: string, id: number) => {
    firing?.delete(id)
    const timer = timers.get(key)
    if (timer?.observers.delete(id) && timer.observers.size === 0) {
      clearTimeout(timer.timeout)
      timers.delete(key)
    }
  },
}
