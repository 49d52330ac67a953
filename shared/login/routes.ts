import type {LoginModals, LoginScreens} from '@/constants/routes/login'
import type {RouteTable} from '@/constants/routes/route-table'
import {newRoutes as provisionRoutes} from '@/provision/routes'
import {comingScreen} from '@/router-v2/coming-screen'
import {ProxySettingsPopup} from '@/settings/proxy'
import {
  newModalRoutes as recoverPasswordModalRoutes,
  newRoutes as recoverPasswordRoutes,
} from './recover-password/routes'

export const newRoutes: RouteTable<LoginScreens> = {
  feedback: comingScreen,
  login: comingScreen,
  resetConfirm: comingScreen,
  resetEnterPassword: comingScreen,
  resetKnowPassword: comingScreen,
  resetWaiting: comingScreen,
  ...provisionRoutes,
  ...recoverPasswordRoutes,
}

export const newModalRoutes: RouteTable<LoginModals> = {
  proxySettingsModal: {getScreen: () => ProxySettingsPopup},
  ...recoverPasswordModalRoutes,
}
