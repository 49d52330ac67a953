import type {DevicesModals, DevicesScreens} from '@/constants/routes/devices'
import type {ProvisionScreens} from '@/constants/routes/provision'
import type {AnyRouteTable, RouteTable} from '@/constants/routes/route-table'
import {newRoutes as provisionRoutes} from '@/provision/routes'
import {joinUnique} from '@/util/join-unique'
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

const ownModalRoutes: RouteTable<Omit<DevicesModals, keyof ProvisionScreens>> = {
  deviceAdd: {getScreen: () => AddDevice},
  devicePaperKey: {getOptions: {gestureEnabled: false}, getScreen: () => NewPaperKey},
}

export const newModalRoutes = joinUnique<AnyRouteTable>(provisionRoutes, ownModalRoutes)
