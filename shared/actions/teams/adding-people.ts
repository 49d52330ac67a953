/*
 * Adds people to a team, either straight away or through the wizard, and tells the user who could
 * not be added. Picks from the search or the wizard first pass toConfirmation, which marks those
 * already in the team and opens the confirmation page. Finishing the wizard then sends them
 * through addAll, as the direct way does. The wizard's run number ties a slow answer to the run
 * that asked for it.
 */
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {createFinishedTeamBuilding} from '@/constants/actions/team-building'
import {
  createAddMembersWizardAddMembers,
  createFinishedAddMembersWizard,
  createLoadTeam,
} from '@/constants/actions/teams'
import type {PickedPeople} from '@/constants/actions/teams/adding-people'
import {
  StatusCode,
  TeamRole,
  teamsFindAssertionsInTeamNoResolveRpcPromise,
  teamsTeamAddMembersMultiRoleRpcPromise,
} from '@/constants/protocol/zarnith1'
import {identityOf} from '@/constants/team-building'
import {newTeamWizardTeamID, type TeamID} from '@/constants/teams/ids'
import {getRole} from '@/constants/teams/permissions'
import {addMemberWaitingKey, teamWaitingKey} from '@/constants/teams/waiting-keys'
import {type AddingMemberEntry, takesNote} from '@/constants/teams/wizards'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {type ListenerApi, listenAction} from '@/util/listener'
import {lookingFirst} from '../looking-first'
import {filterForNs} from '../team-building'
import {listenToWish} from '../wishes'
import {serviceErrorOf} from './failures'
import {tellRefused} from './refused'

/**
 * The store holds roles by name, while the service takes the enum's value, so "writer" becomes
 * TeamRole.writer.
 */
export const toUsers = (people: ReadonlyArray<Pick<AddingMemberEntry, 'assertion' | 'role'>>) =>
  people.map(({assertion, role}) => ({assertion, role: TeamRole[role]}))

/**
 * Gives those of the names that are in the team already, and asks the service only when the state
 * cannot tell. An empty list passes the every check as well, so it makes no request.
 */
const findInTeam = async (state: RootState, teamID: TeamID, assertions: string[]) => {
  const {username} = state.config
  // Nobody else is in a team that is yet to be made.
  if (teamID === newTeamWizardTeamID) return state.teams.newTeamWizard.addYourself ? [username] : []
  // Of the user themselves their role tells, so that they needn't wait.
  if (assertions.every(name => name === username)) return getRole(state, teamID) === 'none' ? [] : [username]
  return (await teamsFindAssertionsInTeamNoResolveRpcPromise({assertions, teamID})) ?? []
}

/**
 * Compares the run in the state from the start of the handler with the one in the store now. They
 * differ once another run has begun during a wait.
 */
const isSameRun = ({teams}: RootState, {getState}: ListenerApi) =>
  getState().teams.addMembersWizard.run === teams.addMembersWizard.run

/**
 * Sets aside whoever has turned out to be in the team, and shows the others. The team knows them by `names`, which may
 * not be what they were found by.
 */
const toConfirmation = async (
  state: RootState,
  api: ListenerApi,
  teamID: TeamID,
  picked: PickedPeople,
  names = picked.members.map(({assertion}) => assertion)
) => {
  // names must run parallel to the members, because they are matched by index. If a member was
  // picked as "12125550142@phone" and the name at that index is "bob", finding "bob" in the team
  // sets aside "12125550142@phone".
  const found = new Set(await findInTeam(state, teamID, names))
  const assertionsInTeam = picked.members
    .filter((_member, index) => found.has(names[index] ?? ''))
    .map(({assertion}) => assertion)
  // People who were meant for one team must not be invited to the next.
  if (!api.place.isOpen() || !isSameRun(state, api)) return []
  return [
    createAddMembersWizardAddMembers({...picked, assertionsInTeam}),
    createNavigateAppend({path: ['teamAddToTeamConfirm']}),
  ]
}

