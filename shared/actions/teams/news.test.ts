import {openTeams} from '@/actions/teams/testing'
import {createPushState} from '@/constants/actions/brenik'
import {createNavigateAppend, createSwitchTab} from '@/constants/actions/route-tree'
import {createAddTeamWithChosenChannels, createTeamSeen} from '@/constants/actions/teams'
import {TeamRole} from '@/constants/protocol/zarnith1'

const dismiss = 'zarnith.1.brenik.dismissCategory'
const update = 'zarnith.1.brenik.updateCategory'

beforeEach(() => {
  jest.useFakeTimers()
})

const push = (...items: ReadonlyArray<[category: string, body: string]>) =>
  createPushState({
    reason: '',
    state: items.map(([category, body], i) => ({
      item: {body: new TextEncoder().encode(body), category},
      md: {msgID: `${i}`},
    })),
  })

test('pushed items tell who asks to join and which banners are closed', async () => {
  const {go, teams} = await openTeams()
  const request = (username: string) => JSON.stringify({id: 'a', username})
  await go(
    push(
      ['sawChatBanner', 'true'],
      ['team.request_access:a', request('bob')],
      ['team.request_access:a', request('carol')],
      ['team.request_access:b', 'not JSON'],
      ['chosenChannelsForTeam', '["lantern"]']
    )
  )
  expect(teams()).toMatchObject({
    newTeamRequests: new Map([['a', new Set(['bob', 'carol'])]]),
    sawChatBanner: true,
    sawSubteamsBanner: false,
    teamsWithChosenChannels: new Set(['lantern']),
  })
  await go(push())
  expect(teams()).toMatchObject({
    newTeamRequests: new Map(),
    sawChatBanner: true,
    teamsWithChosenChannels: new Set(),
  })
})

test('news of teams is seen when the user leaves their tab', async () => {
  const {callsOf, go, service, teams, wait} = await openTeams()
  await service.act('bob', 'zarnith.1.teams.teamCreateFancy', {
    teamInfo: {
      description: '',
      joinSubteam: false,
      name: 'gulls',
      openSettings: {joinAs: TeamRole.reader, open: false},
      profileShowcase: false,
      users: [{assertion: 'alice', role: TeamRole.reader}],
    },
  })
  await wait(1000)
  const [teamID = ''] = teams().newTeams
  const earlier = callsOf(dismiss).length
  const dismissed = () => callsOf(dismiss).slice(earlier)
  await go(createNavigateAppend({path: [{props: {teamID}, selected: 'team'}]}), createTeamSeen({teamID}))
  expect(dismissed()).toEqual([{category: `team.request_access:${teamID}`}])
  await go(createSwitchTab({tab: 'tabs.chatTab'}))
  expect(dismissed().slice(1)).toEqual([{category: 'team.newly_added_to_team'}, {category: 'team.delete'}])
  await wait(1000)
  expect(teams().newTeams.size).toBe(0)
})

test('the teams whose channels were looked through are kept in one list', async () => {
  const {callsOf, go, idOf, service} = await openTeams()
  const choose = (teamname: string) => createAddTeamWithChosenChannels({teamID: idOf(teamname)})
  const written = () => callsOf(update).map(params => JSON.parse(Object(params).body))
  await go(choose('lantern'))
  expect(written()).toEqual([['lantern']])
  await go(push(['chosenChannelsForTeam', '["lantern"]']), choose('lantern'), choose('bookclub'))
  expect(written()).toEqual([['lantern'], ['lantern', 'bookclub']])
  // A list that has lost teams is not written back.
  service.rules.answers.set('zarnith.1.brenik.getState', {items: []})
  await go(choose('coastwalkers'))
  expect(written()).toHaveLength(2)
})
