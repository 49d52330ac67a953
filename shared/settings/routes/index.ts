import type {AnyRouteTable, RouteTable} from '@/constants/routes/route-table'
import type {SettingsModals} from '@/constants/routes/settings'
import {comingScreen} from '@/router-v2/coming-screen'
import {joinUnique} from '@/util/join-unique'
import {featuresRoutes} from './features'
import {pagesRoutes} from './pages'

export const newRoutes = joinUnique<AnyRouteTable>(pagesRoutes, featuresRoutes)

export const newModalRoutes: RouteTable<SettingsModals> = {
  checkPassphraseBeforeDeleteAccount: comingScreen,
  deleteConfirm: comingScreen,
  disableCertPinningModal: comingScreen,
  settingsAddEmail: comingScreen,
  settingsAddPhone: comingScreen,
  settingsContactsJoined: comingScreen,
  settingsDeleteAddress: comingScreen,
  settingsPushPrompt: comingScreen,
  'settingsTabs.logOutTab': comingScreen,
  'settingsTabs.password': comingScreen,
  settingsVerifyPhone: comingScreen,
}
