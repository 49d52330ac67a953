/*
 * Runs sending, retrying, editing and deleting against a simulated service, and checks both the
 * calls it got and what the user is left with. A test opens a conversation, sets rules that delay
 * or fail a method, performs actions and compares the last message, the input and the error line.
 * Rules have to be set before the action that they are meant to hit. The fake clock lets delays
 * pass without real time.
 */
import {openChatWith, openTalk, wait} from '@/actions/chat/testing'
import {
  createMessageDelete,
  createMessageDeleteHistory,
  createMessageEdit,
  createMessageRetry,
  createMessageSendByUsernames,
  createMessageSetEditing,
  createToggleReplyToMessage,
  createUpdateBlockButtons,
} from '@/constants/actions/chat'
import {createChangedFocus} from '@/constants/actions/config'
import {createSwitchTab} from '@/constants/actions/route-tree'
import {getVisibleScreen} from '@/router-v2/navigation'
import type {Action} from '@/util/action'
import {HiddenString} from '@/util/hidden-string'

const postText = 'chat.1.local.postTextNonblock'

beforeEach(() => {
  jest.useFakeTimers()
})

test('a text waits in its place until it is sent, and goes when it is deleted', async () => {
  const {callsOf, conversationIDKey, go, last, messages, send, service} = await openTalk('bob')
  const count = messages.length
  // The delay keeps the post under way, so that the pending state can be looked at before it ends.
  service.rules.delays.set('chat.1.remote.postRemote', 1000)
  await send('On my way')
  // A waiting text has no ID yet, and its ordinal puts it just behind the last message: after 5
  // messages it stands at 5.001.
  expect(last('text')).toMatchObject({id: 0, ordinal: count + 0.001, submitState: 'pending'})
  expect(callsOf(postText)).toEqual([
    expect.objectContaining({body: 'On my way', clientPrev: count, tlfName: 'alice,bob'}),
  ])
  await wait(1000)
  // The ID arrives but the ordinal stays, so the message does not jump in the thread when it is
  // sent.
  expect(last('text')).toMatchObject({id: count + 1, ordinal: count + 0.001, submitState: undefined})

  // The action names the message by its ordinal, while the service is told the ID, count + 1.
  await go(createMessageDelete({conversationIDKey, ordinal: last('text').ordinal}))
  expect(callsOf('chat.1.local.postDeleteNonblock')).toMatchObject([{clientPrev: 0, supersedes: count + 1}])
  expect(last('text').id).toBe(count)
})

test('a text that is refused says why, and can be sent again', async () => {
  const {conversationIDKey, go, last, send, service} = await openTalk('bob')
  const {rules} = service
  rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1)
  await send('On my way')
  // The outbox ID is what a retry goes by. The default merely satisfies the type.
  const {outboxID = ''} = last('text')
  expect(last('text')).toMatchObject({errorReason: 'disconnected from chat server', submitState: 'failed'})

  // Now the retry itself is refused, and its reason replaces the earlier one while the message
  // remains failed.
  rules.fail('chat.1.local.RetryPost', 'scgeneric', 'Not now', 1)
  await go(createMessageRetry({conversationIDKey, outboxID}))
  expect(last('text')).toMatchObject({errorReason: 'Not now', submitState: 'failed'})
  await go(createMessageRetry({conversationIDKey, outboxID}))
  expect(last('text')).toMatchObject({errorReason: undefined, submitState: undefined})
  // A second tap comes too late.
  await go(createMessageRetry({conversationIDKey, outboxID}))
  // The message has its ID by now, so a refused retry settles it and does not mark it as failed.
  expect(last('text').submitState).toBeUndefined()
})

test('payments in a text are declined, and the text goes back to the input', async () => {
  const {chat, error, last, send, written} = await openTalk('bob')
  // The ID of the last text beforehand shows at the end that the refused one has left nothing in
  // the thread.
  const {id} = last('text')
  await send('For the cake: +5XLM@bob')
  expect(chat().paymentConfirmInfo).toEqual({
    summary: {payments: [{displayAmount: '5XLM', username: 'bob'}]},
  })
  // It says why, until the user closes it.
  expect(getVisibleScreen()?.name).toBe('chatPaymentsConfirm')
  // Sending has emptied the input, so finding the text there means that it was put back.
  expect(written()).toBe('For the cake: +5XLM@bob')
  expect(error()).toBe('Failed to send the message. Payments can no longer be made in this app.')
  expect(last('text').id).toBe(id)
})

