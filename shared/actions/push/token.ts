import {createLogoutHandshakeWait} from '@/constants/actions/config'
import {createUpdatePushToken} from '@/constants/actions/push'
import {apiserverDeleteRpcPromise, apiserverPostRpcPromise} from '@/constants/protocol/zarnith1'
import {tokenType} from '@/constants/push'
import logger from '@/engine/logger'
import {androidGetRegistrationToken} from '@/engine/native-module'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {delayInFront} from '../until'

const endpoint = 'device/push_token'

const ofDevice = (deviceID: string) => [
  {key: 'device_id', value: deviceID},
  {key: 'token_type', value: tokenType},
]

/** The servers hold this phone's token for as long as somebody is signed in on it. */
export const initPushToken = () => {
  listenAction(['config:daemonHandshake', 'config:loggedIn'], async ({push}, {type}) => {
    // The first start may have been without a network.
    if (type === 'config:loggedIn' && push.token) return undefined
    // A phone without a push service has none.
    const token = await neverThrowPromiseFunc(androidGetRegistrationToken)
    return token ? createUpdatePushToken({token}) : undefined
  })

  listenAction(['config:bootstrapStatusLoaded', 'push:updatePushToken'], async ({config, push}) => {
    if (!config.username || !config.deviceID || !push.token) return
    try {
      const args = [{key: 'push_token', value: push.token}, ...ofDevice(config.deviceID)]
      await apiserverPostRpcPromise({args, endpoint})
      logger.info('[PushToken] Uploaded to server')
    } catch (error) {
      logger.error("[PushToken] Couldn't save a push token", error)
    }
  })

  listenAction('config:logoutHandshake', async ({config}, {payload: {version}}, api) => {
    const waiter = {name: 'push:deleteToken', version}
    api.dispatch(createLogoutHandshakeWait({...waiter, increment: true}))
    try {
      if (config.deviceID) {
        const deletion = apiserverDeleteRpcPromise({args: ofDevice(config.deviceID), endpoint})
        const logged = deletion.then(() => logger.info('[PushToken] deleted from server'))
        // Whoever has asked for it must be signed out, even if the servers don't answer.
        await Promise.race([logged, delayInFront(api, 10_000)])
      } else {
        logger.info('[PushToken] no device id')
      }
    } catch (error) {
      logger.error('[PushToken] delete failed', error)
    }
    return createLogoutHandshakeWait({...waiter, increment: false})
  })
}
