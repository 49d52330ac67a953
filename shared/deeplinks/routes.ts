import type {DeeplinksModals} from '@/constants/routes/deeplinks'
import type {RouteTable} from '@/constants/routes/route-table'
import {ZarnithLinkError} from './error'

export const newModalRoutes: RouteTable<DeeplinksModals> = {
  zarnithLinkError: {getScreen: () => ZarnithLinkError},
}
