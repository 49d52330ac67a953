/*
 * Assembles the route tables of the teams area: the full screens are bound here, and the modals
 * are gathered from four tables grouped by subject.
 */
import type {AnyRouteTable, RouteTable} from '@/constants/routes/route-table'
import type {TeamsScreens} from '@/constants/routes/teams'
import {joinUnique} from '@/util/join-unique'
import {Channel} from '../channel'
import {ExternalTeam} from '../external-team'
import {TeamsRoot} from '../list'
import {TeamMember} from '../member'
import {Team} from '../team'
import {addingPeopleRoutes} from './adding-people'
import {channelsRoutes} from './channels'
import {dialogsRoutes} from './dialogs'
import {newTeamRoutes} from './new-team'

export const newRoutes: RouteTable<TeamsScreens> = {
  team: {getScreen: () => Team},
  teamChannel: {getScreen: () => Channel},
  teamExternalTeam: {getScreen: () => ExternalTeam},
  teamMember: {getScreen: () => TeamMember},
  teamsRoot: {getScreen: () => TeamsRoot},
}

/**
 * The four tables have no route name in common, and a new modal has to keep it so. Each is checked
 * against its own interface where it is declared, and they meet here under the wider
 * AnyRouteTable.
 */
export const newModalRoutes = joinUnique<AnyRouteTable>(
  dialogsRoutes,
  newTeamRoutes,
  addingPeopleRoutes,
  channelsRoutes
)
