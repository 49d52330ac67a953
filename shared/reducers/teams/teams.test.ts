/*
 * Runs the whole teams reducer on lists of actions and checks the state that comes out. Each test
 * starts from a fresh state, sometimes with a few fields replaced, so tests share nothing. Covered
 * are the wizard for adding members, names and versions of teams, ticks, filters and searches
 * through a tree. Where identity matters, the tests compare with toBe rather than by content.
 */
import {createResetStore} from '@/constants/actions/common'
import {engineGenAction} from '@/constants/actions/engine-gen'
import {
  createAddMembersWizardAddMembers,
  createAddMembersWizardSetDefaultChannels,
  createChannelSetMemberSelected,
  createFinishedAddMembersWizard,
  createSetAddMembersWizardIndividualRole,
  createSetAddMembersWizardRole,
  createSetChannelSelected,
  createSetMembers,
  createSetSubteamFilter,
  createSetTeamInfo,
  createSetTeamListFilterSort,
  createSetTeamRoleMap,
  createSetTeamVersion,
  createStartAddMembersWizard,
  createTeamChannelListLoaded,
  createTeamLoaded,
  createTeamSetMemberSelected,
} from '@/constants/actions/teams'
import {TeamRole, TeamTreeMembershipStatus} from '@/constants/protocol/zarnith1'
import {initialMemberInfo} from '@/constants/teams/members'
import {makeTeamMeta} from '@/constants/teams/meta'
import {makeState, type TeamsState} from '@/constants/teams/state'
import type {Action} from '@/util/action'
import reducer from '.'

/**
 * Applies the actions in order. The given fields replace the fresh ones whole, and a full state
 * from an earlier run can be passed in to go on from there.
 */
const run = (state: Partial<TeamsState>, ...actions: ReadonlyArray<Action>) =>
  actions.reduce(reducer, {...makeState(), ...state})

/**
 * Each person arrives as a writer, so any other role in a result was given by the reducer. Both
 * 'known' and 'resolved' count as being in the team already.
 */
const add = (...people: ReadonlyArray<string>) =>
  createAddMembersWizardAddMembers({
    assertionsInTeam: ['known', 'resolved'],
    members: people.map(assertion => ({assertion, role: 'writer'})),
  })
/**
 * The name doubles as the ID, which keeps the expected lists short.
 */
const channel = (name: string) => ({channelname: name, conversationIDKey: name})

test('only the team that people were added to offers to be featured', () => {
  const {addMembersWizard} = run(
    {},
    createStartAddMembersWizard({teamID: 't'}),
    add('a'),
    createFinishedAddMembersWizard()
  )
  // Finishing empties the list of people but keeps the team ID, so that the offer is tied to the
  // right team.
  expect(addMembersWizard).toMatchObject({addingMembers: [], justFinished: true, teamID: 't'})
})

// The expected strings pair a person with a role, in the order of the list. In the first case x,
// then a and b, then a again give b, a, x: newcomers go in front one by one, and a repeated person
// keeps their place. An email address can't be an owner, so adding b@email turns the common role
// into writer for a as well. With individual roles, a stays admin and c keeps the role they came
// with.
test.each<[string, ReadonlyArray<Action>, string, ReadonlyArray<string>]>([
  [
    'newest first, nobody twice',
    [add('x'), add('a', 'b'), add('a')],
    'writer',
    ['b writer', 'a writer', 'x writer'],
  ],
  [
    'with the role that all have',
    [createSetAddMembersWizardRole({role: 'admin'}), add('a')],
    'admin',
    ['a admin'],
  ],
  [
    'as writers once somebody can’t lead',
    [createSetAddMembersWizardRole({role: 'owner'}), add('a'), add('b@email')],
    'writer',
    ['b@email writer', 'a writer'],
  ],
  [
    'as readers even then, if all are readers',
    [createSetAddMembersWizardRole({role: 'reader'}), add('a', 'b@email')],
    'reader',
    ['b@email reader', 'a reader'],
  ],
  [
    'each with a role of their own',
    [
      add('a', 'b'),
      createSetAddMembersWizardIndividualRole({assertion: 'a', role: 'admin'}),
      createSetAddMembersWizardRole({role: 'setIndividually'}),
      add('c'),
    ],
    'setIndividually',
    ['c writer', 'b writer', 'a admin'],
  ],
  ['but not who is in the team', [add('a', 'known')], 'writer', ['a writer']],
])('people are about to be added: %s', (_how, actions, role, expected) => {
  // The wizard is started for a team first, then the actions of the case follow.
  const {addMembersWizard} = run({}, createStartAddMembersWizard({teamID: 't'}), ...actions)
  // The common role is checked apart from the people's own, since both have to change together
  // when an owner's role is not possible.
  expect(addMembersWizard.role).toBe(role)
  expect(addMembersWizard.addingMembers.map(member => `${member.assertion} ${member.role}`)).toEqual(expected)
})

