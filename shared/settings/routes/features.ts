import type {RouteTable} from '@/constants/routes/route-table'
import type {SettingsFeatureScreens} from '@/constants/routes/settings'
import {CryptoSubNav} from '@/crypto/sub-nav'
import {DeviceRevoke} from '@/devices/device-revoke'
import {ReloadableDevices} from '@/devices/list'
import {GitReloadable} from '@/git/list'
import {WalletAccountsScreen} from '@/wallets/accounts-screen'
import {Files} from '../files'

export const featuresRoutes: RouteTable<SettingsFeatureScreens> = {
  removeDevice: {getScreen: () => DeviceRevoke},
  'settingsTabs.devicesTab': {getScreen: () => ReloadableDevices},
  'settingsTabs.fsTab': {getOptions: {title: 'Files'}, getScreen: () => Files},
  'settingsTabs.gitTab': {getScreen: () => GitReloadable},
  'settingsTabs.walletsTab': {getScreen: () => WalletAccountsScreen},
  'settingsTabs:cryptoTab': {getScreen: () => CryptoSubNav},
}
