import {createShowUserProfile} from '@/constants/actions/profile'
import {
  StatusCode,
  TeamMemberToRemoveType,
  TeamRole,
  teamsGetAnnotatedTeamRpcPromise,
  teamsTeamEditMembersRpcPromise,
  teamsTeamReAddMemberAfterResetRpcPromise,
  teamsTeamRemoveMemberRpcPromise,
} from '@/constants/protocol/zarnith1'
import {annotatedTeamToDetails} from '@/constants/teams/details'
import type {TeamID} from '@/constants/teams/ids'
import {
  addMemberWaitingKey,
  editMembershipWaitingKey,
  removeMemberWaitingKey,
  teamWaitingKey,
} from '@/constants/teams/waiting-keys'
import type {WaitingKey} from '@/constants/waiting'
import {despiteCut} from '@/util/despite-cut'
import {listenAction} from '@/util/listener'
import {orGlobalError} from '../or-global-error'
import {readMembers} from './details'
import {serviceErrorOf} from './failures'

export const isMember = async (teamID: TeamID, username: string) =>
  (await readMembers(teamID)).payload.members.has(username)

/** Lets somebody in again who has reset their account. */
export const readmit = (id: TeamID, username: string, waitingKey?: WaitingKey) =>
  teamsTeamReAddMemberAfterResetRpcPromise({id, username}, waitingKey).catch(
    despiteCut(async () => (await readMembers(id)).payload.members.get(username)?.status === 'active')
  )

/** What changes shows when the service tells that the team has. */
export const initMembers = () => {
  listenAction('teams:editMembership', (_state, {payload: {role, teamID, usernames}}) =>
    orGlobalError(async () => {
      const change = teamsTeamEditMembersRpcPromise(
        {teamID, users: usernames.map(assertion => ({assertion, role: TeamRole[role]}))},
        [teamWaitingKey(teamID), editMembershipWaitingKey(teamID, ...usernames)]
      )
      await change.catch(async (error: unknown) => {
        // Made again after a lost connection, it is refused to whoever has just given up being an admin.
        const members = await readMembers(teamID).then(
          ({payload}) => payload.members,
          () => undefined
        )
        if (!usernames.every(username => members?.get(username)?.type === role)) throw error
      })
    })
  )

  listenAction('teams:removeMember', (_state, {payload: {teamID, username}}) =>
    orGlobalError(async () => {
      const assertion = {assertion: username, removeFromSubtree: false}
      const removal = teamsTeamRemoveMemberRpcPromise(
        {member: {assertion, type: TeamMemberToRemoveType.assertion}, teamID},
        [teamWaitingKey(teamID), removeMemberWaitingKey(teamID, username)]
      )
      await removal.catch(despiteCut(async () => !(await isMember(teamID, username))))
    })
  )
  listenAction('teams:removePendingInvite', async (_state, {payload: {inviteID, teamID}}) => {
    const removal = teamsTeamRemoveMemberRpcPromise(
      {member: {inviteid: {inviteID}, type: TeamMemberToRemoveType.inviteid}, teamID},
      [teamWaitingKey(teamID), removeMemberWaitingKey(teamID, inviteID)]
    )
    await removal.catch(
      despiteCut(async () => {
        const {inviteLinks, invites} = annotatedTeamToDetails(await teamsGetAnnotatedTeamRpcPromise({teamID}))
        // A link that has expired stays in the team's history.
        return ![...invites, ...inviteLinks.filter(({isValid}) => isValid)].some(({id}) => id === inviteID)
      })
    )
  })

  listenAction('teams:reAddToTeam', async (_state, {payload: {teamID, username}}) => {
    try {
      await readmit(teamID, username, addMemberWaitingKey(teamID, username))
    } catch (error) {
      // The profile shows what is wrong with who they claim to be.
      if (serviceErrorOf(error).code !== StatusCode.scidentifysummaryerror) throw error
      return createShowUserProfile({username})
    }
  })
}
