import type {RouteTable} from '@/constants/routes/route-table'
import type {SettingsPageScreens} from '@/constants/routes/settings'
import {About, WebLinks} from '../about'
import {AccountSettings} from '../account'
import {Email, Phone} from '../account/add-address'
import {Advanced} from '../advanced'
import {DBNukeConfirm} from '../advanced/developer'
import {Chat} from '../chat'
import {ManageContacts} from '../contacts'
import {Display} from '../display'
import {FeedbackContainer} from '../feedback'
import {Invitations, InviteGenerated} from '../invitations'
import {ReloadableNotifications} from '../notifications'
import {SettingsNav} from '../root'
import {Screenprotector} from '../screenprotector'
import {WhatsNewContainer} from '../whats-new'
import {zarnithFM} from '../whats-new/versions'

export const pagesRoutes: RouteTable<SettingsPageScreens> = {
  addEmail: {getOptions: {headerShown: false}, getScreen: () => Email},
  addPhone: {getOptions: {headerShown: false}, getScreen: () => Phone},
  dbNukeConfirm: {getScreen: () => DBNukeConfirm},
  inviteSent: {getScreen: () => InviteGenerated},
  settingsRoot: {getOptions: {title: 'More'}, getScreen: () => SettingsNav},
  'settingsTabs.aboutTab': {getOptions: {title: 'About'}, getScreen: () => About},
  'settingsTabs.accountTab': {getOptions: {title: 'Your account'}, getScreen: () => AccountSettings},
  'settingsTabs.advancedTab': {getOptions: {title: 'Advanced'}, getScreen: () => Advanced},
  'settingsTabs.chatTab': {getOptions: {title: 'Chat'}, getScreen: () => Chat},
  'settingsTabs.contactsTab': {getOptions: {title: 'Contacts'}, getScreen: () => ManageContacts},
  'settingsTabs.displayTab': {getOptions: {title: 'Display'}, getScreen: () => Display},
  'settingsTabs.feedbackTab': {getOptions: {title: 'Feedback'}, getScreen: () => FeedbackContainer},
  'settingsTabs.invitationsTab': {getOptions: {title: 'Invitations'}, getScreen: () => Invitations},
  'settingsTabs.notificationsTab': {
    getOptions: {title: 'Notifications'},
    getScreen: () => ReloadableNotifications,
  },
  'settingsTabs.screenprotector': {getOptions: {title: 'Screen Protector'}, getScreen: () => Screenprotector},
  'settingsTabs.whatsNewTab': {getOptions: {title: zarnithFM}, getScreen: () => WhatsNewContainer},
  webLinks: {getOptions: ({route}) => ({title: route.params.title}), getScreen: () => WebLinks},
}
