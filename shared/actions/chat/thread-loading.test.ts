/*
 * Drives the thread loading of the chat through store actions and checks both the calls that reach
 * the service and the messages that end up in the store. A test opens a talk, has the service
 * delay, fail or lose a call where needed, dispatches what the user would do, and reads the
 * ordinals held for the thread. The timers are fake, so later answers and reconnects come while a
 * test waits. Since ordinals count up from 1 without gaps, a hole, a mixture of two loads or a
 * wrong page shows as a difference from a plain range.
 */
import {openChat, openChatWith, wait} from '@/actions/chat/testing'
import {
  createJumpToRecent,
  createLoadMessagesCentered,
  createLoadOlderMessagesDueToScroll,
  createMarkInitiallyLoadedThreadAsRead,
  createNavigateToThread,
  createShowInfoPanel,
} from '@/constants/actions/chat'
import {createChangedFocus} from '@/constants/actions/config'
import {createNavigateUp, createSwitchTab} from '@/constants/actions/route-tree'
import {getSelectedConversation} from '@/constants/chat'
import {GetThreadReason, UIChatThreadStatusTyp} from '@/constants/protocol/chat1'
import type {Action} from '@/util/action'
import {handlers} from '../../../service/areas'
import {toUIMessage} from '../../../service/chat/messages'

/**
 * One name serves to look up the recorded calls, to delay or fail the call, and to replace its
 * handler.
 */
const getThread = 'chat.1.local.getThreadNonblock'

beforeEach(() => {
  jest.useFakeTimers()
})
// One test replaces a handler in an object that all tests share, and without this the tests after
// it would get its two-message page.
afterEach(() => {
  jest.restoreAllMocks()
})

/** It has hundreds of messages. */
const openLongTalk = () => openChatWith('kofi')

/**
 * Both ends are included: range(91, 110) has 20 numbers.
 */
const range = (from: number, to: number) => Array.from({length: to - from + 1}, (_, i) => from + i)

test('a thread opens at its newest messages, which are read then, and goes on as the user scrolls', async () => {
  const {callsOf, chat, conversationID, go, id, messages, open, ordinals, says} = await openLongTalk()
  await says('kofi', 'Are you there?')
  // Taken after the new message has come, so this is also the ID of the newest, and so far only
  // unread, message.
  const last = messages.length
  await open(id)
  const pages = () => callsOf(getThread)
  expect(pages()).toMatchObject([
    {
      pagination: {last: false, next: '', num: 20, previous: ''},
      query: {messageIDControl: null, messageTypes: [1, 2, 5, 7, 9, 10, 11, 12, 14, 15, 17, 18]},
      reason: GetThreadReason.general,
    },
  ])
  // The first page has 20 messages, from last - 19 up to last.
  expect(ordinals()).toEqual(range(last - 19, last))
  expect(chat().orangeLineMap.get(id)).toBe(last)
  expect(chat().threadLoadStatus.get(id)?.typ).toBe(UIChatThreadStatusTyp.validated)
  expect(callsOf('chat.1.local.markAsReadLocal')).toContainEqual({
    conversationID,
    forceUnread: false,
    msgID: last,
  })

  const older = () => go(createLoadOlderMessagesDueToScroll({conversationIDKey: id}))
  await older()
  // Going on needs the cursor of the page before, and asks for 100 messages instead of 20.
  expect(pages().at(-1)).toMatchObject({pagination: {next: 'deadbeef', num: 100}})
  // 20 messages from the first page and 100 from this one make 120, hence last - 119.
  expect(ordinals()).toEqual(range(last - 119, last))
  for (let i = 0; i < 5; i++) await older()
  expect(ordinals()[0]).toBe(1)
  // Six scrolls lead to only four calls after the first load: once message 1 is held, scrolling on
  // asks for nothing.
  expect(pages()).toHaveLength(5)
})

test('a thread around an older message stays there until the user jumps to the newest', async () => {
  const {chat, go, id, messages, open, ordinals, says, talk, talkWith} = await openLongTalk()
  await open(id)
  await go(createLoadMessagesCentered({conversationIDKey: id, highlightMode: 'always', messageID: 100}))
  // Twenty messages around 100: nine before it, itself, and ten after it.
  const around = range(91, 110)
  expect(ordinals()).toEqual(around)
  expect(chat().messageCenterOrdinals.get(id)).toEqual({highlightMode: 'always', ordinal: 100})
  await open(talkWith('bob').id)
  await go(createNavigateUp())
  await says('kofi', 'And?')
  await go(createMarkInitiallyLoadedThreadAsRead({conversationIDKey: id}))
  // The message that has just come is not among those on view, so the read mark must stay one
  // below it.
  expect(talk.views.get('alice')?.read).toBe(messages.length - 1)
  expect(ordinals()).toEqual(around)
  // As long as this is false, new messages are not added to the thread, as they would follow 110
  // with a gap between.
  expect(chat().containsLatestMessageMap.get(id)).toBe(false)

  await go(createJumpToRecent({conversationIDKey: id}))
  expect(ordinals()).toEqual(range(messages.length - 19, messages.length))
  // Now the thread reaches the newest message again, so what comes in is appended.
  await says('kofi', 'Hello?')
  expect(ordinals().at(-1)).toBe(messages.length)
})

