/*
 * Checks what happens to messages that a thread already holds when they are deleted, exploded,
 * edited, retried, replaced or reacted to, and where the unread line falls when the thread is
 * opened. Each test builds a thread with add, sends the action and looks at the rows that are
 * shown. Several first add a pending message at 7.001 and then its sent version with id 8, so an
 * action that names id 8 has to reach the record at 7.001.
 */
import {
  createMessageDelete,
  createMessageEdit,
  createMessageErrored,
  createMessageRetry,
  createMessagesExploded,
  createMessagesWereDeleted,
  createMetasReceived,
  createPendingMessageWasEdited,
  createSelectedConversation,
  createToggleLocalReaction,
  createUpdateMessages,
  createUpdateReactions,
} from '@/constants/actions/chat'
import {makeMessageAttachment} from '@/constants/chat/records/attachment'
import {makeMessageSystemJoined} from '@/constants/chat/records/notices'
import {makeMessagePlaceholder} from '@/constants/chat/records/stand-ins'
import {OutboxErrorType} from '@/constants/protocol/chat1/enums'
import {HiddenString} from '@/util/hidden-string'
import {add, conversationIDKey, meta, reduce, shown, text} from './testing'

const pending = text(0, {ordinal: 7.001, outboxID: 'a1', submitState: 'pending'})
const sent = text(8, {outboxID: 'a1'})
/**
 * An unsent message shows up as 0 in this list.
 */
const idsOf = (state: ReturnType<typeof reduce>) => shown(state).map(message => message?.id)

test('deleting the history leaves what is newer, unsent or not deletable', () => {
  const joined = makeMessageSystemJoined({conversationIDKey, id: 2, ordinal: 2})
  const state = reduce(undefined, add([text(1), joined, text(3), text(4), pending]))
  // Only texts may go here, so the notice with id 2 stays while 1 and 3 are removed. The bound is
  // exclusive, which keeps 4. The pending message stays too, although its id of 0 is below the
  // bound.
  const deletableMessageTypes = new Set(['text'] as const)
  const after = reduce(
    state,
    createMessagesWereDeleted({conversationIDKey, deletableMessageTypes, upToMessageID: 4})
  )
  expect(idsOf(after)).toEqual([2, 4, 0])
  // The row is gone, but a record of type 'deleted' stays in the map and still tells who wrote the
  // message.
  expect(after.messageMap.get(conversationIDKey)?.get(1)).toMatchObject({
    author: 'bob',
    id: 1,
    type: 'deleted',
  })
  // Without a set of types, the notice goes as well.
  expect(idsOf(reduce(state, createMessagesWereDeleted({conversationIDKey, upToMessageID: 4})))).toEqual([
    4, 0,
  ])
})

test('an exploded message stays in the thread without its content', () => {
  const attachment = makeMessageAttachment({
    conversationIDKey,
    fileURL: 'http://localhost/secret',
    id: 5,
    ordinal: 5,
    title: 'Secret',
  })
  const reactions = new Map([
    [':+1:', {decorated: ':+1:', users: new Set([{timestamp: 1, username: 'bob'}])}],
  ])
  // The reactions arrive with the sent version, so there is something for the explosion to clear
  // at 7.001.
  const state = reduce(undefined, add([attachment, pending]), add([{...sent, reactions}]))
  // 99 isn't in the thread and must be passed over without adding a row.
  const after = reduce(
    state,
    createMessagesExploded({conversationIDKey, explodedBy: 'carol', messageIDs: [5, 8, 99]})
  )
  // Exploding changes records but no places, so the ordinals must remain the same object.
  expect(after.messageOrdinals).toBe(state.messageOrdinals)
  expect(shown(after)).toMatchObject([
    {exploded: true, explodedBy: 'carol', fileURL: '', id: 5, title: ''},
    {
      exploded: true,
      explodedBy: 'carol',
      id: 8,
      ordinal: 7.001,
      reactions: new Map(),
      text: new HiddenString(''),
    },
  ])
})

