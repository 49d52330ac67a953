/*
 * Tests that a thread shows the right messages, once and in order, when its pages load late, when
 * an older part is on view, and when the connection is lost and comes back. The tests open a
 * thread against a simulated service, then delay, fail or drop that service and move fake time on
 * with wait. What the client shows is compared with the service's own list of messages, whose
 * length is also the id of the newest one.
 */
import {openChatWith, wait} from '@/actions/chat/testing'
import {
  createJumpToRecent,
  createLoadMessagesCentered,
  createLoadOlderMessagesDueToScroll,
  createMessageDelete,
  createMessageRetry,
  createMessageSend,
} from '@/constants/actions/chat'
import {TeamRole} from '@/constants/protocol/zarnith1'
import {HiddenString} from '@/util/hidden-string'

const getThread = 'chat.1.local.getThreadNonblock'

beforeEach(() => {
  jest.useFakeTimers()
})

const openThread = async (person: string) => {
  const client = await openChatWith(person)
  await client.open(client.id)
  return {
    ...client,
    read: () => client.talk.views.get('alice')?.read,
    /** The ids of what the thread shows; 0 for what isn't sent. */
    shown: () => client.ordinals().map(ordinal => client.message(ordinal)?.id),
    // Sent messages stand under their id, so the tests pass ids here as ordinals. What isn't a
    // text answers with its type, and an ordinal without a message with undefined.
    text: (ordinal: number) => {
      const message = client.message(ordinal)
      return message?.type === 'text' ? message.text.stringValue() : message?.type
    },
  }
}

test('a page that comes late undoes nothing that was told meanwhile', async () => {
  const {does, go, id, message, messages, says, service, shown, text} = await openThread('bob')
  await does('bob', 'postTextNonblock', {body: 'one', ephemeralLifetime: 60})
  for (const body of ['two', 'three', 'four']) await says('bob', body)
  // The newest id equals the number of messages, so the four texts are last - 3 ('one', which
  // explodes), last - 2, last - 1 and last.
  const last = messages.length
  // The page is held for 1000 ms, which the test waits out only after the deletes, the edit, the
  // reaction and 'five' have reached the client. The page must not put back what they changed.
  service.rules.hold(getThread, 1000, 1)
  await go(createJumpToRecent({conversationIDKey: id}))
  await does('bob', 'postDeleteNonblock', {supersedes: last - 3})
  await does('bob', 'postDeleteNonblock', {supersedes: last - 2})
  await does('bob', 'postEditNonblock', {body: 'Three', target: {messageID: last - 1}})
  await does('bob', 'postReactionNonblock', {body: ':tada:', supersedes: last})
  await says('bob', 'five')
  await wait(1000)
  expect(message(last - 3)).toMatchObject({exploded: true, explodedBy: 'bob'})
  expect(text(last - 1)).toBe('Three')
  expect(message(last)).toMatchObject({reactions: new Map([[':tada:', expect.anything()]])})
  // An exploding message that is deleted leaves its remains in the thread, while a plain one
  // disappears. With last = 10 the end reads 7, 9, 10 and then the id of 'five'; 8 is gone.
  expect(shown().slice(-4)).toEqual([last - 3, last - 1, last, messages.length])
})

test('a message that is sent while its thread is loaded stands there once', async () => {
  const {go, id, messages, says, service, shown} = await openThread('bob')
  // The load takes 500 ms and the text is sent meanwhile, so it can reach the thread both by its
  // own post and with the page.
  service.rules.delays.set(getThread, 500)
  await go(createJumpToRecent({conversationIDKey: id}))
  await says('alice', 'Hi')
  await wait(500)
  expect(shown().slice(-2)).toEqual([messages.length - 1, messages.length])
})

test('what was missed while an older part was on view is neither skipped nor read', async () => {
  const {go, id, messages, read, says, service, shown} = await openThread('bob')
  const before = messages.length
  // Centering on the first message leaves the newest ones out of view, so that what arrives later
  // does not simply follow on what is shown.
  await go(createLoadMessagesCentered({conversationIDKey: id, highlightMode: 'always', messageID: 1}))
  service.drop()
  await wait()
  for (let count = 0; count < 6; count++) await says('bob', `${count}`)
  await wait(3000)
  await says('bob', 'The next one')
  const held = shown()
  // Ids must count up from 1 without a gap: [1, 2, 3] passes, [1, 2, 5] does not.
  expect(held).toEqual(held.map((_, index) => index + 1))
  // How far the thread has caught up is left open, but the read mark must fit it. While newer
  // messages are not shown, it stays where it was before; once all are shown, it stands at the
  // newest.
  expect(read()).toBe(held.length < messages.length ? before : messages.length)
  await go(createJumpToRecent({conversationIDKey: id}))
  expect(shown().at(-1)).toBe(messages.length)
  expect(read()).toBe(messages.length)
})

