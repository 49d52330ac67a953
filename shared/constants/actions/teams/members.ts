import type {TeamRoleType} from '@/constants/teams/roles'
import {action} from '@/util/action'
import type {OfTeam} from './of-team'

type OfMember = OfTeam & {username: string}

export const createEditMembership = action('teams:editMembership').with<
  OfTeam & {role: TeamRoleType; usernames: ReadonlyArray<string>}
>()
export const createRemoveMember = action('teams:removeMember').with<OfMember>()

// Inviting those who have no account, or none that is known
type Invitation = OfTeam & {
  /** The screen's own name for what it waits for. */
  loadingKey?: string
  role: TeamRoleType
  teamname: string
}
export const createInviteToTeamByEmail = action('teams:inviteToTeamByEmail').with<
  Invitation & {
    /** Addresses as they were typed. */
    invitees: string
  }
>()
export const createSetEmailInviteError = action('teams:setEmailInviteError').with<{
  malformed: ReadonlyArray<string>
  message: string
}>()
export const createInviteToTeamByPhone = action('teams:inviteToTeamByPhone').with<
  Invitation & {fullName?: string; phoneNumber: string}
>()
export const createSetTeamLoadingInvites = action('teams:setTeamLoadingInvites').with<{
  isLoading: boolean
  loadingKey: string
  teamname: string
}>()
export const createRemovePendingInvite = action('teams:removePendingInvite').with<
  OfTeam & {inviteID: string}
>()

// Those who ask to join
export const createIgnoreRequest = action('teams:ignoreRequest').with<OfMember & {teamname: string}>()
/** Which teams the user has asked. */
export const createCheckRequestedAccess = action('teams:checkRequestedAccess')
export const createSetTeamAccessRequestsPending = action('teams:setTeamAccessRequestsPending').with<{
  accessRequestsPending: Set<string>
}>()
