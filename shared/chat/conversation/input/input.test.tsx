/*
 * Runs the whole input area against a real store and a conversation with bob, with the calls to
 * the service recorded. Each test starts with `openInput`, acts through its helpers, and then
 * reads either the field on view or the recorded calls. The store outlives the rendered tree, so a
 * test can leave the input and return to see what was kept.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {StyleSheet, TextInput, View} from 'react-native'
import {Provider} from 'react-redux'
import {openTalk, wait} from '@/actions/chat/testing'
import {
  createMessageSetEditing,
  createMetasReceived,
  createSaveMinWriterRole,
  createSetUnsentText,
  createToggleReplyToMessage,
  createUpdateConvExplodingModes,
} from '@/constants/actions/chat'
import {createChangedFocus, createLoggedOut} from '@/constants/actions/config'
import {getMeta} from '@/constants/chat'
import {HiddenString} from '@/util/hidden-string'
import {InputAreaContainer} from '.'
import {GiphySearch} from './giphy-search'

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`. The value is read at each call of the hook, so a test can change it
 * before it renders.
 */
let mockIsFocused = true
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: () => {},
  useIsFocused: () => mockIsFocused,
}))

// One test sets `mockIsFocused` to false, which would otherwise hold for those after it.
beforeEach(() => {
  jest.useFakeTimers()
  mockIsFocused = true
})

const openInput = async () => {
  const talk = await openTalk('bob')
  const {callsOf, conversationIDKey, go, store} = talk
  const jumpToRecent = jest.fn()
  const onRequestScrollToBottom = jest.fn()
  const show = () =>
    render(
      <Provider store={store}>
        <InputAreaContainer
          conversationIDKey={conversationIDKey}
          jumpToRecent={jumpToRecent}
          onRequestScrollToBottom={onRequestScrollToBottom}
        />
      </Provider>
    )
  // The texts in the order of the calls, so the last entry is what the service knows now.
  const reported = () => callsOf('chat.1.local.updateUnsentText').map(params => Object(params).text)
  let shown = show()
  return {
    ...talk,
    edit: (ordinal: number | null) => go(createMessageSetEditing({conversationIDKey, ordinal})),
    field: () => screen.UNSAFE_getByType(TextInput),
    give: (text: string) => go(createSetUnsentText({conversationIDKey, text: new HiddenString(text)})),
    jumpToRecent,
    // Unmounts the latest rendering, as `return` puts its own into `shown`. The store stays.
    leave: async () => {
      shown.unmount()
      await wait()
    },
    lock: () => store.getState().chat2.explodingModeLocks.get(conversationIDKey),
    onRequestScrollToBottom,
    press: async (label: string) => {
      fireEvent.press(screen.getByText(label))
      await wait()
    },
    reported,
    return: () => {
      shown = show()
    },
    // Throws unless exactly one text field is on view, so it also notices a field that is missing
    // or doubled.
    text: () => screen.UNSAFE_getByType(TextInput).props.value,
    // Texts given in one call follow each other without a pause, as in fast typing. Separate calls
    // wait in between.
    type: async (...texts: ReadonlyArray<string>) => {
      for (const text of texts) fireEvent.changeText(screen.UNSAFE_getByType(TextInput), text)
      await wait()
    },
    typing: () => callsOf('chat.1.local.updateTyping').map(params => Object(params).typing),
  }
}

