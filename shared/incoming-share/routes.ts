import type {IncomingShareModals} from '@/constants/routes/incoming-share'
import type {RouteTable} from '@/constants/routes/route-table'
import {IncomingShareMain} from '.'

export const newModalRoutes: RouteTable<IncomingShareModals> = {
  incomingShareNew: {getScreen: () => IncomingShareMain},
}
