/*
 * Checks when teams, the list of them and the roles are loaded, mainly by counting calls to the
 * service. Three rules return for each kind of data: load only for a newer version or for somebody
 * who looks, never let a late answer replace a newer one, and catch up after a failure or a lost
 * connection. Late answers are made by holding the first call for 5000 ms while a second one
 * overtakes it.
 */
import {openTeams} from '@/actions/teams/testing'
import {createUpdateReachable} from '@/constants/actions/brenik'
import {createResetStore} from '@/constants/actions/common'
import {
  createGetTeams,
  createLoadTeam,
  createLoadTeamTree,
  createUnsubscribeTeamDetails,
} from '@/constants/actions/teams'
import {Reachable, TeamRole} from '@/constants/protocol/zarnith1'
import {teamsLoadedWaitingKey} from '@/constants/teams/waiting-keys'
import {anyErrors} from '@/constants/waiting'

const details = 'zarnith.1.teams.getAnnotatedTeam'
const list = 'zarnith.1.teams.teamListUnverified'

beforeEach(() => {
  jest.useFakeTimers()
})

test('a team stays up to date while somebody looks at it', async () => {
  const {callsOf, go, idOf, service, teams, wait} = await openTeams()
  const teamID = idOf('lantern')
  const subscribe = createLoadTeam({_subscribe: true, teamID})
  const leave = createUnsubscribeTeamDetails({teamID})
  const loads = () => callsOf(details).length
  // Only `latestSeqno` varies, so it alone decides whether a notice counts as news.
  const change = async (latestSeqno: number) => {
    service.world.push('zarnith.1.NotifyTeam.teamChangedByID', {
      latestHiddenSeqno: 0,
      latestOffchainSeqno: 0,
      latestSeqno,
      teamID,
    })
    await wait()
  }

  // Two subscribers at once share a single load, but count as two when they leave.
  await go(subscribe, subscribe)
  expect(loads()).toBe(1)
  expect(teams().teamDetails.get(teamID)?.members.get('priya')?.type).toBe('owner')
  // The first 7 is new and loads. The second 7 and the 6 tell nothing new, so the count goes from
  // 1 to 2 and no further.
  await change(7)
  await change(7)
  await change(6)
  expect(loads()).toBe(2)
  // One of the two has left, so the change to 8 still loads. After the other has left as well, 9
  // is only noted as the version, and the count stays at 3.
  await go(leave)
  await change(8)
  expect(loads()).toBe(3)
  await go(leave)
  await change(9)
  expect(loads()).toBe(3)
  expect(teams().teamVersion.get(teamID)?.latestSeqno).toBe(9)
  // Nobody was looking when 9 came, so whoever subscribes next has to trigger the load that was
  // skipped.
  await go(subscribe)
  expect(loads()).toBe(4)

  // The screen of the last user closes after the next one has logged in.
  await go(createResetStore(), leave, subscribe)
  // The late `leave` must not bring the count of subscribers below zero, or the new one would go
  // unnoticed. Subscribing makes the fifth load and this change the sixth.
  await change(10)
  expect(loads()).toBe(6)
})

test('an old answer about a team does not replace a newer one', async () => {
  const {go, idOf, service, teams, wait} = await openTeams()
  const teamID = idOf('lantern')
  // Only the first call is held. The change by priya causes a second load, which is answered at
  // once; the wait of 6000 then lets the old answer arrive last.
  service.rules.hold(details, 5000, 1)
  await go(createLoadTeam({_subscribe: true, teamID}))
  await service.act('priya', 'zarnith.1.teams.setTeamShowcase', {description: 'Newer', teamID})
  await wait(6000)
  expect(teams().teamDetails.get(teamID)?.description).toBe('Newer')
})

test('a team that could not be loaded is loaded for the next who asks, and when the servers are back', async () => {
  const {callsOf, go, idOf, service, teams} = await openTeams()
  const teamID = idOf('lantern')
  const subscribe = createLoadTeam({_subscribe: true, teamID})
  // Both calls fail, and both are made: after a failure the second subscriber must not be put off
  // as if the team were loaded.
  service.rules.fail(details, 'scapinetworkerror', 'offline', 2)
  await go(subscribe, subscribe, createUpdateReachable({reachable: Reachable.no}))
  expect(callsOf(details)).toHaveLength(2)
  // Nobody asks again here. The subscription alone has to bring the team once the servers can be
  // reached.
  await go(createUpdateReachable({reachable: Reachable.yes}))
  expect(teams().teamDetails.has(teamID)).toBe(true)
})

