import {areModalsReady} from '@/router-v2/navigation'
import type {ListenerApi} from '@/util/listener'
import {until} from './until'

/** What comes from outside may find the app still starting, or its user yet to sign in. */
export const untilScreens = (api: ListenerApi) =>
  until(api, () => api.getState().config.loggedIn && areModalsReady(), 'config:setNavigator')
