import {initAdvanced} from './advanced'
import {initChatSettings} from './chat'
import {initContactImport} from './contact-import'
import {initEmails} from './emails'
import {initInvites} from './invites'
import {initNotificationSettings} from './notifications'
import {initPassword} from './password'
import {initPhones} from './phones'

export const initSettings = () => {
  initAdvanced()
  initChatSettings()
  initContactImport()
  initEmails()
  initInvites()
  initNotificationSettings()
  initPassword()
  initPhones()
}
