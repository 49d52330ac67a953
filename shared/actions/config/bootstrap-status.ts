import {createResetStore} from '@/constants/actions/common'
import {
  createBootstrapStatusLoaded,
  createLoggedIn,
  createUpdateHTTPSrvInfo,
  createUserChanged,
} from '@/constants/actions/config'
import {maxHandshakeTries} from '@/constants/config'
import type {BootstrapStatus} from '@/constants/protocol/calls/config'
import {configGetBootstrapStatusRpcPromise} from '@/constants/protocol/zarnith1'
import {getEngine} from '@/engine/accessors'
import logger from '@/engine/logger'
import {dispatchAll, type ListenerApi, listenAction} from '@/util/listener'
import {holdHandshake, releaseHandshake} from './hold-handshake'

const store = ({httpSrvInfo, fullname, username, ...status}: BootstrapStatus) => {
  logger.info(`[Bootstrap] loggedIn: ${status.loggedIn ? 1 : 0}`)
  logger.info(`[Bootstrap] http server: ${httpSrvInfo ? `addr: ${httpSrvInfo.address}` : 'no info given'}`)
  return [
    createBootstrapStatusLoaded({...status, fullname: fullname ?? '', username: username ?? ''}),
    httpSrvInfo && createUpdateHTTPSrvInfo(httpSrvInfo),
  ]
}

const readStatus = async ({dispatch, getState}: ListenerApi) => {
  const status = await configGetBootstrapStatusRpcPromise()
  const {uid} = getState().config
  dispatchAll(dispatch, uid && uid !== status.uid ? createUserChanged({status}) : store(status))
  return status.loggedIn
}

/** Without its status the client doesn't know whose it is, so one failed call is not the end of it. */
export const readStatusAgain = async (api: ListenerApi) => {
  for (let triesLeft = maxHandshakeTries; triesLeft >= 0; triesLeft--) {
    try {
      await readStatus(api)
      return true
    } catch (error) {
      logger.warn('[Bootstrap] failed:', error)
      await api.delay(1000)
    }
  }
  return false
}

/** Who is logged in, on which device, and where the service serves pictures. */
export const initBootstrapStatus = () => {
  let networkReturns = 0

  listenAction('config:daemonHandshake', (_state, {payload: {version}}, api) =>
    holdHandshake(
      api,
      {failedReason: "Can't tell who is signed in", name: 'config.getBootstrapStatus', version},
      async () => {
        // Only the login screen needs the accounts.
        if (await readStatus(api)) releaseHandshake(api, 'config.getAccounts', version)
      }
    )
  )
  listenAction('config:bootstrapStatusLoaded', () => getEngine()?.sendHeldCalls())
  // The reset after a logout forgets where pictures come from, and the login screen shows some.
  listenAction('config:loggedOut', async (_state, _action, api) => {
    await readStatusAgain(api)
  })
  listenAction('config:userChanged', (_state, {payload: {status}}) => [
    createResetStore(),
    ...store(status),
    status.loggedIn && createLoggedIn({causedBySignup: false, causedByStartup: false}),
  ])
  listenAction('brenik:updateReachable', async ({config}, _action, api) => {
    if (config.networkReturns === networkReturns) return
    networkReturns = config.networkReturns
    await readStatusAgain(api)
  })
}
