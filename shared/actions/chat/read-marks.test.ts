/*
 * Tests how far a conversation counts as read while the user comes, goes and marks messages as
 * unread. Two things are compared: read(), which is how far the service has alice's reading, and
 * orangeLineMap, where the app keeps the first unread message. Message IDs count up from 1 here,
 * so messages.length is also the ID of the newest message. That list grows as people write, which
 * is why it is read anew in each expectation.
 */
import {openChatWith, wait} from '@/actions/chat/testing'
import {
  createClearMetas,
  createMarkAsUnread,
  createMarkTeamAsRead,
  createShowInfoPanel,
} from '@/constants/actions/chat'
import {createResetStore} from '@/constants/actions/common'
import {createChangedFocus} from '@/constants/actions/config'
import {createNavigateAppend, createNavigateUp} from '@/constants/actions/route-tree'
import {viewOf} from '../../../service/chat/state'

beforeEach(() => {
  jest.useFakeTimers()
})

/**
 * The profile is put on top of the open thread, and one createNavigateUp takes it away again.
 */
const showProfile = createNavigateAppend({path: [{props: {username: 'bob'}, selected: 'profile'}]})

/**
 * read is a function because the service's view changes during a test. It gives 0 as long as alice
 * has no view of the talk.
 */
const openTalk = async (person = 'bob') => {
  const client = await openChatWith(person)
  return {...client, read: () => client.talk.views.get('alice')?.read ?? 0}
}

test('what comes while the user looks elsewhere is read when the thread is on view again', async () => {
  const {chat, go, id, messages, open, read, says} = await openTalk()
  await open(id)
  await says('bob', 'one')
  expect(read()).toBe(messages.length)

  await go(createChangedFocus({appFocused: false}))
  // If 'two' is message 6, the mark stays at 5 while the app is out of focus. With the focus it
  // moves to 6, and the line stands at 6, the first message that was missed.
  await says('bob', 'two')
  expect(read()).toBe(messages.length - 1)
  await go(createChangedFocus({appFocused: true}))
  expect(read()).toBe(messages.length)
  expect(chat().orangeLineMap.get(id)).toBe(messages.length)

  // The info panel, and the profile after it, hide the thread without closing it, so the mark has
  // to wait in the same way.
  await go(createShowInfoPanel({conversationIDKey: id, show: true}))
  await says('bob', 'three')
  expect(read()).toBe(messages.length - 1)
  await go(createShowInfoPanel({conversationIDKey: id, show: false}))
  expect(read()).toBe(messages.length)

  await go(showProfile)
  await says('bob', 'four')
  expect(read()).toBe(messages.length - 1)
  await go(createNavigateUp())
  expect(read()).toBe(messages.length)
})

test.each([0, 1])(
  'where the unread messages begin is known once the record is there (%i of them)',
  async unread => {
    const {chat, go, id, messages, open, read, service, talk} = await openTalk()
    // With ten messages and one unread, before is 9 and the line belongs at 10. With none unread,
    // before is 10 and there is to be no line.
    const before = messages.length - unread
    viewOf(talk, 'alice').read = before
    service.rules.delays.set('chat.1.local.requestInboxUnbox', 1000)
    // With the records gone, opening the thread has to wait a second for a new one. Halfway
    // through, nothing may be marked as read, since the place of the line isn't known yet.
    await go(createClearMetas())
    await open(id)
    await wait(500)
    expect(read()).toBe(before)
    await wait(500)
    expect(chat().orangeLineMap.get(id)).toBe(unread > 0 ? before + 1 : undefined)
    expect(read()).toBe(messages.length)
  }
)

test('a message marked as unread stays so until the thread is opened anew or goes on', async () => {
  const {chat, go, id, messages, open, read, says} = await openTalk()
  await open(id)
  const line = messages.length
  // readMsgID names the first message to be unread, so the service's mark falls back to the one
  // before it, line - 1.
  const mark = createMarkAsUnread({conversationIDKey: id, readMsgID: line})
  await go(mark)
  // Each pair leaves the thread and comes back to it. The profile comes twice, which would show a
  // mark that outlives only the first return.
  for (const [leave, comeBack] of [
    [createChangedFocus({appFocused: false}), createChangedFocus({appFocused: true})],
    [showProfile, createNavigateUp()],
    [showProfile, createNavigateUp()],
  ] as const) {
    await go(leave)
    await go(comeBack)
    expect(read()).toBe(line - 1)
    expect(chat().orangeLineMap.get(id)).toBe(line)
  }
  // Nothing lies on top of the thread now, so this leaves the thread itself, and opening it again
  // counts as reading.
  await go(createNavigateUp())
  await open(id)
  expect(read()).toBe(line)

  await go(mark)
  // A new message that arrives while the thread is on view ends the mark, and everything is read
  // up to it.
  await says('bob', 'one')
  expect(read()).toBe(messages.length)
})

