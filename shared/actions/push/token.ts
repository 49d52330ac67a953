import {createLogoutHandshakeWait} from '@/constants/actions/config'
import {apiserverDeleteRpcPromise} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

/** A phone that nobody is signed in on gets no notifications. */
export const initPushToken = () => {
  listenAction('config:logoutHandshake', async ({config}, {payload: {version}}, {dispatch}) => {
    const waiter = {name: 'push:deleteToken', version}
    dispatch(createLogoutHandshakeWait({...waiter, increment: true}))
    try {
      if (config.deviceID) {
        await apiserverDeleteRpcPromise({
          args: [
            {key: 'device_id', value: config.deviceID},
            {key: 'token_type', value: 'androidplay'},
          ],
          endpoint: 'device/push_token',
        })
        logger.info('[PushToken] deleted from server')
      } else {
        logger.info('[PushToken] no device id')
      }
    } catch (error) {
      logger.error('[PushToken] delete failed', error)
    }
    return createLogoutHandshakeWait({...waiter, increment: false})
  })
}
