/*
 * Runs team calls against a fresh service and checks the answers, the notifications and the
 * resulting world. Alice is the user behind the connected client, and service.act lets other
 * people act in the same world. Each test calls start, or createService through it, so nothing
 * carries over from one to the next. The people, teams and roles come from the seeded world, so a
 * change to the seeds can break expectations here.
 */
import type {UIInboxLayout} from '@/constants/protocol/calls/chat-records'
import {TeamMemberToRemoveType, TeamRole} from '@/constants/protocol/zarnith1/enums'
import {ensureTlf} from '../fs/tree'
import {createService, type Service} from '../service'
import {connect} from '../testing'
import {teamNamed} from './state'

/**
 * Throws on an unknown name, so that a mistake in a test shows up here and not as a puzzling
 * refusal later.
 */
const idOf = ({world}: Service, name: string) => {
  const team = teamNamed(world, name)
  if (!team) throw new Error(`No team ${name}`)
  return team.id
}

/**
 * The answers are what the client replies when the service asks it something, such as whether to
 * go through with a deletion.
 */
const start = (answers?: Parameters<typeof connect>[1]) => {
  const service = createService()
  const client = connect(service, answers)
  // Waits for one more call to be answered before it reads, so that layouts told up to then are
  // counted.
  const layout = async (): Promise<UIInboxLayout> => {
    await client.call('chat.1.local.getStaticConfig', undefined)
    // Only the latest layout matters. Without one, the empty object makes the lists undefined
    // instead of failing in the parser.
    return JSON.parse(client.told('chat.1.chatUi.chatInboxLayout').at(-1)?.layout ?? '{}')
  }
  return {...client, layout, service}
}

test('a team is made in one go, with its people, channels and subteams', async () => {
  const {call, layout, service, told} = start()
  const teamID = await call('zarnith.1.teams.teamCreateFancy', {
    teamInfo: {
      chatChannels: ['tides'],
      description: 'Birds',
      joinSubteam: false,
      name: 'gulls',
      openSettings: {joinAs: TeamRole.reader, open: true},
      profileShowcase: true,
      subteams: ['eggs'],
      users: [
        {assertion: 'bob', role: TeamRole.reader},
        {assertion: 'friend@example.org@email', role: TeamRole.writer},
      ],
    },
  })
  // Alice is not among the users passed in, yet comes first as the owner, because she made the
  // team. The address has no account behind it, so it turns up as an invitation and not as a
  // member.
  const team = await call('zarnith.1.teams.getAnnotatedTeam', {teamID})
  expect(team.members).toMatchObject([
    {role: TeamRole.owner, username: 'alice'},
    {role: TeamRole.reader, username: 'bob'},
  ])
  expect(team.invites).toMatchObject([{displayName: 'friend@example.org@email', isValid: true}])
  expect(team.transitiveSubteamsUnverified?.entries).toEqual([{teamID: idOf(service, 'gulls.eggs')}])
  // With joinSubteam false, Alice has no role in gulls.eggs itself and leads it only through
  // gulls. The version must match the last one announced, or a client couldn't tell whether its
  // map is current.
  expect(await call('zarnith.1.teams.getTeamRoleMap', undefined)).toMatchObject({
    teams: {[idOf(service, 'gulls.eggs')]: {implicitRole: TeamRole.admin, role: TeamRole.none}},
    version: told('zarnith.1.NotifyTeam.teamRoleMapChanged').at(-1)?.newVersion,
  })
  // The rows of big teams are a mix, and only those with a channel are kept. Asking for 'tides'
  // gives the team a second channel beside 'general', which makes it a big team.
  const rows = (await layout()).bigTeams?.flatMap(row => ('channel' in row ? [row.channel] : []))
  expect(rows?.filter(({teamname}) => teamname === 'gulls').map(({channelname}) => channelname)).toEqual([
    'general',
    'tides',
  ])
})

