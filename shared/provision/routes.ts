import type {ProvisionScreens} from '@/constants/routes/provision'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'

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
