import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'

export interface SettingsScreens {
  addEmail: undefined
  addPhone: undefined
  dbNukeConfirm: undefined
  inviteSent: {email: string; link: string}
  removeDevice: {deviceID: string}
  settingsRoot: undefined
  'settingsTabs.aboutTab': undefined
  'settingsTabs.accountTab': undefined
  'settingsTabs.advancedTab': undefined
  'settingsTabs.chatTab': undefined
  'settingsTabs.contactsTab': undefined
  'settingsTabs.devicesTab': undefined
  'settingsTabs.displayTab': undefined
  /** With the text that the form starts with. */
  'settingsTabs.feedbackTab': {feedback?: string; heading?: string}
  'settingsTabs.fsTab': undefined
  'settingsTabs.gitTab': undefined
  'settingsTabs.invitationsTab': undefined
  'settingsTabs.notificationsTab': undefined
  'settingsTabs.screenprotector': undefined
  'settingsTabs.walletsTab': undefined
  'settingsTabs.whatsNewTab': undefined
  'settingsTabs:cryptoTab': undefined
  webLinks: {title: string; url: string}
}

export interface SettingsModals {
  checkPassphraseBeforeDeleteAccount: undefined
  deleteConfirm: undefined
  disableCertPinningModal: undefined
  settingsAddEmail: undefined
  settingsAddPhone: undefined
  settingsContactsJoined: undefined
  settingsDeleteAddress: {
    address: string
    /** It's the user's last one. */
    lastEmail?: boolean
    searchable: boolean
    type: 'email' | 'phone'
  }
  settingsPushPrompt: undefined
  'settingsTabs.logOutTab': undefined
  'settingsTabs.password': undefined
  settingsVerifyPhone: undefined
}

export const newRoutes: RouteTable<SettingsScreens> = {
  addEmail: comingScreen,
  addPhone: comingScreen,
  dbNukeConfirm: comingScreen,
  inviteSent: comingScreen,
  removeDevice: comingScreen,
  settingsRoot: comingScreen,
  'settingsTabs.aboutTab': comingScreen,
  'settingsTabs.accountTab': comingScreen,
  'settingsTabs.advancedTab': comingScreen,
  'settingsTabs.chatTab': comingScreen,
  'settingsTabs.contactsTab': comingScreen,
  'settingsTabs.devicesTab': comingScreen,
  'settingsTabs.displayTab': comingScreen,
  'settingsTabs.feedbackTab': comingScreen,
  'settingsTabs.fsTab': comingScreen,
  'settingsTabs.gitTab': comingScreen,
  'settingsTabs.invitationsTab': comingScreen,
  'settingsTabs.notificationsTab': comingScreen,
  'settingsTabs.screenprotector': comingScreen,
  'settingsTabs.walletsTab': comingScreen,
  'settingsTabs.whatsNewTab': comingScreen,
  'settingsTabs:cryptoTab': comingScreen,
  webLinks: comingScreen,
}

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