test('a page that is lost on its way leaves no hole', async () => {
  const {go, id, messages, open, ordinals, service} = await openLongTalk()
  const older = () => go(createLoadOlderMessagesDueToScroll({conversationIDKey: id}))
  await open(id)
  // The delay holds the answer back long enough for the connection to drop before it arrives.
  service.rules.delays.set(getThread, 1)
  await older()
  service.rules.delays.clear()
  service.drop()
  // Leaves time for the connection to come back.
  await wait(3000)
  await older()
  await older()
  // The lost page counts for nothing: 20 messages and two pages of 100 make 220. Had the cursor
  // moved on with the lost request, 100 messages would be absent in the middle.
  expect(ordinals()).toEqual(range(messages.length - 219, messages.length))
})

test('what an earlier load still brings does not mix with a later one', async () => {
  const {go, id, open, ordinals, service} = await openLongTalk()
  const {delays} = service.rules
  // Holds back only the remote part of the first load, which is therefore still under way when the
  // second one begins.
  delays.set('chat.1.remote.getThreadRemote', 500)
  await open(id)
  // The centered load must not be held up as well, or it would not be the one that finishes first.
  delays.clear()
  await go(createLoadMessagesCentered({conversationIDKey: id, highlightMode: 'flash', messageID: 100}))
  // By now the remote answer to the first load has come, and its newest messages must not join the
  // older ones on view.
  await wait(500)
  expect(ordinals()).toEqual(range(91, 110))
})

test('an empty page does not use up what the next one replaces', async () => {
  const {chat, go, id, messages, open, ordinals, service, talk} = await openLongTalk()
  await open(id)
  const page = messages.slice(0, 2).map(message => toUIMessage(service.world, talk, message, 'alice'))
  const {server, validated, validating} = UIChatThreadStatusTyp
  // The cached thread is empty and the full one has two messages. The statuses come out of order,
  // with validating after validated.
  jest.spyOn(handlers, getThread).mockImplementation((_params, _world, {tell}) => {
    tell('chat.1.chatUi.chatThreadCached', {thread: JSON.stringify({messages: []})})
    tell('chat.1.chatUi.chatThreadFull', {thread: JSON.stringify({messages: page})})
    for (const typ of [server, validated, validating]) tell('chat.1.chatUi.chatThreadStatus', {status: {typ}})
    return {offline: true}
  })
  await go(createJumpToRecent({conversationIDKey: id}))
  // The jump replaces the 20 messages held before. If the empty page used up that replacement,
  // they would still stand beside 1 and 2.
  expect(ordinals()).toEqual([1, 2])
  expect(chat().moreToLoadMap.get(id)).toBe(true)
  // The late validating does not take the thread back from validated.
  expect(chat().threadLoadStatus.get(id)).toEqual({typ: validated})
  expect(chat().metaMap.get(id)?.offline).toBe(true)
})

// The same call fails in both cases, so the status alone decides whether the conversation stays
// selected.
test.each([
  ['scchatnotinteam', 'the inbox', true],
  ['scteamreaderror', 'the thread', false],
] as const)('a load that fails with %s leaves the user at %s', async (status, _where, isThrownOut) => {
  const {id, open, service} = await openLongTalk()
  service.rules.fail(getThread, status, 'Not for you', 1)
  await open(id)
  expect(getSelectedConversation()).toBe(isThrownOut ? 'EMPTY' : id)
})

test('a thread that only this device could give says so, and not that it goes on loading', async () => {
  const {chat, id, open, ordinals, service} = await openLongTalk()
  // Only the remote call fails, so the messages can still come from what the device holds.
  service.rules.fail('chat.1.remote.getThreadRemote', 'scgeneric', 'Away', 1)
  await open(id)
  // What else comes of the conversation doesn't know.
  await wait(1000)
  expect(ordinals()).toHaveLength(20)
  expect(chat().metaMap.get(id)?.offline).toBe(true)
  // Neither validated, which would claim too much, nor a status that shows the load as still going
  // on.
  expect(chat().threadLoadStatus.get(id)).toEqual({typ: UIChatThreadStatusTyp.none})
})

