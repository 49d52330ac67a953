/*
 * Loads the screens as a separate chunk at the first subscription and shares them with all
 * components that ask, which get undefined until then. A failed import is tried again after a
 * second.
 */
import {useSyncExternalStore} from 'react'
import logger from '@/engine/logger'
import {timeoutPromise} from '@/util/promises'

let screens: typeof import('./screens') | undefined
let isLoading = false
const observers = new Set<() => void>()

const load = async () => {
  while (!screens) {
    try {
      screens = await import('./screens')
    } catch (error) {
      logger.warn('The screens are not there yet:', error)
      await timeoutPromise(1000)
    }
  }
  for (const observer of observers) observer()
}

const subscribe = (observer: () => void) => {
  observers.add(observer)
  // The flag is never reset, so one loop serves all observers.
  if (!isLoading) load()
  isLoading = true
  return () => {
    observers.delete(observer)
  }
}

/** The tabs are there long before all that they can show. */
export const useScreens = () => useSyncExternalStore(subscribe, () => screens)