test('who reads far up in a thread stays there when the connection has been lost', async () => {
  const {go, id, messages, says, service, shown} = await openThread('kofi')
  // Loads page after page until the very first message is at the top.
  while (shown()[0] !== 1) await go(createLoadOlderMessagesDueToScroll({conversationIDKey: id}))
  service.drop()
  await wait()
  for (let count = 0; count < 30; count++) await says('kofi', `${count}`)
  await wait(3000)
  // Both ends count: the top has not been cut off by the reload, and the last of the 30 missed
  // messages has come in.
  expect([shown()[0], shown().at(-1)]).toEqual([1, messages.length])
})

test('a thread is no longer than before when the connection is back', async () => {
  const {does, says, service, shown} = await openThread('kofi')
  await does('kofi', 'postReactionNonblock', {body: ':tada:', supersedes: shown().at(-1)})
  await says('kofi', 'Hi')
  const before = shown()
  service.drop()
  await wait(3000)
  // The whole list is compared, so the reload may bring in neither a repeated message nor an
  // additional older page.
  expect(shown()).toEqual(before)
})

test('a long thread grows only by what it has missed while the connection was lost, and loses nothing', async () => {
  const {does, go, id, says, service, shown} = await openThread('kofi')
  await go(createLoadOlderMessagesDueToScroll({conversationIDKey: id}))
  const before = shown()
  // The connection is lost three times, and only the second time are there messages to miss. The
  // reconnects with nothing missed must leave the length alone.
  for (const missed of [0, 3, 0]) {
    service.drop()
    await wait()
    for (let count = 0; count < missed; count++) await says('kofi', `${count}`)
    await wait(3000)
  }
  const newest = before.at(-1) ?? 0
  // With 120 as the newest id before, the thread has to end in 121, 122 and 123.
  const whole = [...before, newest + 1, newest + 2, newest + 3]
  expect(shown()).toEqual(whole)
  // The first of the missed messages is deleted while the client is connected. Two further
  // reconnects must neither bring it back nor take its neighbors along.
  const gone = newest + 1
  await does('kofi', 'postDeleteNonblock', {supersedes: gone})
  for (let count = 0; count < 2; count++) {
    service.drop()
    await wait(3000)
  }
  expect(shown()).toEqual(whole.filter(id => id !== gone))
})

test('nobody goes on typing whose end was missed while the connection was lost', async () => {
  const {chat, does, id, line, service} = await openThread('bob')
  await does('bob', 'updateTyping', {typing: true})
  expect([...(chat().typingMap.get(id) ?? [])]).toEqual(['bob'])
  // While the line is deaf, the client does not hear that bob has stopped. Only the reconnect can
  // then clear his name.
  line.isDeaf = true
  await does('bob', 'updateTyping', {typing: false})
  line.isDeaf = false
  service.drop()
  await wait(1000)
  expect(chat().typingMap.has(id)).toBe(false)
})

test('a message whose arrival nobody has heard of is on its way no longer once the connection is back', async () => {
  const {line, message, messages, says, service} = await openThread('bob')
  // A message on its way stands at a fraction above the last id, with 12 messages at 12.001. Once
  // it is known to have arrived, it stands under its id, 13, and the old place must be empty.
  const place = messages.length + 0.001
  service.rules.delays.set('chat.1.remote.postRemote', 500)
  await says('alice', 'Hi')
  expect(message(place)).toMatchObject({submitState: 'pending'})
  line.isDeaf = true
  // The post is finished within this time, but the line is deaf, so the client goes on regarding
  // the message as pending.
  await wait(500)
  service.drop()
  line.isDeaf = false
  await wait(3000)
  expect(message(messages.length)).toMatchObject({submitState: undefined})
  expect(message(place)).toBeNull()
})

// Each row gives how the post ended, the ids that still follow the older part, and the look of the
// last message. A failed text stays with id 0; one that arrived belongs to the newest part and
// leaves this one.
test.each([
  ['failed', [0], {submitState: 'failed'}],
  ['arrived', [], undefined],
])('a message that has %s unheard shows so in an older part, too', async (_what, left, look) => {
  const {go, id, line, message, ordinals, says, service, shown} = await openThread('kofi')
  await go(createLoadMessagesCentered({conversationIDKey: id, highlightMode: 'flash', messageID: 100}))
  service.rules.delays.set('chat.1.remote.postRemote', 500)
  if (look) service.rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1)
  await says('alice', 'Hi')
  line.isDeaf = true
  await wait(500)
  service.drop()
  line.isDeaf = false
  await wait(3000)
  // The part around message 100 ends at 110. For the failed text the last two ids are compared,
  // [110, 0], and for the one that arrived just the last, [110].
  expect(shown().slice(-1 - left.length)).toEqual([110, ...left])
  if (look) expect(message(ordinals().at(-1) ?? 0)).toMatchObject(look)
})

