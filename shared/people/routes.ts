import type {PeopleModals, PeopleScreens} from '@/constants/routes/people'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'
import {TeamBuilding} from '@/team-building'
import {People} from '.'

export const newRoutes: RouteTable<PeopleScreens> = {peopleRoot: {getScreen: () => People}}

export const newModalRoutes: RouteTable<PeopleModals> = {
  accountSwitcher: comingScreen,
  peopleTeamBuilder: {getScreen: () => TeamBuilding},
}
