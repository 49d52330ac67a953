import type {SettingsModals, SettingsScreens} from '@/constants/routes/settings'
import type {Samples} from './samples'

export const settings: Samples<SettingsModals & SettingsScreens> = ({world}) => ({
  inviteSent: {email: 'erin@example.org', link: 'https://example.org/invitation'},
  removeDevice: {deviceID: world.device.id},
  settingsDeleteAddress: {address: 'alice@example.org', searchable: true, type: 'email'},
  webLinks: {title: 'Terms', url: 'https://example.org/terms'},
})
