/*
 * Action creators for assorted settings: lockdown mode, the proxy, certificate pinning, feedback,
 * and tools for tracing, profiling, wiping the database and stopping. Lockdown mode and the proxy
 * each pair a load request without a payload with a loaded action that carries the answer.
 */
import type {ProxyData} from '@/constants/protocol/calls/settings-records'
import {action} from '@/util/action'

export const createLoadLockdownMode = action('settings:loadLockdownMode')
export const createLoadedLockdownMode = action('settings:loadedLockdownMode').with<{
  status: boolean
}>()
/**
 * The wanted value travels as `enabled`, while the loaded action reports it as `status`.
 */
export const createOnChangeLockdownMode = action('settings:onChangeLockdownMode').with<{enabled: boolean}>()

export const createLoadProxyData = action('settings:loadProxyData')
export const createLoadedProxyData = action('settings:loadedProxyData').with<{proxyData: ProxyData}>()
export const createSaveProxyData = action('settings:saveProxyData').with<{proxyData: ProxyData}>()
/** `toggled` allows TLS interception with the next save; without it the saved choice holds. */
export const createCertificatePinningToggled = action('settings:certificatePinningToggled').withOptional<{
  toggled: boolean
}>()

export const createSendFeedback = action('settings:sendFeedback').with<{
  feedback: string
  sendLogs: boolean
  /** The logs in full. */
  sendMaxBytes: boolean
}>()
/**
 * The payload exists only to carry an error.
 */
export const createFeedbackSent = action('settings:feedbackSent').withOptional<{error: Error}>()

/**
 * The length is in seconds, so a minute is 60, not 60000.
 */
export const createTrace = action('settings:trace').with<{durationSeconds: number}>()
export const createProcessorProfile = action('settings:processorProfile').with<{durationSeconds: number}>()
export const createDbNuke = action('settings:dbNuke')
export const createStop = action('settings:stop').with<{exitCode: number}>()