// Each row holds a case for the title, the name to try and a piece of the expected message. In
// 'gulls.x' the last part has one letter, which is too short.
test.each([
  ['a name that is taken', 'lantern', 'already'],
  ['a person’s name', 'bob', 'person'],
  ['a name with a bad part', 'gulls.x', '2 to 16'],
  ['a place below somebody else’s team', 'bookclub.poems', 'admins'],
])('no team gets %s', async (_case, name, problem) => {
  const {call} = start()
  await expect(call('zarnith.1.teams.teamCreate', {joinSubteam: true, name})).rejects.toThrow(problem)
})

test('people who can’t be added are told apart from those who can', async () => {
  const {call, service} = start()
  const teamID = idOf(service, 'coastwalkers')
  // Takes several people in one call, since the outcome depends on who else is in it.
  const add = (...people: string[]) =>
    call('zarnith.1.teams.teamAddMembersMultiRole', {
      sendChatNotification: true,
      teamID,
      users: people.map(assertion => ({assertion, role: TeamRole.writer})),
    })
  // One success is enough for the call to succeed, and whoever was left out is named in the
  // answer.
  expect(await add('farid', 'grace')).toEqual({notAdded: [{username: 'farid'}]})
  // With nobody left to add, the call fails instead, and the name travels in the fields of the
  // error.
  await expect(add('farid')).rejects.toMatchObject({wire: {fields: [{key: 'usernames', value: 'farid'}]}})
  const isIn = (username: string) => service.world.teams.get(teamID)?.members.has(username)
  expect(isIn('grace')).toBe(true)

  // Leaving for good means that others can't bring her back.
  await service.act('grace', 'zarnith.1.teams.teamLeave', {name: 'coastwalkers', permanent: true})
  // Grace stands in the middle, to show that the people before and after her are still added.
  expect(await add('kofi', 'grace', 'jun')).toEqual({notAdded: [{username: 'grace'}]})
  expect(['kofi', 'grace', 'jun'].map(isIn)).toEqual([true, false, true])
  // She can return by her own action, although adding her was refused just before.
  await service.act('grace', 'zarnith.1.teams.teamAcceptInviteOrRequestAccess', {tokenOrName: 'coastwalkers'})
  expect(isIn('grace')).toBe(true)
})

test('an invite link asks before it lets somebody in, and works only as often as it should', async () => {
  const {call, service, told} = start({'zarnith.1.teamsUi.confirmInviteLinkAccept': () => true})
  const {url} = await service
    .act('nadia', 'zarnith.1.teams.teamCreateTessilInvitelinkWithDuration', {
      maxUses: 1,
      role: TeamRole.reader,
      teamname: 'bookclub',
    })
    .then((made): {url: string} => Object.assign({url: ''}, made))
  // Alice is in the bookclub from the start, so she has to leave before the link can let her in.
  // She doesn't leave for good.
  await call('zarnith.1.teams.teamLeave', {name: 'bookclub', permanent: false})
  expect(told('zarnith.1.NotifyTeam.teamExit')).toEqual([{teamID: idOf(service, 'bookclub')}])
  // The token is the last piece of the link's path.
  const join = () =>
    call('zarnith.1.teams.teamAcceptInviteOrRequestAccess', {tokenOrName: url.split('/').at(-1) ?? ''})
  // Both are false because she came in by a token, neither by the team's name nor through an open
  // door.
  expect(await join()).toEqual({wasOpenTeam: false, wasTeamName: false})
  // The list has exactly one entry, so she was asked once, and was told who invites her and where
  // to.
  expect(told('zarnith.1.teamsUi.confirmInviteLinkAccept')).toMatchObject([
    {details: {inviterUsername: 'nadia', teamName: {parts: ['bookclub']}}},
  ])
  // The link allowed one use and that is spent: with one name in usedBy, 1 < 1 fails.
  await expect(join()).rejects.toThrow('expired')
})

