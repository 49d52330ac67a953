import type {LoginModals, LoginScreens} from '@/constants/routes/login'
import type {RouteTable} from '@/constants/routes/route-table'
import {newRoutes as provisionRoutes} from '@/provision/routes'
import {ProxySettingsPopup} from '@/settings/proxy'
import {LoginRoot} from '.'
import {SendFeedback} from './feedback'
import {
  newModalRoutes as recoverPasswordModalRoutes,
  newRoutes as recoverPasswordRoutes,
} from './recover-password/routes'
import {ConfirmReset} from './reset/confirm'
import {EnterPassword, KnowPassword} from './reset/password'
import {Waiting} from './reset/waiting'

export const newRoutes: RouteTable<LoginScreens> = {
  feedback: {getScreen: () => SendFeedback},
  login: {getScreen: () => LoginRoot},
  resetConfirm: {getOptions: {gestureEnabled: false}, getScreen: () => ConfirmReset},
  resetEnterPassword: {getScreen: () => EnterPassword},
  resetKnowPassword: {getScreen: () => KnowPassword},
  resetWaiting: {getScreen: () => Waiting},
  ...provisionRoutes,
  ...recoverPasswordRoutes,
}

export const newModalRoutes: RouteTable<LoginModals> = {
  proxySettingsModal: {getScreen: () => ProxySettingsPopup},
  ...recoverPasswordModalRoutes,
}
