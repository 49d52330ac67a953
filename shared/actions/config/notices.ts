/*
 * Turns what the service reports unasked into config actions. A new connection starts a handshake,
 * and a lost one sets the daemon error that keeps handshakes from starting. Login and logout
 * notices count only if they change something.
 */
import {
  createDaemonError,
  createFollowerInfoUpdated,
  createLoggedIn,
  createLoggedOut,
  createSetWhatsNewLastSeenVersion,
  createStartHandshake,
  createUpdateHTTPSrvInfo,
} from '@/constants/actions/config'
import {noVersion} from '@/constants/config'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'

/** What the service tells by itself. */
export const initNotices = () => {
  listenAction('engine-gen:connected', () => createStartHandshake())
  listenAction('engine-gen:disconnected', () => {
    // Nobody waits for the dump, so its failure is dropped here and not left as an unhandled
    // rejection.
    logger.dump().catch(() => {})
    return createDaemonError({daemonError: new Error('Disconnected')})
  })

  // A user who is already logged in stays as they are, so the loads after a login don't run twice.
  listenAction('engine-gen:zarnith1NotifySessionLoggedIn', ({config}, {payload}) => {
    logger.info('zarnith.1.NotifySession.loggedIn')
    return (
      !config.loggedIn && createLoggedIn({causedBySignup: payload.params.signedUp, causedByStartup: false})
    )
  })
  listenAction('engine-gen:zarnith1NotifySessionLoggedOut', ({config}) => {
    logger.info('zarnith.1.NotifySession.loggedOut')
    return config.loggedIn && createLoggedOut()
  })

  listenAction('engine-gen:zarnith1NotifyTrackingTrackingInfo', (_state, {payload}) => {
    // The service may send null for an empty list.
    const {followees, followers, uid} = payload.params
    return createFollowerInfoUpdated({followees: followees ?? [], followers: followers ?? [], uid})
  })
  listenAction('engine-gen:zarnith1NotifyServiceHTTPSrvInfoUpdate', (_state, {payload: {params}}) => {
    logger.info('http server info: addr: ', params.info.address)
    return createUpdateHTTPSrvInfo(params.info)
  })

  listenAction('brenik:pushState', (_state, {payload: {state}}) => {
    const seen = state.find(({item}) => item.category === 'whatsNewLastSeenVersion')
    // Decoding undefined gives an empty string, so a missing item also falls back to `noVersion`.
    const lastSeenVersion = new TextDecoder().decode(seen?.item.body) || noVersion
    return createSetWhatsNewLastSeenVersion({lastSeenVersion})
  })
}
