/*
 * Answers calls about lockdown mode, the proxy, log reports and the process itself. Lockdown is
 * kept for each user, found through the caller's name, and reading that name throws when nobody is
 * signed in. Proxy and reports belong to the whole world, so they work signed out too. A report's
 * id is made from its position in the list.
 */
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {idOf} from '../id'
import {settingsOf} from './state'

/** There is no local database here, and no file of logs. */
const nothing = () => undefined

export const advanced: Handlers = {
  'zarnith.1.account.getLockdownMode': (_params, world, {me}) => ({
    status: settingsOf(world, me).isLockedDown,
  }),
  'zarnith.1.account.setLockdownMode': ({enabled}, world, {me}) => {
    settingsOf(world, me).isLockedDown = enabled
  },
  'zarnith.1.config.getProxyData': (_params, {settings}) => settings.proxy,
  'zarnith.1.config.logSend': ({feedback}, {settings}) => idOf(`report ${settings.reports.push(feedback)}`),
  'zarnith.1.config.setProxyData': ({proxyData}, {settings}) => {
    // Replaces the whole record, which getProxyData then hands to whichever user asks.
    settings.proxy = proxyData
  },
  'zarnith.1.ctl.dbNuke': nothing,
  // This process serves the client too, so it stays.
  'zarnith.1.ctl.stop': () => {
    throw refusal('scgeneric', 'The development service is stopped where it was started.')
  },
  'zarnith.1.log.perfLogPoint': nothing,
  'zarnith.1.pprof.logProcessorProfile': nothing,
  'zarnith.1.pprof.logTrace': nothing,
}
