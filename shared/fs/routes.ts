import type {FilesModals, FilesScreens} from '@/constants/routes/fs'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'

export const newRoutes: RouteTable<FilesScreens> = {fsRoot: comingScreen}

export const newModalRoutes: RouteTable<FilesModals> = {
  barePreview: comingScreen,
  confirmDelete: comingScreen,
  destinationPicker: comingScreen,
}
