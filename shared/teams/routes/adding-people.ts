/*
 * Binds the modals for adding and inviting people, the contact warning and the team builder to
 * their components. The table is one of four that the index of this folder joins into the modal
 * routes, and no route name occurs in two of them.
 */
import type {RouteTable} from '@/constants/routes/route-table'
import type {AddingPeopleModals} from '@/constants/routes/teams'
import {TeamBuilding} from '@/team-building'
import {AddMembersConfirm} from '../add-members/confirm'
import {ContactRestricted} from '../add-members/contact-restricted'
import {AddContacts} from '../add-members/contacts'
import {AddEmail} from '../add-members/email'
import {AddFromWhere} from '../add-members/from-where'
import {AddPhone} from '../add-members/phone'
import {TeamInviteByContact} from '../invite/by-contact'
import {InviteByEmail} from '../invite/by-email'
import {GenerateLinkModal} from '../invite/generate-link'
import {InviteHistory} from '../invite/history'

/**
 * Each getScreen reads its import only when called. A screen module that imports the routes in a
 * circle is thus not read before it has finished loading.
 */
export const addingPeopleRoutes: RouteTable<AddingPeopleModals> = {
  contactRestricted: {getScreen: () => ContactRestricted},
  teamAddToTeamConfirm: {getScreen: () => AddMembersConfirm},
  teamAddToTeamContacts: {getScreen: () => AddContacts},
  teamAddToTeamEmail: {getScreen: () => AddEmail},
  teamAddToTeamFromWhere: {getScreen: () => AddFromWhere},
  teamAddToTeamPhone: {getScreen: () => AddPhone},
  teamInviteByContact: {getScreen: () => TeamInviteByContact},
  teamInviteByEmail: {getScreen: () => InviteByEmail},
  teamInviteHistory: {getScreen: () => InviteHistory},
  teamInviteLinksGenerate: {getScreen: () => GenerateLinkModal},
  teamsTeamBuilder: {getScreen: () => TeamBuilding},
}