// The gap is shown as JSON in the title, which keeps the line breaks readable and the empty case
// visible.
test.each(['\n\n', ''])(
  'an invitation by text message is accepted with all of it, joined by %j',
  async gap => {
    const {call, service} = start()
    const token = await service.act('mateo', 'zarnith.1.teams.teamCreateTessilTokenV2', {
      label: {sms: {f: 'Alice', n: '+14155550100'}, t: 1},
      role: TeamRole.reader,
      teamname: 'nightwalkers',
    })
    // With no gap, the text runs together as 'team.token: …install: here', so the token has to be
    // found without any space or line break around its line.
    const tokenOrName = ['Join the nightwalkers team.', `token: ${token}`, 'install: here'].join(gap)
    await call('zarnith.1.teams.teamAcceptInviteOrRequestAccess', {tokenOrName})
    expect(teamNamed(service.world, 'nightwalkers')?.members.has('alice')).toBe(true)
  }
)

test('a request to join reaches the admins, and goes with the answer', async () => {
  const {call, service, told} = start()
  // Waits for a call to be answered, then takes the count from the latest badge state.
  const badges = async () => {
    await call('chat.1.local.getStaticConfig', undefined)
    return told('zarnith.1.NotifyBadges.badgeState').at(-1)?.badgeState.newTeamAccessRequestCount
  }
  const teamID = idOf(service, 'lantern')
  // Lantern isn't open, so giving its name leaves a request behind and doesn't make Ines a member.
  await service.act('ines', 'zarnith.1.teams.teamAcceptInviteOrRequestAccess', {tokenOrName: 'lantern'})
  expect(await badges()).toBe(1)
  expect((await call('zarnith.1.teams.getAnnotatedTeam', {teamID})).joinRequests).toMatchObject([
    {username: 'ines'},
  ])
  // Dismissing the notice and ignoring the request are separate calls; afterwards both the badge
  // and the team's own list must be empty.
  await call('zarnith.1.brenik.dismissCategory', {category: `team.request_access:${teamID}`})
  await call('zarnith.1.teams.teamIgnoreRequest', {name: 'lantern', username: 'ines'})
  expect(await badges()).toBe(0)
  expect((await call('zarnith.1.teams.getAnnotatedTeam', {teamID})).joinRequests).toEqual([])

  // Farid lets nobody add him, but has asked for it.
  const add = () =>
    call('zarnith.1.teams.teamAddMember', {
      email: '',
      phone: '',
      role: TeamRole.writer,
      sendChatNotification: true,
      teamID,
      username: 'farid',
    })
  // The very same call is made twice, so only his request in between can explain the different
  // outcome.
  await expect(add()).rejects.toThrow('can’t be added')
  await service.act('farid', 'zarnith.1.teams.teamAcceptInviteOrRequestAccess', {tokenOrName: 'lantern'})
  await add()
  expect(service.world.teams.get(teamID)?.members.has('farid')).toBe(true)
})

test('a deleted team is gone from the list and the inbox, once its owner has confirmed', async () => {
  const {call, layout, service, told} = start({'zarnith.1.teamsUi.confirmRootTeamDelete': () => true})
  const teamID = idOf(service, 'coastwalkers')
  await call('chat.1.local.requestInboxLayout', {reselectMode: 0})
  // Alice leads lantern as an admin, which is not enough to delete it, even though her client
  // would confirm.
  await expect(call('zarnith.1.teams.teamDelete', {teamID: idOf(service, 'lantern')})).rejects.toThrow(
    'owner'
  )
  await call('zarnith.1.teams.teamDelete', {teamID})
  // An exact list: the refused deletion of lantern must not have been announced.
  expect(told('zarnith.1.NotifyTeam.teamDeleted')).toEqual([{teamID}])
  expect((await layout()).smallTeams?.map(({name}) => name)).not.toContain('coastwalkers')
  // The same words as for a team that never existed.
  await expect(call('zarnith.1.teams.getAnnotatedTeam', {teamID})).rejects.toThrow('no such team')
})