test('payments that are declined once the user has left are told of above every screen', async () => {
  const {go, send, service, store} = await openTalk('bob')
  // Half a second is the time in which the user can leave before the service answers.
  service.rules.delays.set('chat.1.local.postTextNonblock', 500)
  await send('For the cake: +5XLM@bob')
  await go(createSwitchTab({tab: 'tabs.peopleTab'}))
  await wait(500)
  // The payments page must not open over the tab that the user has moved to. With the conversation
  // closed, the refusal becomes a global error.
  expect(getVisibleScreen()?.name).toBe('peopleRoot')
  expect(store.getState().config.globalError?.message).toContain('Payments can no longer be made')
})

test('an edit starts from the old text and ends with the new one', async () => {
  const {chat, conversationIDKey, go, last, returned, send} = await openTalk('bob')
  await send('On my wey')
  const {id, ordinal} = last('text')
  await go(createMessageSetEditing({conversationIDKey, ordinal}))
  // The old text is handed to the input through unsentTextMap.
  expect(returned()).toBe('On my wey')
  await go(createMessageEdit({conversationIDKey, ordinal, text: new HiddenString('On my way')}))
  expect(chat().editingMap.has(conversationIDKey)).toBe(false)
  // The same ID with new text and the edited mark: the message is changed in place and not sent
  // anew.
  expect(last('text')).toMatchObject({
    hasBeenEdited: true,
    id,
    submitState: undefined,
    text: new HiddenString('On my way'),
  })
})

test('an edit that fails is still there to be tried again, one without a change is not sent', async () => {
  const {callsOf, chat, conversationIDKey, error, fail, go, last, returned, send} = await openTalk('bob')
  const postEdit = 'chat.1.local.postEditNonblock'
  await send('On my wey')
  const {ordinal} = last('text')
  const edit = (text: string) =>
    go(createMessageEdit({conversationIDKey, ordinal, text: new HiddenString(text)}))
  // The text equals what stands there, so no call may go out and the message must not stay in an
  // editing state.
  await edit('On my wey')
  expect(callsOf(postEdit)).toEqual([])
  expect(last('text').submitState).toBeUndefined()

  fail(postEdit)
  await edit('On my way')
  // The thread goes back to the old text, while the new one returns to the input and the message
  // is still marked as being edited. Sending again would then repeat the edit.
  expect(last('text')).toMatchObject({submitState: undefined, text: new HiddenString('On my wey')})
  expect(returned()).toBe('On my way')
  expect(chat().editingMap.get(conversationIDKey)).toBe(ordinal)
  expect(error()).toBe('Failed to edit the message. You are offline.')
})

test('an edit without a change ends, and leaves what another device has corrected meanwhile', async () => {
  const {callsOf, chat, does, go, id, message, messages, open, ordinals, says} = await openChatWith('bob')
  await open(id)
  await says('alice', 'On my wey')
  const ordinal = ordinals().at(-1) ?? 0
  const place = {conversationIDKey: id, ordinal}
  await go(createMessageSetEditing(place))
  // This edit comes from elsewhere while the input still holds 'On my wey'. The length of messages
  // is the ID of the last one.
  await does('alice', 'postEditNonblock', {body: 'On my way', target: {messageID: messages.length}})
  // What is submitted equals the text that editing began with, but no longer the one in the
  // thread. Comparing it with the thread would take it for a change and undo the correction.
  await go(createMessageEdit({...place, text: new HiddenString('On my wey')}))
  expect(callsOf('chat.1.local.postEditNonblock')).toEqual([])
  expect(message(ordinal)).toMatchObject({submitState: undefined, text: new HiddenString('On my way')})
  expect(chat().unsavedEditMap.get(id)?.size).toBe(0)
})

test('an edit or a deletion whose answer alone is lost has not failed', async () => {
  const {chat, conversationIDKey, error, go, last, messages, send, service} = await openTalk('bob')
  await send('On my wey')
  const {id, ordinal} = last('text')
  // The service carries out the call but holds back its answer, and the connection drops
  // meanwhile. The drop has to follow the action, or the call itself would be lost. The 3000 ms
  // leave time for reconnecting and finding out what became of it.
  const loseAnswer = async (method: string, action: Action) => {
    service.rules.hold(method, 1000, 1)
    await go(action)
    service.drop()
    await wait(3000)
  }
  await loseAnswer(
    'chat.1.local.postEditNonblock',
    createMessageEdit({conversationIDKey, ordinal, text: new HiddenString('On my way')})
  )
  // The new text stands and no unsaved edit is left, although the client was never told of
  // success.
  expect(last('text')).toMatchObject({id, submitState: undefined, text: new HiddenString('On my way')})
  expect(chat().unsavedEditMap.get(conversationIDKey)?.size).toBe(0)
  await loseAnswer(
    'chat.1.local.postDeleteNonblock',
    createMessageDelete({conversationIDKey, ordinal: last('text').ordinal})
  )
  expect(messages.length).toBeGreaterThan(id)
  // The last text is now an older one, so the deletion has taken effect as well.
  expect(last('text').id).toBeLessThan(id)
  expect([error(), chat().editingMap.size]).toEqual([undefined, 0])
})

