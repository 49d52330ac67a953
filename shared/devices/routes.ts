import {type ProvisionScreens, newRoutes as provisionRoutes} from '@/provision/routes'
import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'

export interface DevicesScreens {
  devicePage: {deviceID: string}
  deviceRevoke: {deviceID: string}
  devicesRoot: undefined
}

export interface DevicesModals extends ProvisionScreens {
  deviceAdd: {highlight?: ReadonlyArray<'computer' | 'paper key' | 'phone'>}
  devicePaperKey: undefined
}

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
