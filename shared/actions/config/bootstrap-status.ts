import {createBootstrapStatusLoaded, createUpdateHTTPSrvInfo} from '@/constants/actions/config'
import {maxHandshakeTries} from '@/constants/config'
import {configGetBootstrapStatusRpcPromise, Reachable} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {type ListenerApi, listenAction} from '@/util/listener'
import {holdHandshake, releaseHandshake} from './hold-handshake'

const readStatus = async ({dispatch}: ListenerApi) => {
  const {httpSrvInfo, fullname, username, ...status} = await configGetBootstrapStatusRpcPromise()
  logger.info(`[Bootstrap] loggedIn: ${status.loggedIn ? 1 : 0}`)
  dispatch(createBootstrapStatusLoaded({...status, fullname: fullname ?? '', username: username ?? ''}))
  if (httpSrvInfo) {
    logger.info(`[Bootstrap] http server: addr: ${httpSrvInfo.address}`)
    dispatch(createUpdateHTTPSrvInfo(httpSrvInfo))
  } else {
    logger.info('[Bootstrap] http server: no info given')
  }
  return status.loggedIn
}

/** Without its status the client doesn't know whose it is, so one failed call is not the end of it. */
const readStatusAgain = async (api: ListenerApi) => {
  for (let triesLeft = maxHandshakeTries; triesLeft >= 0; triesLeft--) {
    try {
      await readStatus(api)
      return
    } catch (error) {
      logger.warn('[Bootstrap] failed:', error)
      await api.delay(1000)
    }
  }
}

/** Who is logged in, on which device, and where the service serves pictures. */
export const initBootstrapStatus = () => {
  let sawUnreachable = false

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
  // The reset after a logout forgets where pictures come from, and the login screen shows some.
  listenAction('config:loggedOut', (_state, _action, api) => readStatusAgain(api))
  listenAction('config:loggedIn', async (_state, {payload}, api) => {
    if (!payload.causedByStartup) await readStatusAgain(api)
  })
  listenAction('brenik:updateReachable', async (_state, {payload: {reachable}}, api) => {
    if (reachable === Reachable.no) {
      sawUnreachable = true
    } else if (sawUnreachable && reachable === Reachable.yes) {
      sawUnreachable = false
      await readStatusAgain(api)
    }
  })
}
