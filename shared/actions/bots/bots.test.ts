/*
 * Tests the paging of the bot directory and the combined search. The first test mixes reads and
 * pushes of pages and follows the progress in the chat state; the second lets one of the two
 * searches fail.
 */
import {openChat, wait} from '@/actions/chat/testing'
import {createGetFeaturedBots, createSearchFeaturedAndUsers} from '@/constants/actions/bots'
import {createLoadNextBotPage} from '@/constants/actions/chat'

beforeEach(() => {
  jest.useFakeTimers()
})

test('the directory ends with its first short page, whatever is read or pushed again', async () => {
  const {chat, go, service} = await openChat()
  const {world} = service
  // One bot is copied under 200 names, exactly two pages of 100, so the first short page is the
  // empty third one.
  world.bots = world.bots
    .slice(0, 1)
    .flatMap(bot => Array.from({length: 200}, (_, n) => ({...bot, botUsername: `bot${n}`})))
  const progress = () => [chat().featuredBotsMap.size, chat().featuredBotsPage, chat().featuredBotsLoaded]
  const next = () => go(createLoadNextBotPage({pageSize: 100}))
  const push = (offset: number, limit: number) => {
    world.push('zarnith.1.NotifyFeaturedBots.featuredBotsUpdate', {
      bots: world.bots.slice(offset, offset + limit),
      limit,
      offset,
    })
    return wait()
  }
  await go(createGetFeaturedBots())
  // A limit of 10 isn't the page size, so the page number stays, and 20 + 10 lies within the 100
  // known bots.
  await push(20, 10)
  expect(progress()).toEqual([100, 0, false])
  await next()
  expect(progress()).toEqual([200, 1, false])
  await push(100, 100)
  await next()
  expect(progress()).toEqual([200, 2, true])
  // Reading the first page again is full, but must not undo the known end.
  await go(createGetFeaturedBots())
  await push(100, 100)
  expect(progress()).toEqual([200, 2, true])
})

// Each row names the search that fails and the half that must remain; toEqual ignores the
// undefined one.
test.each([
  ['zarnith.1.userSearch.userSearch', {bots: [expect.objectContaining({botUsername: 'pollbot'})]}],
  ['zarnith.1.featuredBot.search', {users: ['pollbot']}],
])('a search keeps its other half when %s fails', async (method, results) => {
  const {chat, go, service} = await openChat()
  service.rules.fail(method, 'scapinetworkerror', 'No network', 1)
  await go(createSearchFeaturedAndUsers({query: 'pollb'}))
  expect(chat().botSearchResults.get('pollb')).toEqual(results)
})
