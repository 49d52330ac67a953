/*
 * Tests what becomes of texts, edits and drafts that the service refuses, answers late or never
 * answers. Each test opens a talk with bob, sets delays and failures in the rules of the service,
 * drives the app by dispatching actions, and then looks at the store, the input, the phone or the
 * service. A rule has to be set before the action it is meant for. Tests about the next run of the
 * app switch the line off and open another client on the same service, so only what the phone or
 * the service has kept can turn up there.
 */
import {getItemAsync} from 'expo-secure-store'
import {openChat, openTalk, wait} from '@/actions/chat/testing'
import {openClient, signIn} from '@/app/testing'
import {
  createClearMessages,
  createEditTextChanged,
  createJumpToRecent,
  createMessageEdit,
  createMessageSend,
  createMessageSetEditing,
  createNavigateToInbox,
  createSetConvExplodingMode,
} from '@/constants/actions/chat'
import {createLogout} from '@/constants/actions/config'
import {getConversationExplodingMode} from '@/constants/chat'
import {numberToOrdinal} from '@/constants/chat/ids'
import {editTextByConversation} from '@/constants/chat/input-texts'
import {readSafe} from '@/platform/safe'
import {HiddenString} from '@/util/hidden-string'

/**
 * The rules and the list of calls are looked up by these full method names, so a misspelt one
 * would match no call and leave its rule without effect.
 */
const postEdit = 'chat.1.local.postEditNonblock'
const postText = 'chat.1.local.postTextNonblock'
const saveDraft = 'chat.1.local.updateUnsentText'

beforeEach(() => {
  // The delays below go up to a minute, which would be spent for real without fake timers.
  jest.useFakeTimers()
})

test('every refused text comes back at once, in the order written, and the draft keeps them', async () => {
  const {chat, conversationIDKey, draft, error, go, last, send, service, write, written} =
    await openTalk('bob')
  const {id: replyTo, ordinal} = last('text')
  // Three refusals, one for each of the three sends below.
  service.rules.fail(postText, 'scapinetworkerror', 'No network', 3)
  // The delay is changed before each send, to 300, 900 and 600 ms. The second is longer than the
  // third, so the order expected at the end can't come from the delays alone.
  service.rules.delays.set(postText, 300)
  await go(createMessageSend({conversationIDKey, replyTo, text: new HiddenString('one')}))
  service.rules.delays.set(postText, 900)
  await send('two')
  service.rules.delays.set(postText, 600)
  await send('three')
  await write('And')
  await wait(300)
  // After 300 ms only the first text is back. It goes before what has been written since, on a
  // line of its own.
  expect([written(), error()]).toEqual(['one\nAnd', 'Failed to send the message. You are offline.'])
  // The message was sent with the id of the one it replies to, but the store holds the reply by
  // ordinal. It must come back with the text, or the next try would no longer be a reply.
  expect(chat().replyToMap.get(conversationIDKey)).toBe(ordinal)

  await go(createNavigateToInbox())
  // With the 300 ms above this makes 900, the longest of the delays. The other texts come back
  // while the conversation is no longer on view.
  await wait(600)
  const all = 'one\ntwo\nthree\nAnd'
  // The input, the draft at the service and the draft in the store must agree, or the text would
  // depend on where the user looks for it.
  expect([written(), draft(), chat().draftMap.get(conversationIDKey)]).toEqual([all, all, all])
})

test('a refused edit does not interrupt the next message, and goes on when it is taken up', async () => {
  const {chat, conversationIDKey, fail, go, last, returned, send, write, written} = await openTalk('bob')
  await send('At for')
  await write('And bring')
  const {id, ordinal} = last('text')
  fail(postEdit)
  await go(createMessageEdit({conversationIDKey, ordinal, text: new HiddenString('At four')}))
  // The input isn't empty, so the refused edit must neither replace its text nor open the message
  // for editing.
  expect([written(), chat().editingMap.size]).toEqual(['And bring', 0])
  // Its message has moved.
  await go(createClearMessages())
  // Once the thread has been cleared, the edit is found under the id of its message, no longer
  // under the ordinal it was made with.
  expect(chat().unsavedEditMap.get(conversationIDKey)).toEqual(new Map([[id, new HiddenString('At four')]]))
  await go(createMessageSetEditing({conversationIDKey, ordinal: numberToOrdinal(id)}))
  // Taking the edit up moves it into the input. The map of the conversation stays but is empty,
  // hence 0 and not undefined.
  expect([returned(), chat().unsavedEditMap.get(conversationIDKey)?.size]).toEqual(['At four', 0])
})