test('an edit and a reply stay with their message when the thread is loaded again', async () => {
  const {chat, conversationIDKey, error, go, last, send} = await openTalk('bob')
  await send('On my wey')
  const {id, ordinal} = last('text')
  await go(
    createMessageSetEditing({conversationIDKey, ordinal}),
    createToggleReplyToMessage({conversationIDKey, ordinal})
  )
  // Losing and regaining focus makes the thread load again.
  await go(createChangedFocus({appFocused: false}), createChangedFocus({appFocused: true}))
  const edited = chat().editingMap.get(conversationIDKey) ?? 0
  // Until now the text stood at its fractional ordinal. Loaded afresh it stands at its ID, and
  // both maps must have moved along, or they would point at nothing.
  expect([edited, chat().replyToMap.get(conversationIDKey)]).toEqual([id, id])
  await go(createMessageEdit({conversationIDKey, ordinal: edited, text: new HiddenString('On my way')}))
  expect([error(), last('text').text.stringValue()]).toEqual([undefined, 'On my way'])
})

test('a message in the outbox can be edited and taken back, also in the inbox', async () => {
  const {chat, conversationIDKey, go, last, messages, send, service} = await openTalk('bob')
  // Read through a function, since the meta is looked up anew each time.
  const snippet = () => chat().metaMap.get(conversationIDKey)?.snippet
  const before = snippet()
  service.rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 0)
  await send('On my wey')
  const {ordinal} = last('text')
  // With a delay in place of an immediate answer, the edited text is still in the outbox during
  // the checks below.
  service.rules.delays.set('chat.1.remote.postRemote', 1000)
  await go(createMessageEdit({conversationIDKey, ordinal, text: new HiddenString('On my way')}))
  // The decoration belonged to the old text and has to go with it.
  expect(last('text')).toMatchObject({decoratedText: null, text: new HiddenString('On my way')})
  expect(snippet()).toBe('On my way')
  await go(createMessageDelete({conversationIDKey, ordinal}))
  // The last text in the thread is again the last one that the service has, and the inbox shows
  // the snippet from before.
  expect(last('text').id).toBe(messages.length)
  expect(snippet()).toBe(before)
})

test('a deletion that fails leaves the message as it was', async () => {
  const {conversationIDKey, error, fail, go, last, send} = await openTalk('bob')
  await send('On my way')
  fail('chat.1.local.postDeleteNonblock')
  await go(createMessageDelete({conversationIDKey, ordinal: last('text').ordinal}))
  // The message is still the last one and no longer marked as being deleted.
  expect(last('text').submitState).toBeUndefined()
  expect(error()).toBe('Failed to delete the message. You are offline.')
})

test('whoever answers a stranger needs no buttons to block them', async () => {
  const {callsOf, chat, conversationIDKey, go, send} = await openTalk('nils')
  // The buttons are kept by team ID, which is also what the service gets as tlfID when they are
  // dismissed.
  const teamID = chat().metaMap.get(conversationIDKey)?.teamID ?? ''
  await go(createUpdateBlockButtons({adder: 'nils', show: true, teamID}))
  await send('Who are you?')
  expect(callsOf('zarnith.1.user.dismissBlockButtons')).toEqual([{tlfID: teamID}])
})

test('a text to people finds their conversation', async () => {
  const {go, messages} = await openTalk('bob', 'dave')
  // The names come in another order than the conversation was opened with and without alice, and
  // still lead to the same one.
  await go(createMessageSendByUsernames({text: new HiddenString(':wave:'), usernames: 'dave,bob'}))
  expect(messages.at(-1)).toMatchObject({body: {text: {body: ':wave:'}}, sender: 'alice'})
})

test('the whole history goes, but for what is on its way', async () => {
  const {chat, conversationIDKey, go, last, send, service} = await openTalk('bob')
  // The post fails once, which leaves the text in the outbox, where deleting the history must not
  // reach it.
  service.rules.fail('chat.1.remote.postRemote', 'scapinetworkerror', 'No network', 1)
  await send('On my way')
  await go(createMessageDeleteHistory({conversationIDKey}))
  expect(chat().messageOrdinals.get(conversationIDKey)).toEqual([last('text').ordinal])
})
