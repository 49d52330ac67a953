import type {TeamID} from '@/constants/teams/ids'
import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'

export interface GitScreens {
  /** With the repositories whose rows are open. */
  gitRoot: {expandedSet?: ReadonlySet<string>}
}

export interface GitModals {
  gitDeleteRepo: {id: string}
  gitNewRepo: {isTeam: boolean}
  gitSelectChannel: {repoID: string; selected: string; teamID: TeamID}
}

export const newRoutes: RouteTable<GitScreens> = {gitRoot: comingScreen}

export const newModalRoutes: RouteTable<GitModals> = {
  gitDeleteRepo: comingScreen,
  gitNewRepo: comingScreen,
  gitSelectChannel: comingScreen,
}
