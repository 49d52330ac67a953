/*
 * Runs chains of actions through the chat reducer and checks the two searches, the one over the
 * inbox and the one within a thread. The first test covers when results are accepted, how hits are
 * sorted and where the selection stops; the second covers how hits gather and which kinds of
 * navigation hide the search.
 */
import {
  createInboxSearch,
  createInboxSearchMoveSelectedIndex,
  createInboxSearchNameResults,
  createInboxSearchSelect,
  createInboxSearchStarted,
  createInboxSearchTextResult,
  createNavigateToThread,
  createSelectedConversation,
  createThreadSearchResults,
  createToggleInboxSearch,
  createToggleThreadSearch,
} from '@/constants/actions/chat'
import type {Action} from '@/util/action'
import {HiddenString} from '@/util/hidden-string'
import {conversationIDKey, reduce, text} from './testing'

const named = (name: string) => ({conversationIDKey: name, name, teamType: 'small' as const})
/**
 * Name results arrive as one complete list, and taking them ends the name search.
 */
const names = (...found: string[]) => createInboxSearchNameResults({results: found.map(named), unread: false})
/**
 * Text hits come one at a time, and the time decides their place in the list.
 */
const hit = (name: string, time: number) =>
  createInboxSearchTextResult({result: {...named(name), numHits: 1, query: 'hi', time}})
const open = createToggleInboxSearch({enabled: true})

test('results are taken while the inbox search runs, the newest first', () => {
  const query = createInboxSearch({query: new HiddenString('hi')})
  // Without the toggle there is no search to start, and none of these actions may create one.
  expect(
    reduce(undefined, query, createInboxSearchStarted(), names('a'), hit('a', 1)).inboxSearch
  ).toBeUndefined()

  // The early names come before the start, and the late ones after a and b have already set the
  // status to success, so both are dropped.
  const state = reduce(
    undefined,
    open,
    names('early'),
    createInboxSearchStarted(),
    names('a', 'b'),
    names('late')
  )
  expect(state.inboxSearch?.nameResults.map(({name}) => name)).toEqual(['a', 'b'])
  // The second hit for a replaces its first. The times are then a 4, b 3 and c 2, which gives the
  // expected order.
  const found = reduce(state, hit('a', 1), hit('b', 3), hit('c', 2), hit('a', 4))
  expect(found.inboxSearch?.textResults.map(({name}) => name)).toEqual(['a', 'b', 'c'])

  const move = (increment: boolean) => createInboxSearchMoveSelectedIndex({increment})
  // Two names and three texts make five rows, so index 4 is the last. A select without an index
  // changes nothing, and a move forward from the last row stays there.
  const last = reduce(
    found,
    createInboxSearchSelect({selectedIndex: 4}),
    createInboxSearchSelect(),
    move(true)
  )
  expect(last.inboxSearch?.selectedIndex).toBe(4)
  expect(reduce(last, move(false)).inboxSearch?.selectedIndex).toBe(3)
})

test('the search of a thread begins anew, and closes when another one is on view', () => {
  const toggle = (hide?: boolean) => createToggleThreadSearch({conversationIDKey, hide})
  const results = (clear: boolean, id: number) =>
    createThreadSearchResults({clear, conversationIDKey, messages: [text(id)]})
  const searchOf = (state: ReturnType<typeof reduce>) => state.threadSearchInfoMap.get(conversationIDKey)

  // Message 1 is added to an empty list, the clearing result replaces it with 2, and 3 is added
  // behind that.
  const state = reduce(undefined, toggle(false), results(false, 1), results(true, 2), results(false, 3))
  expect(searchOf(state)).toEqual({hits: [text(2), text(3)], status: 'initial', visible: true})
  // Showing a search that is already visible still empties its hits.
  expect(searchOf(reduce(state, toggle(false)))).toEqual({hits: [], status: 'initial', visible: true})
  // Without hide the visibility flips, here from shown to hidden.
  expect(searchOf(reduce(state, toggle()))?.visible).toBe(false)

  const isOpenAfter = (action: Action) => searchOf(reduce(state, action))?.visible
  expect(isOpenAfter(createNavigateToThread({conversationIDKey, reason: 'push'}))).toBe(true)
  // A reason that starts with inbox hides the search of the thread it leads to; push, above, does
  // not.
  expect(isOpenAfter(createNavigateToThread({conversationIDKey, reason: 'inboxSmall'}))).toBe(false)
  // Navigating to another thread isn't enough to close this search; that takes the selection on
  // the next line.
  expect(isOpenAfter(createNavigateToThread({conversationIDKey: 'beef', reason: 'justCreated'}))).toBe(true)
  expect(isOpenAfter(createSelectedConversation({conversationIDKey: 'beef'}))).toBe(false)
})
