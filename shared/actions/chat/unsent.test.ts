/*
 * Tests that what the service hasn't been told survives the end of the app and stands in the input
 * next time, without being posted. Most of the tests lose the connection or hold up a call, write
 * or send something, and restart on the same service. What they find afterwards must therefore
 * come from the service or from what the phone has kept for that user.
 */
import {openChat, openTalk, wait} from '@/actions/chat/testing'
import {signIn} from '@/app/testing'
import {createKeepRecording, createMessageSend, createSendAudioRecording} from '@/constants/actions/chat'
import {getConversationExplodingMode} from '@/constants/chat'
import {inputTextByConversation} from '@/constants/chat/input-texts'
import {setItemAsync} from '@/platform/secure-store'
import {HiddenString} from '@/util/hidden-string'

const recording = {amps: [0.1, 0.5], duration: 1500, path: '/cache/recording.m4a'}

beforeEach(() => {
  jest.useFakeTimers()
})

/** The talk of alice with bob, and what takes the connection away until the app ends. */
const openCuttable = async () => {
  const talk = await openTalk('bob')
  const {line, messages, service} = talk
  // The talk has a history already, so only messages beyond this count are reported as sent.
  const count = messages.length
  return {
    ...talk,
    cut: async () => {
      // The rule has to stand before the connection drops, so that the attempt to connect again
      // runs into it. It holds a single call, which leaves the restarted app free to start up.
      service.rules.hold('zarnith.1.config.getBootstrapStatus', 60_000, 1)
      service.drop()
      await wait(2000)
    },
    restart: () => {
      line.switchOff()
      return openChat({service})
    },
    sent: () => messages.length - count,
  }
}

// The input may already hold the draft of the service when the kept text is read. Being the same
// as that draft, it counts as older and is replaced; joined, the two would give both drafts.
test('what is written while the service is away wins over its older draft in the next run of the app', async () => {
  const {conversationIDKey, cut, draft, restart, write} = await openCuttable()
  await write('First draft')
  await cut()
  await write('Second draft')
  expect(draft()).toBe('First draft')
  const next = await restart()
  await next.open(conversationIDKey)
  expect([inputTextByConversation.get(conversationIDKey), draft()]).toEqual(['Second draft', 'Second draft'])
  next.line.switchOff()
  await openChat({service: next.service})
  // Once the service has the second draft, the phone has nothing left to put into an input.
  expect(inputTextByConversation.size).toBe(0)
})

test('what is sent while the service is away stands in the input in the next run of the app, and is not posted', async () => {
  const {conversationIDKey, cut, draft, go, restart, send, sent, write} = await openCuttable()
  await cut()
  await send('one')
  // An attempt made earlier brings its own lifetime. It is the shortest among the waiting posts,
  // so the whole text returns with 300 seconds.
  const tried = {lifetime: 300, outboxID: '0102030405060708'}
  await go(createMessageSend({conversationIDKey, text: new HiddenString('two'), tried}))
  await go(createSendAudioRecording({...recording, conversationIDKey}))
  await write('And')
  const {chat, store} = await restart()
  // Gives a message that was wrongly queued again plenty of time to show up among those sent.
  await wait(20_000)
  expect([sent(), draft()]).toEqual([0, 'one\ntwo\nAnd'])
  expect(getConversationExplodingMode(store.getState(), conversationIDKey)).toBe(300)
  expect(chat().recordingMap.get(conversationIDKey)).toMatchObject([recording])
})

// The service already has 'one' when the app ends and posts it after its 5 seconds. 'two' was
// still waiting behind it, so it is kept and joined with what stands in the input.
test('what waits for an earlier message is not lost with the app, and what the service has is not doubled', async () => {
  const {draft, messages, restart, send, service, write} = await openCuttable()
  service.rules.delays.set('chat.1.local.postTextNonblock', 5000)
  for (const text of ['one', 'two']) await send(text)
  await write('three')
  await restart()
  await wait(10_000)
  expect([messages.at(-1)?.body, draft()]).toMatchObject([{text: {body: 'one'}}, 'two\nthree'])
})

test('a draft that the service has refused is not lost when the app ends before the next try', async () => {
  const {draft, restart, service, write} = await openCuttable()
  // Refuses the draft just once: the save after the restart goes through.
  service.rules.fail('chat.1.local.updateUnsentText', 'scgeneric', 'Busy', 1)
  await write('On my way')
  await restart()
  expect(draft()).toBe('On my way')
})

test('a voice message is not lost when the app ends before the service has made its preview', async () => {
  const {conversationIDKey, go, restart, service} = await openCuttable()
  // Until its preview is made the recording hasn't been posted, so the phone must already have it
  // by then.
  service.rules.hold('chat.1.local.makeAudioPreview', 5000, 1)
  await go(createSendAudioRecording({...recording, conversationIDKey}))
  const {chat} = await restart()
  expect(chat().recordingMap.get(conversationIDKey)).toMatchObject([recording])
})

test('what alice has left unsent waits for her, whoever signs in meanwhile', async () => {
  const {conversationIDKey, cut, draft, go, restart, send, sent, service} = await openCuttable()
  await go(createKeepRecording({...recording, conversationIDKey}))
  await cut()
  await send('Mine')
  service.world.accounts.set('bob', {hasStoredSecret: true})
  await service.act('bob', 'zarnith.1.login.login', {username: 'bob'})
  const {chat} = await restart()
  // What is kept goes by username, so bob finds neither the recording nor the text of alice.
  expect([chat().recordingMap.size, inputTextByConversation.size]).toEqual([0, 0])
  await signIn(service, 'alice')
  expect(chat().recordingMap.get(conversationIDKey)).toEqual([recording])
  // The text returns to the input and becomes the draft, but it is for alice to send it.
  expect([inputTextByConversation.get(conversationIDKey), draft(), sent()]).toEqual(['Mine', 'Mine', 0])
})

test('the phone keeps nothing that the service hears at once', async () => {
  const {send, write} = await openTalk('bob')
  // Opening the talk may have written to the phone, which isn't what this test counts.
  jest.mocked(setItemAsync).mockClear()
  await write('On my')
  await write('On my way')
  await send('On my way')
  expect(setItemAsync).not.toHaveBeenCalled()
})
