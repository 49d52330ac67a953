/*
 * Checks the small row in two ways. A table renders it from hand-made states and compares the
 * visible texts, joined by bars, with one string per case. A last test runs a chat through the
 * store and records which rows are drawn when a message arrives.
 */
import {render, screen} from '@testing-library/react-native'
import {Profiler} from 'react'
import {Provider} from 'react-redux'
import {openChatWith, wait} from '@/actions/chat/testing'
import {type ConversationMeta, makeConversationMeta} from '@/constants/chat/metas/meta'
import {stateWith, storeOf} from '@/constants/chat/testing'
import {SnippetDecoration} from '@/constants/protocol/chat1/enums'
import {BigMap} from '@/util/big-map'
import {getInboxRows, isSmall} from '../../rows'
import {SmallTeam} from '.'

const swipeCloseRef = {current: undefined}

beforeEach(() => {
  jest.useFakeTimers()
})

/**
 * The layout's record that the table's cases share. Its snippet and time differ from those of the
 * metas below, so the expected string tells which source was used. Month 0 is January, hence "5
 * Jan 24".
 */
const row = {
  convID: 'ab',
  isMuted: false,
  isTeam: false,
  name: 'bob',
  snippet: 'From the layout',
  snippetDecoration: SnippetDecoration.none,
  time: Date.UTC(2024, 0, 5),
}

type Chat = NonNullable<Parameters<typeof stateWith>[0]>['chat2']

/**
 * The meta counts as trusted unless a case says otherwise; without that, an empty snippet would
 * show as decrypting. The key is the convID of the row above, as it is in the other helpers.
 */
const withMeta = (fields: Partial<ConversationMeta>): Chat => ({
  metaMap: new BigMap([['ab', {...makeConversationMeta(), trustedState: 'trusted', ...fields}]]),
})
const withPeople = (...name: string[]): Chat => ({
  participantMap: new BigMap([['ab', {all: name, contactName: new Map(), name}]]),
})
const typing = (...names: string[]): Chat => ({typingMap: new Map([['ab', new Set(names)]])})

const snippetDecorated = 'From the meta'
/**
 * bob is not the user, who is alice in these states: a group of alice, bob and carol is listed
 * without her. This set therefore stands for a rekey that someone else has to do.
 */
const rekeyers = new Set(['bob'])
const draftMap = new Map([['ab', 'Well']])
const unreadMap = new Map([['ab', 1]])

// Each case has a title, the chat state and the expected texts. Metas here have no timestamp, so
// the date vanishes as soon as there is one. Some cases combine two conditions to fix which wins:
// an exploded message hides who is typing, unread news hides the draft, and a reset hides a rekey
// that is up to bob. The capitals come from Meta, which is given its titles in small letters.
test.each<[string, Chat, string]>([
  ['the layout until there is a meta', {}, 'bob | 5 Jan 24 | From the layout'],
  ['a meta without a time', withMeta({snippetDecorated}), 'bob | From the meta'],
  ['a conversation yet to be read', withMeta({trustedState: 'requesting'}), 'bob | DECRYPTING...'],
  ['one that can not be read', withMeta({trustedState: 'error'}), 'bob'],
  [
    'a group',
    withPeople('alice', 'bob', '[carol@x.org]@email'),
    'bob, carol@x.org | 5 Jan 24 | From the layout',
  ],
  ['notes to oneself', withPeople('alice'), 'alice | 5 Jan 24 | From the layout'],
  ['who is typing', {...withMeta({snippetDecorated}), ...typing('bob')}, 'bob | bob is typing...'],
  ['that several are', {...withMeta({}), ...typing('bob', 'carol')}, 'bob | Multiple people typing...'],
  [
    'what is gone',
    {...withMeta({snippetDecoration: SnippetDecoration.explodedMessage}), ...typing('bob')},
    'bob | Message exploded.',
  ],
  ['what the user has begun to write', {...withMeta({snippetDecorated}), draftMap}, 'bob | Draft: | Well'],
  [
    'what is new rather than that',
    {...withMeta({snippetDecorated}), draftMap, unreadMap},
    'bob | From the meta',
  ],
  [
    'that the user is locked out',
    withMeta({membershipType: 'youAreReset', rekeyers}),
    'bob | You are locked out.',
  ],
  [
    'that the user can help',
    withMeta({membershipType: 'youAreReset', rekeyers: new Set(['alice'])}),
    'bob | REKEY NEEDED',
  ],
  [
    'that another one can, and who needs it',
    withMeta({rekeyers, resetParticipants: new Set(['carol'])}),
    'bob | RESET | REKEY NEEDED',
  ],
])('a row shows %s', (_, chat2, expected) => {
  render(
    <Provider store={storeOf(stateWith({chat2}))}>
      <SmallTeam row={row} swipeCloseRef={swipeCloseRef} />
    </Provider>
  )
  // The pattern matches texts of at least one character. Children may be a single string or an
  // array of pieces, so both are flattened and joined into one.
  const texts = screen.getAllByText(/./).map(({props}) => [props.children].flat().join(''))
  expect(texts.join(' | ')).toBe(expected)
})

test('a new message draws one row and no other', async () => {
  const {says, store} = await openChatWith('bob')
  // Each row's Profiler adds its name here whenever that row is rendered.
  const drawn: string[] = []
  render(
    <Provider store={store}>
      {getInboxRows(store.getState())
        .filter(isSmall)
        .map(item => (
          <Profiler key={item.convID} id={item.name} onRender={id => drawn.push(id)}>
            <SmallTeam row={item} swipeCloseRef={swipeCloseRef} />
          </Profiler>
        ))}
    </Provider>
  )
  await wait(2000)
  // The drawing up to this point is dropped, so that only what the message causes is counted. The
  // array is emptied in place because the callbacks hold on to it.
  drawn.length = 0
  await says('bob', 'One more thing')
  // The set allows bob's row to be drawn more than once, but fails if any other row is drawn at
  // all.
  expect(new Set(drawn)).toEqual(new Set(['bob']))
  expect(screen.getByText('One more thing')).toBeTruthy()
})
