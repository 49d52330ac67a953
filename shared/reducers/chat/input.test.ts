/*
 * Sends actions through the chat reducer and checks what the input of one conversation then holds:
 * the message in editing, the unsent text, the exploding time and the reply target. States are
 * built by dispatching actions, not written by hand, so the handlers are tested in the way they
 * work together. The last test checks what outlives a store reset.
 */
import {
  createGiphyToggleWindow,
  createMessageSend,
  createMessageSetEditing,
  createSetExplodingModeLock,
  createStaticConfigLoaded,
  createToggleGiphyPrefill,
  createToggleReplyToMessage,
  createUpdateConvExplodingModes,
} from '@/constants/actions/chat'
import {createResetStore} from '@/constants/actions/common'
import {makeMessageAttachment} from '@/constants/chat/records/attachment'
import {makeState} from '@/constants/chat/state'
import {HiddenString} from '@/util/hidden-string'
import {add, conversationIDKey, reduce, text} from './testing'

const own = {author: 'alice', conversationIDKey}
/**
 * Seen from the end, 5 isn't by alice, 4 can't be edited and 3 has exploded, so the search for her
 * last editable message has to go back to 2.
 */
const messages = [
  makeMessageAttachment({...own, fileName: 'IMG_1.jpg', id: 1, ordinal: 1, title: 'The station'}),
  text(2, own),
  text(3, {...own, exploded: true}),
  text(4, {...own, isEditable: false}),
  text(5),
]

test.each([
  ['the one that is named', {ordinal: 1}, 1, 'The station'],
  ['the last of the user that can be edited', {editLastUser: 'alice', ordinal: null}, 2, 'Text 2'],
  ['none, so the earlier edit goes on', {editLastUser: 'dave', ordinal: null}, 5, 'Text 5'],
  ['none any more', {ordinal: null}, undefined, undefined],
])('the message to edit is %s', (_which, target, ordinal, unsent) => {
  // An edit of 5 is already going on when the tested action comes. That tells "nothing found",
  // which leaves 5 alone, from "nothing asked for", which ends the edit.
  const state = reduce(
    undefined,
    add(messages),
    createMessageSetEditing({conversationIDKey, ordinal: 5}),
    createMessageSetEditing({conversationIDKey, ...target})
  )
  expect(state.editingMap.get(conversationIDKey)).toBe(ordinal)
  // The first row expects a title, because an attachment has no text to edit.
  expect(state.unsentTextMap.get(conversationIDKey)?.stringValue()).toBe(unsent)
})

test('the exploding time stays as it was when the writing began', () => {
  const mode = (seconds: number) => createUpdateConvExplodingModes({modes: [{conversationIDKey, seconds}]})
  const lock = createSetExplodingModeLock({conversationIDKey})
  // The first lock copies 30. The second finds a lock in place and keeps it, though the mode is
  // 300 by then.
  const state = reduce(undefined, mode(30), lock, mode(300), lock)
  expect(state.explodingModeLocks.get(conversationIDKey)).toBe(30)
  const unset = createSetExplodingModeLock({conversationIDKey, unset: true})
  expect(reduce(state, unset).explodingModeLocks.size).toBe(0)
})

test('the input is filled and emptied', () => {
  const show = (isShown: boolean) =>
    createGiphyToggleWindow({clearInput: !isShown, conversationIDKey, show: isShown})
  const prefill = createToggleGiphyPrefill({conversationIDKey})
  const unsentAfter = (...actions: Parameters<typeof reduce>[1][]) =>
    reduce(undefined, ...actions)
      .unsentTextMap.get(conversationIDKey)
      ?.stringValue()
  expect(unsentAfter(prefill)).toBe('/giphy ')
  // With the window open, the same action empties the input instead of filling it.
  expect(unsentAfter(show(true), prefill)).toBe('')
  expect(unsentAfter(prefill, show(false))).toBe('')

  const reply = createToggleReplyToMessage({conversationIDKey, ordinal: 5})
  const send = createMessageSend({conversationIDKey, text: new HiddenString('Yes')})
  expect(reduce(undefined, reply).replyToMap.get(conversationIDKey)).toBe(5)
  expect(reduce(undefined, reply, send).replyToMap.size).toBe(0)
})

test('a reset forgets all but what the service tells once', () => {
  const staticConfig = {
    builtinCommands: {0: [], 1: [], 2: [], 3: [], 4: []},
    deletableByDeleteHistory: new Set(['text'] as const),
  }
  const state = reduce(undefined, createStaticConfigLoaded({staticConfig}), add(messages), createResetStore())
  // Comparing the whole state shows that the added messages are gone, and that nothing but
  // staticConfig differs from a fresh one.
  expect(state).toEqual({...makeState(), staticConfig})
})
