import {
  createDaemonHandshake,
  createDaemonHandshakeDone,
  createLoadOnStart,
  createLoggedIn,
  createRestartHandshake,
  createStartHandshake,
} from '@/constants/actions/config'
import {getEngine} from '@/engine/accessors'
import logger from '@/engine/logger'
import {type ListenerApi, listenAction} from '@/util/listener'
import {readStatusAgain} from './bootstrap-status'

/** A browser tab in the background draws no frames, so a timer stands by. */
const nextFrame = () =>
  new Promise<void>(resolve => {
    requestAnimationFrame(() => resolve())
    setTimeout(resolve, 50)
  })

/** The loads need to know whose they are. */
const loadWithoutRush = async ({delay}: ListenerApi, isUserKnown = Promise.resolve(true)) => {
  const [isKnown] = await Promise.all([isUserKnown, delay(1000)])
  if (!isKnown) return createStartHandshake()
  await nextFrame()
  return createLoadOnStart({phase: 'startupOrReloginButNotInARush'})
}

/** Before the service counts as usable, every area that needs something from it first has its turn. */
export const initHandshake = () => {
  let begun = false
  let done = false

  listenAction(['config:restartHandshake', 'config:startHandshake'], ({config}, {type}) => {
    // There is nobody to shake hands with. A connection that comes begins anew.
    if (config.daemonError) return type === 'config:startHandshake' && getEngine()?.connectNow()
    const firstTimeConnecting = !begun
    begun = true
    if (firstTimeConnecting) logger.info('First bootstrap started')
    return createDaemonHandshake({firstTimeConnecting, version: config.daemonHandshakeVersion + 1})
  })

  listenAction('config:reconnect', () => getEngine()?.connectNow())

  listenAction('config:daemonHandshakeWait', ({config}, {payload: {version}}) => {
    const current = config.daemonHandshakeVersion
    // An area may finish long after a newer handshake did: that harms nobody.
    if (version !== current)
      return logger.info('Ignoring handshake wait due to version mismatch', version, current)
    if (config.daemonHandshakeState !== 'waitingForWaiters')
      throw new Error("Should only get a wait while we're waiting")
    if (config.daemonHandshakeWaiters.size) return
    if (!config.daemonHandshakeFailedReason) return createDaemonHandshakeDone()
    return config.daemonHandshakeRetriesLeft > 0 && createRestartHandshake()
  })

  listenAction('config:daemonHandshakeDone', (_state, _action, api) => loadWithoutRush(api))
  listenAction('config:daemonHandshakeDone', ({config}) => {
    if (done) return
    done = true
    logger.info('First bootstrap ended')
    return [
      createLoadOnStart({phase: 'connectedToDaemonForFirstTime'}),
      config.loggedIn && createLoggedIn({causedBySignup: false, causedByStartup: true}),
    ]
  })

  listenAction(
    'config:loggedIn',
    (_state, {payload}) => !payload.causedByStartup && createLoadOnStart({phase: 'reloggedIn'})
  )
  listenAction(
    'config:loggedIn',
    (_state, {payload}, api) => !payload.causedByStartup && loadWithoutRush(api, readStatusAgain(api))
  )
}
