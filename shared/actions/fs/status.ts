/*
 * Follows whether the ZNFS daemon is attached and online, and how syncing and disk space stand. A
 * check asks for the present state; if nothing is attached it dispatches a wait, and the wait ends
 * in another check, so the two take turns until the daemon is there or the user has logged out. A
 * changed status marks the TLFs as unloaded, and the same action renews the standing subscriptions
 * in subscriptions.ts once connected.
 */
import {
  createCheckZnfsDaemonRpcStatus,
  createOverallSyncStatusChanged,
  createSetTlfsAsUnloaded,
  createShowHideDiskSpaceBanner,
  createWaitForZnfsDaemon,
  createZnfsDaemonOnlineStatusChanged,
  createZnfsDaemonRpcStatusChanged,
} from '@/constants/actions/fs'
import {createBadgeApp} from '@/constants/actions/notifications'
import {clientID} from '@/constants/fs/ids'
import {humanizeBytes} from '@/constants/fs/sizes'
import {
  ClientType,
  configWaitForClientRpcPromise,
  SimpleFSSimpleFSCheckReachabilityRpcPromise,
  SimpleFSSimpleFSGetOnlineStatusRpcPromise,
} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {type ListenerApi, type ListenerHandler, type ListenerResult, listenAction} from '@/util/listener'
import {oneAtATime} from './one-at-a-time'

/**
 * A rejected call counts as not attached, so callers need no catch. With 0 it asks about this
 * moment, with 60 it gives the daemon up to a minute.
 */
const isAttached = (seconds: number) =>
  configWaitForClientRpcPromise({clientType: ClientType.znfs, timeout: seconds}).catch(() => false)

const checkZnfsDaemonRpcStatus = async ({getState}: ListenerApi, isRenewed = false) => {
  const rpcStatus = (await isAttached(0)) ? 'connected' : 'waiting'
  // After a restart of the service the status can read "connected" before and after. isRenewed
  // sends the action all the same, since otherwise nothing would renew the subscriptions.
  const hasChanged = isRenewed || rpcStatus !== getState().fs.znfsDaemonStatus.rpcStatus
  return [
    hasChanged && createZnfsDaemonRpcStatusChanged({rpcStatus}),
    rpcStatus === 'waiting' && createWaitForZnfsDaemon(),
  ]
}

const waitForZnfsDaemon = async ({delay}: ListenerApi) => {
  // A wait that fails at once must not make a busy loop.
  await Promise.all([isAttached(60), delay(1000)])
  // The outcome of the wait is not used: the check asks again and decides.
  return createCheckZnfsDaemonRpcStatus()
}

/**
 * n counts the retries, not the tries. With n = 2 there are up to three calls with two pauses of 2
 * seconds, and the error of the last call is thrown.
 */
export const checkIfWeReConnectedToMDServerUpToNTimes = async (
  api: ListenerApi,
  n: number
): Promise<ListenerResult> => {
  try {
    const onlineStatus = await SimpleFSSimpleFSGetOnlineStatusRpcPromise({clientID})
    return createZnfsDaemonOnlineStatusChanged({onlineStatus})
  } catch (error) {
    if (!n) throw error
    logger.warn(`failed to check if we are connected to MDServer; n=${n}:`, error)
    await api.delay(2000)
    return checkIfWeReConnectedToMDServerUpToNTimes(api, n - 1)
  }
}

const onOverallSyncStatusChanged: ListenerHandler<'engine-gen:zarnith1NotifyFSFSOverallSyncStatusChanged'> = (
  {fs},
  {payload}
) => {
  const {localDiskBytesAvailable, outOfSyncSpace, prefetchProgress} = payload.params.status
  const threshold = fs.settings.spaceAvailableNotificationThreshold
  const before = fs.overallSyncStatus.diskSpaceStatus
  // Lack of space for syncing outranks the threshold. With a threshold of 800, 500 bytes left give
  // "warning" and exactly 800 give "ok", but either is "error" while outOfSyncSpace is set.
  const now = outOfSyncSpace ? 'error' : localDiskBytesAvailable < threshold ? 'warning' : 'ok'
  const changed = createOverallSyncStatusChanged({diskSpaceStatus: now, progress: prefetchProgress})
  // Progress is passed on with each notice, while the log, badge and banner below react only to a
  // change of state.
  if (now === before) return changed
  if (now === 'error')
    logger.warn('Sync Error', 'You are out of disk space. Some folders could not be synced.')
  if (now === 'warning')
    logger.warn('Disk Space Low', `You have less than ${humanizeBytes(threshold, 0)} of storage space left.`)
  // The banner appears only on the way from "ok" to "warning". Coming back from "error" to
  // "warning" clears the badge but does not bring up the banner, and only "ok" hides it.
  return [
    changed,
    createBadgeApp({key: 'outOfSpace', on: outOfSyncSpace}),
    now === 'ok' && createShowHideDiskSpaceBanner({show: false}),
    now === 'warning' && before === 'ok' && createShowHideDiskSpaceBanner({show: true}),
  ]
}

export const initStatus = () => {
  listenAction(
    ['config:installerRan', 'config:loggedIn', 'fs:userIn', 'fs:checkZnfsDaemonRpcStatus'],
    ({config}, _action, api) => config.loggedIn && checkZnfsDaemonRpcStatus(api)
  )
  // The service may have started anew, and then it knows none of our subscriptions.
  listenAction(
    'engine-gen:connected',
    ({fs}, _action, api) =>
      fs.znfsDaemonStatus.rpcStatus === 'connected' && checkZnfsDaemonRpcStatus(api, true)
  )
  // Shared by all waits, so a check that dispatches another one while the first is pending does
  // not start a second loop.
  const alone = oneAtATime()
  listenAction('fs:waitForZnfsDaemon', (_state, _action, api) => alone(api, waitForZnfsDaemon))
  // Each attachment begins with a load of its own.
  listenAction('fs:znfsDaemonRpcStatusChanged', () => createSetTlfsAsUnloaded())
  listenAction('fs:getOnlineStatus', (_state, _action, api) =>
    checkIfWeReConnectedToMDServerUpToNTimes(api, 2)
  )
  listenAction('config:osNetworkStatusChanged', async (_state, {payload}) => {
    if (payload.isInit) return
    await SimpleFSSimpleFSCheckReachabilityRpcPromise().catch(error =>
      logger.warn('failed to check ZNFS reachability:', error)
    )
  })
  listenAction('engine-gen:zarnith1NotifyFSFSOverallSyncStatusChanged', onOverallSyncStatusChanged)
}
