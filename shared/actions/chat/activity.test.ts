import {openChatWith, wait} from '@/actions/chat/testing'
import {createLoadMessagesCentered, createThreadSearch} from '@/constants/actions/chat'
import {createChangedFocus} from '@/constants/actions/config'
import {outboxIDToRpcOutboxID} from '@/constants/chat/ids'
import type {ChatActivity} from '@/constants/protocol/calls/chat-activity'
import {
  ChatActivityType,
  OutboxErrorType,
  OutboxStateType,
  SnippetDecoration,
} from '@/constants/protocol/chat1'
import {HiddenString} from '@/util/hidden-string'

beforeEach(() => {
  jest.useFakeTimers()
})

const openThread = async (person = 'bob') => {
  const client = await openChatWith(person)
  const {id, open, service} = client
  await open(id)
  return {
    ...client,
    tell: async (activity: ChatActivity) => {
      service.world.push('chat.1.NotifyChat.newChatActivity', {activity})
      await wait()
    },
    text: (ordinal: number) => {
      const message = client.message(ordinal)
      return message?.type === 'text' ? message.text.stringValue() : message?.type
    },
  }
}

test("the user's own message keeps its place from the outbox on, whatever becomes of it", async () => {
  const {chat, does, id, message, messages, ordinals, says, service, text} = await openThread()
  const place = messages.length + 0.001
  const sent = messages.length + 1
  service.rules.delays.set('chat.1.remote.postRemote', 500)
  await says('alice', 'Hi')
  expect(message(place)).toMatchObject({id: 0, submitState: 'pending'})
  await wait(500)
  expect(message(place)).toMatchObject({id: sent, submitState: undefined})
  expect(ordinals().slice(-2)).toEqual([sent - 1, place])

  // The servers take their time, so this is what the client shows by itself.
  await does('alice', 'postReactionNonblock', {body: ':tada:', supersedes: sent})
  expect(message(place)).toMatchObject({reactions: new Map([[':tada:', expect.anything()]])})
  await does('alice', 'postEditNonblock', {body: 'Hello', target: {messageID: sent}})
  expect(text(place)).toBe('Hello')
  await does('alice', 'postDeleteNonblock', {supersedes: sent})
  expect(ordinals()).not.toContain(place)
  expect(chat().metaMap.get(id)?.maxMsgID).toBe(messages.length)
})

test('a message that could not be sent says why', async () => {
  const {message, messages, says, service} = await openThread()
  service.rules.fail('chat.1.remote.postRemote', 'sctimeout', 'Too slow', 1)
  await says('alice', 'Hi')
  expect(message(messages.length + 0.001)).toMatchObject({
    errorReason: 'disconnected from chat server',
    errorTyp: OutboxErrorType.offline,
    submitState: 'failed',
  })
})

test('a second copy that the servers refuse does not make the first one fail', async () => {
  const {conversationID, message, messages, says, tell} = await openThread()
  const place = messages.length + 0.001
  await says('alice', 'Hi')
  const outboxID = outboxIDToRpcOutboxID(messages.at(-1)?.outboxID ?? '')
  const state = {error: {message: '', typ: OutboxErrorType.duplicate}, state: OutboxStateType.error}
  await tell({
    activityType: ChatActivityType.failedMessage,
    failedMessage: {outboxRecords: [{convID: conversationID, outboxID, state}]},
  })
  expect(message(place)).toMatchObject({id: messages.length, submitState: undefined})
})

test('whose proofs have failed is known from the message that they hold up', async () => {
  const {conversationID, store, tell} = await openThread()
  const error = {message: 'The proofs of "carol" have changed', typ: OutboxErrorType.identify}
  await tell({
    activityType: ChatActivityType.failedMessage,
    failedMessage: {
      outboxRecords: [
        {
          convID: conversationID,
          outboxID: Uint8Array.of(1),
          state: {sending: 0, state: OutboxStateType.sending},
        },
        {convID: conversationID, outboxID: Uint8Array.of(2), state: {error, state: OutboxStateType.error}},
      ],
    },
  })
  expect(store.getState().users.infoMap.get('carol')).toMatchObject({broken: true})
})

test('an edit changes what is loaded, and nothing else', async () => {
  const {chat, does, go, id, messages, ordinals, says, text} = await openThread('kofi')
  await says('kofi', 'one')
  const last = messages.length
  await does('kofi', 'postEditNonblock', {body: 'two', target: {messageID: last}})
  expect(text(last)).toBe('two')

  await go(createLoadMessagesCentered({conversationIDKey: id, highlightMode: 'flash', messageID: 100}))
  const loaded = ordinals()
  await does('kofi', 'postEditNonblock', {body: 'three', target: {messageID: last}})
  expect(ordinals()).toBe(loaded)
  expect(chat().containsLatestMessageMap.get(id)).toBe(false)
})

