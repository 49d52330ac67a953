import {areModalsReady, untilNothingIsHeld} from '@/router-v2/navigation'
import type {ListenerApi} from '@/util/listener'
import {until} from './until'

/** What comes from outside may find the app still starting, its user yet to sign in, or held on a page. */
export const untilScreens = async (api: ListenerApi) => {
  const areThere = () => api.getState().config.loggedIn && areModalsReady()
  do {
    await until(api, areThere, 'config:setNavigator')
    await untilNothingIsHeld()
    // What has waited for one user must not lead the next.
  } while (!api.isLive() || !areThere())
}
