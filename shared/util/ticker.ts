import {callAll, type Observers} from './observers'

const observers: Observers = new Map()
let interval: ReturnType<typeof setInterval> | undefined
let lastID = 0

/** Calls `observer` every second, at the same moment as all others, so that all countdowns change together. */
export const addTicker = (observer: () => void) => {
  interval ??= setInterval(() => callAll(observers), 1000)
  lastID++
  observers.set(lastID, observer)
  return lastID
}

/** Whether there was such an observer. */
export const removeTicker = (id: number) => {
  const removed = observers.delete(id)
  if (observers.size === 0) {
    clearInterval(interval)
    interval = undefined
  }
  return removed
}
