import type {IncomingShareModals} from '@/constants/routes/incoming-share'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'

export const newModalRoutes: RouteTable<IncomingShareModals> = {incomingShareNew: comingScreen}
