import type {InviteLinkDetails} from '@/constants/protocol/calls/team-records'
import type {TeamPageTab} from '@/constants/teams/tabs'
import {action} from '@/util/action'
import type {OfConversation} from '../chat/of-conversation'
import type {PersonToAdd} from './adding-people'
import type {OfTeam} from './of-team'

interface Named {
  /** The whole name: a subteam's begins with the names of the teams above it. */
  teamname: string
}

// Making one
export const createCreateNewTeam = action('teams:createNewTeam').with<
  Named & {
    fromChat?: boolean
    /** The user becomes a member of the new subteam. */
    joinSubteam: boolean
    thenAddMembers?: {sendChatNotification: boolean; users: ReadonlyArray<PersonToAdd>}
  }
>()
/** The people of the conversation become the team's members. */
export const createCreateNewTeamFromConversation = action('teams:createNewTeamFromConversation').with<
  Named & OfConversation
>()
export const createTeamCreated = action('teams:teamCreated').with<Named & OfTeam & {fromChat: boolean}>()

// Joining one
export const createJoinTeam = action('teams:joinTeam').with<{
  /** The user has seen the invitation that the token belongs to, and accepts it. */
  deeplink?: boolean
  /** A team's name, or the token of an invitation. */
  teamname: string
}>()
export const createSetTeamJoinError = action('teams:setTeamJoinError').with<{error: string}>()
export const createSetTeamJoinSuccess = action('teams:setTeamJoinSuccess').with<
  Named & {
    /** The user is in; otherwise the team's admins have been asked. */
    open: boolean
    success: boolean
  }
>()
export const createOpenInviteLink = action('teams:openInviteLink').with<{
  inviteID: string
  inviteKey: string
}>()
export const createRequestInviteLinkDetails = action('teams:requestInviteLinkDetails')
export const createUpdateInviteLinkDetails = action('teams:updateInviteLinkDetails').with<{
  details: InviteLinkDetails
}>()

// Leaving and deleting one
export const createLeaveTeam = action('teams:leaveTeam').with<
  Named & {
    /** Nobody can add the user again. */
    permanent: boolean
  }
>()
export const createDeleteTeam = action('teams:deleteTeam').with<OfTeam>()
/** By leaving or deleting it. */
export const createLeftTeam = action('teams:leftTeam').with<{
  /** Where the user did it. */
  context: 'chat' | 'teams'
}>()

export const createRenameTeam = action('teams:renameTeam').with<{newName: string; oldName: string}>()
/** Opens the team's page, or what strangers can see of it. */
export const createShowTeamByName = action('teams:showTeamByName').with<
  Named & {addMembers?: boolean; initialTab?: TeamPageTab; join?: boolean}
>()
