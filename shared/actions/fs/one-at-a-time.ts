import type {ListenerApi, ListenerResult} from '@/util/listener'

/** Drops a task while the one before it runs. A task whose user has signed out no longer counts. */
export const oneAtATime = () => {
  let running: ListenerApi | undefined
  return async (api: ListenerApi, task: (api: ListenerApi) => Promise<ListenerResult>) => {
    if (running?.isLive()) return undefined
    running = api
    try {
      return await task(api)
    } finally {
      if (running === api) running = undefined
    }
  }
}
