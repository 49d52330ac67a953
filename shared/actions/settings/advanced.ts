/*
 * Serves the advanced settings: lockdown mode, the proxy, feedback, recordings for diagnosis, and
 * clearing or stopping the service. Lockdown and proxy values reach the store through `latest`,
 * whether they were loaded or just saved. Recordings hold a waiting key for their whole length,
 * since the calls that begin them return early.
 */
import {
  createFeedbackSent,
  createLoadedLockdownMode,
  createLoadedProxyData,
  createLoadLockdownMode,
} from '@/constants/actions/settings'
import {logFileDir} from '@/constants/platform'
import {
  accountGetLockdownModeRpcPromise,
  accountSetLockdownModeRpcPromise,
  configGetProxyDataRpcPromise,
  configLogSendRpcPromise,
  configSetProxyDataRpcPromise,
  ctlDbNukeRpcPromise,
  ctlStopRpcPromise,
  pprofLogProcessorProfileRpcPromise,
  pprofLogTraceRpcPromise,
} from '@/constants/protocol/zarnith1'
import {getExtraChatLogsForLogSend} from '@/constants/settings/log-send'
import {
  loadLockdownModeWaitingKey,
  processorProfileInProgressKey,
  sendFeedbackWaitingKey,
  setLockdownModeWaitingKey,
  settingsWaitingKey,
  traceInProgressKey,
} from '@/constants/settings/waiting-keys'
import logger from '@/engine/logger'
import {androidIsTestDevice, version} from '@/engine/native-module'
import {latestOnly} from '@/util/latest-only'
import {type ListenerApi, listenAction} from '@/util/listener'
import {noteFailure} from '../note-failure'
import {raiseWaiting} from '../raise-waiting'
import {listenToWish} from '../wishes'

/** The service answers at once and records for as long as it was asked to. */
const waitForRecording = async (api: ListenerApi, key: string, seconds: number) => {
  // For 30 seconds the key stays up for 30,000 ms. Should the `api` end sooner, `raiseWaiting`
  // lowers it by itself.
  const lower = raiseWaiting(api, key)
  await api.delay(seconds * 1000)
  lower()
}

export const initAdvanced = () => {
  // Loading and changing a setting share a key, so a slow load that began before a change can't
  // put the old value back. The two settings don't disturb each other.
  const latest = latestOnly<'lockdown' | 'proxy'>()
  listenAction('settings:loadLockdownMode', ({config}, _action, api) => {
    const load = async () =>
      createLoadedLockdownMode(await accountGetLockdownModeRpcPromise(undefined, loadLockdownModeWaitingKey))
    if (config.loggedIn) return latest(api, load, 'lockdown')
  })
  listenAction('settings:onChangeLockdownMode', async ({config}, {payload}, api) => {
    if (!config.loggedIn) return
    const call = accountSetLockdownModeRpcPromise(payload, setLockdownModeWaitingKey)
    await call.catch(noteFailure(api, createLoadLockdownMode))
    // Takes the value that was asked for, which spares a second call to read it back.
    return latest(api, async () => createLoadedLockdownMode({status: payload.enabled}), 'lockdown')
  })

  listenAction('settings:loadProxyData', (_state, _action, api) => {
    const load = async () => createLoadedProxyData({proxyData: await configGetProxyDataRpcPromise()})
    return latest(api, load, 'proxy')
  })
  listenAction('settings:saveProxyData', async (_state, {payload}, api) => {
    // Has to succeed first: a save that throws ends here, and the store keeps the earlier proxy
    // data.
    await configSetProxyDataRpcPromise(payload)
    return latest(api, async () => createLoadedProxyData(payload), 'proxy')
  })

  listenAction('settings:sendFeedback', async (state, {payload}, api) => {
    // The robots that try every button of a new version have nothing to say.
    if (androidIsTestDevice) return
    const fail = noteFailure(api, createFeedbackSent)
    const {sendLogs} = payload
    // The log is written out before it is sent, or its latest lines would be lacking.
    if (sendLogs) await logger.dump().catch(fail)
    // Writing the log can take a while, and the listener may have ended meanwhile.
    if (!api.isLive()) return
    logger.info(`Sending ${sendLogs ? 'log' : 'feedback'} to daemon`)
    // Without logs the spread of `false` adds nothing, and the status holds the version alone.
    const statusJSON = JSON.stringify({version, ...(sendLogs && getExtraChatLogsForLogSend(state))})
    const id = await configLogSendRpcPromise({...payload, statusJSON}, sendFeedbackWaitingKey).catch(fail)
    logger.info('logSendId is', id)
  })

  listenToWish('settings:trace', async (_state, {payload: {durationSeconds}}, api) => {
    // A recording that can't be started throws here, before the key is raised, so nothing is shown
    // as in progress.
    await pprofLogTraceRpcPromise({logDirForMobile: logFileDir, traceDurationSeconds: durationSeconds})
    await waitForRecording(api, traceInProgressKey, durationSeconds)
  })
  listenToWish('settings:processorProfile', async (_state, {payload: {durationSeconds}}, api) => {
    await pprofLogProcessorProfileRpcPromise({
      logDirForMobile: logFileDir,
      profileDurationSeconds: durationSeconds,
    })
    await waitForRecording(api, processorProfileInProgressKey, durationSeconds)
  })
  listenToWish('settings:dbNuke', () => ctlDbNukeRpcPromise(undefined, settingsWaitingKey))
  listenAction('settings:stop', (_state, {payload}) => ctlStopRpcPromise(payload))
}