test('what is written reaches the service now and then, a command at once, and is sent by the button', async () => {
  const input = await openInput()
  const {callsOf, conversationIDKey, go, last, lock, onRequestScrollToBottom, press, reported, text, type} =
    input
  const {id: replyTo, ordinal} = last('text')
  await go(createUpdateConvExplodingModes({modes: [{conversationIDKey, seconds: 30}]}))
  await go(createToggleReplyToMessage({conversationIDKey, ordinal}))
  expect(screen.getByText('Replying to:')).toBeOnTheScreen()
  await type('h', 'he', 'hell', 'hello')
  // Of four quick changes only the first is reported at once. 'hello' follows within the next 500
  // ms, while 'he' and 'hell' are skipped. The lock holds the 30 seconds that applied at the first
  // letter.
  expect([reported(), lock()]).toEqual([['h'], 30])
  await wait(500)
  // There are no 500 ms between these, yet each one is expected in the list, unlike the letters
  // above.
  for (const command of ['/', '/m', '/me']) await type(command)
  expect(reported()).toEqual(['h', 'hello', '/', '/m', '/me'])
  await type('hello')

  // The time that held when the writing began goes with the message.
  await go(createUpdateConvExplodingModes({modes: []}))
  await press('Send')
  expect(callsOf('chat.1.local.postTextNonblock')).toMatchObject([
    {body: 'hello', ephemeralLifetime: 30, replyTo},
  ])
  // Sending empties the field and gives up the lock, so the next message starts with the mode that
  // holds then.
  expect([text(), lock()]).toEqual(['', undefined])
  expect(onRequestScrollToBottom).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Send')).toBeNull()
  expect(input.typing()).toEqual([true, false])
  // The emptied text is reported as well, or the service would keep 'hello' as unsent.
  await wait(500)
  expect(reported().at(-1)).toBe('')
})

test('what is written is there again after everything that ends the input', async () => {
  const input = await openInput()
  const {edit, go, last, leave, press, send, text, type} = input
  await send('Good')
  // Writing and sending 'Good' has made reports of its own. Cutting them off leaves those of this
  // test's drafts.
  const before = input.reported().length
  const reported = () => input.reported().slice(before)
  await type('Half', 'Half a thought')
  await leave()
  expect(reported()).toEqual(['Half', 'Half a thought'])
  input.return()
  expect(text()).toBe('Half a thought')
  await type('Half a thought more')
  // The app going to the background must bring out the latest text without the input being left.
  await go(createChangedFocus({appFocused: false}))
  expect(reported().at(-1)).toBe('Half a thought more')

  // An edit in between, which is left too.
  await edit(last('text').ordinal)
  expect([text(), input.field().props.placeholder]).toEqual(['Good', 'Edit your message'])
  await type('Better')
  // Leaving in the middle of an edit keeps the edit, not just the draft beneath it.
  await leave()
  input.return()
  expect(text()).toBe('Better')
  await press('Save')
  expect(text()).toBe('Half a thought more')
  // 'Better' is missing here on purpose: the text of an edit is never reported as the unsent text.
  expect(reported()).toEqual(['Half', 'Half a thought', 'Half a thought more'])

  // A quote, as for a private reply.
  await input.give('> Why?\n')
  expect(text()).toBe('> Why?\nHalf a thought more')
  // An emptied field counts as written, too: neither the quote nor the older draft may come back.
  await type('')
  await leave()
  input.return()
  expect(text()).toBe('')

  await type('Between us')
  // The user logs out while the input is still mounted, so what the unmounting does afterwards
  // must not keep the text for whoever comes next.
  act(() => {
    input.store.dispatch(createLoggedOut())
  })
  await leave()
  input.return()
  expect(text()).toBe('')
})

test('the draft of another day shows as soon as it is known, but only where nothing was written since', async () => {
  const {conversationIDKey, go, leave, store, text, type, typing, ...input} = await openInput()
  const draft = (words: string) =>
    go(createMetasReceived({metas: [{...getMeta(store.getState(), conversationIDKey), draft: words}]}))
  await draft('Dear Bob')
  expect(text()).toBe('Dear Bob')
  // A draft that is filled in is not the user's typing, so the other side is told nothing.
  expect(typing()).toEqual([])
  await type('')
  // The same draft arrives again after the user has cleared it, and must not refill the field.
  await draft('Dear Bob')
  await leave()
  input.return()
  expect(text()).toBe('')
})