test('the list is loaded when it has changed and somebody looks at it', async () => {
  const {callsOf, go, service, teams, wait} = await openTeams()
  const loads = () => callsOf(list).length
  const change = async () => {
    service.world.push('zarnith.1.NotifyTeam.teamMetadataUpdate', undefined)
    await wait()
  }
  const before = teams()
  expect(before.teamnames).toContain('coastwalkers')
  // The list from the start is still fresh, so this makes no request.
  await go(createGetTeams())
  expect(loads()).toBe(1)
  // The notice makes the list stale, but nobody looks at it, so the count stays at 1.
  await change()
  expect(loads()).toBe(1)
  // Subscribing loads the stale list, which is the second call, and the next change the third.
  await go(createGetTeams({_subscribe: true}))
  await change()
  expect(loads()).toBe(3)
  // Nothing redraws for a list that says the same.
  expect(teams().teamMeta).toBe(before.teamMeta)
  // `toBe` compares identity: the store has to keep the old objects when the content is equal.
  expect(teams().teamnames).toBe(before.teamnames)
})

test('the list stays on view while the servers are away, and is read anew when they are back', async () => {
  const {callsOf, go, service, state} = await openTeams()
  await go(createGetTeams({_subscribe: true}))
  const before = callsOf(list).length
  service.rules.fail(list, 'scapinetworkerror', 'offline', 1)
  // Losing the connection must not cause a load, as that would fail and put an error in place of
  // the list.
  await go(createUpdateReachable({reachable: Reachable.no}))
  expect(anyErrors(state(), teamsLoadedWaitingKey)).toBeUndefined()
  service.rules.allow(list)
  await go(createUpdateReachable({reachable: Reachable.yes}))
  // Exactly one more: none for going offline, one for coming back.
  expect(callsOf(list)).toHaveLength(before + 1)
})

test('a list that was read before a change does not pass for a new one', async () => {
  const {go, idOf, service, teams, wait} = await openTeams()
  const teamID = idOf('lantern')
  // The held answer holds the list from before priya's change, and it arrives after the notice.
  // Were it taken for fresh, the subscription below would load nothing and the team would still
  // look closed.
  service.rules.hold(list, 5000, 1)
  await go(createGetTeams({forceReload: true}))
  await service.act('priya', 'zarnith.1.teams.teamSetSettings', {
    settings: {joinAs: TeamRole.reader, open: true},
    teamID,
  })
  await wait(6000)
  await go(createGetTeams({_subscribe: true}))
  expect(teams().teamMeta.get(teamID)?.isOpen).toBe(true)
})

test('somebody’s place in a tree of teams comes piece by piece', async () => {
  const {go, idOf, teams} = await openTeams()
  const teamID = idOf('lantern')
  await go(createLoadTeamTree({teamID, username: 'bob'}))
  // One entry each for the team and its two subteams. `expectedCount` tells when the pieces are
  // complete.
  expect(teams().teamMemberToTreeMemberships.get(teamID)?.get('bob')).toMatchObject({
    expectedCount: 3,
    memberships: [{teamName: 'lantern'}, {teamName: 'lantern.legal'}, {teamName: 'lantern.oncall'}],
  })
  expect(teams().treeLoaderTeamIDToSparseMemberInfos.get(teamID)?.get('bob')?.type).toBe('writer')
  expect(teams().teamMemberToLastActivity.get(teamID)?.get('bob')).toBeGreaterThan(0)
})

// Each row gives the distance from the loaded version and the loads it may cause: one step ahead
// loads once, the same version or an older one not at all.
test.each([
  ['newer', 1, 1],
  ['the same', 0, 0],
  ['older', -1, 0],
])('the roles are told to be %s', async (_age, step, loads) => {
  const {callsOf, service, teams, wait} = await openTeams()
  const count = () => callsOf('zarnith.1.teams.getTeamRoleMap').length
  // Calls made before the notice are left out of the count.
  const before = count()
  const newVersion = teams().teamRoleMap.loadedVersion + step
  service.world.push('zarnith.1.NotifyTeam.teamRoleMapChanged', {newVersion})
  await wait()
  expect(count() - before).toBe(loads)
})

test('an old answer about the roles does not replace a newer one', async () => {
  const {service, teams, wait} = await openTeams()
  const {world} = service
  service.rules.hold('zarnith.1.teams.getTeamRoleMap', 5000, 1)
  // The first notice starts the held call. After 100 ms the second raises the version again and is
  // answered straight away; 6000 ms then outlast the hold, and the older version must not win.
  for (const pause of [100, 6000]) {
    world.push('zarnith.1.NotifyTeam.teamRoleMapChanged', {newVersion: ++world.roleMapVersion})
    await wait(pause)
  }
  expect(teams().teamRoleMap.loadedVersion).toBe(world.roleMapVersion)
})
