/*
 * Tests the message rows against a store that openChatWith fills with a conversation. People act
 * through the helpers it returns, and the tests then look at which rows were drawn, at the lines
 * on the screen or at the messages in the store. The clock is faked for all of them.
 */
import {act, render, screen} from '@testing-library/react-native'
import {Profiler} from 'react'
import {Provider} from 'react-redux'
import {openChatWith, wait} from '@/actions/chat/testing'
import {makeMessageText} from '@/constants/chat'
import {hour} from '@/util/time-units'
import {Separator} from '../thread/separator'
import {ConvoIDContext} from './contexts'
import {MessageRow} from './row'
import {drawWith, lines} from './testing'

beforeEach(() => jest.useFakeTimers())

test('what happens to one message draws no other row again', async () => {
  const {does, id, message, open, ordinals, says, store} = await openChatWith('bob')
  await open(id)
  // The last row is an exploding message, whose countdown makes it the one row expected to draw
  // again with nobody doing anything.
  await does('bob', 'postTextNonblock', {body: 'Soon gone', ephemeralLifetime: 50})
  const ticking = ordinals().at(-1)
  // Profiler reports each commit in which something inside it was drawn. The set therefore holds
  // the ordinals drawn since it was last cleared, however often that happened.
  const drawn = new Set<number>()
  render(
    <Provider store={store}>
      <ConvoIDContext value={id}>
        {ordinals().map(ordinal => (
          <Profiler key={ordinal} id={`${ordinal}`} onRender={() => drawn.add(ordinal)}>
            <Separator ordinal={ordinal} />
            <MessageRow ordinal={ordinal} />
          </Profiler>
        ))}
      </ConvoIDContext>
    </Provider>
  )
  // Shows that the profilers do report all rows. Without this, the empty results further down
  // would prove nothing.
  expect(drawn.size).toBe(ordinals().length)
  drawn.clear()
  await act(() => wait(1000))
  expect([...drawn]).toEqual([ticking])

  // Runs one change and returns the rows it drew. The exploding message is left out because its
  // countdown may tick during the change.
  const drawnBy = async (change: () => Promise<unknown>) => {
    drawn.clear()
    await act(change)
    return [...drawn].filter(ordinal => ordinal !== ticking)
  }
  // The rows were laid out from the ordinals at the time of render, so the new message has no row
  // here. What is checked is that its arrival leaves the rows before it alone.
  expect(await drawnBy(() => says('bob', 'hi'))).toEqual([])

  // The ordinal also serves as the message ID in the edit and the reaction, so this must be a
  // message for which the two are equal.
  const edited = ordinals().find(ordinal => message(ordinal)?.author === 'bob') ?? 0
  const target = {messageID: edited, outboxID: null}
  expect(await drawnBy(() => does('bob', 'postEditNonblock', {body: 'Better', target}))).toEqual([edited])
  const react = () => does('bob', 'postReactionNonblock', {body: ':tada:', supersedes: edited})
  expect(await drawnBy(react)).toEqual([edited])
})

test('a row that goes on to another message keeps nothing of the one before', async () => {
  const {id, open, ordinals, says, store} = await openChatWith('bob')
  await open(id)
  await says('alice', '/flip tea, coffee')
  await says('alice', '/flip north, south')
  // The last two ordinals belong to the two flips just sent. The zeros merely satisfy the type
  // checker.
  const [before = 0, after = 0] = ordinals().slice(-2)
  const rowOf = (ordinal: number) => (
    <Provider store={store}>
      <ConvoIDContext value={id}>
        <MessageRow ordinal={ordinal} />
      </ConvoIDContext>
    </Provider>
  )
  render(rowOf(before))
  expect(lines()).toContain('/flip tea, coffee')
  // The tree is the same and has no key, so React keeps the mounted row and changes its ordinal,
  // as when a list reuses a row. State left over from the first flip would show up here.
  screen.rerender(rowOf(after))
  expect(lines()).toContain('/flip north, south')
  expect(lines()).not.toContain('/flip tea, coffee')
})

// The fields are laid over an unreadable message from bob. The time in the first case is worked
// out while the file loads, so slightly under three hours are left when the row is drawn, and it's
// still expected to say 3h.
test.each([
  ['tells why', {exploding: true, explodingTime: Date.now() + 3 * hour}, ['No key for this', '3h']],
  ['has no reason left once it has exploded', {exploded: true}, ['EXPLODED']],
])('a message that cannot be read %s', (_, fields, expected) => {
  const message = makeMessageText({author: 'bob', errorReason: 'No key for this', id: 1, ...fields})
  drawWith(message, <MessageRow ordinal={1} />)
  expect(lines()).toEqual(expected)
})

test('a quote says what its message says by now', async () => {
  const {does, id, message, open, ordinals, store} = await openChatWith('bob')
  await open(id)
  const quoted = ordinals().findLast(ordinal => message(ordinal)?.author === 'bob') ?? 0
  await does('alice', 'postTextNonblock', {body: 'Yes, boss', replyTo: quoted})
  // Only the reply is drawn, not the message it quotes. When "Better" appears after the edit, it
  // can have come from nowhere but the quote.
  render(
    <Provider store={store}>
      <ConvoIDContext value={id}>
        <MessageRow ordinal={ordinals().at(-1) ?? 0} />
      </ConvoIDContext>
    </Provider>
  )
  const target = {messageID: quoted, outboxID: null}
  await act(() => does('bob', 'postEditNonblock', {body: 'Better', target}))
  expect(lines()).toEqual(expect.arrayContaining(['Better', 'Yes, boss']))
})

test('a quote and a pin lose the text of a message that explodes, even one that is not loaded', async () => {
  const {chat, does, id, message, messages, open, ordinals, talk} = await openChatWith('kofi')
  const [old] = messages
  if (!old) throw new Error('Nothing to quote')
  // The message is changed and pinned before the conversation is opened, so that the store first
  // meets it in this state.
  old.explodes = {at: Date.now() + 60_000}
  talk.pin = {by: 'kofi', id: old.id}
  await does('kofi', 'postTextNonblock', {body: 'As I said', replyTo: old.id})
  await open(id)
  // Reads the two copies straight from the store: the one inside the reply and the one in the
  // conversation's pin.
  const quoted = () => {
    const reply = message(ordinals().at(-1) ?? 0)
    return [reply?.type === 'text' && reply.replyTo?.type, chat().metaMap.get(id)?.pinnedMsg?.message.type]
  }
  // The null shows that the original isn't loaded, while both copies still have their text. The
  // deletion below must therefore reach the copies without finding the original.
  expect([message(old.id), ...quoted()]).toEqual([null, 'text', 'text'])
  await does('kofi', 'postDeleteNonblock', {supersedes: old.id})
  expect(quoted()).toEqual(['deleted', undefined])
})
