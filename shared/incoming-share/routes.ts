import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'

export interface IncomingShareModals {
  incomingShareNew: undefined
}

export const newModalRoutes: RouteTable<IncomingShareModals> = {incomingShareNew: comingScreen}
