import type {FilesModals, FilesScreens} from '@/constants/routes/fs'
import type {RouteTable} from '@/constants/routes/route-table'
import {colors} from '@/styles'
import {ChooseComponent} from '.'
import {DestinationPicker} from './browser/destination-picker'
import {ReallyDeleteFile} from './confirm-delete'
import {BarePreview} from './filepreview/bare-preview'

export const newRoutes: RouteTable<FilesScreens> = {
  fsRoot: {getOptions: {headerShown: false}, getScreen: () => ChooseComponent},
}

export const newModalRoutes: RouteTable<FilesModals> = {
  barePreview: {
    getOptions: {safeAreaStyle: {backgroundColor: colors.blackOrBlack}},
    getScreen: () => BarePreview,
  },
  confirmDelete: {getScreen: () => ReallyDeleteFile},
  destinationPicker: {getScreen: () => DestinationPicker},
}
