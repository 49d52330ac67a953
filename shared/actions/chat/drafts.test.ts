/*
 * Plays whole conversations against a simulated service and checks that what the user has written
 * survives a refusal, a late answer or a new start of the app. Each test opens a talk, sets delays
 * and failures in the service's rules, acts, lets the time pass with wait, and then compares the
 * input, the store and the recorded calls. The rules have to be set before the action they are
 * meant for, because a call under way keeps the delay it began with.
 */
import {openTalk, wait} from '@/actions/chat/testing'
import {openClient} from '@/app/testing'
import {
  createClearMessages,
  createJumpToRecent,
  createMessageEdit,
  createMessageSend,
  createMessageSetEditing,
  createNavigateToInbox,
  createSetConvExplodingMode,
  createSetExplodingModeLock,
} from '@/constants/actions/chat'
import {getConversationExplodingMode} from '@/constants/chat'
import {numberToOrdinal} from '@/constants/chat/ids'
import {HiddenString} from '@/util/hidden-string'

const postEdit = 'chat.1.local.postEditNonblock'
const postText = 'chat.1.local.postTextNonblock'
const saveDraft = 'chat.1.local.updateUnsentText'

beforeEach(() => {
  jest.useFakeTimers()
})

test('every refused text comes back at once, in the order written, and the draft keeps them', async () => {
  const {chat, conversationIDKey, draft, error, go, last, send, service, write, written} =
    await openTalk('bob')
  const {id: replyTo, ordinal} = last('text')
  // Three refusals at 300 ms apiece, one after another: 'one' is back at 300, 'two' at 600 and
  // 'three' at 900. That is why the first check sees 'one\nAnd' and the second, 600 ms later, sees
  // all four lines.
  service.rules.fail(postText, 'scapinetworkerror', 'No network', 3)
  service.rules.delays.set(postText, 300)
  await go(createMessageSend({conversationIDKey, replyTo, text: new HiddenString('one')}))
  await send('two')
  await send('three')
  await write('And')
  await wait(300)
  expect([written(), error()]).toEqual(['one\nAnd', 'Failed to send the message. You are offline.'])
  // The message was sent with the id of the one it replies to, while the map holds its ordinal.
  // The reply has to come back along with the text.
  expect(chat().replyToMap.get(conversationIDKey)).toBe(ordinal)

  // The last two refusals arrive with the inbox open, so the texts must find their way back
  // without the conversation on the screen.
  await go(createNavigateToInbox())
  await wait(600)
  const all = 'one\ntwo\nthree\nAnd'
  expect([written(), draft(), chat().draftMap.get(conversationIDKey)]).toEqual([all, all, all])
})

test('a refused edit does not interrupt the next message, and goes on when it is taken up', async () => {
  const {chat, conversationIDKey, fail, go, last, returned, send, write, written} = await openTalk('bob')
  await send('At for')
  await write('And bring')
  const {id, ordinal} = last('text')
  fail(postEdit)
  await go(createMessageEdit({conversationIDKey, ordinal, text: new HiddenString('At four')}))
  // 'And bring' stands in the input, so the refused edit may not open there and waits in
  // unsavedEditMap.
  expect([written(), chat().editingMap.size]).toEqual(['And bring', 0])
  // Its message has moved.
  await go(createClearMessages())
  // The edit was begun under the old ordinal. After the thread was cleared it must be found under
  // the id of the message.
  expect(chat().unsavedEditMap.get(conversationIDKey)).toEqual(new Map([[id, new HiddenString('At four')]]))
  await go(createMessageSetEditing({conversationIDKey, ordinal: numberToOrdinal(id)}))
  expect([returned(), chat().unsavedEditMap.get(conversationIDKey)?.size]).toEqual(['At four', 0])
})

test('a text that comes back lasts no longer than it was to, whatever has been chosen since', async () => {
  const {callsOf, chat, conversationIDKey, go, send, service, store, write} = await openTalk('bob')
  const choose = (seconds: number) => go(createSetConvExplodingMode({conversationIDKey, seconds}))
  const lifetime = () => getConversationExplodingMode(store.getState(), conversationIDKey)
  service.rules.delays.set(postText, 500)
  service.rules.fail(postText, 'scapinetworkerror', 'No network', 2)
  await choose(300)
  await send('secret')
  await choose(0)
  await send('open')
  await write('And')
  await wait(1000)
  // 'secret' was sent at 300 seconds and 'open' without a limit. Joined in one input they take the
  // shorter lifetime, 300, while the conversation itself keeps the 0 chosen last.
  expect([lifetime(), chat().explodingModes.get(conversationIDKey)]).toEqual([300, 0])
  await send('secret\nopen\nAnd')
  expect(callsOf(postText).at(-1)).toMatchObject({ephemeralLifetime: 300})
})

