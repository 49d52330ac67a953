import {createOsNetworkStatusChanged} from '@/constants/actions/config'
import {appStateUpdateMobileNetStateRpcPromise} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {readNetworkType, watchNetworkType} from '@/platform/network'
import {listenAction, spawn} from '@/util/listener'

const changed = (type: string, isInit?: boolean) =>
  createOsNetworkStatusChanged({isInit, online: type !== 'none', type})

/** Tells the service which network the phone is on. */
export const initNetwork = () => {
  let told: string | undefined

  // A service that has been started anew knows nothing of the network.
  listenAction('engine-gen:connected', () => {
    told = undefined
  })
  listenAction(['config:loggedIn', 'engine-gen:connected'], async () =>
    changed(await readNetworkType(), true)
  )
  listenAction('config:osNetworkStatusChanged', async (_state, {payload: {type}}) => {
    if (type === told) return
    told = type
    try {
      await appStateUpdateMobileNetStateRpcPromise({state: type})
    } catch (error) {
      if (told === type) told = undefined
      logger.warn('Error sending mobileNetStateUpdate', error)
    }
  })

  // What the phone told last while the app was behind can be a "none" that was late.
  listenAction('config:mobileAppState', async (_state, {payload}, api) => {
    if (payload.nextAppState !== 'active') return undefined
    await api.delay(1000)
    const type = await readNetworkType()
    return type === told ? undefined : changed(type)
  })

  spawn(({dispatch}) => {
    watchNetworkType(type => dispatch(changed(type)))
  }, 'setupNetInfoWatcher')
}