test('an unsent message outlasts every page that lacks it, until it is sent or canceled', async () => {
  const {go, id, message, messages, ordinals, says, service, shown} = await openThread('kofi')
  const last = () => message(ordinals().at(-1) ?? 0)
  // A single failure is set up for each text, so that the texts of kofi and the later retry go
  // through.
  const failToSay = async (body: string) => {
    service.rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1)
    await says('alice', body)
  }
  const around = (messageID: number) =>
    go(createLoadMessagesCentered({conversationIDKey: id, highlightMode: 'flash', messageID}))
  await failToSay('One')
  await failToSay('Two')
  await around(100)
  await says('kofi', 'Hello?')
  await around(messages.length)
  // Both unsent texts, with id 0, come after the newest message, although they were written before
  // it.
  expect(shown().slice(-3)).toEqual([messages.length, 0, 0])
  expect(last()).toMatchObject({submitState: 'failed', text: new HiddenString('Two')})

  // Deleting the last one, 'Two', cancels it, so 'One' has to be the last after the next page.
  await go(createMessageDelete({conversationIDKey: id, ordinal: last()?.ordinal ?? 0}))
  await around(100)
  const one = last()
  expect(one).toMatchObject({submitState: 'failed', text: new HiddenString('One')})
  const outboxID = (one?.type === 'text' && one.outboxID) || ''
  await go(createMessageRetry({conversationIDKey: id, outboxID}))
  // It was written before the answer.
  expect(shown().slice(-2)).toEqual([messages.length, messages.length - 1])
})

test('what is sent while an older part is on view is not left there as unsent', async () => {
  const {go, id, messages, says, service, shown} = await openThread('kofi')
  // The post takes 500 ms, so the text is still pending when the older part comes on view and is
  // shown after 110. When it has been sent, it must leave that part and turn up among the newest
  // messages.
  service.rules.delays.set('chat.1.remote.postRemote', 500)
  await says('alice', 'Hi')
  await go(createLoadMessagesCentered({conversationIDKey: id, highlightMode: 'flash', messageID: 100}))
  expect(shown().slice(-2)).toEqual([110, 0])
  await wait(500)
  expect(shown().at(-1)).toBe(110)
  await go(createJumpToRecent({conversationIDKey: id}))
  expect(shown().slice(-2)).toEqual([messages.length - 1, messages.length])
})

test('a text that the service has yet to take stays at the end, wherever it was written', async () => {
  const {go, id, message, messages, ordinals, service} = await openThread('kofi')
  const postText = 'chat.1.local.postTextNonblock'
  await go(createLoadMessagesCentered({conversationIDKey: id, highlightMode: 'flash', messageID: 100}))
  // Here it is the service's taking of the text that is slow, not the sending after it. Both
  // actions go out together, so the jump replaces the page while the text is still waiting.
  service.rules.delays.set(postText, 1000)
  await go(
    createMessageSend({conversationIDKey: id, text: new HiddenString('Hi')}),
    createJumpToRecent({conversationIDKey: id})
  )
  const last = () => message(ordinals().at(-1) ?? 0)
  expect(last()).toMatchObject({id: 0, submitState: 'pending', text: new HiddenString('Hi')})
  // The count is 21 before and after the answer, so the sent message takes the place of the
  // pending one and does not join it.
  expect(ordinals()).toHaveLength(21)
  await wait(1000)
  expect(last()).toMatchObject({id: messages.length, submitState: undefined})
  expect(ordinals()).toHaveLength(21)
})

test('an open conversation keeps its rules while the inbox is read anew', async () => {
  const {chat, conversationID: convID, does, id, messages, service, talk} = await openThread('bob')
  await does('bob', 'pinMessage', {convID, msgID: messages.length})
  await does('bob', 'setConvMinWriterRoleLocal', {convID, role: TeamRole.admin})
  const rules = () => chat().metaMap.get(id)
  // The pin is a message itself and raises the count by one, so the pinned message is now the last
  // but one.
  const pinned = {message: {id: messages.length - 1}}
  expect(rules()).toMatchObject({minWriterRole: 'admin', pinnedMsg: pinned})

  service.rules.delays.set('chat.1.local.requestInboxUnbox', 1000)
  service.drop()
  await wait()
  // A higher version marks the conversation as changed, so that the inbox that is read after the
  // reconnect asks for it again.
  talk.version = ++service.world.chat.version
  await wait(1000)
  // In the middle of the slow request the state is 'requesting', and the rules known before must
  // still hold, not only after the answer.
  expect(rules()).toMatchObject({minWriterRole: 'admin', pinnedMsg: pinned, trustedState: 'requesting'})
  await wait(2000)
  expect(rules()).toMatchObject({minWriterRole: 'admin', pinnedMsg: pinned, trustedState: 'trusted'})
})