test('who is in the team already is named as the user knows them', () => {
  // The second person was typed as an email address and resolved to a name that is in the team.
  const members = [
    {assertion: 'known', role: 'writer'},
    {assertion: 'resolved', resolvedFrom: 'r@email', role: 'writer'},
  ] as const
  const state = run({}, createAddMembersWizardAddMembers({assertionsInTeam: ['known', 'resolved'], members}))
  // The resolved person is listed by the address that was typed, not by the name found for it.
  expect(state.addMembersWizard.membersAlreadyInTeam).toEqual(['known', 'r@email'])
})

test('the usual channels are left for others with the first choice', () => {
  // Called without an argument it still counts as a choice, one that adds no channels.
  const choose = createAddMembersWizardSetDefaultChannels
  const chosen = (...actions: ReadonlyArray<Action>) => run({}, ...actions).addMembersWizard.addToChannels
  // Undefined stands for no choice yet, which differs from the empty list that follows a choice
  // without channels.
  expect(chosen()).toBeUndefined()
  expect(chosen(choose())).toEqual([])
  // The second action adds a again, yet it is there once at the end, and b goes with the last
  // action.
  expect(
    chosen(
      choose({toAdd: [channel('a'), channel('b')]}),
      choose({toAdd: [channel('a')]}),
      choose({toRemove: channel('b')})
    )
  ).toEqual([channel('a')])
})

/**
 * A load for the team 't', the same ID that the known meta below uses. Only the name differs
 * between the cases.
 */
const loaded = (name: string) =>
  createTeamLoaded({
    team: {name, settings: {joinAs: TeamRole.reader}, showcase: {isShowcased: false}, tarsDisabled: false},
    teamID: 't',
  })
const named = (teamname: string) => ({teamMeta: new Map([['t', makeTeamMeta({id: 't', teamname})]])})

test('only a subteam can come back with another name', () => {
  expect(run(named('cooks.day'), loaded('cooks.night')).teamMeta.get('t')?.teamname).toBe('cooks.night')
  // The error comes straight out of the reducer, so the call is wrapped in a function for the
  // matcher to catch it.
  expect(() => run(named('cooks'), loaded('bakers'))).toThrow('Team name mismatch! Please report this error.')
})

test('a list that says the same stays the same, and a team that it lacks is gone', () => {
  // Builds new maps and a new set at each call, so two equal lists never share an object by
  // themselves.
  const info = (...names: ReadonlyArray<string>) =>
    createSetTeamInfo({
      teamMeta: new Map(names.map(teamname => [teamname, makeTeamMeta({id: teamname, teamname})])),
      teamNameToID: new Map(names.map(name => [name, name])),
      teamnames: new Set(names),
    })
  const before = run({}, info('a', 'b'))
  // The content is equal but the maps are not the same object, so this passes only if the reducer
  // keeps the old one.
  expect(run(before, info('a', 'b')).teamMeta).toBe(before.teamMeta)
  // From a and b to b and c: a disappears, c is new, and b must still be the same object although
  // the map around it has changed.
  const after = run(before, info('b', 'c'))
  expect([...after.teamMeta.keys()]).toEqual(['b', 'c'])
  expect(after.teamMeta.get('b')).toBe(before.teamMeta.get('b'))
})

test('a list of members keeps those who have not changed', () => {
  // Makes new member objects at each call, with the name as the only difference between them.
  const set = (...names: ReadonlyArray<string>) =>
    createSetMembers({
      members: new Map(names.map(username => [username, {...initialMemberInfo, username}])),
      teamID: 't',
    })
  const before = run({}, set('bob')).teamIDToMembers
  // Only the earlier members are carried over. Everything else starts fresh.
  const after = (...names: ReadonlyArray<string>) =>
    run({teamIDToMembers: before}, set(...names)).teamIDToMembers
  // Even the outer map, with all teams in it, is kept when the one team's members are equal.
  expect(after('bob')).toBe(before)
  // Carol makes a new list necessary, but bob's entry in it is the old object.
  expect(after('bob', 'carol').get('t')?.get('bob')).toBe(before.get('t')?.get('bob'))
})

