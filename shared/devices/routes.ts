import type {DevicesModals, DevicesScreens} from '@/constants/routes/devices'
import type {RouteTable} from '@/constants/routes/route-table'
import {newRoutes as provisionRoutes} from '@/provision/routes'
import {AddDevice} from './add-device'
import {DevicePage} from './device-page'
import {DeviceRevoke} from './device-revoke'
import {ReloadableDevices} from './list'
import {NewPaperKey} from './paper-key'

export const newRoutes: RouteTable<DevicesScreens> = {
  devicePage: {getScreen: () => DevicePage},
  deviceRevoke: {getScreen: () => DeviceRevoke},
  devicesRoot: {getScreen: () => ReloadableDevices},
}

export const newModalRoutes: RouteTable<DevicesModals> = {
  ...provisionRoutes,
  deviceAdd: {getScreen: () => AddDevice},
  devicePaperKey: {getOptions: {gestureEnabled: false}, getScreen: () => NewPaperKey},
}