test('the inbox calls a subteam by its new name', async () => {
  const {call, layout} = start()
  await call('zarnith.1.teams.teamCreate', {joinSubteam: true, name: 'lantern.buoys'})
  const names = async () => (await layout()).smallTeams?.map(({name}) => name)
  // Checked before the rename as well, which shows that the old name had reached the inbox and the
  // new one comes from the change.
  expect(await names()).toContain('lantern.buoys')
  await call('zarnith.1.teams.teamRename', {
    newName: {parts: ['lantern', 'bells']},
    prevName: {parts: ['lantern', 'buoys']},
  })
  expect(await names()).toContain('lantern.bells')
})

test('a folder and a picture go along with a rename, and nothing of a deleted team to the next of its name', async () => {
  const {call, service} = start({'zarnith.1.teamsUi.confirmSubteamDelete': () => true})
  const {avatars, fs} = service.world
  const create = async () =>
    (await call('zarnith.1.teams.teamCreate', {joinSubteam: true, name: 'lantern.buoys'})).teamID
  const nameOf = (name: string) => ({parts: name.split('.')})
  // A pair: whether there is a picture under the name, and whether the team folder of that name is
  // synced. A folder that doesn't exist counts as not synced.
  const has = (name: string) => [avatars.has(name), fs.tlfs.get(`/zarnith/team/${name}`)?.isSynced ?? false]

  const teamID = await create()
  // Empty content will do, because only the presence of the entry is checked.
  avatars.set('lantern.buoys', {content: new Uint8Array(), type: 'image/png'})
  ensureTlf(service.world, 'team', 'lantern.buoys').isSynced = true
  const rename = (from: string, to: string) =>
    call('zarnith.1.teams.teamRename', {newName: nameOf(to), prevName: nameOf(from)})
  await rename('lantern.buoys', 'lantern.bells')
  // Both have to move, not be copied: nothing may stay under the old name.
  expect([has('lantern.buoys'), has('lantern.bells')]).toEqual([
    [false, false],
    [true, true],
  ])
  // Back to the first name, so that the deleted team and the next one share it.
  await rename('lantern.bells', 'lantern.buoys')
  await call('zarnith.1.teams.teamDelete', {teamID})
  // The new team needs an id of its own, although makeTeam by default derives one from the name.
  // Otherwise whatever is kept by id would pass to it.
  expect(await create()).not.toBe(teamID)
  expect(has('lantern.buoys')).toEqual([false, false])
})

/**
 * Names the person by assertion; the team's id is spread in beside it by the caller.
 */
const remove = (assertion: string) => ({
  member: {assertion: {assertion}, type: TeamMemberToRemoveType.assertion},
})
/**
 * The same shape serves for adding people and for changing their roles.
 */
const give = (assertion: string, role: TeamRole) => ({users: [{assertion, role}]})

test('whoever was kicked out comes back by a new invitation only', async () => {
  const {call, service} = start({'zarnith.1.teamsUi.confirmInviteLinkAccept': () => true})
  const teamID = idOf(service, 'bookclub')
  // This is the live record and not a copy, so the checks below see later changes to it.
  const team = service.world.teams.get(teamID)
  const invite = async () => {
    const link = {maxUses: -1, role: TeamRole.reader, teamname: 'bookclub'}
    await service.act('nadia', 'zarnith.1.teams.teamCreateTessilInvitelinkWithDuration', link)
    // A map keeps the order of insertion, so the last invitation is the one just made.
    return [...(team?.invites.values() ?? [])].at(-1)?.key ?? ''
  }
  const join = (tokenOrName: string) => call('zarnith.1.teams.teamAcceptInviteOrRequestAccess', {tokenOrName})
  // Made before Alice is removed, which is what shuts her out of it.
  const older = await invite()
  await service.act('nadia', 'zarnith.1.teams.teamRemoveMember', {...remove('alice'), teamID})
  await expect(join(older)).rejects.toThrow('expired')
  // Made after the removal, so it holds nothing against her.
  await join(await invite())
  expect(team?.members.has('alice')).toBe(true)
  await call('zarnith.1.teams.teamLeave', {name: 'bookclub', permanent: false})
  // The older link works again, since she has been let back in and then left by herself. It was
  // refused for the removal, not for its age or its uses.
  await join(older)
  expect(team?.members.has('alice')).toBe(true)
})