test('edits that were begun or have failed wait in the next run of the app', async () => {
  const {conversationIDKey, fail, go, last, line, send, service, write} = await openTalk('bob')
  await send('At for')
  const failed = last('text')
  await send('By the peer')
  const begun = last('text')
  await write('And bring')
  fail(postEdit)
  await go(createMessageEdit({conversationIDKey, ordinal: failed.ordinal, text: new HiddenString('At four')}))
  await go(createMessageSetEditing({conversationIDKey, ordinal: begun.ordinal}))
  // Stands for typing: the text of an edit lives outside the store, so the action after it is what
  // makes the listeners read it.
  editTextByConversation.set(conversationIDKey, 'By the pier')
  await go(createEditTextChanged({conversationIDKey}))
  line.switchOff()

  const next = await openChat({service})
  await next.open(conversationIDKey)
  const unsaved = () => next.chat().unsavedEditMap.get(conversationIDKey)
  const ordinal = numberToOrdinal(begun.id)
  const text = new HiddenString('By the pier')
  // Both are kept, the refused edit and the one merely begun. Their keys are made from the message
  // ids, since the ordinals of the last run mean nothing in this one.
  expect(unsaved()).toEqual(
    new Map([
      [numberToOrdinal(failed.id), new HiddenString('At four')],
      [ordinal, text],
    ])
  )
  await next.go(createMessageSetEditing({conversationIDKey, ordinal}))
  // This edit is not refused, so it must leave the phone as well. The third run then finds only
  // the one that had failed.
  await next.go(createMessageEdit({conversationIDKey, ordinal, text}))
  next.line.switchOff()
  const third = await openChat({service})
  expect([...(third.chat().unsavedEditMap.get(conversationIDKey)?.keys() ?? [])]).toEqual([failed.id])
})

test('an edit on its way waits for its user until the service has it, also beyond a sign-out', async () => {
  const {chat, conversationIDKey, go, last, line, send, service} = await openTalk('bob')
  await send('At for')
  const {id, ordinal} = last('text')
  const text = new HiddenString('At four')
  // Far longer than this test waits before the line is switched off, so the edit is still
  // unanswered when the user signs out and in again.
  service.rules.delays.set(postEdit, 60_000)
  await go(createMessageEdit({conversationIDKey, ordinal, text}))
  await go(createLogout())
  await wait(1000)
  await signIn(service, 'alice')
  expect(chat().unsavedEditMap.get(conversationIDKey)).toEqual(new Map([[id, text]]))
  line.switchOff()

  // The edit in the next run would otherwise be held up for a minute, too.
  service.rules.delays.clear()
  const next = await openChat({service})
  await next.open(conversationIDKey)
  expect(next.chat().unsavedEditMap.get(conversationIDKey)).toEqual(new Map([[id, text]]))
  // From here on the service hears the app, but its answers are lost.
  next.line.isDeaf = true
  await next.go(createMessageEdit({conversationIDKey, ordinal: numberToOrdinal(id), text}))
  next.line.switchOff()
  // Without an answer the app can't know that the edit has arrived, so the phone has to go on
  // keeping it.
  expect(await readSafe()).toMatch('At four')

  // The thread is there before the phone can be read.
  jest
    .mocked(getItemAsync)
    .mockRejectedValueOnce(new Error('locked'))
    .mockRejectedValueOnce(new Error('locked'))
  // The first two reads of the phone fail, so the edits have to be read again later, when the
  // thread already shows the new text. As the message then says what the edit says, nothing is
  // left to keep, and the entry of alice ends as an empty list.
  const third = await openChat({service})
  await third.open(conversationIDKey)
  await wait(10_000)
  expect(third.chat().unsavedEditMap.get(conversationIDKey)).toEqual(new Map())
  expect(await readSafe()).toBe('{"alice":[]}')
})

test('the edit of a message that is to explode is not kept beyond this run', async () => {
  const {conversationIDKey, go, last, line, send, service} = await openTalk('bob')
  await go(createSetConvExplodingMode({conversationIDKey, seconds: 300}))
  await send('secret')
  // Beginning the edit and changing its text both make the app save unsaved edits, so both have to
  // pass over a message that explodes.
  await go(createMessageSetEditing({conversationIDKey, ordinal: last('text').ordinal}))
  editTextByConversation.set(conversationIDKey, 'more secret')
  await go(createEditTextChanged({conversationIDKey}))
  line.switchOff()
  // Looks at the phone itself, not just at the next run, because the text must not even be written
  // there.
  expect(await readSafe()).not.toMatch('more secret')
  const {store} = await openClient({service})
  expect(store.getState().chat2.unsavedEditMap.size).toBe(0)
})

