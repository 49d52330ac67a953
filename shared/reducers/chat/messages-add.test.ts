/*
 * Feeds batches of messages to the chat reducer and checks where each one lands, which record wins
 * and what is left untouched. Many tests turn on one pair: a pending message at ordinal 7.001 and
 * its sent version with id 8, tied together by the outbox ID 'a1'. Checks with toBe ask for the
 * very same object, so they fail if the reducer rewrites something that hasn't changed; toEqual
 * only compares content. The later tests cover clearing a thread, replies, its newest message and
 * centering.
 */
import {
  createMessagesWereDeleted,
  createMetasReceived,
  createSetContainsLastMessage,
  createToggleReplyToMessage,
} from '@/constants/actions/chat'
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import {makeMessageAttachment} from '@/constants/chat/records/attachment'
import {
  makeMessageDeleted,
  makeMessageJourneycard,
  makeMessagePlaceholder,
} from '@/constants/chat/records/stand-ins'
import {HiddenString} from '@/util/hidden-string'
import {add, conversationIDKey, meta, reduce, shown, text} from './testing'

/**
 * It has no id of its own yet, so only outboxID can link it to the sent version.
 */
const pending = text(0, {
  ordinal: 7.001,
  outboxID: 'a1',
  submitState: 'pending',
  text: new HiddenString('Hi'),
})
const sent = text(8, {outboxID: 'a1', text: new HiddenString('Hi')})
/**
 * Stands at its id, 8, and not at 7.001, where this device keeps the same message.
 */
const placeholder = makeMessagePlaceholder({conversationIDKey, id: 8, ordinal: 8})

test('a sent message takes the place of its pending copy, and is found there by its id', () => {
  const before = reduce(undefined, add([text(7), pending]))
  const after = reduce(before, add([sent]))
  // The sent message takes over 7.001, so the list of ordinals needn't be written anew.
  expect(after.messageOrdinals.get(conversationIDKey)).toBe(before.messageOrdinals.get(conversationIDKey))
  expect(shown(after)).toEqual([text(7), {...sent, ordinal: 7.001}])
  expect(messageIDToOrdinal(after, conversationIDKey, 8)).toBe(7.001)
  // A late echo of the outbox, and what the service sends for a message that it lists without content.
  expect(reduce(after, add([pending]), add([placeholder]))).toBe(after)

  const deleted = reduce(after, createMessagesWereDeleted({conversationIDKey, messageIDs: [8]}))
  expect(shown(deleted)).toEqual([text(7)])
  // The same when the deletion was missed, and the message only comes back hidden.
  const hidden = makeMessageDeleted({conversationIDKey, id: 8, ordinal: 8})
  // The hidden message says ordinal 8, where nothing stands. It has to be found by its id at
  // 7.001.
  expect(shown(reduce(after, add([hidden])))).toEqual([text(7)])
})

test('two messages on their way that were given the same place stand one after the other', () => {
  const other = {...pending, outboxID: 'b2'}
  const state = reduce(undefined, add([text(7), pending]), add([other]), add([other]))
  // 7.001 is taken, so the second message moves on by one step. The sum of fractions may not be
  // exact, hence closeTo. Adding it again finds its place through the outbox and makes no third
  // row.
  const second = {...other, ordinal: expect.closeTo(7.002)}
  expect(shown(state)).toEqual([text(7), pending, second])
  // The sent versions come in the opposite order, yet each goes to the place of its own outbox ID.
  const after = reduce(state, add([text(9, {outboxID: 'b2'}), sent]))
  expect(shown(after).map(message => message?.id)).toEqual([7, 8, 9])
})

test.each([
  ['the message itself', [text(7), text(8)], text(8)],
  ['the sent version of a pending message', [sent], {...sent, ordinal: 7.001}],
])('a placeholder gives way to %s', (_what, batch, expected) => {
  // Two rows may stand for one message here: the pending one at 7.001 and the placeholder at 8. A
  // text with ordinal 8 overwrites the placeholder, but the sent version lands at 7.001, so the
  // placeholder must be removed separately.
  const before = reduce(undefined, add([text(7), pending, placeholder]))
  expect(before.messageTypeMap.get(conversationIDKey)?.get(8)).toBe('placeholder')
  const after = reduce(before, add(batch))
  expect(shown(after)).toContainEqual(expected)
  expect(shown(after)).not.toContainEqual(placeholder)
  // Plain texts have no entry in this map, so one left behind would go on drawing the message as a
  // placeholder.
  expect(after.messageTypeMap.get(conversationIDKey)?.get(8)).toBeUndefined()
})