test('a thread that could not be loaded comes with the next connection', async () => {
  const {id, open, ordinals, service} = await openLongTalk()
  // The failure is good for one call, so the load after the reconnect succeeds.
  service.rules.fail(getThread, 'scgeneric', 'Broken', 1)
  await open(id)
  expect(ordinals()).toEqual([])
  // A new connection forgets which threads are loaded and loads the open one if it needs it,
  // without any action by the user.
  service.drop()
  await wait(3000)
  expect(ordinals()).toHaveLength(20)
})

// The body of a notification is passed on as a known remote. A message to highlight turns the load
// into a centered one, which has a pivot instead of pagination and goes out with the general
// reason, whatever reason the navigation had.
test.each<[string, Action, object]>([
  [
    'a notification',
    createNavigateToThread({conversationIDKey: 'ab', pushBody: 'secret', reason: 'push'}),
    {knownRemotes: ['secret'], reason: GetThreadReason.push},
  ],
  [
    'a link to a message',
    createNavigateToThread({conversationIDKey: 'ab', highlightMessageID: 7, reason: 'previewResolved'}),
    {
      pagination: null,
      query: {messageIDControl: {mode: 2, num: 20, pivot: 7}},
      reason: GetThreadReason.general,
    },
  ],
])('the service learns of %s', async (_what, action, expected) => {
  const {callsOf, go} = await openChat()
  await go(action)
  expect(callsOf(getThread)[0]).toMatchObject(expected)
})

test('whoever reads further up stays there when the thread is loaded again', async () => {
  const {chat, does, go, id, messages, open, ordinals} = await openLongTalk()
  // Regaining the focus is what makes the open thread load again.
  const comeBack = () => go(createChangedFocus({appFocused: false}), createChangedFocus({appFocused: true}))
  await open(id)
  const older = createLoadOlderMessagesDueToScroll({conversationIDKey: id})
  await go(older)
  const held = ordinals()
  await comeBack()
  // Compares identity, not content: a reload that brings nothing new must leave the very same list
  // in the store.
  expect(ordinals()).toBe(held)
  await go(older)
  const {length} = messages
  // The reload has not reset the cursor to the first page either: 20 + 100 + 100 messages are
  // held.
  expect(ordinals()).toEqual(range(length - 219, length))

  await go(createLoadMessagesCentered({conversationIDKey: id, highlightMode: 'flash', messageID: 100}))
  await does('kofi', 'postTextNonblock', {body: 'And?'})
  // Selecting the chat tab again reloads the thread too. It keeps its place around message 100,
  // although a newer message has been posted.
  await go(createSwitchTab({tab: 'tabs.fsTab'}))
  await go(createSwitchTab({tab: 'tabs.chatTab'}))
  expect(ordinals()).toEqual(range(91, 110))
  expect(chat().containsLatestMessageMap.get(id)).toBe(false)
})

test('a notification that leads to the chat tab loads its thread once', async () => {
  const {callsOf, go, id} = await openLongTalk()
  await go(createSwitchTab({tab: 'tabs.fsTab'}))
  await go(createNavigateToThread({conversationIDKey: id, pushBody: 'secret', reason: 'push'}))
  // Both the notification and the tab ask for a load. The tab's gives way to the one already
  // begun, as only that one knows the pushed message.
  expect(callsOf(getThread)).toMatchObject([{knownRemotes: ['secret'], reason: GetThreadReason.push}])
})

test('the open thread is loaded again when the app comes back, but not below a modal', async () => {
  const {callsOf, go, id, open} = await openLongTalk()
  await open(id)
  await go(createChangedFocus({appFocused: false}), createChangedFocus({appFocused: true}))
  expect(callsOf(getThread)).toHaveLength(2)
  expect(callsOf(getThread)[1]).toMatchObject({reason: GetThreadReason.foreground})

  await go(createShowInfoPanel({conversationIDKey: id, show: true}))
  await go(createChangedFocus({appFocused: false}), createChangedFocus({appFocused: true}))
  // The info panel is a modal and messages are on view, so the reload waits rather than replace
  // what the modal may show.
  expect(callsOf(getThread)).toHaveLength(2)
  await go(createShowInfoPanel({conversationIDKey: id, show: false}))
  // Closing the panel lets the waiting reload go ahead, without another change of focus.
  expect(callsOf(getThread)).toHaveLength(3)
})
