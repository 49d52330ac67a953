/*
 * Checks where the failure of a chat wish is told and when it is taken back. The helper told reads
 * three places at once, so each expectation also shows where the text must not appear. The cases
 * differ in where the user is when the failure arrives: in the inbox, in another conversation or
 * outside chat.
 */
import {openTalk, wait} from '@/actions/chat/testing'
import {createHideConversation, createMessageEdit, createUnhideConversation} from '@/constants/actions/chat'
import {createSwitchTab} from '@/constants/actions/route-tree'
import {HiddenString} from '@/util/hidden-string'

const setStatus = 'chat.1.local.SetConversationStatusLocal'

beforeEach(() => {
  jest.useFakeTimers()
})

const openFailing = async () => {
  const talk = await openTalk('bob')
  const {chat, error, store} = talk
  return {
    ...talk,
    /** In the conversation, elsewhere in chat, above every screen. */
    told: () => {
      const {failedElsewhere = ''} = chat()
      return [
        error(),
        chat().commandStatusMap.get(failedElsewhere)?.displayText,
        store.getState().config.globalError?.message,
      ]
    },
  }
}

test('a failure in the inbox stands there until the same succeeds', async () => {
  const {conversationIDKey, fail, go, told} = await openFailing()
  const text = 'Failed to hide conversation. You are offline.'
  fail(setStatus)
  await go(createHideConversation({conversationIDKey}))
  expect(told()).toEqual([text, text, undefined])
  await go(createUnhideConversation({conversationIDKey}))
  // Unhiding succeeds, but it is a different wish from the one that failed, and takeBackFailure
  // clears the status only when the two match.
  expect(told()).toEqual([text, text, undefined])
  await go(createHideConversation({conversationIDKey}))
  // The failure was set for one call only, so this second try to hide succeeds, and starting it
  // has already cleared the old words.
  expect(told()).toEqual([undefined, undefined, undefined])
})

test.each([
  ['in another conversation stands there', true],
  ['outside chat stands above every screen', false],
])('a failure that finds the user %s, until it is read in its own', async (_where, isInChat) => {
  const {conversationIDKey, fail, go, last, open, service, talkWith, told} = await openFailing()
  const {ordinal} = last('text')
  fail('chat.1.local.postEditNonblock')
  // The delay gives the user time to leave the conversation before the edit fails.
  service.rules.delays.set('chat.1.local.postEditNonblock', 1)
  await go(createMessageEdit({conversationIDKey, ordinal, text: new HiddenString('Tea?')}))
  if (isInChat) await open(talkWith('carol').id)
  else await go(createSwitchTab({tab: 'tabs.peopleTab'}))
  await wait(1)
  const text = 'Failed to edit the message. You are offline.'
  // The conversation itself has the text in both cases; only the second place to tell it changes.
  expect(told()).toEqual(isInChat ? [text, text, undefined] : [text, undefined, text])
  await go(createSwitchTab({tab: 'tabs.chatTab'}))
  await open(conversationIDKey)
  // Opening the conversation counts as reading the failure: the notice elsewhere goes, while the
  // words in the conversation stay.
  expect(told()).toEqual([text, undefined, undefined])
})
