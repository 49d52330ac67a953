import {useEffect, useState} from 'react'
import {useEvent} from './hooks'

/** Runs with the latest call once `ms` have passed without another. `cancel` drops it, `flush` runs it now. */
export const debounce = <Args extends ReadonlyArray<unknown>>(run: (...args: Args) => void, ms: number) => {
  let pause: ReturnType<typeof setTimeout> | undefined
  let waiting: Args | undefined

  const cancel = () => {
    clearTimeout(pause)
    waiting = undefined
  }
  const flush = () => {
    const last = waiting
    cancel()
    if (last) run(...last)
  }
  return Object.assign(
    (...args: Args) => {
      clearTimeout(pause)
      waiting = args
      pause = setTimeout(flush, ms)
    },
    {cancel, flush}
  )
}

/** One debounced function for the life of the component, which calls the latest `run`, and none after it. */
export const useDebounce = <Args extends ReadonlyArray<unknown>>(
  run: (...args: Args) => void,
  ms: number
) => {
  const latest = useEvent(run)
  const [debounced] = useState(() => debounce(latest, ms))
  useEffect(() => debounced.cancel, [debounced])
  return debounced
}
