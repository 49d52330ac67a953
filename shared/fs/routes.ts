import type {FilesModals, FilesScreens} from '@/constants/routes/fs'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'
import {ChooseComponent} from '.'

export const newRoutes: RouteTable<FilesScreens> = {
  fsRoot: {getOptions: {headerShown: false}, getScreen: () => ChooseComponent},
}

export const newModalRoutes: RouteTable<FilesModals> = {
  barePreview: comingScreen,
  confirmDelete: comingScreen,
  destinationPicker: comingScreen,
}
