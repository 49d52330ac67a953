import {holdHandshake} from '@/actions/config/hold-handshake'
import {isNavigationAwaited, navigationWaiter} from '@/constants/config'
import {_getNavigator} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'

/** Whoever is told that the service is ready may navigate at once. */
export const initStartupNavigation = () => {
  listenAction('config:daemonHandshake', async (_state, {payload: {version}}, api) => {
    if (_getNavigator()) return
    // After a failure there will be no screens before the next handshake.
    const hasFailed = () => {
      const {config} = api.getState()
      return config.daemonHandshakeFailedReason !== '' && isNavigationAwaited(config)
    }
    await holdHandshake(api, {failedReason: 'No screens', name: navigationWaiter, version}, async () => {
      await api.take(({type}) => (type === 'config:setNavigator' && !!_getNavigator()) || hasFailed())
    })
  })
}
