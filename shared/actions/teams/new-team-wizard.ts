/*
 * Leads through the steps of making a team and creates it at the end. Each step stores its answer
 * under an action of its own, and the listener for that action opens the next page, chosen by the
 * kind of team. A 'project' goes on to channels and subteams, a 'community' does so only if it is
 * big, a 'subteam' may first pick from its parent's members, and all of them end with adding
 * people. `teams:finishNewTeamWizard` then turns the stored answers into one request. As that
 * takes a while, the `run` number tells whether its outcome still belongs to the wizard in the
 * store.
 */
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {
  createFinishedNewTeamWizard,
  createSetTeamWizardError,
  createStartAddMembersWizard,
  createStartNewTeamWizard,
} from '@/constants/actions/teams'
import {TeamRole, teamsTeamCreateFancyRpcPromise} from '@/constants/protocol/zarnith1'
import {newTeamWizardTeamID, noTeamID, type TeamID} from '@/constants/teams/ids'
import {getTeamMeta} from '@/constants/teams/selectors'
import type {TeamsState} from '@/constants/teams/state'
import {teamCreationWaitingKey} from '@/constants/teams/waiting-keys'
import type {RootState} from '@/reducers'
import {globalFailure} from '@/util/global-failure'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {onPage} from '../on-page'
import {raiseWaiting} from '../raise-waiting'
import {toUsers} from './adding-people'
import {readMembers} from './details'
import {serviceErrorOf} from './failures'
import {tellRefused} from './refused'

/**
 * Takes only pages that need no props; those with props are written out where they are opened.
 */
const show = (
  route:
    | 'teamAddToTeamConfirm'
    | 'teamAddToTeamFromWhere'
    | 'teamWizard1TeamPurpose'
    | 'teamWizard2TeamInfo'
    | 'teamWizard4TeamSize'
    | 'teamWizard5Channels'
    | 'teamWizard6Subteams'
    | 'teamWizardSubteamMembers'
) => createNavigateAppend({path: [route]})

/** Whoever has gone back to an earlier step finds those picked before again. */
const addPeople = ({teams: {addMembersWizard}}: RootState) =>
  addMembersWizard.teamID === newTeamWizardTeamID && addMembersWizard.addingMembers.length > 0
    ? [show('teamAddToTeamFromWhere'), show('teamAddToTeamConfirm')]
    : createStartAddMembersWizard({teamID: newTeamWizardTeamID})

const toTeamInfo = ({addMembersWizard, newTeamWizard}: TeamsState) => {
  // The picture's file and crop are split off because the service wants them as one object, or
  // null without a file.
  const {avatarCrop, avatarFilename, ...wizard} = newTeamWizard
  // Answers stay stored when the user goes back and takes another way.
  const isBig = wizard.teamType === 'project' || (wizard.teamType === 'community' && wizard.isBig)
  // Channels typed for a 'project' that was then changed to a small 'community' are still stored,
  // but are sent as undefined here.
  return {
    avatar: avatarFilename ? {avatarFilename, crop: avatarCrop?.crop} : null,
    chatChannels: isBig ? wizard.channels : undefined,
    description: wizard.description,
    joinSubteam: wizard.addYourself,
    name: wizard.name,
    openSettings: {joinAs: TeamRole[wizard.openTeamJoinRole], open: wizard.open},
    profileShowcase: wizard.profileShowcase,
    subteams: isBig ? wizard.subteams : undefined,
    users: toUsers(addMembersWizard.addingMembers),
  }
}

/** Some people let only those add them whom they know. The service makes the team without them, and says nothing. */
const findMissing = async (teamID: TeamID, {addMembersWizard}: TeamsState) => {
  // Those picked by an address with '@' aren't listed under that text among the members, so they
  // would always look missing.
  const picked = addMembersWizard.addingMembers
    .map(({assertion}) => assertion)
    .filter(assertion => !assertion.includes('@'))
  // With nobody to look for, the request is saved. If it fails, the answer is an empty list: the
  // team exists by then, and a failed check must not look like a failed creation.
  const team = picked.length > 0 && (await neverThrowPromiseFunc(() => readMembers(teamID)))
  return team ? picked.filter(username => !team.payload.members.has(username)) : []
}

