import type {Store} from '@reduxjs/toolkit'
import type {RootState} from '@/reducers'

const patience = 5000

/** Waits for what the service sends as a notice of its own, and fails with the complaint if that doesn't come. */
export const storeComesTo = (
  store: Pick<Store<RootState>, 'getState' | 'subscribe'>,
  holds: (state: RootState) => boolean,
  complaint: string
) =>
  new Promise<void>((resolve, reject) => {
    const look = () => {
      if (!holds(store.getState())) return
      clearTimeout(timer)
      unsubscribe()
      resolve()
    }
    const unsubscribe = store.subscribe(look)
    const timer = setTimeout(() => {
      unsubscribe()
      reject(new Error(complaint))
    }, patience)
    look()
  })
