import {openTeams} from '@/actions/teams/testing'
import {watchActions} from '@/app/testing'
import {createSetParticipants} from '@/constants/actions/chat'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import {
  createAddMembersWizardPushMembers,
  createCreateNewTeamFromConversation,
  createFinishNewTeamWizard,
  createLaunchNewTeamWizardOrModal,
  createSetAddMembersWizardRole,
  createSetTeamWizardAvatar,
  createSetTeamWizardChannels,
  createSetTeamWizardNameDescription,
  createSetTeamWizardSubteams,
  createSetTeamWizardTeamSize,
  createSetTeamWizardTeamType,
} from '@/constants/actions/teams'
import {noParticipantInfo} from '@/constants/chat/participants'
import {TeamRole} from '@/constants/protocol/zarnith1'
import {newTeamWizardTeamID} from '@/constants/teams/ids'
import {getVisibleScreen} from '@/router-v2/navigation'

beforeEach(() => {
  jest.useFakeTimers()
})

const push = (assertion: string) =>
  createAddMembersWizardPushMembers({members: [{assertion, role: 'writer'}]})
const nameIt = createSetTeamWizardNameDescription({
  addYourself: true,
  description: 'Birds',
  openTeam: false,
  openTeamJoinRole: 'reader',
  profileShowcase: false,
  teamname: 'gulls',
})

test('a new team, from its purpose to its page', async () => {
  const {callsOf, go, screens, service, teams} = await openTeams()
  await go(
    createLaunchNewTeamWizardOrModal(),
    createSetTeamWizardTeamType({teamType: 'community'}),
    nameIt,
    createSetTeamWizardAvatar(),
    createSetTeamWizardTeamSize({isBig: true}),
    createSetTeamWizardChannels({channels: ['tides']}),
    createSetTeamWizardSubteams({subteams: ['eggs']}),
    push('bob'),
    createSetAddMembersWizardRole({role: 'reader'}),
    createNavigateAppend({path: ['teamAddToTeamContacts']}),
    push('carol')
  )
  expect(screens()).toEqual([
    'teamWizard1TeamPurpose',
    'teamWizard2TeamInfo',
    'profileEditAvatar',
    'teamWizard4TeamSize',
    'teamWizard5Channels',
    'teamWizard6Subteams',
    'teamAddToTeamFromWhere',
    'teamAddToTeamConfirm',
    'teamAddToTeamContacts',
    'teamAddToTeamConfirm',
  ])

  const method = 'zarnith.1.teams.teamCreateFancy'
  service.rules.fail(method, 'scteamexists', 'That name is taken', 1)
  await go(createFinishNewTeamWizard())
  expect(teams().newTeamWizard).toMatchObject({channels: ['tides'], error: 'That name is taken'})
  expect(teams().addMembersWizard.addingMembers).toHaveLength(2)

  await go(createFinishNewTeamWizard())
  expect(callsOf(method)).toHaveLength(2)
  expect(callsOf(method).at(-1)).toEqual({
    teamInfo: {
      avatar: null,
      chatChannels: ['tides'],
      description: 'Birds',
      joinSubteam: true,
      name: 'gulls',
      openSettings: {joinAs: TeamRole.reader, open: false},
      profileShowcase: false,
      subteams: ['eggs'],
      users: [
        {assertion: 'carol', role: TeamRole.reader},
        {assertion: 'bob', role: TeamRole.reader},
      ],
    },
  })
  const made = [...service.world.teams.values()].find(({name}) => name === 'gulls')
  expect(made).toMatchObject({isOpen: false})
  expect(screens()).toEqual(['team'])
  expect(teams().newTeamWizard).toMatchObject({name: '', teamType: 'other'})
  expect(teams().addMembersWizard).toMatchObject({addingMembers: [], justFinished: true, teamID: made?.id})
})

test('whoever is missing from a new team since they refuse to be added is named', async () => {
  const {go, screens} = await openTeams()
  await go(
    createLaunchNewTeamWizardOrModal(),
    createSetTeamWizardTeamType({teamType: 'friends'}),
    nameIt,
    createSetTeamWizardAvatar()
  )
  await go(push('ines'), push('farid'), createFinishNewTeamWizard())
  expect(screens()).toEqual(['team', 'contactRestricted'])
  expect(getVisibleScreen()?.params).toEqual({source: 'teamAddSomeFailed', usernames: ['farid']})
})

test.each([
  ['friends', 'teamAddToTeamFromWhere'],
  ['project', 'teamWizard5Channels'],
  ['other', 'teamAddToTeamFromWhere'],
] as const)('%s need %s after the picture', async (teamType, next) => {
  const {go, screens} = await openTeams()
  await go(createLaunchNewTeamWizardOrModal(), createSetTeamWizardTeamType({teamType}))
  await go(createSetTeamWizardAvatar())
  expect(screens().at(-1)).toBe(next)
})