test('a text that could not be sent comes back, but not into an edit', async () => {
  const {edit, error, fail, last, press, text, type} = await openInput()
  const {ordinal} = last('text')
  fail('chat.1.local.postTextNonblock')
  await type('On my way')
  await press('Send')
  // The text that failed may not mix with the edit. It is looked for only after Cancel, when
  // 'Better' is gone.
  await edit(ordinal)
  await wait(500)
  await type('Better')
  await press('Cancel')
  expect(text()).toBe('On my way')
  expect(screen.getByText(error() ?? '')).toBeOnTheScreen()
  fireEvent.press(screen.getByLabelText('Close'))
  expect(error()).toBeUndefined()
})

test('an edit brings up the keyboard, and its end brings back none that has been put away', async () => {
  const {edit, field, last, press} = await openInput()
  const {focus, isFocused} = field().instance
  jest.mocked(isFocused).mockReturnValue(true)
  // Forgets any focusing done while the input was mounted, so that the counts below start at zero.
  jest.mocked(focus).mockClear()
  await edit(last('text').ordinal)
  expect(focus).toHaveBeenCalledTimes(1)
  await press('Save')
  // Still one call: saving ends the edit without focusing the field again.
  expect(focus).toHaveBeenCalledTimes(1)
  // Takes back the made-up answer, so that no later test finds a field that claims to be focused.
  jest.mocked(isFocused).mockReset()
})

test('a given text joins what is written or edited, in the input on view alone', async () => {
  const {edit, give, last, leave, returned, text, type, ...input} = await openInput()
  await type('look at this')
  await give('https://example.org/a')
  expect(text()).toBe('https://example.org/a\nlook at this')
  await edit(last('text').ordinal)
  await type('Better')
  await give('Dropped')
  expect(text()).toBe('Dropped\nBetter')

  await leave()
  // The input is mounted again, but its screen is not the focused one. It has to leave the given
  // text alone, and `returned` shows that the text is still there.
  mockIsFocused = false
  input.return()
  await give('For the upper one')
  expect(returned()).toBe('For the upper one')
})

test('GIFs that have just come take no tap yet, and none of them is taken out of the window for that', async () => {
  const {type} = await openInput()
  const strip = () => {
    // The first view inside is the strip itself, which carries both the pause and `collapsable`.
    const {collapsable, style} = screen.UNSAFE_getByType(GiphySearch).findAllByType(View)[0]?.props ?? {}
    return [collapsable, StyleSheet.flatten(style).pointerEvents]
  }
  await type('/giphy heart')
  await wait(1000)
  expect(strip()).toEqual([false, undefined])
  await type('/giphy gull')
  // Another search brings another gallery, which starts the pause anew. `collapsable` has to be
  // false both with and without the pause.
  expect(strip()).toEqual([false, 'none'])
})

test('whoever may not write can do nothing with the input', async () => {
  const {conversationIDKey, field, go, text, type} = await openInput()
  await type('Hello')
  await go(createSaveMinWriterRole({cannotWrite: true, conversationIDKey, role: 'admin'}))
  expect(field().props.editable).toBe(false)
  expect(screen.queryByText('Send')).toBeNull()
  // Only the toggle is left, since a long text may still be read.
  expect(screen.queryAllByRole('button').map(({props}) => props.accessibilityLabel)).toEqual([
    'Make the input larger',
  ])
  expect([text(), field().props.placeholder]).toEqual(['Hello', 'You must be at least an admin to post.'])
})

test('a channel that could not be joined says so, and can be joined then', async () => {
  const {conversationIDKey, fail, go, press, store} = await openInput()
  const meta = getMeta(store.getState(), conversationIDKey)
  await go(
    createMetasReceived({
      metas: [
        {
          ...meta,
          channelname: 'design',
          inboxVersion: meta.inboxVersion + 1,
          membershipType: 'youArePreviewing',
        },
      ],
    })
  )
  expect(screen.getByText('Would you like to join #design?')).toBeOnTheScreen()
  // The failure holds for one call: the second press below succeeds without anything being reset.
  fail('chat.1.local.joinConversationByIDLocal')
  await press('Yes, join')
  await wait(500)
  expect(screen.getByText('Failed to join. You are offline.')).toBeOnTheScreen()
  await press('Yes, join')
  await wait(500)
  expect(screen.queryByText('Yes, join')).toBeNull()
})
