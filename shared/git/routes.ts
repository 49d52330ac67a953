import type {GitModals, GitScreens} from '@/constants/routes/git'
import type {RouteTable} from '@/constants/routes/route-table'
import {DeleteRepo} from './delete-repo'
import {GitReloadable} from './list'
import {NewRepo} from './new-repo'
import {SelectChannel} from './select-channel'

export const newRoutes: RouteTable<GitScreens> = {gitRoot: {getScreen: () => GitReloadable}}

export const newModalRoutes: RouteTable<GitModals> = {
  gitDeleteRepo: {getScreen: () => DeleteRepo},
  gitNewRepo: {getScreen: () => NewRepo},
  gitSelectChannel: {getScreen: () => SelectChannel},
}
