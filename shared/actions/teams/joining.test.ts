import {openTeams} from '@/actions/teams/testing'
import {createResetStore} from '@/constants/actions/common'
import {createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {
  createJoinTeam,
  createLeaveTeam,
  createOpenInviteLink,
  createRequestInviteLinkDetails,
  createRespondToInviteLink,
  createShowTeamByName,
} from '@/constants/actions/teams'
import {TeamRole} from '@/constants/protocol/zarnith1'
import {joinTeamWaitingKey} from '@/constants/teams/waiting-keys'
import {anyWaiting} from '@/constants/waiting'
import type {Action} from '@/util/action'

const join = 'zarnith.1.teams.teamAcceptInviteOrRequestAccess'
const accept = createRespondToInviteLink({accept: true})

beforeEach(() => {
  jest.useFakeTimers()
})

/** alice is no longer in the book club, but has a link that lets her in again. */
const openWithLink = async () => {
  const client = await openTeams()
  const {go, idOf, service, store} = client
  const teamID = idOf('bookclub')
  await go(createLeaveTeam({context: 'teams', permanent: false, teamname: 'bookclub'}))
  await service.act('nadia', 'zarnith.1.teams.teamCreateTessilInvitelinkWithDuration', {
    maxUses: 1,
    role: TeamRole.reader,
    teamname: 'bookclub',
  })
  const club = service.world.teams.get(teamID)
  const [invite] = club?.invites.values() ?? []
  return {
    ...client,
    inviteID: invite?.id ?? '',
    isMember: () => club?.members.has('alice'),
    isWaiting: () => anyWaiting(store.getState(), joinTeamWaitingKey),
    key: invite?.key ?? '',
  }
}

test('a link shows where it leads before the user joins', async () => {
  const {go, isMember, key, screens, teams} = await openWithLink()
  await go(createNavigateAppend({path: ['teamJoinTeamDialog']}), createJoinTeam({teamname: key}))
  expect(screens()).toEqual(['teamInviteLinkJoin'])
  expect(teams().teamInviteDetails.inviteDetails?.inviterUsername).toBe('nadia')
  expect(isMember()).toBe(false)
  await go(accept)
  expect(isMember()).toBe(true)
  expect(teams()).toMatchObject({errorInTeamJoin: '', teamJoinSuccess: true, teamJoinSuccessTeamName: ''})
})

test.each<[string, Action]>([
  ['leaves the card', createNavigateUp()],
  ['joins another team', createJoinTeam({teamname: 'lantern'})],
  ['opens another link', createOpenInviteLink({inviteID: 'b', inviteKey: ''})],
  ['says no', createRespondToInviteLink({accept: false})],
  ['logs out', createResetStore()],
])('a user who %s has not accepted', async (_what, action) => {
  const {go, isMember, isWaiting, key, teams} = await openWithLink()
  await go(createJoinTeam({teamname: key}), action)
  expect(teams().errorInTeamJoin).not.toContain('You have not joined')
  expect(isWaiting()).toBe(false)
  await go(accept)
  expect(isMember()).toBe(false)
})

test('a question that comes when the user has gone changes nothing', async () => {
  const {go, isMember, key, screens, service, teams, wait} = await openWithLink()
  service.rules.delays.set(join, 500)
  await go(
    createOpenInviteLink({inviteID: 'a', inviteKey: key}),
    createJoinTeam({deeplink: true, teamname: key}),
    createNavigateUp()
  )
  await wait(1000)
  await go(accept)
  expect(screens()).toEqual([])
  expect(teams().teamInviteDetails.inviteDetails).toBeUndefined()
  expect(isMember()).toBe(false)
})

test('a key that was typed into a dialog which is closed since brings no page', async () => {
  const {go, key, screens, service, wait} = await openWithLink()
  service.rules.delays.set(join, 5000)
  await go(
    createNavigateAppend({path: ['teamJoinTeamDialog']}),
    createJoinTeam({teamname: key}),
    createNavigateUp()
  )
  await wait(6000)
  expect(screens()).toEqual([])
})

test('a link that is tapped twice still shows where it leads', async () => {
  const {go, inviteID, key, service, teams, wait} = await openWithLink()
  const link = createOpenInviteLink({inviteID, inviteKey: key})
  service.rules.delays.set(join, 5000)
  await go(link, createJoinTeam({deeplink: true, teamname: key}), link)
  await wait(6000)
  expect(teams().teamInviteDetails.inviteDetails?.inviterUsername).toBe('nadia')
})

test.each<[string, Action]>([
  ['a success', createJoinTeam({teamname: 'nightwalkers'})],
  ['a failure', createJoinTeam({teamname: 'nonsense'})],
  ['the details', createRequestInviteLinkDetails()],
])('%s of an earlier request never shows on the next invitation', async (_what, earlier) => {
  const {go, inviteID, service, teams, wait} = await openWithLink()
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
  const {go, screens} = await openTeams()
  await go(createShowTeamByName(link))
  expect(screens()).toEqual(expected)
})
