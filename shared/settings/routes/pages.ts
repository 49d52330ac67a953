import type {RouteTable} from '@/constants/routes/route-table'
import type {SettingsPageScreens} from '@/constants/routes/settings'
import {comingScreen} from '@/router-v2/coming-screen'

export const pagesRoutes: RouteTable<SettingsPageScreens> = {
  addEmail: comingScreen,
  addPhone: comingScreen,
  dbNukeConfirm: comingScreen,
  inviteSent: comingScreen,
  settingsRoot: comingScreen,
  'settingsTabs.aboutTab': comingScreen,
  'settingsTabs.accountTab': comingScreen,
  'settingsTabs.advancedTab': comingScreen,
  'settingsTabs.chatTab': comingScreen,
  'settingsTabs.contactsTab': comingScreen,
  'settingsTabs.displayTab': comingScreen,
  'settingsTabs.feedbackTab': comingScreen,
  'settingsTabs.invitationsTab': comingScreen,
  'settingsTabs.notificationsTab': comingScreen,
  'settingsTabs.screenprotector': comingScreen,
  'settingsTabs.whatsNewTab': comingScreen,
  webLinks: comingScreen,
}
