/*
 * Changes who belongs to a team: roles, removals, withdrawn invitations, and members to be let in
 * again after a reset. The listeners send the request and don't touch the store themselves; the
 * new state comes with the service's notice. Waiting keys name the team and, where it matters, the
 * person, so a page can show progress for the whole team or for a single row.
 */
import {createShowUserProfile} from '@/constants/actions/profile'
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
import {listenAction} from '@/util/listener'
import {listenToWish} from '../wishes'
import {serviceErrorOf} from './failures'

/** What changes shows when the service tells that the team has. */
export const initMembers = () => {
  listenToWish('teams:editMembership', async (_state, {payload: {role, teamID, usernames}}) => {
    // All the users go in one request with the same role, whose name is turned into the protocol's
    // number. The second waiting key is built from every name, so whoever watches it needs the
    // same names.
    await teamsTeamEditMembersRpcPromise(
      {teamID, users: usernames.map(assertion => ({assertion, role: TeamRole[role]}))},
      [teamWaitingKey(teamID), editMembershipWaitingKey(teamID, ...usernames)]
    )
  })

  listenToWish('teams:removeMember', async (_state, {payload: {teamID, username}}) => {
    const assertion = {assertion: username, removeFromSubtree: false}
    // `type` has to match the field that is filled in, here `assertion`. With `removeFromSubtree`
    // false, the request covers this team and not its subteams.
    await teamsTeamRemoveMemberRpcPromise(
      {member: {assertion, type: TeamMemberToRemoveType.assertion}, teamID},
      [teamWaitingKey(teamID), removeMemberWaitingKey(teamID, username)]
    )
  })
  listenAction('teams:removePendingInvite', async (_state, {payload: {inviteID, teamID}}) => {
    // The same request as for a member, but by the ID of the invitation, since somebody who hasn't
    // joined may have no username. That ID also takes the name's place in the waiting key.
    await teamsTeamRemoveMemberRpcPromise(
      {member: {inviteid: {inviteID}, type: TeamMemberToRemoveType.inviteid}, teamID},
      [teamWaitingKey(teamID), removeMemberWaitingKey(teamID, inviteID)]
    )
  })

  listenAction('teams:reAddToTeam', async (_state, {payload: {teamID, username}}) => {
    try {
      await teamsTeamReAddMemberAfterResetRpcPromise(
        {id: teamID, username},
        addMemberWaitingKey(teamID, username)
      )
    } catch (error) {
      // The profile shows what is wrong with who they claim to be.
      if (serviceErrorOf(error).code !== StatusCode.scidentifysummaryerror) throw error
      return createShowUserProfile({username})
    }
  })
}
