import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {createFinishedTeamBuilding, createSetError} from '@/constants/actions/team-building'
import {createAddedToTeam, createAddMembersWizardAddMembers} from '@/constants/actions/teams'
import {
  StatusCode,
  TeamRole,
  teamsFindAssertionsInTeamNoResolveRpcPromise,
  teamsTeamAddMembersMultiRoleRpcPromise,
} from '@/constants/protocol/zarnith1'
import {newTeamWizardTeamID, type TeamID} from '@/constants/teams/ids'
import {addMemberWaitingKey, teamWaitingKey} from '@/constants/teams/waiting-keys'
import type {AddingMemberEntry} from '@/constants/teams/wizards'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {listenAction} from '@/util/listener'
import {filterForNs} from '../team-building'
import {serviceErrorOf} from './failures'

const closeSearch = createFinishedTeamBuilding({namespace: 'teams'})

/** Some people let only those add them whom they know. */
const showRefused = (source: 'teamAddAllFailed' | 'teamAddSomeFailed', usernames: ReadonlyArray<string>) => [
  closeSearch,
  createNavigateAppend({path: [{props: {source, usernames}, selected: 'contactRestricted'}]}),
]

const findInTeam = async (
  {config, teams}: RootState,
  teamID: TeamID,
  members: ReadonlyArray<AddingMemberEntry>
) => {
  // Nobody else is in a team that is yet to be made.
  if (teamID === newTeamWizardTeamID) return teams.newTeamWizard.addYourself ? [config.username] : []
  const assertions = members
    .filter(({assertion, resolvedFrom}) => assertion.includes('@') || resolvedFrom)
    .map(({assertion}) => assertion)
  if (assertions.length === 0) return []
  return (await teamsFindAssertionsInTeamNoResolveRpcPromise({assertions, teamID})) ?? []
}

/** Sets aside whoever has turned out to be in the team, and shows the others. */
const toConfirmation = async (
  state: RootState,
  teamID: TeamID,
  members: ReadonlyArray<AddingMemberEntry>
) => {
  const assertionsInTeam = await findInTeam(state, teamID, members)
  return [
    createAddMembersWizardAddMembers({assertionsInTeam, members}),
    createNavigateAppend({path: ['teamAddToTeamConfirm']}),
  ]
}

export const initAddingPeople = () => {
  listenAction('teams:addToTeam', async (_state, {payload}) => {
    const {fromTeamBuilder, sendChatNotification, teamID, users} = payload
    const assertions = users.map(({assertion}) => assertion)
    try {
      const {notAdded} = await teamsTeamAddMembersMultiRoleRpcPromise(
        {
          sendChatNotification,
          teamID,
          users: users.map(({assertion, role}) => ({assertion, role: TeamRole[role]})),
        },
        [teamWaitingKey(teamID), addMemberWaitingKey(teamID, ...assertions)]
      )
      return notAdded?.length
        ? showRefused(
            'teamAddSomeFailed',
            notAdded.map(({username}) => username)
          )
        : createAddedToTeam({fromTeamBuilder})
    } catch (error) {
      const {code, desc, fields} = serviceErrorOf(error)
      if (code !== StatusCode.scteamcontactsettingsblock)
        return createAddedToTeam({error: desc, fromTeamBuilder})
      const usernames = fields?.find(({key}) => key === 'usernames')?.value
      return showRefused('teamAddAllFailed', usernames?.split(',') ?? [])
    }
  })
  listenAction('teams:addedToTeam', (_state, {payload: {error, fromTeamBuilder}}) => {
    if (!fromTeamBuilder) return
    return error ? createSetError({error, namespace: 'teams'}) : closeSearch
  })

  listenAction(
    'team-building:finishTeamBuilding',
    filterForNs('teams', async (state, {payload: {teamID}}) => {
      if (!teamID) {
        logger.error("Trying to add them to a team, but I don't know what the teamID is.")
        return
      }
      const picked = [...state.teams.teamBuilding.teamSoFar]
      const members = picked.map(({id}) => ({assertion: id, role: 'writer'}) as const)
      try {
        return [closeSearch, ...(await toConfirmation(state, teamID, members))]
      } catch (error) {
        // The user's picks are nowhere but in the search.
        return createSetError({error: serviceErrorOf(error).desc, namespace: 'teams'})
      }
    })
  )

  listenAction('teams:startAddMembersWizard', () => createNavigateAppend({path: ['teamAddToTeamFromWhere']}))
  listenAction('teams:addMembersWizardPushMembers', (state, {payload: {members}}) =>
    toConfirmation(state, state.teams.addMembersWizard.teamID, members)
  )
  listenAction(['teams:cancelAddMembersWizard', 'teams:finishedAddMembersWizard'], () => createClearModals())
}
