import {callAll, type Observers} from './observers'
import {second} from './time-units'

const observers: Observers<[now: number]> = new Map()
let interval: ReturnType<typeof setInterval> | undefined
let lastID = 0

/** A tick comes a little late or early, so it tells a time of whole seconds: no countdown skips or repeats one. */
const start = () => {
  const began = Date.now()
  return setInterval(
    () => callAll(observers, began + second * Math.round((Date.now() - began) / second)),
    second
  )
}

/** Calls `observer` every second, at the same moment as all others, so that all countdowns change together. */
export const addTicker = (observer: (now: number) => void) => {
  interval ??= start()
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