// Each case gives its actions and the fields that must come out. Versions are merged number by
// number: hidden 6 then 5 stays 6, while offchain 2 then 3 becomes 3. In the case about ticking,
// clearing removes team a's entry altogether, but unticking bob in b, where nothing was ticked,
// leaves an empty set behind.
test.each<[string, ReadonlyArray<Action>, Partial<TeamsState>]>([
  [
    'a version never goes down',
    [
      createSetTeamVersion({
        teamID: 't',
        version: {latestHiddenSeqno: 6, latestOffchainSeqno: 2, latestSeqno: 9},
      }),
      createSetTeamVersion({
        teamID: 't',
        version: {latestHiddenSeqno: 5, latestOffchainSeqno: 3, latestSeqno: 9},
      }),
    ],
    {teamVersion: new Map([['t', {latestHiddenSeqno: 6, latestOffchainSeqno: 3, latestSeqno: 9}]])},
  ],
  [
    'roles that are older than the newest known',
    [
      createSetTeamRoleMap({map: {latestKnownVersion: 5, loadedVersion: 5, roles: new Map()}}),
      createSetTeamRoleMap({map: {latestKnownVersion: 4, loadedVersion: 4, roles: new Map()}}),
    ],
    {teamRoleMap: {latestKnownVersion: 5, loadedVersion: 4, roles: new Map()}},
  ],
  [
    'an empty filter clears, none leaves it',
    [
      createSetTeamListFilterSort({filter: 'a', sortOrder: 'activity'}),
      createSetTeamListFilterSort(),
      createSetTeamListFilterSort({filter: ''}),
    ],
    {teamListFilter: '', teamListSort: 'activity'},
  ],
  [
    'ticking and unticking',
    [
      createTeamSetMemberSelected({selected: true, teamID: 'a', username: 'bob'}),
      createTeamSetMemberSelected({clearAll: true, selected: false, teamID: 'a', username: ''}),
      createTeamSetMemberSelected({selected: false, teamID: 'b', username: 'bob'}),
    ],
    {teamSelectedMembers: new Map([['b', new Set()]])},
  ],
  [
    'a ticked channel that somebody has deleted',
    [
      createSetChannelSelected({channel: '1', selected: true, teamID: 'a'}),
      createSetChannelSelected({channel: '2', selected: true, teamID: 'a'}),
      createTeamChannelListLoaded({
        channels: new Map([['2', {channelname: 'random', conversationIDKey: '2', description: ''}]]),
        teamID: 'a',
      }),
    ],
    {teamSelectedChannels: new Map([['a', new Set(['2'])]])},
  ],
  [
    'a ticked member who has left the channel',
    [
      ...['bob', 'carol'].map(username =>
        createChannelSetMemberSelected({conversationIDKey: '1', selected: true, username})
      ),
      engineGenAction('chat.1.NotifyChat.chatParticipantsInfo', {
        participants: {1: [{assertion: 'carol', inConvName: false}], 2: []},
      }),
    ],
    {channelSelectedMembers: new Map([['1', new Set(['carol'])]])},
  ],
  [
    'no filter for a team without subteams',
    [createSetSubteamFilter({filter: 'a'})],
    {subteamsFiltered: undefined},
  ],
  [
    'nothing among the subteams of a team that isn’t loaded',
    [createSetSubteamFilter({filter: 'a', parentTeam: 't'})],
    {subteamsFiltered: new Set()},
  ],
  ['a reset', [createSetTeamListFilterSort({filter: 'a'}), createResetStore()], makeState()],
])('%s', (_what, actions, expected) => {
  // Compares only the fields that a case names, except after a reset, where a whole fresh state is
  // expected.
  expect(run({}, ...actions)).toMatchObject(expected)
})

test('of several searches through a tree only the newest counts', () => {
  // All loads ask about the same person in the same tree, so the guid alone tells them apart.
  const of = (guid: number) => ({guid, targetTeamID: 't', targetUsername: 'bob'})
  // One team in which bob was found, with the team's ID used as its name too.
  const found = (guid: number, teamID: string) => ({
    payload: {
      params: {
        membership: {
          ...of(guid),
          result: {ok: {role: TeamRole.admin, teamID}, s: TeamTreeMembershipStatus.ok},
          teamName: teamID,
        },
      },
    },
    type: 'engine-gen:zarnith1NotifyTeamTeamTreeMembershipsPartial',
  })
  // The count equals the guid, so the count that ends up in the state tells which load it came
  // from.
  const done = (guid: number) => ({
    payload: {params: {result: {...of(guid), expectedCount: guid}}},
    type: 'engine-gen:zarnith1NotifyTeamTeamTreeMembershipsDone',
  })
  // Load 1 finds a, then the end of load 2 arrives and replaces it before any result of its own.
  // From then on b and the end of load 1 are ignored, and c joins load 2.
  const state = run({}, found(1, 'a'), done(2), found(1, 'b'), found(2, 'c'), done(1))
  expect(state.teamMemberToTreeMemberships.get('t')?.get('bob')).toMatchObject({
    expectedCount: 2,
    guid: 2,
    memberships: [{teamName: 'c'}],
  })
  // What load 1 found in a stays, because member infos are not dropped with their load. The late b
  // never gets there.
  expect([...state.treeLoaderTeamIDToSparseMemberInfos.keys()]).toEqual(['a', 'c'])
})
