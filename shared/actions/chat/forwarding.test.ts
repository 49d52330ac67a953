import {openTalk, wait} from '@/actions/chat/testing'
import {createForwardMessage, createPreviewConversation} from '@/constants/actions/chat'
import {getMeta} from '@/constants/chat'
import {noText} from '@/util/hidden-string'

const forward = 'chat.1.local.forwardMessageNonblock'

beforeEach(() => {
  jest.useFakeTimers()
})

test.each([
  ['has made the copy', 'Lunch at noon?', 1, undefined],
  ['has refused it', '', 0, 'Failed to forward the message. The connection to the service was lost.'],
])(
  'when the answer is lost, the destination says whether the service %s',
  async (_when, text, copies, error) => {
    const {chat, conversationIDKey: srcConvID, go, last, send, service, talkWith} = await openTalk('bob')
    await send('Lunch at noon?')
    const {id, messages} = talkWith('carol')
    const count = messages.length
    service.rules.hold(forward, 1000, 1)
    if (!text) service.rules.fail(forward, 'scgeneric', 'Not now', 1)
    await go(
      createForwardMessage({conversationIDKey: id, messageID: last('text').id, srcConvID, title: noText}),
      createPreviewConversation({conversationIDKey: id, reason: 'forward'})
    )
    service.drop()
    await wait(5000)
    expect(messages.length - count).toBe(copies)
    expect(chat().commandStatusMap.get(id)?.displayText).toBe(error)
  }
)

test('a copy that waits in the outbox has been made, also if the answer is lost', async () => {
  const {chat, conversationIDKey: srcConvID, go, last, send, service, talkWith} = await openTalk('bob')
  await send('Lunch at noon?')
  const {id} = talkWith('carol')
  service.rules.hold(forward, 1000, 1)
  service.rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1)
  await go(
    createForwardMessage({conversationIDKey: id, messageID: last('text').id, srcConvID, title: noText}),
    createPreviewConversation({conversationIDKey: id, reason: 'forward'})
  )
  service.drop()
  await wait(5000)
  expect(service.world.chat.outbox.size).toBe(1)
  expect(chat().commandStatusMap.get(id)?.displayText).toBeUndefined()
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
    await wait(40_000)
    expect([messages.length, chat().commandStatusMap.get(id)?.displayText]).toEqual([
      count,
      'Failed to forward the message. The connection to the service was lost.',
    ])
  }
)

test.each([
  ['made', 1, undefined],
  ['refused', 0, 'Failed to forward the message. The connection to the service was lost.'],
])(
  'a copy that was %s is not mixed up with an old message in a conversation that is yet unread',
  async (_what, copies, error) => {
    const {
      chat,
      conversationIDKey: srcConvID,
      go,
      last,
      messages,
      send,
      service,
      store,
    } = await openTalk('bob')
    await send('Lunch at noon?')
    const said = messages.at(-1)
    const talk = [...service.world.chat.conversations.values()].find(
      ({id, members, team}) => !team && members.has('alice') && getMeta(store.getState(), id).maxMsgID < 0
    )
    if (!said || !talk) throw new Error('The inbox has read every conversation')
    talk.messages.push({...said, id: talk.messages.length + 1, time: said.time - 60_000})
    const count = talk.messages.length
    service.rules.hold(forward, 1000, 1)
    if (!copies) service.rules.fail(forward, 'scgeneric', 'Not now', 1)
    await go(
      createForwardMessage({
        conversationIDKey: talk.id,
        messageID: last('text').id,
        srcConvID,
        title: noText,
      }),
      createPreviewConversation({conversationIDKey: talk.id, reason: 'forward'})
    )
    service.drop()
    await wait(5000)
    expect(talk.messages.length - count).toBe(copies)
    expect(chat().commandStatusMap.get(talk.id)?.displayText).toBe(error)
  }
)
