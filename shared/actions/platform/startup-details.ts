import {holdHandshake} from '@/actions/config/hold-handshake'
import {getStartupDetailsFromInitialPush} from '@/actions/push/initial-push'
import {createSetStartupDetails} from '@/constants/actions/config'
import type {StartupDetails} from '@/constants/config'
import logger from '@/engine/logger'
import {androidGetInitialShareFileUrl, androidGetInitialShareText} from '@/engine/native-module'
import {getInitialLink} from '@/platform/app-events'
import {listenAction, spawn} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {takeSavedRoute} from './saved-route'

const getShare = async () => {
  const startupSharePath = (await androidGetInitialShareFileUrl()) || undefined
  const startupShareText = (await androidGetInitialShareText()) || undefined
  return startupSharePath || startupShareText ? {startupSharePath, startupShareText} : undefined
}

/** What the app was opened for, else where it was left. */
const findDetails = async (): Promise<Partial<StartupDetails>> => {
  const [push, link, share, route] = await Promise.all([
    neverThrowPromiseFunc(getStartupDetailsFromInitialPush),
    neverThrowPromiseFunc(getInitialLink),
    neverThrowPromiseFunc(getShare),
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

  spawn(async ({dispatch}) => {
    const details = await findDetails()
    dispatch(
      createSetStartupDetails({startupFollowUser: '', startupLink: '', startupWasFromPush: false, ...details})
    )
  }, 'loadStartupDetails')
}
