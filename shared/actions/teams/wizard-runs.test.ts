/*
 * Checks that an answer to one wizard, coming after the user has begun another, doesn't disturb
 * the second. Each test delays one RPC by 5000 ms, goes through the first wizard, leaves it and
 * starts the next. After 6000 ms the late answer is in, and the test compares picks, screens and
 * members with what the second wizard should show.
 */
import {nameTeam, openTeams} from '@/actions/teams/testing'
import {createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {
  createAddMembersWizardPushMembers,
  createCancelAddMembersWizard,
  createFinishAddMembersWizard,
  createFinishNewTeamWizard,
  createLaunchNewTeamWizardOrModal,
  createSetTeamWizardTeamType,
  createStartAddMembersWizard,
} from '@/constants/actions/teams'
import type {Method} from '@/constants/protocol/wire'

beforeEach(() => {
  jest.useFakeTimers()
})

const pick = (assertion: string) =>
  createAddMembersWizardPushMembers({members: [{assertion, role: 'writer'}]})

const openLateWizard = async (late: Method) => {
  const client = await openTeams()
  // Set once the client is open, so that the delay falls on the steps of the test.
  client.service.rules.delays.set(late, 5000)
  return {
    ...client,
    // Read from the service's own world and not from the client, so it shows what really happened
    // to the team. A name that no team bears gives an empty list, which the refused case below
    // relies on.
    membersOf: (teamname: string) => [
      ...([...client.service.world.teams.values()].find(team => team.name === teamname)?.members.keys() ??
        []),
    ],
    picked: () => client.teams().addMembersWizard.addingMembers.map(({assertion}) => assertion),
  }
}

test('people who were meant for one team are not invited to the next', async () => {
  const {go, idOf, picked, screens, wait} = await openLateWizard(
    'zarnith.1.teams.findAssertionsInTeamNoResolve'
  )
  // Picking eve starts a lookup that is still under way when the wizard for lantern is cancelled.
  // Its result must not add eve to the picks for coastwalkers, nor open a second confirming
  // screen.
  await go(
    createStartAddMembersWizard({teamID: idOf('lantern')}),
    createNavigateAppend({path: ['teamAddToTeamEmail']}),
    pick('eve@example.org@email'),
    createNavigateUp(),
    createCancelAddMembersWizard(),
    createStartAddMembersWizard({teamID: idOf('coastwalkers')}),
    pick('bob')
  )
  await wait(6000)
  expect(picked()).toEqual(['bob'])
  expect(screens()).toEqual(['teamAddToTeamFromWhere', 'teamAddToTeamConfirm'])
})

test('people who arrive late in one team leave those picked for the next alone', async () => {
  const {go, idOf, membersOf, picked, screens, wait} = await openLateWizard(
    'zarnith.1.teams.teamAddMembersMultiRole'
  )
  // Here the first wizard was finished, and the user just walked away from it. The service still
  // adds ines to lantern, but her arrival must neither clear bob from the picks nor close the
  // screens of the second wizard.
  await go(
    createStartAddMembersWizard({teamID: idOf('lantern')}),
    pick('ines'),
    createFinishAddMembersWizard(),
    createNavigateUp(),
    createNavigateUp(),
    createStartAddMembersWizard({teamID: idOf('coastwalkers')}),
    pick('bob')
  )
  await wait(6000)
  expect(membersOf('lantern')).toContain('ines')
  expect(picked()).toEqual(['bob'])
  expect(screens()).toEqual(['teamAddToTeamFromWhere', 'teamAddToTeamConfirm'])
})

test.each([
  ['made', false],
  ['refused', true],
])('a team that is %s late leaves the next one as it is', async (_what, isRefused) => {
  const method = 'zarnith.1.teams.teamCreateFancy'
  const {go, membersOf, screens, service, state, teams, wait} = await openLateWizard(method)
  // The refusal is as late as the success would be, and it is meant for the first team alone.
  if (isRefused) service.rules.fail(method, 'scteamexists', 'That name is taken', 1)
  const friends = createSetTeamWizardTeamType({teamType: 'friends'})
  await go(createLaunchNewTeamWizardOrModal(), friends, nameTeam('gulls'), createFinishNewTeamWizard())
  await go(createNavigateUp(), createNavigateUp(), createNavigateUp())
  await go(createLaunchNewTeamWizardOrModal(), friends, nameTeam('terns'))
  // Taken before the wait, so that the comparison fails if the late answer closes or opens any
  // screen.
  const shown = screens()
  await wait(6000)
  expect(screens()).toEqual(shown)
  // A refusal of gulls must not appear as an error of terns, whose wizard is now the one in the
  // store. It is told through the global error instead.
  expect(teams().newTeamWizard).toMatchObject({error: undefined, name: 'terns'})
  expect(membersOf('gulls')).toEqual(isRefused ? [] : ['alice'])
  expect(state().config.globalError?.message ?? '').toContain(isRefused ? 'That name is taken' : '')
})
