import type {RouteTable} from '@/constants/routes/route-table'
import type {AddingPeopleModals} from '@/constants/routes/teams'
import {comingScreen} from '@/router-v2/coming-screen'
import {TeamBuilding} from '@/team-building'
import {AddMembersConfirm} from '../add-members/confirm'
import {ContactRestricted} from '../add-members/contact-restricted'
import {AddContacts} from '../add-members/contacts'
import {AddEmail} from '../add-members/email'
import {AddFromWhere} from '../add-members/from-where'
import {AddPhone} from '../add-members/phone'

export const addingPeopleRoutes: RouteTable<AddingPeopleModals> = {
  contactRestricted: {getScreen: () => ContactRestricted},
  teamAddToTeamConfirm: {getScreen: () => AddMembersConfirm},
  teamAddToTeamContacts: {getScreen: () => AddContacts},
  teamAddToTeamEmail: {getScreen: () => AddEmail},
  teamAddToTeamFromWhere: {getScreen: () => AddFromWhere},
  teamAddToTeamPhone: {getScreen: () => AddPhone},
  teamInviteByContact: comingScreen,
  teamInviteByEmail: comingScreen,
  teamInviteHistory: comingScreen,
  teamInviteLinksGenerate: comingScreen,
  teamsTeamBuilder: {getScreen: () => TeamBuilding},
}
