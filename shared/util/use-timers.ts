import {useEffect, useEffectEvent, useRef, useState} from 'react'

/** Tells whether the component is still there, for what goes on after a wait. */
export const useMounted = () => {
  const mounted = useRef(true)
  useEffect(() => {
    mounted.current = true
    return () => {
      mounted.current = false
    }
  }, [])
  return () => mounted.current
}

/** Calls the latest `run` every `delay` ms; without a delay never. */
export const useInterval = (run: () => void, delay?: number) => {
  const tick = useEffectEvent(run)
  useEffect(() => {
    if (delay === undefined) return undefined
    const interval = setInterval(() => tick(), delay)
    return () => clearInterval(interval)
  }, [delay])
}

const makeTimeout = (run: () => void, ms: number) => {
  let mounted = true
  let timeout: ReturnType<typeof setTimeout> | undefined
  return {
    start: () => {
      clearTimeout(timeout)
      if (mounted) timeout = setTimeout(run, ms)
    },
    whileMounted: () => {
      mounted = true
      return () => {
        mounted = false
        clearTimeout(timeout)
      }
    },
  }
}

/**
 * Returns a function, the same on every render, that calls `run` after `ms`. Calling it again starts the time
 * anew. What was given on the first render holds.
 */
export const useTimeout = (run: () => void, ms: number) => {
  const [{start, whileMounted}] = useState(() => makeTimeout(run, ms))
  useEffect(whileMounted, [whileMounted])
  return start
}