test('an exploding message explodes by itself or when it is deleted, a plain one goes', async () => {
  const {does, message, messages, says, text} = await openThread()
  const first = messages.length + 1
  await does('bob', 'postTextNonblock', {body: 'one', ephemeralLifetime: 30})
  await does('bob', 'postTextNonblock', {body: 'two', ephemeralLifetime: 3600})
  await says('bob', 'three')
  await does('bob', 'postDeleteNonblock', {supersedes: first + 1})
  await does('bob', 'postDeleteNonblock', {supersedes: first + 2})
  await wait(30_000)
  expect(message(first)).toMatchObject({exploded: true, explodedBy: ''})
  expect(text(first)).toBe('')
  expect(message(first + 1)).toMatchObject({exploded: true, explodedBy: 'bob'})
  expect(message(first + 2)?.type).toBe('deleted')
})

test('an exploded message is gone from wherever it was copied to, also when nobody tells', async () => {
  const {chat, conversationID: convID, does, go, id, line, messages} = await openChatWith('bob')
  await does('bob', 'postTextNonblock', {body: 'The door code is 4711', ephemeralLifetime: 4})
  const exploding = messages.length
  const row = () => chat().metaMap.get(id)
  expect(row()?.snippetDecorated).toBe('The door code is 4711')
  await go(createThreadSearch({conversationIDKey: id, query: new HiddenString('4711')}))
  const hits = () => chat().threadSearchInfoMap.get(id)?.hits
  expect(hits()).toMatchObject([{id: exploding, type: 'text'}])

  line.isDeaf = true
  await wait(4000)
  expect(row()).toMatchObject({
    snippet: '',
    snippetDecorated: '',
    snippetDecoration: SnippetDecoration.explodedMessage,
  })
  expect(hits()).toMatchObject([{id: exploding, type: 'deleted'}])
  line.isDeaf = false

  await does('bob', 'postTextNonblock', {body: 'Now it is 4712', ephemeralLifetime: 4})
  await does('bob', 'pinMessage', {convID, msgID: messages.length})
  expect(row()?.pinnedMsg).toBeDefined()
  line.isDeaf = true
  await wait(4000)
  expect(row()?.pinnedMsg).toBeUndefined()
})

test('a message whose time has run out while the phone slept is gone when it wakes', async () => {
  const {does, go, line, messages, text} = await openThread()
  await does('bob', 'postTextNonblock', {body: 'one', ephemeralLifetime: 3600})
  line.isDeaf = true
  // No timer runs.
  jest.setSystemTime(Date.now() + 3_600_000)
  expect(text(messages.length)).toBe('one')
  await go(createChangedFocus({appFocused: true}))
  expect(text(messages.length)).toBe('')
})

test('history that is deleted goes, but not what waits to be sent', async () => {
  const {chat, does, id, message, messages, ordinals, says, service} = await openThread()
  expect(chat().metaMap.get(id)?.snippet).not.toBe('')
  service.rules.fail('chat.1.remote.postRemote', 'sctimeout', 'Too slow', 1)
  await says('alice', 'Hi')
  const place = messages.length + 0.001
  await does('alice', 'postDeleteHistoryByAge', {age: 0})
  expect(ordinals()).toEqual([place])
  expect(message(place)).toMatchObject({submitState: 'failed'})
  expect(chat().metaMap.get(id)?.snippet).toBe('Hi')
})

test('what nobody knows does no harm', async () => {
  const {conversationID, messages, ordinals, says, tell} = await openThread()
  const unknown = Uint8Array.of(9, 9)
  const loaded = ordinals()
  await tell({activityType: ChatActivityType.teamtype})
  await tell({activityType: ChatActivityType.ephemeralPurge, ephemeralPurge: {convID: conversationID}})
  await tell({activityType: ChatActivityType.expunge, expunge: {convID: unknown, expunge: {upto: 7}}})
  await tell({
    activityType: ChatActivityType.reactionUpdate,
    reactionUpdate: {
      convID: conversationID,
      reactionUpdates: [{reactions: {reactions: {':tada:': null}}, targetMsgID: 9999}],
      userReacjis: {skinTone: 0, topReacjis: []},
    },
  })
  expect(ordinals()).toBe(loaded)
  await says('bob', 'Still there?')
  expect(ordinals()).toEqual([...loaded, messages.length])
})
