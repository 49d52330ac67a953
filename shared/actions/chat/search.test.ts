/*
 * Tests the search in the inbox and the one inside a thread, and how a hit in the first leads to
 * the second. openSearch starts with the inbox search switched on and adds readers that look at
 * the state anew at each call. Delays and failures set on the service decide which answers come
 * late or not at all.
 */
import {openChat, wait} from '@/actions/chat/testing'
import {
  createInboxSearch,
  createInboxSearchSelect,
  createNavigateToInbox,
  createThreadSearch,
  createToggleInboxSearch,
  createToggleThreadSearch,
} from '@/constants/actions/chat'
import {createMobileAppState} from '@/constants/actions/config'
import {getSelectedConversation} from '@/constants/chat'
import {HiddenString} from '@/util/hidden-string'

const searchInbox = 'chat.1.local.searchInbox'
/**
 * Both kinds of search depend on this call, so a delay or failure set here affects either.
 */
const slowly = 'chat.1.remote.search'
const text = (value: string) => new HiddenString(value)

beforeEach(() => {
  jest.useFakeTimers()
})

const openSearch = async () => {
  const client = await openChat()
  const {chat, go} = client
  await go(createToggleInboxSearch({enabled: true}))
  const threadSearch = (conversationIDKey: string) => chat().threadSearchInfoMap.get(conversationIDKey)
  return {...client, names: () => chat().inboxSearch?.nameResults.map(({name}) => name), threadSearch}
}

test('a hit in the texts opens its thread with the same search', async () => {
  const {callsOf, chat, go, open, talkWith, threadSearch} = await openSearch()
  expect(chat().inboxSearch).toMatchObject({nameResultsUnread: true, textStatus: 'success'})
  const query = text('suitcase')
  await go(createInboxSearch({query}))
  // Switching the search on has already made the first call. An array in toMatchObject has to
  // agree in length, so a third call would fail the test as well.
  expect(callsOf(searchInbox)).toMatchObject([
    {opts: {maxNameConvs: 5}, query: ''},
    {opts: {maxBots: 10, maxConvsHit: 50, maxHits: 25, maxNameConvs: 7, maxTeams: 10}, query: 'suitcase'},
  ])
  const {id} = talkWith('kofi')
  const selectedIndex = chat().inboxSearch?.textResults.findIndex(hit => hit.conversationIDKey === id) ?? -1
  const select = () => go(createInboxSearchSelect({selectedIndex}))
  await select()
  expect(getSelectedConversation()).toBe(id)
  expect(threadSearch(id)).toMatchObject({status: 'done', visible: true})
  expect(chat().threadSearchQueryMap.get(id)).toEqual(query)
  const hits = threadSearch(id)?.hits
  expect(hits?.length).toBeGreaterThan(2)

  // The inbox search is still there on the way back, so the same hit can be chosen again and must
  // show the same hits in the thread.
  await go(createNavigateToInbox())
  await select()
  expect(threadSearch(id)).toMatchObject({hits, visible: true})

  await go(createNavigateToInbox())
  // Opened directly and not through a hit, the thread must not show its search.
  await open(id)
  expect(threadSearch(id)?.visible).toBe(false)
})

test('a hit among the names opens its conversation and ends the search', async () => {
  const {chat, go, names, talkWith} = await openSearch()
  await go(createInboxSearch({query: text('kofi')}))
  expect(names()?.[0]).toBe('kofi')
  // No index is given, and what opens is the first of the names found.
  await go(createInboxSearchSelect())
  expect(getSelectedConversation()).toBe(talkWith('kofi').id)
  expect(chat().inboxSearch).toBeUndefined()
})

test('what an earlier search finds late is left out', async () => {
  const {chat, go, names, service, talkWith, threadSearch} = await openSearch()
  const {delays} = service.rules
  const {id: conversationIDKey} = talkWith('kofi')
  const inThread = (query: string) => createThreadSearch({conversationIDKey, query: text(query)})
  // The searches for carol and suitcase answer after 500 ms, those for dave and bench after 1000.
  // At 500 ms the older answers are due while the newer searches still run, so both result lists
  // must be empty. At 1000 ms only names with dave appear.
  delays.set(slowly, 500)
  await go(createInboxSearch({query: text('carol')}), inThread('suitcase'))
  delays.set(slowly, 1000)
  await go(createInboxSearch({query: text('dave')}), inThread('bench'))
  await wait(500)
  expect(chat().inboxSearch).toMatchObject({nameStatus: 'inprogress', textResults: []})
  expect(threadSearch(conversationIDKey)).toMatchObject({hits: [], status: 'inprogress'})
  await wait(500)
  expect(names()).toEqual(['bob,dave', 'dave'])

  await go(createInboxSearch({query: text('carol')}))
  // Going to the background ends the search, and the answer due 1000 ms later must not revive it.
  await go(createMobileAppState({nextAppState: 'background'}))
  await wait(1000)
  expect(chat().inboxSearch).toBeUndefined()
})

test('a search that fails says so, one that the user ends does not', async () => {
  const {chat, go, service, store, talkWith, threadSearch} = await openSearch()
  const {id: conversationIDKey} = talkWith('kofi')
  const globalError = () => store.getState().config.globalError?.message
  const inThread = createThreadSearch({conversationIDKey, query: text('bench')})
  service.rules.fail(slowly, 'scgeneric', 'Broken', 1)
  await go(createInboxSearch({query: text('carol')}))
  expect(chat().inboxSearch).toMatchObject({botsStatus: 'error', nameStatus: 'error', textStatus: 'error'})

  await go(createToggleThreadSearch({conversationIDKey}), inThread)
  service.rules.delays.set(slowly, 1000)
  // The second toggle closes the thread search while its call is running. That is the user's own
  // doing, so the state returns to its beginning without an error.
  await go(inThread, createToggleThreadSearch({conversationIDKey}))
  await wait(1000)
  expect(threadSearch(conversationIDKey)).toEqual({hits: [], status: 'initial', visible: false})
  expect(globalError()).toBeUndefined()
  service.rules.fail(slowly, 'scgeneric', 'Broken', 1)
  await go(inThread)
  await wait(1000)
  // A real failure in a thread shows as hasFailed with the status 'done', unlike in the inbox,
  // where the statuses themselves become 'error'.
  expect(threadSearch(conversationIDKey)).toMatchObject({hasFailed: true, status: 'done'})
})
