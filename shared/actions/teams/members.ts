import {createShowUserProfile} from '@/constants/actions/profile'
import {createSetEditMemberError} from '@/constants/actions/teams'
import {
  StatusCode,
  TeamMemberToRemoveType,
  TeamRole,
  teamsTeamEditMembersRpcPromise,
  teamsTeamReAddMemberAfterResetRpcPromise,
  teamsTeamRemoveMemberRpcPromise,
} from '@/constants/protocol/zarnith1'
import {
  addMemberWaitingKey,
  editMembershipWaitingKey,
  removeMemberWaitingKey,
  teamWaitingKey,
} from '@/constants/teams/waiting-keys'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {serviceErrorOf} from './failures'

/** What changes shows when the service tells that the team has. */
export const initMembers = () => {
  listenAction('teams:editMembership', async (_state, {payload: {role, teamID, usernames}}) => {
    try {
      await teamsTeamEditMembersRpcPromise(
        {teamID, users: usernames.map(assertion => ({assertion, role: TeamRole[role]}))},
        [teamWaitingKey(teamID), editMembershipWaitingKey(teamID, ...usernames)]
      )
    } catch (error) {
      const {desc} = serviceErrorOf(error)
      const [username, ...others] = usernames
      return username !== undefined && !others.length
        ? createSetEditMemberError({error: desc, teamID, username})
        : undefined
    }
  })

  listenAction('teams:removeMember', async (_state, {payload: {teamID, username}}) => {
    try {
      await teamsTeamRemoveMemberRpcPromise(
        {
          member: {
            assertion: {assertion: username, removeFromSubtree: false},
            type: TeamMemberToRemoveType.assertion,
          },
          teamID,
        },
        [teamWaitingKey(teamID), removeMemberWaitingKey(teamID, username)]
      )
    } catch (error) {
      logger.error('Failed to remove member', error)
    }
  })
  listenAction('teams:removePendingInvite', async (_state, {payload: {inviteID, teamID}}) => {
    try {
      await teamsTeamRemoveMemberRpcPromise(
        {member: {inviteid: {inviteID}, type: TeamMemberToRemoveType.inviteid}, teamID},
        [teamWaitingKey(teamID), removeMemberWaitingKey(teamID, inviteID)]
      )
    } catch (error) {
      logger.error('Failed to remove pending invite', error)
    }
  })

  listenAction('teams:reAddToTeam', async (_state, {payload: {teamID, username}}) => {
    try {
      await teamsTeamReAddMemberAfterResetRpcPromise(
        {id: teamID, username},
        addMemberWaitingKey(teamID, username)
      )
    } catch (error) {
      // The profile shows what is wrong with who they claim to be.
      const isSuspect = serviceErrorOf(error).code === StatusCode.scidentifysummaryerror
      return isSuspect && createShowUserProfile({username})
    }
  })
}
