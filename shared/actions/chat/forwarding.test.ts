/*
 * Checks what forwarding does when the connection is lost, on a simulated service and fake timers.
 * Rules hold or fail chosen calls, a drop then cuts the client off, and the tests compare the
 * destination's message count and the notice in its commandStatusMap. A rule has to be set before
 * the call it is to affect.
 */
import {openTalk, wait} from '@/actions/chat/testing'
import {createForwardMessage, createPreviewConversation} from '@/constants/actions/chat'
import {getMeta} from '@/constants/chat'
import {noText} from '@/util/hidden-string'

const forward = 'chat.1.local.forwardMessageNonblock'

beforeEach(() => {
  jest.useFakeTimers()
})

const inDoubt = 'The connection was lost, and this may have worked all the same.'

type Where = 'read' | 'unread' | 'waiting in the outbox'

test.each<[where: Where, isMade: boolean]>([
  ['read', true],
  ['read', false],
  ['unread', true],
  ['unread', false],
  ['waiting in the outbox', true],
])('a copy whose answer was lost (%s, made: %s) is not made twice', async (where, isMade) => {
  const {chat, conversationIDKey: srcConvID, go, last, messages, send, service, store} = await openTalk('bob')
  await send('Lunch at noon?')
  const said = messages.at(-1)
  // The comparison with 0 is made first: 'unread' takes a conversation whose maxMsgID is negative,
  // the other rows one whose maxMsgID isn't.
  const talk = [...service.world.chat.conversations.values()].find(
    ({id, members, team}) =>
      !team &&
      id !== srcConvID &&
      members.has('alice') &&
      getMeta(store.getState(), id).maxMsgID < 0 === (where === 'unread')
  )
  if (!said || !talk) throw new Error('There is no such conversation')
  // The copy is not mixed up with an old message.
  if (where === 'unread')
    talk.messages.push({...said, id: talk.messages.length + 1, time: said.time - 60_000})
  // Counted after the old look-alike is added, so that only a copy made from here on raises the
  // total.
  const count = talk.messages.length
  service.rules.hold(forward, 1000, 1)
  if (!isMade) service.rules.fail(forward, 'scgeneric', 'Not now', 1)
  if (where === 'waiting in the outbox')
    service.rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1)
  const copy = createForwardMessage({
    conversationIDKey: talk.id,
    messageID: last('text').id,
    srcConvID,
    title: noText,
  })
  await go(copy, createPreviewConversation({conversationIDKey: talk.id, reason: 'forward'}))
  // The answer is held for 1000 ms, so the client is cut off before it learns how the call ended.
  service.drop()
  await wait(5000)
  expect(chat().commandStatusMap.get(talk.id)?.displayText).toBe(inDoubt)
  await go(copy)
  await wait(1000)
  // Posted copies and those in the outbox are summed, so a copy that is still waiting counts as
  // made.
  expect(talk.messages.length + service.world.chat.outbox.size - count).toBe(1)
  expect(chat().commandStatusMap.get(talk.id)?.displayText).toBeUndefined()
})

test.each([11_500, 25_000])(
  'the destination tells of a copy that never left, if it takes %i ms to learn who is signed in',
  async ms => {
    const {chat, conversationIDKey: srcConvID, go, last, send, service, talkWith} = await openTalk('bob')
    await send('Lunch at noon?')
    const {id, messages} = talkWith('carol')
    const count = messages.length
    await go(createPreviewConversation({conversationIDKey: id, reason: 'forward'}))
    service.rules.hold('zarnith.1.config.getBootstrapStatus', ms, 1)
    service.drop()
    await wait(500)
    await go(
      createForwardMessage({conversationIDKey: id, messageID: last('text').id, srcConvID, title: noText})
    )
    // Outlasts both holds, even that of 25,000 ms. The call never went out, so a plain failure is
    // expected here, not the text for a doubtful outcome.
    await wait(40_000)
    expect([messages.length, chat().commandStatusMap.get(id)?.displayText]).toEqual([
      count,
      'Failed to forward the message. The connection to the service was lost.',
    ])
  }
)
