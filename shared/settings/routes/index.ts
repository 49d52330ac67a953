import type {AnyRouteTable, RouteTable} from '@/constants/routes/route-table'
import type {SettingsModals} from '@/constants/routes/settings'
import {PushPrompt} from '@/push/prompt'
import {colors} from '@/styles'
import {joinUnique} from '@/util/join-unique'
import {Email, Phone, VerifyPhone} from '../account/add-address'
import {CheckPassphraseMobile, DeleteConfirm} from '../account/delete-account'
import {DeleteModal} from '../account/delete-address'
import {ContactsJoinedModal} from '../contacts/joined'
import {LogoutContainer} from '../logout'
import {UpdatePasswordContainer} from '../password'
import {ConfirmDisableCertPinningModal} from '../proxy'
import {featuresRoutes} from './features'
import {pagesRoutes} from './pages'

export const newRoutes = joinUnique<AnyRouteTable>(pagesRoutes, featuresRoutes)

export const newModalRoutes: RouteTable<SettingsModals> = {
  checkPassphraseBeforeDeleteAccount: {getScreen: () => CheckPassphraseMobile},
  deleteConfirm: {getScreen: () => DeleteConfirm},
  disableCertPinningModal: {getScreen: () => ConfirmDisableCertPinningModal},
  settingsAddEmail: {getScreen: () => Email},
  settingsAddPhone: {getScreen: () => Phone},
  settingsContactsJoined: {getScreen: () => ContactsJoinedModal},
  settingsDeleteAddress: {getScreen: () => DeleteModal},
  settingsPushPrompt: {
    getOptions: {safeAreaStyle: {backgroundColor: colors.blue}},
    getScreen: () => PushPrompt,
  },
  'settingsTabs.logOutTab': {getScreen: () => LogoutContainer},
  'settingsTabs.password': {getScreen: () => UpdatePasswordContainer},
  settingsVerifyPhone: {getScreen: () => VerifyPhone},
}
