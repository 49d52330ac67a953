import {loginLogoutRpcPromise} from '@/constants/protocol/zarnith1'
import {getVisibleScreen} from '@/router-v2/navigation'
import type {Action} from '@/util/action'
import type {ListenerApi} from '@/util/listener'
import {until} from '../until'

/**
 * For an action that leads to another account, and whose listener outlives the user. It is dispatched once more
 * on the login screen, because the logout empties the store of it.
 */
export const signOutFirst = async (api: ListenerApi, action: Action, waitingKey: string) => {
  await loginLogoutRpcPromise({force: false, keepSecrets: true}, waitingKey)
  await until(api, () => getVisibleScreen()?.name === 'login', 'route-tree:onNavChanged')
  return {...action}
}
