import {useEffect, useState} from 'react'
import {addTicker, removeTicker} from '@/util/ticker'
import {day, hour, minute} from '@/util/time-units'

const units = [day, hour, minute]

export const lastMinute = minute

/** How long the time left goes on reading the same, when it is rounded to one unit. */
const getLoopInterval = (remaining: number) => {
  const unit = units.find(length => remaining > length)
  if (!unit) return 500
  const half = unit / 2
  if (remaining - unit < half) return remaining - unit
  const rest = remaining % unit
  // Halves are rounded up, so on one the change is just ahead.
  return rest >= half ? rest - half : rest + half
}

/** The milliseconds until a moment, anew whenever they read differently. Seconds change on the shared tick. */
export const useTimeLeft = (until: number, getInterval = getLoopInterval) => {
  const [now, setNow] = useState(Date.now)
  const left = until - now
  const wait = left > 0 ? Math.min(getInterval(left), minute) : undefined
  const isTicking = wait !== undefined && wait < 1000
  useEffect(() => {
    if (!isTicking) return undefined
    const id = addTicker(setNow)
    return () => void removeTicker(id)
  }, [isTicking])
  useEffect(() => {
    if (wait === undefined || isTicking) return undefined
    const timeout = setTimeout(() => setNow(Date.now()), now + wait - Date.now())
    return () => clearTimeout(timeout)
  }, [isTicking, now, wait])
  return left
}
