import type {AnyRouteTable, RouteTable} from '@/constants/routes/route-table'
import type {TeamsScreens} from '@/constants/routes/teams'
import {comingScreen} from '@/router-v2/coming-screen'
import {joinUnique} from '@/util/join-unique'
import {addingPeopleRoutes} from './adding-people'
import {channelsRoutes} from './channels'
import {dialogsRoutes} from './dialogs'
import {newTeamRoutes} from './new-team'

export const newRoutes: RouteTable<TeamsScreens> = {
  team: comingScreen,
  teamChannel: comingScreen,
  teamExternalTeam: comingScreen,
  teamMember: comingScreen,
  teamsRoot: comingScreen,
}

export const newModalRoutes = joinUnique<AnyRouteTable>(
  dialogsRoutes,
  newTeamRoutes,
  addingPeopleRoutes,
  channelsRoutes
)