export const initAddingPeople = () => {
  const unlessInvited = lookingFirst<ReadonlyArray<string>>()
  /** Gives those who have refused. */
  const addAll = (...call: Parameters<typeof teamsTeamAddMembersMultiRoleRpcPromise>) => {
    const [wish] = call
    const {teamID, users} = wish
    const assertions = users.map(({assertion}) => assertion)
    const find = async () => {
      const found = await teamsFindAssertionsInTeamNoResolveRpcPromise({assertions, teamID})
      const isInvited = found?.some(assertion => assertion.includes('@'))
      return isInvited ? assertions.filter(assertion => !found?.includes(assertion)) : undefined
    }
    return unlessInvited(wish, find, async () => {
      const {notAdded} = await teamsTeamAddMembersMultiRoleRpcPromise(...call)
      // A missing list means that nobody has refused, so callers can rely on an array.
      return (notAdded ?? []).map(({username}) => username)
    })
  }

  listenToWish('teams:addToTeam', async (_state, {payload: {sendChatNotification, teamID, users}}, api) => {
    const assertions = users.map(({assertion}) => assertion)
    try {
      // The waiting keys cover both the team and this exact set of people.
      const refused = await addAll({sendChatNotification, teamID, users: toUsers(users)}, [
        teamWaitingKey(teamID),
        addMemberWaitingKey(teamID, ...assertions),
      ])
      return refused.length > 0 && tellRefused(api, refused)
    } catch (error) {
      const {code, fields} = serviceErrorOf(error)
      // This code means that contact settings blocked the whole call, so it is told as a refusal
      // on a page of its own. Other errors are thrown on.
      if (code !== StatusCode.scteamcontactsettingsblock) throw error
      // The names come as one string, so "ann,bob" gives two people. Without the field the list is
      // empty.
      const usernames = fields?.find(({key}) => key === 'usernames')?.value
      return tellRefused(api, usernames?.split(',') ?? [], 'teamAddAllFailed')
    }
  })

  listenAction(
    'team-building:finishTeamBuilding',
    filterForNs('teams', async (state, {payload: {teamID}}, api) => {
      if (!teamID) {
        logger.error("Trying to add them to a team, but I don't know what the teamID is.")
        return
      }
      const picked = [...state.teams.teamBuilding.teamSoFar]
      // The assertion is the id the user was found by, while toConfirmation gets the identities to
      // compare with the team. Everybody starts out as a writer.
      const members = picked.map(({id}) => ({assertion: id, role: 'writer'}) as const)
      // If this fails, the search stays: the user's picks are nowhere else.
      const steps = await toConfirmation(state, api, teamID, {members}, picked.map(identityOf))
      // No steps means that the user has left or begun another run, and then the search is not
      // finished either. Finishing comes before the new page, because the search's own listener
      // answers it by navigating up from the search.
      return steps.length > 0
        ? [createFinishedTeamBuilding({namespace: 'teams', users: picked}), ...steps]
        : []
    })
  )

  listenAction('teams:startAddMembersWizard', ({teams}, {payload: {teamID}}) => [
    createNavigateAppend({path: ['teamAddToTeamFromWhere']}),
    // The search shows who is in the team already. The team's own page has just loaded them.
    teamID !== newTeamWizardTeamID &&
      !teams.teamDetailsSubscriptionCount.get(teamID) &&
      createLoadTeam({teamID}),
  ])
  listenToWish('teams:addMembersWizardPushMembers', (state, {payload}, api) =>
    toConfirmation(state, api, state.teams.addMembersWizard.teamID, payload)
  )
  listenToWish('teams:finishAddMembersWizard', async (state, _action, api) => {
    const {addMembersWizard} = state.teams
    const {addingMembers, addToChannels, note, teamID} = addMembersWizard
    // The channel named general is left out, so general and dev send only the key of dev, and a
    // missing list stays missing. An empty note, or one that this wizard does not take, becomes
    // undefined and not an empty message.
    const refused = await addAll({
      addToChannels: addToChannels
        ?.filter(({channelname}) => channelname !== 'general')
        .map(({conversationIDKey}) => conversationIDKey),
      emailInviteMessage: (takesNote(addMembersWizard) && note) || undefined,
      sendChatNotification: true,
      teamID,
      users: toUsers(addingMembers),
    })
    // Finishing is only for the run that was sent. If another has begun since, its state is left
    // alone and just the modals are cleared. Those who refused are told of in either case.
    return [
      isSameRun(state, api) ? createFinishedAddMembersWizard() : createClearModals(),
      refused.length > 0 && tellRefused(api, refused),
    ]
  })
  // Cancelling and finishing close the pages in one place, so the handler above need not clear the
  // modals itself when it finishes the run.
  listenAction(['teams:cancelAddMembersWizard', 'teams:finishedAddMembersWizard'], () => createClearModals())
}