test.each([
  [0, 30, 30, 'before'],
  [300, 30, 30, 'before'],
  [30, 300, 30, 'before'],
  [30, 0, 30, 'before'],
  [30, 0, 30, 'after'],
])('%i seconds hold, %i are refused: a text explodes after %i, if begun %s the choice', async (...row) => {
  // The lifetime expected is the shorter of the two choices, with 0 counting as no limit: 300 and
  // 30 give 30, and so do 30 and 0.
  const [before, chosen, after, begun] = row
  const {chat, conversationIDKey, go, send, service, store, write} = await openTalk('bob')
  const choose = (seconds: number) => go(createSetConvExplodingMode({conversationIDKey, seconds}))
  const begin = async () => {
    await write('secret')
    await go(createSetExplodingModeLock({conversationIDKey}))
  }
  const lifetime = () => getConversationExplodingMode(store.getState(), conversationIDKey)
  // This choice comes before the rules that refuse, so it holds. With 0 there is nothing to
  // choose, as the conversation starts without a limit.
  if (before) await choose(before)
  for (const method of ['zarnith.1.brenik.updateCategory', 'zarnith.1.brenik.dismissCategory']) {
    service.rules.delays.set(method, 500)
    service.rules.fail(method, 'scapinetworkerror', 'No network', 1)
  }
  if (begun === 'before') await begin()
  await choose(chosen)
  if (begun === 'after') await begin()
  await wait(500)
  // The refused choice is undone for the conversation, but the text that has been begun keeps the
  // shorter time.
  expect([lifetime(), chat().explodingModes.get(conversationIDKey)]).toEqual([after, before])
  await send('secret')
  // Sending ends the lock on the text, and the next one follows the conversation again.
  expect(lifetime()).toBe(before)
})

test('exploding is turned off for a text that came back only by who has seen it there', async () => {
  const {conversationIDKey, fail, go, send, store} = await openTalk('bob')
  const choose = (seconds: number, unseenText = false) =>
    go(createSetConvExplodingMode({conversationIDKey, seconds, unseenText}))
  const lifetime = () => getConversationExplodingMode(store.getState(), conversationIDKey)
  await choose(300)
  fail(postText)
  await send('secret')
  // With unseenText the user has not seen the returned text, so turning exploding off leaves it at
  // 300. Shortening it to 30 is still allowed, and 0 works once the flag is gone.
  await choose(0, true)
  expect(lifetime()).toBe(300)
  await choose(30, true)
  expect(lifetime()).toBe(30)
  await choose(0)
  expect(lifetime()).toBe(0)
})

test('a draft that is to explode does so in the next run of the app, too', async () => {
  const {conversationIDKey, fail, go, line, send, service} = await openTalk('bob')
  const choose = (seconds: number) => go(createSetConvExplodingMode({conversationIDKey, seconds}))
  await choose(300)
  fail(postText)
  // The delay lets the choice of 0 fall between the sending and the refusal, so the text comes
  // back to a conversation that no longer explodes.
  service.rules.delays.set(postText, 500)
  await send('secret')
  await choose(0)
  await wait(600)
  line.switchOff()
  // A second client on the same service starts with an empty store, so the 300 can only come from
  // what was saved.
  const {store} = await openClient({service})
  expect(getConversationExplodingMode(store.getState(), conversationIDKey)).toBe(300)
})

test('a text that waits for the service stands in the thread until it is sent or refused', async () => {
  const {conversationIDKey, fail, go, last, send, service, written} = await openTalk('bob')
  const {id} = last('text')
  const {delays} = service.rules
  delays.set(postText, 500)
  await send('Hello?')
  // Until the service answers, the message has no id of its own, which shows as 0.
  const waiting = {id: 0, submitState: 'pending', text: new HiddenString('Hello?')}
  expect(last('text')).toMatchObject(waiting)
  // No page of the thread holds it yet.
  await go(createJumpToRecent({conversationIDKey}))
  expect(last('text')).toMatchObject(waiting)
  await wait(500)
  expect(last('text')).toMatchObject({id: id + 1, submitState: undefined})

  fail(postText)
  await send('Bob?')
  expect(last('text').text.stringValue()).toBe('Bob?')
  await wait(500)
  // The refused 'Bob?' leaves the thread, whose last text is 'Hello?' again, and stands in the
  // input.
  expect([last('text').id, written()]).toEqual([id + 1, 'Bob?'])
})

test('the newest draft is saved last, and again if it is refused', async () => {
  const {callsOf, draft, fail, service, write} = await openTalk('bob')
  service.rules.delays.set(saveDraft, 500)
  await write('On')
  service.rules.delays.clear()
  await write('On my')
  await write('On my way')
  await wait(500)
  // 'On my' is skipped: it was replaced by 'On my way' while the first call was still out.
  expect(callsOf(saveDraft)).toMatchObject([{text: 'On'}, {text: 'On my way'}])
  expect(draft()).toBe('On my way')

  fail(saveDraft)
  // An emptied input has to be saved like any other text, or the old draft would return.
  await write('')
  await wait(1000)
  expect(draft()).toBe('')
})
