import type {GitModals, GitScreens} from '@/constants/routes/git'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'

export const newRoutes: RouteTable<GitScreens> = {gitRoot: comingScreen}

export const newModalRoutes: RouteTable<GitModals> = {
  gitDeleteRepo: comingScreen,
  gitNewRepo: comingScreen,
  gitSelectChannel: comingScreen,
}
