/*
 * Ties the route names of the feed and its modals to their components. Each `getScreen` looks its
 * component up when called, so building the tables doesn't yet need the imported screens to be
 * initialised.
 */
import type {PeopleModals, PeopleScreens} from '@/constants/routes/people'
import type {RouteTable} from '@/constants/routes/route-table'
import {TeamBuilding} from '@/team-building'
import {People} from '.'
import {AccountSwitcher} from './account-switcher'

export const newRoutes: RouteTable<PeopleScreens> = {peopleRoot: {getScreen: () => People}}

export const newModalRoutes: RouteTable<PeopleModals> = {
  accountSwitcher: {getScreen: () => AccountSwitcher},
  peopleTeamBuilder: {getScreen: () => TeamBuilding},
}
