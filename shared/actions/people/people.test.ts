/*
 * Runs the People feed against the simulated service, and checks which kinds of items end up as
 * new or old. Held and delayed calls bring answers in an awkward order, while changes made
 * directly at the service show whether the feed reloads by itself.
 */
import {openTeams} from '@/actions/teams/testing'
import {createDismissAnnouncement, createGetPeopleData, createSkipTodo} from '@/constants/actions/people'
import {createSwitchTab} from '@/constants/actions/route-tree'
import {createEditEmail} from '@/constants/actions/settings'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {noteFollow} from '../../../service/people/state'

beforeEach(() => jest.useFakeTimers())

const load = createGetPeopleData({markViewed: false, numFollowSuggestionsWanted: 10})

const openFeed = async () => {
  const client = await openTeams()
  await client.go(createSwitchTab({tab: 'tabs.peopleTab'}), load)
  const kinds = (list: 'newItems' | 'oldItems') =>
    client.state().people[list].map(item => (item.type === 'todo' ? item.todoType : item.type))
  return {...client, kinds}
}

test('news are new until the tab has been left, and todos for good', async () => {
  const {go, kinds, service, wait} = await openFeed()
  noteFollow(service.world, 'alice', 'oskar')
  await wait()
  expect(kinds('newItems')).toEqual(['follow', 'addPhoneNumber'])
  await go(createSwitchTab({tab: 'tabs.chatTab'}), load)
  expect(kinds('newItems')).toEqual(['addPhoneNumber'])
})

test('an announcement stays away, however long its dismissal takes', async () => {
  const {go, kinds, service, wait} = await openFeed()
  expect(kinds('oldItems')).toContain('announcement')
  service.rules.delays.set('zarnith.1.home.homeDismissAnnouncement', 1000)
  await go(createDismissAnnouncement({id: 1}))
  await wait(2000)
  expect(kinds('oldItems')).not.toContain('announcement')
})

test('a late answer doesn’t bring back a skipped todo', async () => {
  const {go, kinds, service, wait} = await openFeed()
  service.rules.hold('zarnith.1.home.homeGetScreen', 1000, 1)
  await go(load, createSkipTodo({type: 'addPhoneNumber'}))
  await wait(2000)
  expect(kinds('newItems')).not.toContain('addPhoneNumber')
})

test('a todo goes once it is done', async () => {
  const {go, kinds, service, wait} = await openFeed()
  service.world.teams.clear()
  await go(load)
  expect(kinds('newItems')).toContain('team')
  await service.act('alice', 'zarnith.1.teams.teamCreateFancy', {
    teamInfo: {
      avatar: null,
      description: '',
      joinSubteam: false,
      name: 'rowers',
      openSettings: {joinAs: TeamRole.reader, open: false},
      profileShowcase: false,
      users: [],
    },
  })
  // No load is asked for here. The feed has to follow the change at the service on its own.
  await wait()
  expect(kinds('newItems')).not.toContain('team')
})

test('the user is sent to the inbox only for a link that was sent', async () => {
  const {go, service, state} = await openFeed()
  const email = 'new@post.invalid'
  await service.act('alice', 'zarnith.1.emails.addEmail', {email, visibility: 0})
  // The first try is refused and must lead to an error without a hint about the inbox. The second
  // one goes through, which shows that the hint does appear after a success.
  service.rules.fail('zarnith.1.emails.sendVerificationEmail', 'scgeneric', 'No.', 1)
  await go(createEditEmail({email, verify: true}))
  expect(state().people.resentEmail).toBe('')
  expect(state().config.globalError).toBeDefined()
  await go(createEditEmail({email, verify: true}))
  expect(state().people.resentEmail).toBe(email)
})
