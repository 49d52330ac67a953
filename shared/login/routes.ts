import type {LoginModals, LoginScreens} from '@/constants/routes/login'
import type {ProvisionScreens} from '@/constants/routes/provision'
import type {RecoverPasswordModals, RecoverPasswordScreens} from '@/constants/routes/recover-password'
import type {AnyRouteTable, RouteTable} from '@/constants/routes/route-table'
import {newRoutes as provisionRoutes} from '@/provision/routes'
import {ProxySettingsPopup} from '@/settings/proxy'
import {joinUnique} from '@/util/join-unique'
import {LoginRoot} from '.'
import {SendFeedback} from './feedback'
import {
  newModalRoutes as recoverPasswordModalRoutes,
  newRoutes as recoverPasswordRoutes,
} from './recover-password/routes'
import {ConfirmReset} from './reset/confirm'
import {EnterPassword, KnowPassword} from './reset/password'
import {Waiting} from './reset/waiting'

const ownRoutes: RouteTable<Omit<LoginScreens, keyof ProvisionScreens | keyof RecoverPasswordScreens>> = {
  feedback: {getScreen: () => SendFeedback},
  login: {getScreen: () => LoginRoot},
  resetConfirm: {getOptions: {gestureEnabled: false}, getScreen: () => ConfirmReset},
  resetEnterPassword: {getScreen: () => EnterPassword},
  resetKnowPassword: {getScreen: () => KnowPassword},
  resetWaiting: {getScreen: () => Waiting},
}

const ownModalRoutes: RouteTable<Omit<LoginModals, keyof RecoverPasswordModals>> = {
  proxySettingsModal: {getScreen: () => ProxySettingsPopup},
}

export const newRoutes = joinUnique<AnyRouteTable>(ownRoutes, provisionRoutes, recoverPasswordRoutes)

export const newModalRoutes = joinUnique<AnyRouteTable>(ownModalRoutes, recoverPasswordModalRoutes)
