/*
 * Exercises the ways into a team: a typed name or key, and an opened link that is first shown and
 * then accepted. The tests dispatch actions through `go`, steer the answers with `service.rules`
 * (delays, failures, held calls), and compare two sides: the store through `teams()` and the real
 * membership through `service.world`. Most of them start from `openWithLink`, where alice has left
 * the book club and holds a key to it. The recurring question is what happens when the link, the
 * invitation on view and the answer don't belong together, or when the user has moved on before
 * the answer comes.
 */
import {openTeams} from '@/actions/teams/testing'
import {createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {
  createJoinTeam,
  createLeaveTeam,
  createOpenInviteLink,
  createRequestInviteLinkDetails,
  createShowTeamByName,
} from '@/constants/actions/teams'
import {TeamRole} from '@/constants/protocol/zarnith1'
import type {Action} from '@/util/action'

/**
 * The calls that let alice in all go through this method, so holding, delaying or failing it
 * steers the moment of joining.
 */
const join = 'zarnith.1.teams.teamAcceptInviteOrRequestAccess'
/**
 * With `deeplink` set, the listener demands that the details of an invitation are in the store
 * already. Without it, as for a typed key, the first attempt only fetches and shows them.
 */
const accept = (teamname: string) => createJoinTeam({deeplink: true, teamname})

// Answers are put off by 5000 ms below, which real timers would make the tests sit through.
beforeEach(() => {
  jest.useFakeTimers()
})

/** alice is no longer in the book club, but has a link that lets her in again. */
const openWithLink = async () => {
  // The owner of a team makes the link, as alice can't. What comes back is the first invitation
  // that the team holds, so it is the new one only as long as the team had none before.
  const client = await openTeams()
  const {go, idOf, service} = client
  const clubID = idOf('bookclub')
  await go(createLeaveTeam({permanent: false, teamname: 'bookclub'}))
  const makeLink = async (owner: string, teamname: string, teamID: string) => {
    const method = 'zarnith.1.teams.teamCreateTessilInvitelinkWithDuration'
    await service.act(owner, method, {maxUses: 1, role: TeamRole.reader, teamname})
    const [invite] = service.world.teams.get(teamID)?.invites.values() ?? []
    return {inviteID: invite?.id ?? '', key: invite?.key ?? ''}
  }
  return {
    ...client,
    ...(await makeLink('nadia', 'bookclub', clubID)),
    // Asks the service and not the store, so a test notices when alice was let in although the app
    // says otherwise. For an unknown team it gives undefined, which `toBe(false)` doesn't accept.
    isMember: (teamID = clubID) => service.world.teams.get(teamID)?.members.has('alice'),
    makeLink,
    /** Of nightwalkers, where alice isn't. */
    otherID: [...service.world.teams.values()].find(({name}) => name === 'nightwalkers')?.id ?? '',
  }
}

test('whoever types the key of an invitation sees where it leads before joining', async () => {
  const {go, isMember, key, screens, teams} = await openWithLink()
  // No `deeplink` here: the listener declines the service's question, stores the details that came
  // with it and puts the invitation's page in place of the dialog. That is why a single screen is
  // left.
  await go(createNavigateAppend({path: ['teamJoinTeamDialog']}), createJoinTeam({teamname: key}))
  expect(screens()).toEqual(['teamInviteLinkJoin'])
  // Declining the question was intended, so it must not surface as an error.
  expect(teams().errorInTeamJoin).toBe('')
  expect(teams().teamInviteDetails.inviteDetails?.inviterUsername).toBe('nadia')
  expect(isMember()).toBe(false)
  // The same key again, now with the details in the store: the question is answered with yes.
  await go(accept(key))
  expect(isMember()).toBe(true)
  // The name stays empty because a key was given. It is filled only when the service says that the
  // text was a team's name, as for 'seagulls' further down.
  expect(teams()).toMatchObject({errorInTeamJoin: '', teamJoinSuccess: true, teamJoinSuccessTeamName: ''})
})

test('an opened link joins nothing until the user accepts what it shows', async () => {
  const {go, inviteID, isMember, key, service, teams} = await openWithLink()
  // Accepted before any details were requested: the listener returns at once, and the service
  // never hears of it.
  await go(createOpenInviteLink({inviteID, inviteKey: key}), accept(key))
  expect(service.rules.calls.map(({method}) => method)).not.toContain(join)
  await go(createRequestInviteLinkDetails())
  expect(teams().teamInviteDetails.inviteDetails?.inviterUsername).toBe('nadia')
  await go(accept(key))
  expect(isMember()).toBe(true)
})

test('a link that shows one invitation and holds the key of another is never said to have worked', async () => {
  const {go, inviteID, isMember, makeLink, otherID, service, state, teams, wait} = await openWithLink()
  const {key} = await makeLink('mateo', 'nightwalkers', otherID)
  // The page shows nadia's invitation to the book club, while the key makes the service ask about
  // mateo's to nightwalkers. The two differ, so the answer is no and alice ends up in neither
  // team.
  await go(createOpenInviteLink({inviteID, inviteKey: key}), createRequestInviteLinkDetails(), accept(key))
  expect(teams().errorInTeamJoin).toContain('another invitation')
  expect([isMember(), isMember(otherID)]).toEqual([false, false])

  // For a token like this the service asks nothing, so there is no moment to decline. That the
  // question never came is all that tells the listener something else was accepted.
  const label = {sms: {f: '', n: '+15550100'}, t: 1}
  const wanted = {label, role: TeamRole.reader, teamname: 'nightwalkers'}
  // The first round lets the join finish, which brings the listener's own warning. The second
  // loses the connection while the join is held, and then the text of that failure shows. Neither
  // may count as a success.
  for (const isCutOff of [false, true]) {
    const token = String(await service.act('mateo', 'zarnith.1.teams.teamCreateTessilTokenV2', wanted))
    await go(createOpenInviteLink({inviteID, inviteKey: token}), createRequestInviteLinkDetails())
    // Has to come before `accept`, or the join would be over by the time the connection drops.
    if (isCutOff) service.rules.hold(join)
    await go(accept(token))
    if (isCutOff) service.drop()
    await wait(5000)
    expect(teams()).toMatchObject({
      errorInTeamJoin: expect.stringContaining(isCutOff ? 'connection was lost' : 'you can leave it'),
      teamJoinSuccess: false,
    })
  }

  // The third case: the join takes 5000 ms, and meanwhile the user opens another link. The stored
  // key is then 'b' and no longer the token, so the warning goes to the global error and the new
  // invitation's page stays free of it.
  const token = String(await service.act('mateo', 'zarnith.1.teams.teamCreateTessilTokenV2', wanted))
  service.rules.allow(join)
  service.rules.delays.set(join, 5000)
  await go(createOpenInviteLink({inviteID, inviteKey: token}), createRequestInviteLinkDetails())
  await go(accept(token), createOpenInviteLink({inviteID: 'b', inviteKey: 'b'}))
  await wait(6000)
  expect(teams().errorInTeamJoin).toBe('')
  expect(state().config.globalError?.message).toContain('you can leave it')
})

test('a key may look like the name of a team, but must not be one: an open team would be joined', async () => {
  const {go, inviteID, isMember, otherID, service, teams} = await openWithLink()
  const [invite] = [...service.world.teams.values()].flatMap(team => [...team.invites.values()])
  const other = service.world.teams.get(otherID)
  if (!invite || !other) throw new Error('There is no such team or invitation')
  // This key passes for a team's name in form, but no team is called that, so it has to be
  // accepted like any other key.
  invite.key = 'f00key'
  // An open team lets in whoever gives its name, without a question. The listener therefore has to
  // stop before the join is called.
  other.isOpen = true
  await go(createOpenInviteLink({inviteID, inviteKey: other.name}), createRequestInviteLinkDetails())
  await go(accept(other.name))
  expect(teams().errorInTeamJoin).toContain('another invitation')
  // The details on view are still those of the book club, and the question about 'f00key' matches
  // them. The store's key is the team's name from the step before, so no success would be reported
  // there; only the membership is compared.
  await go(accept(invite.key))
  expect([isMember(), isMember(otherID)]).toEqual([true, false])
})

test.each([false, true])(
  'who is let into another team meanwhile stays there; refused: %s',
  async isRefused => {
    const {go, inviteID, isMember, key, otherID, service, teams, wait} = await openWithLink()
    await go(createOpenInviteLink({inviteID, inviteKey: key}), createRequestInviteLinkDetails())
    service.rules.delays.set(join, 5000)
    if (isRefused) service.rules.fail(join, 'scgeneric', 'Not now.', 1)
    // The join is on its way for 5000 ms when mateo adds alice to nightwalkers. Whatever becomes
    // of the join, that membership must survive: refused gives [false, true], let in gives [true,
    // true].
    await go(accept(key))
    const users = [{assertion: 'alice', role: TeamRole.writer}]
    await service.act('mateo', 'zarnith.1.teams.teamAddMembersMultiRole', {teamID: otherID, users})
    await wait(6000)
    expect([isMember(), isMember(otherID)]).toEqual([!isRefused, true])
    expect(teams()).toMatchObject({
      errorInTeamJoin: isRefused ? 'Not now.' : '',
      teamJoinSuccess: !isRefused,
    })
  }
)

test('a key that was typed into a dialog which is closed since brings no page', async () => {
  const {go, key, screens, service, wait} = await openWithLink()
  // The dialog is closed before the service's question arrives. The question is still declined,
  // but neither the details nor the page may follow.
  service.rules.delays.set(join, 5000)
  await go(
    createNavigateAppend({path: ['teamJoinTeamDialog']}),
    createJoinTeam({teamname: key}),
    createNavigateUp()
  )
  await wait(6000)
  expect(screens()).toEqual([])
})

test.each<[string, Action]>([
  ['a success', createJoinTeam({teamname: 'nightwalkers'})],
  ['a failure', createJoinTeam({teamname: 'nonsense'})],
  ['the details', createRequestInviteLinkDetails()],
])('%s of an earlier request never shows on the next invitation', async (_what, earlier) => {
  const {go, inviteID, service, teams, wait} = await openWithLink()
  // Both methods are slowed, since the rows use one or the other. Each answer arrives after the
  // link 'b' has been opened, and its key or ID no longer fits the store.
  service.rules.delays.set(join, 5000).set('zarnith.1.teams.getInviteLinkDetails', 5000)
  await go(
    createOpenInviteLink({inviteID, inviteKey: ''}),
    earlier,
    createOpenInviteLink({inviteID: 'b', inviteKey: 'b'})
  )
  await wait(6000)
  expect(teams()).toMatchObject({errorInTeamJoin: '', teamJoinSuccess: false})
  expect(teams().teamInviteDetails.inviteDetails).toBeUndefined()
})

test.each([
  ['coastal', 'Sorry, that team name or token is not valid.', {teamJoinSuccess: false}],
  ['seagulls', '', {teamJoinSuccess: true, teamJoinSuccessOpen: true, teamJoinSuccessTeamName: 'seagulls'}],
])('joining %s', async (teamname, errorInTeamJoin, result) => {
  const {go, service, teams} = await openTeams()
  // Bob makes the team, so that alice isn't in it yet. Being open, it takes her by its name alone,
  // which sets both `teamJoinSuccessOpen` and the name.
  await service.act('bob', 'zarnith.1.teams.teamCreateFancy', {
    teamInfo: {
      description: '',
      joinSubteam: false,
      name: 'seagulls',
      openSettings: {joinAs: TeamRole.writer, open: true},
      profileShowcase: false,
    },
  })
  await go(createJoinTeam({teamname}))
  expect(teams()).toMatchObject({errorInTeamJoin, ...result})
})

test.each([
  ['a team of the user', {initialTab: 'settings' as const, teamname: 'lantern'}, ['team']],
  ['people for a team that others lead', {addMembers: true, teamname: 'bookclub'}, []],
  ['a stranger’s team', {join: true, teamname: 'seagulls'}, ['teamExternalTeam', 'teamJoinTeamDialog']],
])('a link can show %s', async (_what, link, expected) => {
  // Each row gives a link and the screens it has to leave open. Asking to add people to a team
  // that others lead opens nothing.
  const {go, screens} = await openTeams()
  await go(createShowTeamByName(link))
  expect(screens()).toEqual(expected)
})