/** Leads from step to step, as the kind of team needs them, and makes the team at the end. */
export const initNewTeamWizard = () => {
  // A subteam has its purpose already and begins at the name. Anything else starts from the first
  // step.
  listenAction('teams:launchNewTeamWizardOrModal', (_state, {payload: {subteamOf}}) =>
    subteamOf ? show('teamWizard2TeamInfo') : createStartNewTeamWizard()
  )
  listenAction('teams:startNewTeamWizard', () => show('teamWizard1TeamPurpose'))
  listenAction('teams:setTeamWizardTeamType', () => show('teamWizard2TeamInfo'))
  // The team doesn't exist yet, so the picture's page gets the wizard's own ID in place of a real
  // one.
  listenAction('teams:setTeamWizardNameDescription', () =>
    createNavigateAppend({
      path: [
        {
          props: {createdTeam: true, teamID: newTeamWizardTeamID, wizard: true},
          selected: 'profileEditAvatar',
        },
      ],
    })
  )
  listenAction('teams:setTeamWizardAvatar', state => {
    const {parentTeamID = noTeamID, teamType} = state.teams.newTeamWizard
    switch (teamType) {
      case 'subteam':
        // With a count of 1 the parent has no members besides a single one, so there is nobody to
        // choose from and the step is skipped.
        return getTeamMeta(state, parentTeamID).memberCount > 1
          ? show('teamWizardSubteamMembers')
          : addPeople(state)
      case 'project':
        return show('teamWizard5Channels')
      case 'community':
        return show('teamWizard4TeamSize')
      default:
        // Also reached by kinds that need no step of their own between the picture and the people.
        return addPeople(state)
    }
  })
  listenAction('teams:setTeamWizardTeamSize', (state, {payload: {isBig}}) =>
    isBig ? show('teamWizard5Channels') : addPeople(state)
  )
  listenAction('teams:setTeamWizardChannels', () => show('teamWizard6Subteams'))
  listenAction('teams:setTeamWizardSubteams', addPeople)
  listenAction('teams:setTeamWizardSubteamMembers', () => show('teamAddToTeamConfirm'))

  listenAction('teams:finishNewTeamWizard', async ({teams}, _action, api) => {
    // The user may have begun another one since.
    const isSameRun = () => api.getState().teams.newTeamWizard.run === teams.newTeamWizard.run
    // Raised by hand and not through the request's waiting key, because it has to last through the
    // check for missing people as well. The `finally` lowers it on every way out.
    const lower = raiseWaiting(api, teamCreationWaitingKey)
    try {
      // Uses the answers as they were when the user finished; later changes in the store don't
      // reach the request.
      const teamID = await teamsTeamCreateFancyRpcPromise({teamInfo: toTeamInfo(teams)})
      const usernames = await findMissing(teamID, teams)
      // Asked only now, after both requests, since a new run may have begun during either of them.
      // Those who weren't added are named in both cases.
      return [
        isSameRun() ? createFinishedNewTeamWizard({teamID}) : createClearModals(),
        usernames.length > 0 && tellRefused(api, usernames),
      ]
    } catch (error) {
      const {desc} = serviceErrorOf(error)
      // The error field belongs to whichever run is in the store. If that is another one, the
      // failure is shown globally and not in a wizard it has nothing to do with.
      return isSameRun() ? onPage(api, error, createSetTeamWizardError({error: desc})) : globalFailure(error)
    } finally {
      lower()
    }
  })
  // The steps are closed first, so that the new team's page doesn't open on top of them.
  listenAction('teams:finishedNewTeamWizard', (_state, {payload: {teamID}}) => [
    createClearModals(),
    createNavigateAppend({path: [{props: {teamID}, selected: 'team'}]}),
  ])
}
