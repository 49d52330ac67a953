import type {DevicesModals, DevicesScreens} from '@/constants/routes/devices'
import type {RouteTable} from '@/constants/routes/route-table'
import {newRoutes as provisionRoutes} from '@/provision/routes'
import {comingScreen} from '@/router-v2/coming-screen'

export const newRoutes: RouteTable<DevicesScreens> = {
  devicePage: comingScreen,
  deviceRevoke: comingScreen,
  devicesRoot: comingScreen,
}

export const newModalRoutes: RouteTable<DevicesModals> = {
  ...provisionRoutes,
  deviceAdd: comingScreen,
  devicePaperKey: comingScreen,
}
