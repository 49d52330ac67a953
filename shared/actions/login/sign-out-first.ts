import {loginLogoutRpcPromise} from '@/constants/protocol/zarnith1'
import {canSend} from '@/engine/accessors'
import {getVisibleScreen} from '@/router-v2/navigation'
import type {Action} from '@/util/action'
import type {ListenerApi} from '@/util/listener'
import {until} from '../until'

/**
 * For the beginning of whatever ends in another account, or in none. Otherwise that would be done as soon as the
 * connection is back, and what the user has sent meanwhile would go out as the next one's.
 */
export const requireConnection = () => {
  if (!canSend()) throw new Error('The connection to the service was lost. Please try again once it is back.')
}

/** The user can come back without a password. */
export const signOutForNow = async (waitingKey: string) => {
  requireConnection()
  await loginLogoutRpcPromise({force: false, keepSecrets: true}, waitingKey)
}

/**
 * For an action that leads to another account, and whose listener outlives the user. It is dispatched once more
 * on the login screen, because the logout empties the store of it.
 */
export const signOutFirst = async (api: ListenerApi, action: Action, waitingKey: string) => {
  await signOutForNow(waitingKey)
  await until(api, () => getVisibleScreen()?.name === 'login', 'route-tree:onNavChanged')
  return {...action}
}
