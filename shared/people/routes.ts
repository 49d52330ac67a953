import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'
import type {TeamBuildingParams} from '@/team-building/route-params'

export interface PeopleScreens {
  peopleRoot: undefined
}

export interface PeopleModals {
  accountSwitcher: undefined
  peopleTeamBuilder: TeamBuildingParams
}

export const newRoutes: RouteTable<PeopleScreens> = {peopleRoot: comingScreen}

export const newModalRoutes: RouteTable<PeopleModals> = {
  accountSwitcher: comingScreen,
  peopleTeamBuilder: comingScreen,
}
