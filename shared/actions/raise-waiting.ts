import {createDecrementWaiting, createIncrementWaiting} from '@/constants/actions/waiting'
import type {WaitingKey} from '@/constants/waiting'
import type {ListenerApi} from '@/util/listener'

/** Waits under a key for what is more than one call. Returns what lowers it, as the end of the `api` does too. */
export const raiseWaiting = (api: ListenerApi, key: WaitingKey) => {
  if (!api.isLive()) return () => {}
  let isRaised = true
  api.dispatch(createIncrementWaiting({key}))
  const callOff = api.onEnd(() => createDecrementWaiting({key}))
  return () => {
    callOff()
    if (isRaised) api.dispatch(createDecrementWaiting({key}))
    isRaised = false
  }
}