test('a page that comes again changes nothing, and one changed message only itself', () => {
  const card = makeMessageJourneycard({conversationIDKey, ordinal: 3.002})
  // Each call makes the records anew and out of order, so the state can only stay the same object
  // if content is compared and the ordinals are kept sorted.
  const page = () => [text(3), text(2), text(1), {...card}]
  const before = reduce(undefined, add(page()), add([text(9, {conversationIDKey: 'beef'})]))
  expect(reduce(before, add(page()))).toBe(before)

  const edited = text(2, {hasBeenEdited: true, text: new HiddenString('Edited')})
  const after = reduce(before, add([text(1), edited]))
  const [first, second, ...rest] = shown(after)
  expect(second).toEqual(edited)
  // includes compares by reference, so a neighbour that was merely copied would fail.
  expect([first, ...rest].every(message => shown(before).includes(message))).toBe(true)
  expect(after.messageOrdinals).toBe(before.messageOrdinals)
  expect(after.metaMap).toBe(before.metaMap)
})

test('a batch that clears the thread keeps what it brings again, and what this device has of it', () => {
  const file = makeMessageAttachment({conversationIDKey, id: 3, ordinal: 3})
  // The download path and the error are missing from the record in the batch, so they must be
  // carried over from the one held before.
  const held = {...file, downloadPath: '/tmp/a', transferErrMsg: 'No network'}
  const before = reduce(undefined, add([text(1), text(2), held, pending]))
  // With isNewest the batch also speaks for unsent messages. The pending one isn't in it, so it
  // goes, along with its outbox entry.
  const after = reduce(before, add([text(2), file, text(4)], {isNewest: true, shouldClearOthers: true}))
  expect(shown(after)).toEqual([text(2), held, text(4)])
  expect(shown(after)[0]).toBe(shown(before)[1])
  expect(after.messageMap.get(conversationIDKey)?.size).toBe(3)
  expect(after.pendingOutboxToOrdinal.has(conversationIDKey)).toBe(false)
})

test('the message to reply to is kept outside a thread that no longer reaches it', () => {
  // Set while message 8 still stands at 7.001.
  const reply = createToggleReplyToMessage({conversationIDKey, ordinal: 7.001})
  const state = reduce(
    undefined,
    add([pending]),
    add([sent]),
    reply,
    add([text(50)], {shouldClearOthers: true})
  )
  expect(shown(state)).toEqual([text(50)])
  // Once the thread is cleared, the message is kept at the ordinal of its id, so the reply target
  // has to move from 7.001 to 8 with it.
  expect(state.replyToMap.get(conversationIDKey)).toBe(8)
  expect(state.messageMap.get(conversationIDKey)?.get(8)).toEqual(sent)
})

test('each message is drawn as what it is', () => {
  const video = makeMessageAttachment({conversationIDKey, id: 4, inlineVideoPlayable: true, ordinal: 4})
  const types = reduce(undefined, add([video, text(5)])).messageTypeMap.get(conversationIDKey)
  expect([...(types ?? [])]).toEqual([[4, 'attachment:video']])
})

// The newest id in the batch is 5, as the pending message has id 0. Without options the earlier
// answer stays. A forced calculation compares 5 with maxVisibleMsgID, so 6 gives false and 5 gives
// true. isNewest settles it without comparing.
test.each([
  {expected: false, held: false, newest: 5},
  {expected: true, held: true, newest: 6},
  {expected: false, forceContainsLatestCalc: true, held: true, newest: 6},
  {expected: true, forceContainsLatestCalc: true, held: false, newest: 5},
  {expected: true, held: false, isNewest: true, newest: 6},
])('whether the thread holds the newest message: %p', ({expected, held, newest, ...options}) => {
  const {containsLatestMessageMap} = reduce(
    undefined,
    createMetasReceived({metas: [meta({maxVisibleMsgID: newest})]}),
    createSetContainsLastMessage({contains: held, conversationIDKey}),
    add([text(5), pending], options)
  )
  expect(containsLatestMessageMap.get(conversationIDKey)).toBe(expected)
})

test('a thread is shown around the message that was asked for', () => {
  const centeredMessageIDs = [8, 99].map(messageID => ({
    conversationIDKey: messageID === 8 ? conversationIDKey : 'beef',
    highlightMode: 'flash' as const,
    messageID,
  }))
  // Message 8 is held at 7.001, so that is its center. Message 99 isn't loaded in its
  // conversation, so its id serves as the ordinal.
  const {messageCenterOrdinals} = reduce(undefined, add([pending]), add([sent], {centeredMessageIDs}))
  expect([...messageCenterOrdinals.values()]).toEqual([
    {highlightMode: 'flash', ordinal: 7.001},
    {highlightMode: 'flash', ordinal: 99},
  ])
})
