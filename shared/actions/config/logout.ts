import {createResetStore} from '@/constants/actions/common'
import {
  createLogoutHandshake,
  createLogoutHandshakeWait,
  createSetDefaultUsername,
} from '@/constants/actions/config'
import {createNavigateAppend, createSwitchLoggedIn} from '@/constants/actions/route-tree'
import {loginLogoutRpcPromise, userCanLogoutRpcPromise} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {requireConnection, signOutForNow} from '../login/sign-out-first'
import {delayInFront} from '../until'
import {listenToWish} from '../wishes'

/** Signs the user out once every area has finished its work for them. */
export const initLogout = () => {
  let calledFor = 0

  listenToWish('config:logout', async (_state, _action, {dispatch, getState, take}) => {
    requireConnection()
    const {canLogout} = await userCanLogoutRpcPromise()
    if (!canLogout) return createNavigateAppend({path: ['tabs.settingsTab', 'settingsTabs.password']})
    // At once, so that the answer to a second tap finds a new version.
    dispatch(createLogoutHandshake({version: getState().config.logoutHandshakeVersion + 1}))
    // A screen that waits for the sign-out must be free again when it has failed.
    await take(({type}) => type === 'config:loggedOut' || type === 'config:globalError')
  })

  // Holds the door for the areas that join, and lets the service's call wait for them.
  listenAction('config:logoutHandshake', async (_state, {payload: {version}}, api) => {
    const waiter = {name: 'nullhandshake', version}
    api.dispatch(createLogoutHandshakeWait({...waiter, increment: true}))
    await delayInFront(api, 10)
    return createLogoutHandshakeWait({...waiter, increment: false})
  })

  listenToWish('config:logoutHandshakeWait', ({config}, {payload: {version}}) => {
    const current = config.logoutHandshakeVersion
    // A late waiter of an older logout must not sign out whoever has logged in since.
    if (version !== current)
      return logger.info('Ignoring logout handshake due to version mismatch', version, current)
    if (config.logoutHandshakeWaiters.size || version === calledFor) return
    calledFor = version
    // It may have been lost while the areas finished.
    requireConnection()
    return loginLogoutRpcPromise({force: false, keepSecrets: false})
  })

  listenToWish('config:logoutAndTryToLogInAs', async ({config}, {payload: {username}}) => {
    if (config.loggedIn) await signOutForNow('login:waiting')
    return createSetDefaultUsername({username})
  })

  listenAction('config:loggedOut', () => createResetStore())

  listenAction('config:setDeletedSelf', () => createSwitchLoggedIn({loggedIn: false}))
}
