import {createDaemonHandshakeWait} from '@/constants/actions/config'
import logger from '@/engine/logger'
import type {ListenerApi} from '@/util/listener'

/** Lets the handshake go on without the waiter, if it still waits for it. */
export const releaseHandshake = (
  {dispatch, getState}: ListenerApi,
  name: string,
  version: number,
  failedReason?: string
) => {
  if (getState().config.daemonHandshakeWaiters.has(name)) {
    dispatch(createDaemonHandshakeWait({failedReason, increment: false, name, version}))
  }
}

/** Keeps the handshake open until the work is done. If that fails with a `failedReason`, it is tried again. */
export const holdHandshake = async (
  api: ListenerApi,
  {name, version, failedReason}: {name: string; version: number; failedReason?: string},
  work: () => Promise<void>
) => {
  api.dispatch(createDaemonHandshakeWait({increment: true, name, version}))
  try {
    await work()
    releaseHandshake(api, name, version)
  } catch (error) {
    logger.error(`Handshake: ${name} failed:`, error)
    releaseHandshake(api, name, version, failedReason)
  }
}