test.each([
  ['a simple conversation', createSetTeamWizardTeamSize({isBig: false})],
  ['a team of friends', createSetTeamWizardTeamType({teamType: 'friends'})],
])('channels and subteams are taken back with the choice of %s', async (_name, change) => {
  const {callsOf, go} = await openTeams()
  await go(
    createLaunchNewTeamWizardOrModal(),
    createSetTeamWizardTeamType({teamType: 'community'}),
    nameIt,
    createSetTeamWizardTeamSize({isBig: true}),
    createSetTeamWizardChannels({channels: ['tides']}),
    createSetTeamWizardSubteams({subteams: ['eggs']}),
    change,
    createFinishNewTeamWizard()
  )
  expect(callsOf('zarnith.1.teams.teamCreateFancy')).toHaveLength(1)
  expect(JSON.stringify(callsOf('zarnith.1.teams.teamCreateFancy'))).not.toMatch(/tides|eggs/)
})

test('a refused subteam leaves no half-made team behind, and no error once the user starts over', async () => {
  const {go, screens, teams} = await openTeams()
  await go(
    createLaunchNewTeamWizardOrModal(),
    createSetTeamWizardTeamType({teamType: 'project'}),
    nameIt,
    createSetTeamWizardSubteams({subteams: ['x']}),
    createFinishNewTeamWizard()
  )
  expect(teams().newTeamWizard.error).toContain('2 to 16')
  await go(nameIt)
  expect(teams().newTeamWizard.error).toBeUndefined()
  await go(createSetTeamWizardSubteams({subteams: ['eggs']}), createFinishNewTeamWizard())
  expect(screens()).toEqual(['team'])
})

test('a subteam takes people from the team above, if there are any', async () => {
  const {go, idOf, screens} = await openTeams()
  await go(createLaunchNewTeamWizardOrModal({subteamOf: idOf('lantern')}), createSetTeamWizardAvatar())
  expect(screens()).toEqual(['teamWizard2TeamInfo', 'teamWizardSubteamMembers'])
  await go(
    createClearModals(),
    createLaunchNewTeamWizardOrModal({subteamOf: 'unknown'}),
    createSetTeamWizardAvatar()
  )
  expect(screens()).toEqual(['teamWizard2TeamInfo', 'teamAddToTeamFromWhere'])
})

test('a conversation becomes a team of the same people', async () => {
  const {callsOf, go, service, state, teams} = await openTeams()
  const create = createCreateNewTeamFromConversation({conversationIDKey: 'ab', teamname: 'gulls'})
  const names = ['bob', 'alice', 'carol']
  service.rules.fail('zarnith.1.teams.teamCreate', 'scteamexists', 'That name is taken', 1)
  await go(
    createSetParticipants({
      participants: [
        {conversationIDKey: 'ab', participants: {...noParticipantInfo, all: names, name: names}},
      ],
    }),
    create
  )
  expect(state().config.globalError?.message).toContain('That name is taken')

  const seen = watchActions('chat2:navigateToInbox', 'chat2:previewConversation')
  await go(create)
  expect(seen).toEqual(['chat2:navigateToInbox', 'chat2:previewConversation'])
  expect(callsOf('zarnith.1.teams.teamAddMembersMultiRole')).toEqual([
    {
      sendChatNotification: true,
      teamID: teams().teamNameToID.get('gulls'),
      users: [
        {assertion: 'bob', role: TeamRole.writer},
        {assertion: 'carol', role: TeamRole.writer},
      ],
    },
  ])
})

test('the user is told when the people of a conversation did not get into its team', async () => {
  const {go, service, state} = await openTeams()
  service.rules.fail('zarnith.1.teams.teamAddMembersMultiRole', 'scgeneric', 'Too many', 1)
  await go(createCreateNewTeamFromConversation({conversationIDKey: 'ab', teamname: 'gulls'}))
  expect(state().config.globalError?.message).toBe(
    'gulls was created, but its people could not be added: Too many.'
  )
})

test('the people of a conversation get into its team though its chat can’t be opened', async () => {
  const {callsOf, go, service, state} = await openTeams()
  const method = 'zarnith.1.teams.teamAddMembersMultiRole'
  service.rules.fail('chat.1.local.findConversationsLocal', 'scgeneric', 'No chat', 0)
  await go(createCreateNewTeamFromConversation({conversationIDKey: 'ab', teamname: 'gulls'}))
  expect(callsOf(method)).toHaveLength(1)
  expect(state().config.globalError?.message).toContain('No chat')

  service.rules.fail(method, 'scgeneric', 'Too many', 1)
  await go(createCreateNewTeamFromConversation({conversationIDKey: 'ab', teamname: 'terns'}))
  expect(state().config.globalError?.message).toContain('its people could not be added')
})

test('news of a team that has gone leaves the wizard open', async () => {
  const {go, idOf, screens, service, wait} = await openTeams()
  const props = {createdTeam: true, teamID: newTeamWizardTeamID, wizard: true}
  await go(createNavigateAppend({path: [{props, selected: 'profileEditAvatar'}]}))
  service.tell('zarnith.1.NotifyTeam.teamExit', {teamID: idOf('bookclub')})
  await wait()
  expect(screens()).toEqual(['profileEditAvatar'])
})
