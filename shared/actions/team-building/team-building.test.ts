/*
 * Covers the life of a search for people in chat and what it finds, through the real listeners and
 * a simulated service. The first test follows the picks as the search is finished, left or
 * covered. The others use openSearch to look at results, errors, paging and recommendations. Where
 * the order of answers matters, calls are held back and the fake clock is moved on.
 */
import {openChat, wait} from '@/actions/chat/testing'
import {createClearModals, createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {
  createAddUsersToTeamSoFar,
  createFetchUserRecs,
  createFinishedTeamBuilding,
  createSearch,
} from '@/constants/actions/team-building'
import {createOpenInviteLink} from '@/constants/actions/teams'
import type {ServiceId} from '@/constants/team-building'
import logger from '@/engine/logger'
import {getVisibleScreen} from '@/router-v2/navigation'

const bob = {id: 'bob', prettyName: 'Bob', serviceId: 'zarnith', serviceMap: {}, username: 'bob'} as const

beforeEach(() => jest.useFakeTimers())

// Each row names the screen that should be on view after the action. Finishing for another feature
// must leave this search where it is.
test.each([
  ['finished', createFinishedTeamBuilding({namespace: 'chat2', users: [bob]}), 'chatConversation'],
  [
    'finished in another feature',
    createFinishedTeamBuilding({namespace: 'people', users: [bob]}),
    'chatNewChat',
  ],
  ['left', createNavigateUp(), 'chatRoot'],
  [
    'covered by an invitation',
    createOpenInviteLink({inviteID: 'id', inviteKey: 'key'}),
    'teamInviteLinkJoin',
  ],
])('a search for people that is %s', async (_how, action, screen) => {
  const {chat, go} = await openChat()
  await go(
    createNavigateAppend({path: [{props: {namespace: 'chat2', title: 'New chat'}, selected: 'chatNewChat'}]})
  )
  await go(createAddUsersToTeamSoFar({namespace: 'chat2', users: [bob]}))
  await go(action)
  expect(getVisibleScreen()?.name).toBe(screen)
  // The invitation lies on top of the search, which is still open below it and keeps its one pick.
  const isOpen = ['chatNewChat', 'teamInviteLinkJoin'].includes(screen)
  expect(chat().teamBuilding.teamSoFar.size).toBe(isOpen ? 1 : 0)
  // This also closes a search that was covered. Once it is gone from the visible path, it is
  // cancelled and the picks go with it.
  await go(createClearModals())
  expect(chat().teamBuilding.teamSoFar.size).toBe(0)
})

const userSearch = 'zarnith.1.userSearch.userSearch'

/**
 * Adds shorthands for the chat2 search to the chat client. Results are kept by query and then by
 * service, so found gives undefined for a pair that was never answered.
 */
const openSearch = async () => {
  const client = await openChat()
  const state = () => client.chat().teamBuilding
  return {
    ...client,
    found: (query: string, service: ServiceId = 'zarnith') => state().searchResults.get(query)?.get(service),
    search: (query: string, service: ServiceId = 'zarnith', limit?: number) =>
      client.go(createSearch({includeContacts: true, limit, namespace: 'chat2', query, service})),
    state,
  }
}

// toMatchObject lets the found users have further fields but holds the list to the same length.
// The empty list for "nobody" therefore demands an answer with no one in it, not a missing one.
test.each<[string, ServiceId, object[]]>([
  [
    'okafor',
    'zarnith',
    [{id: 'bob', prettyName: 'Bob Okafor', serviceMap: {github: 'bokafor', zarnith: 'bob'}}],
  ],
  ['alice', 'github', [{id: 'alice@github'}, {id: 'alicemaps@github+alice', username: 'alicemaps'}]],
  [
    '+1 212 555 0142',
    'zarnith',
    [{id: '12125550142@phone', prettyName: '+1 212 555 0142', serviceMap: {zarnith: 'bob'}}],
  ],
  ['ann@x.org', 'zarnith', [{id: '[ann@x.org]@email', serviceId: 'email', serviceMap: {zarnith: ''}}]],
  ['nobody', 'reddit', []],
])('"%s" on %s', async (query, service, users) => {
  const {found, search} = await openSearch()
  // The query is sent with spaces around it and looked up without them, so it has to be trimmed
  // before the results are filed.
  await search(` ${query} `, service)
  expect(found(query, service)).toMatchObject(users)
})

test('a failed search is an error until the next one, and its query stays out of the log', async () => {
  const {found, search, service, state} = await openSearch()
  const log = jest.spyOn(logger, 'error')
  // The failure's text repeats the address on purpose, so that a log of the whole message would be
  // noticed below.
  service.rules.fail(userSearch, 'scapinetworkerror', 'GET /search?q=ann@x.org failed', 1)
  await search('ann@x.org')
  expect([state().error, found('ann@x.org')]).toEqual(['The search has failed. You are offline.', undefined])
  expect(log.mock.calls).toHaveLength(1)
  expect(log.mock.calls.flat().join()).not.toContain('ann@')
  await search('bob')
  expect(state().error).toBe('')
})

test('who was found by name stays when nobody can tell whose address it is', async () => {
  const {found, search, service, state} = await openSearch()
  const user = service.world.users.get('bob')
  // With the address as his full name, bob is found by name, and the same query also sets off the
  // look for an address.
  if (user) user.fullName = 'bob@x.org'
  service.rules.hold(userSearch, 500, 1)
  await search('bob@x.org')
  // The search by name is already under way and held for 500 ms, so this failure meets the second
  // call, the one for the address.
  service.rules.fail(userSearch, 'scgeneric', 'Busy', 1)
  await wait(1000)
  expect(found('bob@x.org')).toMatchObject([{id: 'bob'}])
  expect(state().error).toBe('The search has failed. Busy.')
})

// Two people for a limit of 2 fill the page, so there may be more. The same query with a limit of
// 100 does not fill it, and neither does the one match for "okafor".
test.each([
  ['a', 2, true],
  ['a', 100, false],
  ['okafor', undefined, false],
])('whether a search for "%s" that asked for %s people may find others', async (query, limit, hasMore) => {
  const {search, state} = await openSearch()
  await search(query, 'zarnith', limit)
  expect(state().hasMore).toBe(hasMore)
})

test('a short page that comes late leaves the longer one alone, and there is none beyond a hundred', async () => {
  const {callsOf, found, search, service} = await openSearch()
  // Only the first search is held. The one for 5 people is answered before it, and the late page
  // of 2 must not replace those 5.
  service.rules.hold(userSearch, 500, 1)
  await search('a', 'zarnith', 2)
  await search('a', 'zarnith', 5)
  await search('a', 'zarnith', 111)
  await wait(1000)
  expect(found('a')).toHaveLength(5)
  // Three searches were wished for, but the one for 111 people is over the limit and never reaches
  // the service.
  expect(callsOf(userSearch)).toHaveLength(2)
})

test('the recommendations are shown even when the contacts are not to be had', async () => {
  const {go, service, state} = await openSearch()
  // Only the contacts fail here, so bob has to come from the suggested people.
  service.rules.fail('zarnith.1.contacts.getContactsForUserRecommendations', 'scgeneric', 'no book', 1)
  await go(createFetchUserRecs({includeContacts: true, namespace: 'chat2'}))
  expect(state().userRecs?.map(({id}) => id)).toContain('bob')
  expect(state().error).toBe("Couldn't load all suggestions. No book.")
})
