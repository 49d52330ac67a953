import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'

export interface ProvisionScreens {
  codePage: undefined
  error: undefined
  forgotUsername: undefined
  gpgSign: undefined
  paperkey: undefined
  password: undefined
  selectOtherDevice: undefined
  setPublicName: undefined
  username: {fromReset?: boolean}
}

/** Screens for a phone that is being signed in, and modals for a signed-in one that adds a device. */
export const newRoutes: RouteTable<ProvisionScreens> = {
  codePage: comingScreen,
  error: comingScreen,
  forgotUsername: comingScreen,
  gpgSign: comingScreen,
  paperkey: comingScreen,
  password: comingScreen,
  selectOtherDevice: comingScreen,
  setPublicName: comingScreen,
  username: comingScreen,
}
