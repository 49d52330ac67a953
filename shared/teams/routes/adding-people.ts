import type {RouteTable} from '@/constants/routes/route-table'
import type {AddingPeopleModals} from '@/constants/routes/teams'
import {comingScreen} from '@/router-v2/coming-screen'
import {TeamBuilding} from '@/team-building'

export const addingPeopleRoutes: RouteTable<AddingPeopleModals> = {
  contactRestricted: comingScreen,
  teamAddToTeamConfirm: comingScreen,
  teamAddToTeamContacts: comingScreen,
  teamAddToTeamEmail: comingScreen,
  teamAddToTeamFromWhere: comingScreen,
  teamAddToTeamPhone: comingScreen,
  teamInviteByContact: comingScreen,
  teamInviteByEmail: comingScreen,
  teamInviteHistory: comingScreen,
  teamInviteLinksGenerate: comingScreen,
  teamsTeamBuilder: {getScreen: () => TeamBuilding},
}
