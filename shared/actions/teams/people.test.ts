import {openTeams} from '@/actions/teams/testing'
import {createClearModals, createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {createAddUsersToTeamSoFar, createFinishTeamBuilding} from '@/constants/actions/team-building'
import {
  createAddMembersWizardPushMembers,
  createAddToTeam,
  createAddUserToTeams,
  createEditMembership,
  createFinishAddMembersWizard,
  createInviteToTeamByEmail,
  createInviteToTeamByPhone,
  createRemoveMember,
  createSetAddMembersWizardNote,
  createSetAddMembersWizardRole,
  createSetTeamInfo,
  createShowTeamByName,
  createStartAddMembersWizard,
} from '@/constants/actions/teams'
import {selfToUser} from '@/constants/team-building'
import {getTeamLoadingInvites} from '@/constants/teams/selectors'
import {openSMS} from '@/platform/sms'
import {getVisibleScreen} from '@/router-v2/navigation'
import {generateSMSBody} from './invites'

jest.mock('@/platform/sms')

beforeEach(() => {
  jest.useFakeTimers()
})

test('people found in the search are about to be added, and stay picked while nobody can tell who is in the team', async () => {
  const {go, idOf, screens, service, teams} = await openTeams()
  const teamID = idOf('lantern')
  const eve = '[eve@example.org]@email'
  service.rules.fail('zarnith.1.teams.findAssertionsInTeamNoResolve', 'scgeneric', 'Busy', 1)
  await go(
    createStartAddMembersWizard({teamID}),
    createNavigateAppend({
      path: [{props: {namespace: 'teams', teamID, title: ''}, selected: 'teamsTeamBuilder'}],
    }),
    createAddUsersToTeamSoFar({namespace: 'teams', users: [selfToUser(eve), selfToUser('ines')]}),
    createFinishTeamBuilding({namespace: 'teams', teamID})
  )
  expect(screens().at(-1)).toBe('teamsTeamBuilder')
  await go(createFinishTeamBuilding({namespace: 'teams', teamID}))
  expect(screens()).toEqual(['teamAddToTeamFromWhere', 'teamAddToTeamConfirm'])
  const names = () => teams().addMembersWizard.addingMembers.map(({assertion}) => assertion)
  expect(names()).toEqual(['ines', eve])

  const priya = {assertion: 'priya', resolvedFrom: 'priya@example.org@email', role: 'writer'} as const
  await go(
    createNavigateAppend({path: ['teamAddToTeamContacts']}),
    createAddMembersWizardPushMembers({members: [priya]})
  )
  expect(names()).toEqual(['ines', eve])
  expect(teams().addMembersWizard.membersAlreadyInTeam).toEqual(['priya@example.org@email'])
})

test.each([
  ['reader', 'ines', 'reader'],
  ['admin', 'ines', 'admin'],
  ['admin', '[eve@example.org]@email', 'writer'],
] as const)(
  'with the role %s chosen, %s joins the list and all are %ss',
  async (role, assertion, expected) => {
    const {go, idOf, teams} = await openTeams()
    const push = (assertion: string) =>
      createAddMembersWizardPushMembers({members: [{assertion, role: 'writer'}]})
    await go(
      createStartAddMembersWizard({teamID: idOf('lantern')}),
      push('jun'),
      createSetAddMembersWizardRole({role}),
      push(assertion)
    )
    expect(teams().addMembersWizard).toMatchObject({
      addingMembers: [{role: expected}, {role: expected}],
      role: expected,
    })
  }
)

test.each([
  [['[ada@example.org]@email', 'ines'], 'Hello mum'],
  [['ines'], undefined],
])('a note goes to those of %j who are invited by email', async (people, emailInviteMessage) => {
  const {callsOf, go, idOf} = await openTeams()
  const teamID = idOf('lantern')
  await go(
    createStartAddMembersWizard({teamID}),
    createSetAddMembersWizardNote({note: 'Hello mum'}),
    createAddMembersWizardPushMembers({
      members: people.map(assertion => ({assertion, role: 'writer'})),
    }),
    createFinishAddMembersWizard()
  )
  expect(callsOf('zarnith.1.teams.teamAddMembersMultiRole')).toEqual([
    {emailInviteMessage, sendChatNotification: true, teamID, users: expect.anything()},
  ])
})

test.each([
  [['ines'], '', undefined],
  [['ines', 'nobody'], 'There is no user nobody', undefined],
  [['ines', 'farid'], '', {source: 'teamAddSomeFailed', usernames: ['farid']}],
  [['farid'], '', {source: 'teamAddAllFailed', usernames: ['farid']}],
])('adding %j at once', async (people, failure, refused) => {
  const {go, idOf, state} = await openTeams()
  await go(
    createAddToTeam({
      sendChatNotification: true,
      teamID: idOf('lantern'),
      users: people.map(assertion => ({assertion, role: 'writer'})),
    })
  )
  expect(state().config.globalError?.message ?? '').toContain(failure)
  const {name, params} = getVisibleScreen() ?? {}
  expect(name).toBe(refused ? 'contactRestricted' : 'teamsRoot')
  expect(params).toEqual(refused)
})

test.each([
  [['a', 'b'], ''],
  [['broken', 'a'], 'zed was added to a. But we were unable to add zed to broken.'],
  [['broken', 'a', 'b'], 'zed was added to a and b. But we were unable to add zed to broken.'],
  [['broken', 'a', 'b', 'c'], 'zed was added to a, b, and c. But we were unable to add zed to broken.'],
  [
    ['broken', 'a', 'b', 'c', 'd', 'unknown'],
    'zed was added to a, b, and 2 teams. But we were unable to add zed to broken, unknown.',
  ],
  [['unknown'], 'We were unable to add zed to unknown.'],
])('adding somebody to %j', async (names, failure) => {
  const {callsOf, go, service, state} = await openTeams()
  const method = 'zarnith.1.teams.teamAddMember'
  service.rules.answers.set(method, null)
  if (names.includes('broken')) service.rules.fail(method, 'scgeneric', 'broken', 1)
  const known = ['a', 'b', 'c', 'd', 'broken']
  await go(
    createSetTeamInfo({
      teamMeta: new Map(),
      teamNameToID: new Map(known.map(name => [name, `id of ${name}`])),
      teamnames: new Set(known),
    }),
    createAddUserToTeams({role: 'reader', teams: names, user: 'zed'})
  )
  expect(state().config.globalError?.message ?? '').toBe(failure)
  expect(callsOf(method)).toHaveLength(names.filter(name => name !== 'unknown').length)
})

test('addresses that can’t be read are told, the others are invited', async () => {
  const {go, idOf, service, store, teams} = await openTeams()
  const teamID = idOf('lantern')
  const invite = (invitees: string) =>
    createInviteToTeamByEmail({invitees, loadingKey: 'row', role: 'writer', teamID, teamname: 'lantern'})
  await go(invite('ann@example.org, ben@'))
  expect(teams().errorInEmailInvite).toEqual({
    malformed: new Set(['ben@']),
    message: 'Error parsing email: ben@',
  })
  const labels = () => [...(service.world.teams.get(teamID)?.invites.values() ?? [])].map(({label}) => label)
  expect(labels()).toEqual(['ann@example.org'])
  service.rules.fail('zarnith.1.teams.teamAddEmailsBulk', 'scgeneric', 'Too many', 1)
  await go(invite('ben@example.org'))
  expect(teams().errorInEmailInvite).toEqual({malformed: new Set(), message: 'Too many'})
  expect(getTeamLoadingInvites(store.getState(), 'lantern')).toEqual(new Map([['row', false]]))
  await go(invite('ben@example.org'))
  expect(teams().errorInEmailInvite.message).toBe('')
})

test('an invitation that fails once its page has been left is told above every screen', async () => {
  const {go, idOf, service, state, teams, wait} = await openTeams()
  const method = 'zarnith.1.teams.teamAddEmailsBulk'
  const teamID = idOf('lantern')
  service.rules.fail(method, 'scgeneric', 'Too many', 1)
  service.rules.delays.set(method, 5000)
  await go(
    createNavigateAppend({path: [{props: {teamID}, selected: 'teamInviteByEmail'}]}),
    createInviteToTeamByEmail({invitees: 'ann@example.org', role: 'writer', teamID, teamname: 'lantern'}),
    createNavigateUp()
  )
  await wait(6000)
  expect(teams().errorInEmailInvite.message).toBe('')
  expect(state().config.globalError?.message).toBe('Too many')
})

test('an invitation by phone waits for the message to be written, and is taken back without one', async () => {
  const {go, idOf, service, store, teams, wait} = await openTeams()
  const isLoading = () => getTeamLoadingInvites(store.getState(), 'lantern').get('row')
  const invite = createInviteToTeamByPhone({
    loadingKey: 'row',
    phoneNumber: '+4930123',
    role: 'reader',
    teamID: idOf('lantern'),
    teamname: 'lantern',
  })
  jest.mocked(openSMS).mockImplementationOnce(() => new Promise(resolve => setTimeout(resolve, 500)))
  await go(invite)
  expect(openSMS).toHaveBeenCalledWith(
    ['+4930123'],
    expect.stringMatching(/^Join the lantern team .*token: /s)
  )
  expect(isLoading()).toBe(true)
  await wait(500)
  expect(isLoading()).toBe(false)
  const invites = () => [...(service.world.teams.get(idOf('lantern'))?.invites.keys() ?? [])]
  const sent = invites()
  expect(sent).toHaveLength(1)
  jest.mocked(openSMS).mockRejectedValueOnce(new Error('SMS not available'))
  await go(invite)
  expect(invites()).toEqual(sent)
  expect(teams().errorInEmailInvite.message).toBe('SMS not available')
  expect(isLoading()).toBe(false)
})

test('people are invited by phone though the older invitations can’t be read', async () => {
  const {go, idOf, service, teams} = await openTeams()
  const teamID = idOf('lantern')
  const invite = createInviteToTeamByPhone({
    phoneNumber: '+4930123',
    role: 'reader',
    teamID,
    teamname: 'lantern',
  })
  const invites = () => [...(service.world.teams.get(teamID)?.invites.keys() ?? [])]
  await go(invite)
  const sent = invites()
  service.rules.fail('zarnith.1.teams.getAnnotatedTeam', 'scgeneric', 'Busy', 1)
  jest.mocked(openSMS).mockRejectedValueOnce(new Error('SMS not available'))
  await go(invite)
  expect(invites()).toEqual(expect.arrayContaining(sent))
  expect(teams().errorInEmailInvite.message).toBe('SMS not available')
})

test.each([
  ['acme', 'acme team'],
  ['acme.dev', 'acme.dev subteam'],
  ['a'.repeat(33), `${'a'.repeat(33)} team`],
  ['acme.engineering.infrastructure.platform', '..eering.infrastructure.platform subteam'],
])('the message for %s', (teamname, name) => {
  expect(generateSMSBody(teamname, 'ABC')).toBe(
    `Join the ${name} on Zarnith. Copy this message into the "Teams" tab.\n\ntoken: abc\n\ninstall: zarnith.app/_/go`
  )
})

test('a refused change of roles is told to the user', async () => {
  const {go, idOf, state} = await openTeams()
  await go(createEditMembership({role: 'owner', teamID: idOf('lantern'), usernames: ['bob', 'carol']}))
  expect(state().config.globalError?.message).toContain('owners')
})

test('a member is removed from the team alone, not from its subteams', async () => {
  const {callsOf, go, idOf} = await openTeams()
  await go(createRemoveMember({teamID: idOf('lantern'), username: 'bob'}))
  expect(callsOf('zarnith.1.teams.teamRemoveMember')).toMatchObject([
    {member: {assertion: {assertion: 'bob', removeFromSubtree: false}}},
  ])
})

test('a link adds people to its own team, not to the one that the user began with before', async () => {
  const {go, idOf, screens, teams} = await openTeams()
  const teamID = idOf('lantern')
  await go(
    createStartAddMembersWizard({teamID: idOf('tideclub')}),
    createAddMembersWizardPushMembers({members: [{assertion: 'dave', role: 'writer'}]}),
    createClearModals(),
    createShowTeamByName({addMembers: true, teamname: 'lantern'})
  )
  expect(screens().at(-1)).toBe('teamsTeamBuilder')
  await go(
    createAddUsersToTeamSoFar({namespace: 'teams', users: [selfToUser('ines')]}),
    createFinishTeamBuilding({namespace: 'teams', teamID})
  )
  expect(teams().addMembersWizard).toMatchObject({addingMembers: [{assertion: 'ines'}], teamID})
  expect(screens()).toEqual(['team', 'teamAddToTeamFromWhere', 'teamAddToTeamConfirm'])
})