// Being removed and being made a writer both end the right to answer requests, so either has to
// clear the badge.
test.each([
  ['teamRemoveMember', remove('alice')],
  ['teamEditMembers', give('alice', TeamRole.writer)],
])('after a %s, requests to join no longer count for who led the team', async (method, params) => {
  const {call, service, told} = start()
  await call('chat.1.local.getStaticConfig', undefined)
  await service.act('ines', 'zarnith.1.teams.teamAcceptInviteOrRequestAccess', {tokenOrName: 'lantern'})
  const count = () => told('zarnith.1.NotifyBadges.badgeState').at(-1)?.badgeState.newTeamAccessRequestCount
  // Without this starting count, the zero at the end would prove nothing.
  expect(count()).toBe(1)
  // Priya acts because Alice can't be the one to do it: she is the user whose badge is watched.
  await service.act('priya', `zarnith.1.teams.${method}`, {...params, teamID: idOf(service, 'lantern')})
  expect(count()).toBe(0)
})

// Each row gives who acts, the team, the method, its parameters and a piece of the refusal. In the
// showcase row, Alice leads lantern.legal only from above and has no role in it. In the last one,
// Mateo is an admin of lantern.oncall, but deleting a subteam takes a role in a team above.
test.each([
  ['alice', 'lantern', 'teamRemoveMember', remove('priya'), 'Only owners'],
  ['bob', 'lantern', 'teamRemoveMember', remove('carol'), 'Only the admins'],
  ['alice', 'coastwalkers', 'teamRemoveMember', remove('alice'), 'without an owner'],
  ['alice', 'coastwalkers', 'teamEditMembers', give('alice', TeamRole.admin), 'without an owner'],
  ['priya', 'lantern.legal', 'teamEditMembers', give('quinn', TeamRole.owner), 'cannot have owners'],
  ['alice', 'lantern', 'teamAddMembersMultiRole', give('lena', TeamRole.owner), 'Only owners'],
  [
    'alice',
    'lantern',
    'teamSetSettings',
    {settings: {joinAs: TeamRole.admin, open: true}},
    'readers or writers',
  ],
  ['alice', 'lantern.legal', 'setTeamMemberShowcase', {isShowcased: true}, 'may not feature'],
  ['mateo', 'lantern.oncall', 'teamDelete', {}, 'a team above'],
])('%s in %s is refused a %s beyond their role', async (who, team, method, params, reason) => {
  const {service} = start()
  // The team's id is added here, because ids are known only once a service exists.
  await expect(
    service.act(who, `zarnith.1.teams.${method}`, {...params, teamID: idOf(service, team)})
  ).rejects.toThrow(reason)
})

// The seeds make 'random' a default channel of lantern, and 'general' takes in new members without
// being listed as one.
test('a new member is put in the default channels', async () => {
  const {service} = start()
  const teamID = idOf(service, 'lantern')
  await service.act('alice', 'zarnith.1.teams.teamAddMembersMultiRole', {
    ...give('lena', TeamRole.writer),
    teamID,
  })
  const channels = [...(service.world.teams.get(teamID)?.channels ?? [])]
  // Compares the full list in order, so being put in a further channel would fail the test as
  // well.
  expect(channels.filter(({members}) => members.has('lena')).map(({channel}) => channel)).toEqual([
    'general',
    'random',
  ])
})