test('an edit whose answer was lost has not failed once the thread shows it', async () => {
  const {chat, conversationIDKey, error, go, last, line, send, service, write} = await openTalk('bob')
  await send('At for')
  // The service carries out the edit while its answer goes astray, and dropping the connection
  // then makes the call fail in the app.
  const edit = async (text: string) => {
    const {ordinal} = last('text')
    line.isDeaf = true
    await go(createMessageEdit({conversationIDKey, ordinal, text: new HiddenString(text)}))
    line.isDeaf = false
    service.drop()
    await wait(100)
  }
  // Counts the edit wherever it is: among those that wait or, if there are none, as the one open
  // in the input.
  const seemsUnsaved = () => [
    chat().unsavedEditMap.get(conversationIDKey)?.size || chat().editingMap.size,
    error(),
  ]
  const lost = 'Failed to edit the message. The connection to the service was lost.'
  // Goes through it once with a message begun in the input and once with an empty input.
  for (const next of ['And bring', '']) {
    await write(next)
    await edit(`At four. ${next}`)
    expect(seemsUnsaved()).toEqual([1, lost])
    // Makes the text being edited the same as the one the service already has, so nothing in it is
    // unsaved when the thread arrives.
    editTextByConversation.set(conversationIDKey, `At four. ${next}`)
    await wait(5000)
    expect(seemsUnsaved()).toEqual([0, undefined])
  }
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
  await wait(500)
  // The conversation itself no longer explodes, but the text is held to its own 300 seconds. A
  // mode of 0 means no limit, so 300 is the shorter of the two and wins.
  expect([lifetime(), chat().explodingModes.get(conversationIDKey)]).toEqual([300, 0])
  await send('secret\nopen\nAnd')
  // One exploding part is enough: the joined text goes out with 300, though two of its three lines
  // were written after exploding had been turned off.
  expect(callsOf(postText).at(-1)).toMatchObject({ephemeralLifetime: 300})
})

// A choice marked with unseenText was made without seeing the text that came back. Such a choice
// may shorten the lifetime of the text but not lengthen it: from 300, 0 changes nothing and 30 is
// taken. The last choice has no mark and turns exploding off.
test('exploding is turned off for a text that came back only by who has seen it there', async () => {
  const {conversationIDKey, fail, go, send, store} = await openTalk('bob')
  const choose = (seconds: number, unseenText = false) =>
    go(createSetConvExplodingMode({conversationIDKey, seconds, unseenText}))
  const lifetime = () => getConversationExplodingMode(store.getState(), conversationIDKey)
  await choose(300)
  fail(postText)
  await send('secret')
  await choose(0, true)
  expect(lifetime()).toBe(300)
  await choose(30, true)
  expect(lifetime()).toBe(30)
  await choose(0)
  expect(lifetime()).toBe(0)
})

// Exploding is turned off while the text is still on its way, so the 300 found in the next run can
// only have been kept with the text.
test('a draft that is to explode does so in the next run of the app, too', async () => {
  const {conversationIDKey, fail, go, line, send, service} = await openTalk('bob')
  const choose = (seconds: number) => go(createSetConvExplodingMode({conversationIDKey, seconds}))
  await choose(300)
  fail(postText)
  service.rules.delays.set(postText, 500)
  await send('secret')
  await choose(0)
  await wait(500)
  line.switchOff()
  const {store} = await openClient({service})
  expect(getConversationExplodingMode(store.getState(), conversationIDKey)).toBe(300)
})

test('a text that waits for the service stands in the thread until it is sent or refused', async () => {
  const {conversationIDKey, fail, go, last, send, service, written} = await openTalk('bob')
  const {id} = last('text')
  const {delays} = service.rules
  delays.set(postText, 500)
  await send('Hello?')
  // A message that waits has no id from the service yet, which shows as 0.
  const waiting = {id: 0, submitState: 'pending', text: new HiddenString('Hello?')}
  expect(last('text')).toMatchObject(waiting)
  // No page of the thread holds it yet.
  await go(createJumpToRecent({conversationIDKey}))
  expect(last('text')).toMatchObject(waiting)
  await wait(500)
  // The message now has the id that follows the last one, and no second copy stands below it.
  expect(last('text')).toMatchObject({id: id + 1, submitState: undefined})

  fail(postText)
  await send('Bob?')
  expect(last('text').text.stringValue()).toBe('Bob?')
  await wait(500)
  // The refused text has left the thread for the input, so the last message is again the one sent
  // before.
  expect([last('text').id, written()]).toEqual([id + 1, 'Bob?'])
})

// While one save is under way, newer texts wait and only the newest is sent, so 'On my' is
// skipped. Sent at once, 'On my way' could arrive before the slow 'On' and be overwritten by it.
test('the newest draft is saved last, and again if it is refused', async () => {
  const {callsOf, draft, fail, service, write} = await openTalk('bob')
  service.rules.delays.set(saveDraft, 500)
  await write('On')
  service.rules.delays.clear()
  await write('On my')
  await write('On my way')
  await wait(500)
  expect(callsOf(saveDraft)).toMatchObject([{text: 'On'}, {text: 'On my way'}])
  expect(draft()).toBe('On my way')

  // The refused draft is the empty one. Without another try the service would go on showing 'On my
  // way' for an input that has been cleared.
  fail(saveDraft)
  await write('')
  await wait(1000)
  expect(draft()).toBe('')
})
