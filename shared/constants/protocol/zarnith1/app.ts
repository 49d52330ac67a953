/*
 * Builds the calls that serve the app as a whole: API server requests, network and power state,
 * configuration, registration for the service's callbacks, logging and profiling. All are
 * one-shot, so each use is one request with one promise. The groups follow the wire interface,
 * which is also the prefix of each name.
 */
import {oneShot} from '../stub'

/**
 * The prefix is needed for a legal name here: delete is a reserved word and couldn't be exported
 * as a const by itself.
 */
export const apiserverDeleteRpcPromise = oneShot('zarnith.1.apiserver.delete')
export const apiserverGetWithSessionRpcPromise = oneShot('zarnith.1.apiserver.getWithSession')
export const apiserverPostJSONRpcPromise = oneShot('zarnith.1.apiserver.postJSON')
export const apiserverPostRpcPromise = oneShot('zarnith.1.apiserver.post')

/**
 * The interface goes in unchanged and only the method's first letter is raised:
 * 'appState.powerMonitorEvent' gives appState + PowerMonitorEvent.
 */
export const appStatePowerMonitorEventRpcPromise = oneShot('zarnith.1.appState.powerMonitorEvent')
export const appStateUpdateMobileNetStateRpcPromise = oneShot('zarnith.1.appState.updateMobileNetState')

export const brenikDismissCategoryRpcPromise = oneShot('zarnith.1.brenik.dismissCategory')
export const brenikGetStateRpcPromise = oneShot('zarnith.1.brenik.getState')
export const brenikUpdateCategoryRpcPromise = oneShot('zarnith.1.brenik.updateCategory')

export const configAppendGUILogsRpcPromise = oneShot('zarnith.1.config.appendGUILogs')
export const configGenerateWebAuthTokenRpcPromise = oneShot('zarnith.1.config.generateWebAuthToken')
export const configGetBootstrapStatusRpcPromise = oneShot('zarnith.1.config.getBootstrapStatus')
export const configGetProxyDataRpcPromise = oneShot('zarnith.1.config.getProxyData')
export const configGetRememberPassphraseRpcPromise = oneShot('zarnith.1.config.getRememberPassphrase')
export const configGetUpdateInfo2RpcPromise = oneShot('zarnith.1.config.getUpdateInfo2')
/**
 * For a method without a declared record, the parameters are a record of unknown fields and the
 * result is unknown, so the caller has to narrow the answer before using it.
 */
export const configGuiGetValueRpcPromise = oneShot('zarnith.1.config.guiGetValue')
export const configGuiSetValueRpcPromise = oneShot('zarnith.1.config.guiSetValue')
export const configLogSendRpcPromise = oneShot('zarnith.1.config.logSend')
export const configRequestFollowingAndUnverifiedFollowersRpcPromise = oneShot(
  'zarnith.1.config.requestFollowingAndUnverifiedFollowers'
)
export const configSetProxyDataRpcPromise = oneShot('zarnith.1.config.setProxyData')
export const configSetRememberPassphraseRpcPromise = oneShot('zarnith.1.config.setRememberPassphrase')
export const configToggleRuntimeStatsRpcPromise = oneShot('zarnith.1.config.toggleRuntimeStats')
export const configUpdateLastLoggedInAndServerConfigRpcPromise = oneShot(
  'zarnith.1.config.updateLastLoggedInAndServerConfig'
)
/**
 * No time limit is set here: the promise stays pending until the engine runs the callback or
 * throws while sending.
 */
export const configWaitForClientRpcPromise = oneShot('zarnith.1.config.waitForClient')

/**
 * Nothing is asked before sending: the request goes to the engine as soon as this is called, so
 * any question to the user belongs before the call.
 */
export const ctlDbNukeRpcPromise = oneShot('zarnith.1.ctl.dbNuke')
export const ctlGetOnLoginStartupRpcPromise = oneShot('zarnith.1.ctl.getOnLoginStartup')
export const ctlStopRpcPromise = oneShot('zarnith.1.ctl.stop')

export const delegateUiCtlRegisterBrenikFirehoseFilteredRpcPromise = oneShot(
  'zarnith.1.delegateUiCtl.registerBrenikFirehoseFiltered'
)
/**
 * The promise settles once, with the answer to the registration itself. Calls that the service
 * makes into the client are separate and don't arrive through it.
 */
export const delegateUiCtlRegisterChatUIRpcPromise = oneShot('zarnith.1.delegateUiCtl.registerChatUI')
export const delegateUiCtlRegisterHomeUIRpcPromise = oneShot('zarnith.1.delegateUiCtl.registerHomeUI')
export const delegateUiCtlRegisterIdentify3UIRpcPromise = oneShot(
  'zarnith.1.delegateUiCtl.registerIdentify3UI'
)
export const delegateUiCtlRegisterLogUIRpcPromise = oneShot('zarnith.1.delegateUiCtl.registerLogUI')
export const delegateUiCtlRegisterRekeyUIRpcPromise = oneShot('zarnith.1.delegateUiCtl.registerRekeyUI')
export const delegateUiCtlRegisterSecretUIRpcPromise = oneShot('zarnith.1.delegateUiCtl.registerSecretUI')

/**
 * A caller that doesn't wait for the result still has to catch the rejection, for example when no
 * engine has been made yet.
 */
export const logPerfLogPointRpcPromise = oneShot('zarnith.1.log.perfLogPoint')

export const notifyCtlSetNotificationsRpcPromise = oneShot('zarnith.1.notifyCtl.setNotifications')

export const pprofLogProcessorProfileRpcPromise = oneShot('zarnith.1.pprof.logProcessorProfile')
export const pprofLogTraceRpcPromise = oneShot('zarnith.1.pprof.logTrace')

/**
 * The waiting key is the second argument, so a call that has a key but no parameters passes
 * undefined first.
 */
export const reachabilityCheckReachabilityRpcPromise = oneShot('zarnith.1.reachability.checkReachability')
export const reachabilityStartReachabilityRpcPromise = oneShot('zarnith.1.reachability.startReachability')
