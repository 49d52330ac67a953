import {useCallback, useEffect, useLayoutEffect, useRef, useState} from 'react'
import {convertToError} from '@/engine/errors'
import {sameItems} from './memoize'
import {useMounted} from './use-timers'

/** The value of the previous render. */
export const usePrevious = <Value>(value: Value) => {
  const previous = useRef<Value>(undefined)
  useEffect(() => {
    previous.current = value
  })
  return previous.current
}

/** Whether the condition has ever held. */
export const useOnceTrue = (condition: boolean) => {
  const [hasHeld, setHasHeld] = useState(condition)
  if (condition && !hasHeld) setHasHeld(true)
  return hasHeld || condition
}

/** Runs after each render that changed a dependency, so not after the first. */
export const useDepChangeEffect = (effect: () => void, dependencies: ReadonlyArray<unknown>) => {
  const last = useRef(dependencies)
  useEffect(() => {
    if (sameItems(last.current, dependencies)) return
    last.current = dependencies
    effect()
  })
}

/** One function for the life of the component, which calls the latest one given. */
export const useEvent = <Args extends ReadonlyArray<unknown>, Result>(latest: (...args: Args) => Result) => {
  const current = useRef(latest)
  useLayoutEffect(() => {
    current.current = latest
  })
  return useCallback((...args: Args) => current.current(...args), [])
}

export const useOnMountOnce = (run: () => void) => {
  const latest = useEvent(run)
  useEffect(() => {
    const timer = setTimeout(latest, 1)
    return () => clearTimeout(timer)
  }, [latest])
}

/** Does nothing once the screen is gone, and with `onlyOnce` nothing after the first call. */
export const useSafeCallback = <Args extends ReadonlyArray<unknown>>(
  run: (...args: Args) => void,
  {onlyOnce = false} = {}
) => {
  const isMounted = useMounted()
  const called = useRef(false)
  return useEvent((...args: Args) => {
    if (!isMounted() || (onlyOnce && called.current)) return
    called.current = true
    run(...args)
  })
}

/** Calls the service for a screen; once the screen is gone its answer is dropped. */
export const useRPC = <Args extends ReadonlyArray<unknown>, Result>(
  stub: (...args: Args) => Promise<Result>
) => {
  const isMounted = useMounted()
  return useCallback(
    async (args: Args, onSuccess: (result: Result) => void, onFailure: (error: Error) => void) => {
      try {
        const result = await stub(...args)
        if (isMounted()) onSuccess(result)
      } catch (error) {
        if (isMounted()) onFailure(convertToError(error))
      }
    },
    [isMounted, stub]
  )
}