test('a message on its way fails, is edited and tried again', () => {
  // The same message is named in two ways: by outbox ID here, and by ordinal in place below.
  const outbox = {conversationIDKey, outboxID: 'a1'}
  const errored = createMessageErrored({
    ...outbox,
    errorTyp: OutboxErrorType.toolong,
    reason: 'message is too long',
  })
  // Starts from pending, so that both the failure and its reason are seen to come from this
  // action.
  const failed = reduce(undefined, add([pending]), errored)
  expect(shown(failed)).toMatchObject([
    {errorReason: 'message is too long', errorTyp: OutboxErrorType.toolong, submitState: 'failed'},
  ])
  const place = {conversationIDKey, ordinal: 7.001, text: new HiddenString('Short')}
  // Only the outbox knows how these end, so the row goes on saying that it has failed.
  expect(reduce(failed, createMessageEdit(place), createMessageDelete(place))).toBe(failed)
  // The edit brings the new text, and the retry then clears the reason and sets the message back
  // to pending. The last check needs both.
  expect(
    shown(reduce(failed, createPendingMessageWasEdited(place), createMessageRetry(outbox)))
  ).toMatchObject([{errorReason: undefined, submitState: 'pending', text: new HiddenString('Short')}])
})

test('a message that comes anew replaces the record, and what it was drawn as', () => {
  const placeholder = makeMessagePlaceholder({conversationIDKey, id: 2, ordinal: 2})
  // Prepares two things that the update must overwrite: a placeholder with its entry in the type
  // map, and a sent message marked as being edited.
  const state = reduce(
    undefined,
    add([placeholder, pending]),
    add([sent]),
    createMessageEdit({conversationIDKey, ordinal: 7.001, text: new HiddenString('')})
  )
  // Makes sure that the mark is there, or its absence after the update would prove nothing.
  expect(shown(state)[1]).toMatchObject({submitState: 'editing'})
  // 2 replaces the placeholder, 8 must be found at 7.001, and 99 is unknown and must not be added.
  const messages = [text(2), sent, text(99)].map(message => ({message, messageID: message.id}))
  const after = reduce(state, createUpdateMessages({conversationIDKey, messages}))
  expect(shown(after)).toEqual([text(2), {...sent, ordinal: 7.001}])
  // Texts have no entry, so the placeholder's must go. The map itself stays, empty.
  expect(after.messageTypeMap.get(conversationIDKey)?.size).toBe(0)
})

test('reactions', () => {
  // The same action is sent twice: it adds the reaction of alice, then takes it away.
  const toggle = createToggleLocalReaction({
    conversationIDKey,
    decorated: ':+1:',
    emoji: ':+1:',
    targetOrdinal: 1,
    username: 'alice',
  })
  const state = reduce(undefined, add([text(1), text(2)]))
  const reacted = reduce(state, toggle)
  expect(shown(reacted)).toMatchObject([
    {reactions: new Map([[':+1:', {decorated: ':+1:', users: new Set([{username: 'alice'}])}]])},
    {reactions: new Map()},
  ])
  // The emoji must go along with its last user. An entry with no users left would differ from the
  // empty map at the start.
  expect(shown(reduce(reacted, toggle))).toEqual(shown(state))

  const reactions = new Map([
    [':tada:', {decorated: ':tada:', users: new Set([{timestamp: 1, username: 'bob'}])}],
  ])
  // The unknown message comes first, so this also shows that it doesn't keep the update of 2 from
  // being applied.
  const updates = [99, 2].map(targetMsgID => ({reactions, targetMsgID}))
  expect(shown(reduce(state, createUpdateReactions({conversationIDKey, updates})))[1]).toMatchObject({
    reactions,
  })
})

// Message 2 isn't loaded, so with 2 read the line falls on the next one held, 3. In the second row
// everything is read. In the third, 9 is unread but the thread only reaches 4, and the pending
// message doesn't count, so there is no line.
test.each([
  {line: 3, maxVisibleMsgID: 4, readMsgID: 2},
  {line: undefined, maxVisibleMsgID: 4, readMsgID: 4},
  {line: undefined, maxVisibleMsgID: 9, readMsgID: 8},
])('the unread line of a thread that is opened: %p', ({line, ...read}) => {
  const state = reduce(
    undefined,
    createMetasReceived({metas: [meta({draft: 'Hi', ...read})]}),
    add([text(1), text(3), text(4), pending]),
    createSelectedConversation({conversationIDKey})
  )
  expect(state.orangeLineMap.get(conversationIDKey)).toBe(line)
  // Opening the thread also empties the draft, which was 'Hi' before.
  expect(state.metaMap.get(conversationIDKey)?.draft).toBe('')
})