test('a message marked as unread stays so, even above one that could not be sent', async () => {
  const {chat, go, id, messages, open, read, says, service} = await openTalk()
  await open(id)
  await says('bob', 'one')
  await says('bob', 'two')
  service.rules.fail('chat.1.remote.postRemote', 'sctimeout', 'Too slow', 1)
  await says('alice', 'three')
  // The text that failed stays at the end of the thread but isn't among the service's messages, so
  // the last ordinal isn't that of the newest message.
  expect(chat().messageOrdinals.get(id)?.at(-1)).not.toBe(messages.length)

  const line = messages.length
  await go(createShowInfoPanel({conversationIDKey: id, show: true}))
  await go(createMarkAsUnread({conversationIDKey: id, readMsgID: line}))
  await go(createShowInfoPanel({conversationIDKey: id, show: false}))
  expect(read()).toBe(line - 1)
  expect(chat().orangeLineMap.get(id)).toBe(line)
})

test('a conversation that was never opened becomes unread from its newest message on', async () => {
  const {callsOf, chat, go, id, messages, read} = await openTalk()
  await go(createMarkAsUnread({conversationIDKey: id, readMsgID: null}))
  // Nothing is loaded, so the app asks once for a page of two: the newest message and the one
  // before it, where reading is to end.
  expect(callsOf('chat.1.local.getThreadNonblock')).toMatchObject([{pagination: {num: 2}}])
  expect(read()).toBe(messages.length - 1)
  expect(chat().orangeLineMap.get(id)).toBe(messages.length)
})

test('the only message of a conversation becomes unread, too, in the inbox and on view', async () => {
  const {go, id, messages, open, read, talk} = await openTalk('nils')
  expect(messages).toHaveLength(1)
  viewOf(talk, 'alice').read = 1
  await go(createMarkAsUnread({conversationIDKey: id, readMsgID: null}))
  // No message comes before number 1, so the mark goes to 1 - 1 = 0.
  expect(read()).toBe(0)
  await open(id)
  expect(read()).toBe(1)
  await go(createMarkAsUnread({conversationIDKey: id, readMsgID: 1}))
  expect(read()).toBe(0)
})

test('a whole team is read at once', async () => {
  const {callsOf, go} = await openTalk()
  await go(createMarkTeamAsRead({teamID: '0aff24'}))
  // Every two hex digits of the team's ID become one byte.
  expect(callsOf('chat.1.local.markTLFAsReadLocal')).toEqual([{tlfID: Uint8Array.of(0x0a, 0xff, 0x24)}])
})

test('the user is told of a mark that the service refuses', async () => {
  const {chat, go, id, service, store} = await openTalk()
  service.rules.fail('chat.1.local.markAsReadLocal', 'scgeneric', 'Busy', 1)
  await go(createMarkAsUnread({conversationIDKey: id, readMsgID: null}))
  // The refusal is shown in the conversation, and the mark that the app had already made is taken
  // back.
  expect(chat().commandStatusMap.get(id)?.displayText).toBe('Failed to mark as unread. Busy.')
  expect(chat().markedAsUnreadMap.has(id)).toBe(false)

  service.rules.fail('chat.1.local.markTLFAsReadLocal', 'scgeneric', 'Still busy', 1)
  await go(createMarkTeamAsRead({teamID: '0aff24'}))
  // A team has no single thread to show the failure in, so it becomes the global error.
  expect(store.getState().config.globalError?.message).toContain('Still busy')
})

test('what one user marks as unread is not marked for the next', async () => {
  const {callsOf, go, id} = await openTalk()
  // The reset comes while the mark still waits for its page of messages, so the call that would
  // follow must not be made for the next user.
  await go(createMarkAsUnread({conversationIDKey: id, readMsgID: null}), createResetStore())
  expect(callsOf('chat.1.local.markAsReadLocal')).toEqual([])
})
