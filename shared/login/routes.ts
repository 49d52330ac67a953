import {type ProvisionScreens, newRoutes as provisionRoutes} from '@/provision/routes'
import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'
import {
  type RecoverPasswordModals,
  type RecoverPasswordScreens,
  newModalRoutes as recoverPasswordModalRoutes,
  newRoutes as recoverPasswordRoutes,
} from './recover-password/routes'

export interface LoginScreens extends ProvisionScreens, RecoverPasswordScreens {
  feedback: undefined
  login: undefined
  resetConfirm: undefined
  resetEnterPassword: undefined
  resetKnowPassword: undefined
  resetWaiting: undefined
}

export interface LoginModals extends RecoverPasswordModals {
  proxySettingsModal: undefined
}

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
  proxySettingsModal: comingScreen,
  ...recoverPasswordModalRoutes,
}
