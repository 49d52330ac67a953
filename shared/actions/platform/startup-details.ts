import {holdHandshake} from '@/actions/config/hold-handshake'
import {getStartupDetailsFromInitialPush} from '@/actions/push/initial-push'
import {createSetStartupDetails} from '@/constants/actions/config'
import type {StartupDetails} from '@/constants/config'
import logger from '@/engine/logger'
import {getInitialLink} from '@/platform/app-events'
import {type ListenerApi, listenAction, spawn} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {getStartupDetailsFromInitialShare} from './incoming-share'
import {takeSavedRoute} from './saved-route'

/** What the app was opened for, else where it was left. */
const findDetails = async (api: ListenerApi): Promise<Partial<StartupDetails>> => {
  const [push, link, share, route] = await Promise.all([
    getStartupDetailsFromInitialPush(api),
    neverThrowPromiseFunc(getInitialLink),
    neverThrowPromiseFunc(getStartupDetailsFromInitialShare),
    takeSavedRoute(),
  ])
  // A link may hold the key of an invitation, and the log is sent off.
  const from = push ? 'push' : link ? 'link' : share ? 'share' : route ? 'routeState' : 'nothing'
  logger.info(`initialState: ${from}`)
  if (push) return {...push, startupWasFromPush: true}
  if (link) return {startupLink: link}
  return share ?? route ?? {}
}

/** The first screen depends on why the app was opened, so the start waits until that is known. */
export const initStartupDetails = () => {
  listenAction('config:daemonHandshake', async ({config}, {payload: {version}}, api) => {
    if (config.startupDetailsLoaded) return
    const name = 'platform.native-waitStartupDetails'
    await holdHandshake(api, {failedReason: 'No start-up details', name, version}, async () => {
      await api.take(({type}) => type === 'config:setStartupDetails')
    })
  })

  spawn(async api => {
    const details = await findDetails(api)
    api.dispatch(
      createSetStartupDetails({startupFollowUser: '', startupLink: '', startupWasFromPush: false, ...details})
    )
  }, 'loadStartupDetails')
}
