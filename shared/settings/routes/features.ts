import type {RouteTable} from '@/constants/routes/route-table'
import type {SettingsFeatureScreens} from '@/constants/routes/settings'
import {comingScreen} from '@/router-v2/coming-screen'
import {Files} from '../files'

export const featuresRoutes: RouteTable<SettingsFeatureScreens> = {
  removeDevice: comingScreen,
  'settingsTabs.devicesTab': comingScreen,
  'settingsTabs.fsTab': {getOptions: {title: 'Files'}, getScreen: () => Files},
  'settingsTabs.gitTab': comingScreen,
  'settingsTabs.walletsTab': comingScreen,
  'settingsTabs:cryptoTab': comingScreen,
}
