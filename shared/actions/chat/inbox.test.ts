/*
 * Checks how the inbox loads, verifies its rows and recovers, on a simulated service and fake
 * timers. The tests bring rows into view, let time pass and compare the unbox requests that
 * reached the service with those expected. Other tests push layouts or failures from the service,
 * or reset and refresh the client, and look at the state that results.
 */
import {openChat, wait} from '@/actions/chat/testing'
import {createInboxRefresh, createMetaNeedsUpdating, createShowInfoPanel} from '@/constants/actions/chat'
import {createResetStore} from '@/constants/actions/common'
import {getSelectedConversation} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {ConversationErrorType} from '@/constants/protocol/chat1'
import {toUnverifiedItem} from '../../../service/chat/inbox-items'

const unbox = 'chat.1.local.requestInboxUnbox'

beforeEach(() => {
  jest.useFakeTimers()
})

/**
 * One expected request for each batch of keys: two lists give two requests, in that order.
 */
const about = (...batches: ReadonlyArray<ReadonlyArray<string>>) =>
  batches.map(keys => ({convIDs: keys.map(keyToConversationID)}))

const openInbox = async () => {
  const client = await openChat()
  const {callsOf, chat, go} = client
  // Opening the chat may have caused requests of its own. If there were 3, requests() leaves out
  // the first 3.
  const asked = callsOf(unbox).length
  return {
    ...client,
    /** What the service was asked to verify since then. */
    requests: () => callsOf(unbox).slice(asked),
    see: (conversationIDKeys: ReadonlyArray<string>) =>
      go(createMetaNeedsUpdating({conversationIDKeys, reason: 'untrusted inbox visible'})),
    // Equal states collapse into one, so ['trusted'] means that every key is verified. A key
    // without a meta would show as undefined.
    states: (keys: ReadonlyArray<string>) => [
      ...new Set(keys.map(key => chat().metaMap.get(key)?.trustedState)),
    ],
    // Newest first, and read from the state at the time of the call, so the keys have to be taken
    // before they are seen.
    untrusted: (count: number) =>
      [...chat().metaMap.values()]
        .filter(({trustedState}) => trustedState === 'untrusted')
        .sort((a, b) => b.timestamp - a.timestamp)
        .slice(0, count)
        .map(({conversationIDKey}) => conversationIDKey),
  }
}

test('the inbox comes at the start, and its rows are verified ten at a time as they come into view', async () => {
  const {callsOf, chat, requests, see, service, states, untrusted} = await openInbox()
  expect(callsOf('chat.1.local.requestInboxLayout')).toEqual([{reselectMode: 0}])
  expect(chat()).toMatchObject({inboxHasLoaded: true, trustedInboxHasLoaded: true})
  const {inboxLayout} = chat()
  // This layout is not valid JSON. The client has to keep the very object it had, hence toBe.
  service.world.push('chat.1.chatUi.chatInboxLayout', {layout: '{'})
  await wait()
  expect(chat().inboxLayout).toBe(inboxLayout)

  const keys = untrusted(25)
  await see(keys)
  // These 13 rows are waiting or requested already and must not be asked for twice. The 25 keys go
  // out as 10, 10 and 5, with 100 ms between batches.
  await see(keys.slice(12))
  await wait(99)
  expect(requests()).toEqual(about(keys.slice(0, 10)))
  await wait(1)
  expect(requests()).toHaveLength(2)
  await wait(100)
  expect(requests()).toEqual(about(keys.slice(0, 10), keys.slice(10, 20), keys.slice(20)))
  expect(states(keys)).toEqual(['trusted'])
  await see(keys)
  expect(requests()).toHaveLength(3)
})

test('what could not be verified is tried again at the next sight, and on the next connection', async () => {
  const {requests, see, service, states, untrusted} = await openInbox()
  const keys = untrusted(2)
  service.rules.fail(unbox, 'sctimeout', 'Too slow', 1)
  await see(keys)
  expect(states(keys)).toEqual(['requesting'])
  service.rules.answers.set(unbox, null)
  await see(keys)
  // The first request failed, so the second sight asks again. That one was accepted without a
  // result, so the third sight adds nothing.
  await see(keys)
  expect(requests()).toEqual(about(keys, keys))

  const [key = ''] = keys
  const conversation = service.world.chat.conversations.get(key)
  if (!conversation) throw new Error('unreachable')
  service.world.push('chat.1.chatUi.chatInboxFailed', {
    convID: keyToConversationID(key),
    error: {
      message: 'Try again',
      remoteConv: toUnverifiedItem(service.world, conversation, 'alice'),
      typ: ConversationErrorType.transient,
    },
  })
  await wait()
  // Only the key reported as failed is asked for again; the other still awaits its result.
  await see(keys)
  expect(requests()).toEqual(about(keys, keys, [key]))

  service.rules.answers.clear()
  // With the answers back to normal, the new connection alone gets both rows verified, without
  // another sight of them.
  service.drop()
  await wait(3000)
  expect(states(keys)).toEqual(['trusted'])
})

test('the next account is not asked for the rows of the last one', async () => {
  const {go, requests, see, untrusted} = await openInbox()
  await see(untrusted(25))
  await go(createResetStore())
  // Long enough for the two batches still queued at the reset, 100 ms apart, to show up if they
  // had been kept.
  await wait(1000)
  expect(requests()).toHaveLength(1)
})

test('an inbox that begins anew brings the open thread back, below a modal too', async () => {
  const {chat, go, open, talkWith} = await openInbox()
  const {id} = talkWith('bob')
  await open(id)
  const ordinals = chat().messageOrdinals.get(id)
  // Without this, two empty lists would pass as a thread that was brought back.
  expect(ordinals?.length).toBeGreaterThan(0)
  await go(createShowInfoPanel({conversationIDKey: id, show: true}))
  await go(createInboxRefresh({reason: 'inboxSyncedClear'}))
  expect(chat().messageOrdinals.get(id)).toEqual(ordinals)
  expect(chat().metaMap.size).toBeGreaterThan(25)
})

test.each([
  ['the conversation on view', true],
  ['another conversation', false],
])('the service proposes a new one for %s', async (_which, isOpen) => {
  const {chat, open, service, talkWith} = await openInbox()
  const {id} = talkWith('bob')
  await open(id)
  // Only the old conversation is named, with none to follow it. The selection is given up if it is
  // that one, and stays as it is otherwise.
  const reselectInfo = {oldConvID: isOpen ? id : talkWith('carol').id}
  const layout = JSON.stringify({...chat().inboxLayout, reselectInfo})
  service.world.push('chat.1.chatUi.chatInboxLayout', {layout})
  await wait()
  expect(getSelectedConversation()).toBe(isOpen ? 'EMPTY' : id)
})
