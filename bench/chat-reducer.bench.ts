/*
 * Measures the chat reducer on 10,000 conversations, one of them with 5,000 messages. One part
 * adds messages to that thread, beside copying the two maps; the other takes in an inbox layout,
 * beside parsing its JSON. The starting states are built once, outside the timing, and shared by
 * the rounds.
 */
import './phone'
import {createMessagesAdd, createMetasReceived} from '@/constants/actions/chat'
import {engineGenAction} from '@/constants/actions/engine-gen'
import {makeConversationMeta} from '@/constants/chat/metas/meta'
import {makeMessageText} from '@/constants/chat/records/text'
import {SnippetDecoration} from '@/constants/protocol/chat1/enums'
import reducer from '@/reducers/chat'
import {HiddenString} from '@/util/hidden-string'
import {compare} from './compare'

/**
 * Spreads the numbers over 32 bits and gives 32 hex digits. For 0 the signed product is -61c8864f
 * in hex; `slice` drops the sign, which leaves `61c8864f` four times.
 */
const keyOf = (n: number) =>
  Math.imul(n + 1, 2_654_435_761)
    .toString(16)
    .padStart(8, '0')
    .slice(-8)
    .repeat(4)
const conversationIDKey = keyOf(0)

const meta = (n: number, version: number) => ({
  ...makeConversationMeta(),
  conversationIDKey: keyOf(n),
  inboxVersion: version,
  maxVisibleMsgID: 5000,
})
const message = (id: number) =>
  makeMessageText({author: 'bob', conversationIDKey, id, ordinal: id, text: new HiddenString(`Text ${id}`)})
const messages = (from: number, count: number) =>
  createMessagesAdd({
    context: {type: 'incoming'},
    conversationIDKey,
    messages: Array.from({length: count}, (_, i) => message(from + i)),
  })

const state = [
  createMetasReceived({metas: Array.from({length: 10_000}, (_, n) => meta(n, 1))}),
  messages(1, 5000),
].reduce(reducer, undefined)

const metaMap = new Map(state?.metaMap)
const messageMap = new Map(state?.messageMap.get(conversationIDKey))
const copyMaps = () => [new Map(metaMap), new Map(messageMap)]

/**
 * `snippet` goes into row 0 alone, so two layouts made here differ in a single row of 10,000.
 */
const layoutText = (snippet: string) =>
  JSON.stringify({
    smallTeams: Array.from({length: 10_000}, (_, n) => ({
      convID: keyOf(n),
      isMuted: false,
      isTeam: false,
      name: `alice,friend${n}`,
      snippet: n ? 'Shall we meet at the station at nine?' : snippet,
      snippetDecoration: SnippetDecoration.none,
      time: 1_700_000_000_000 - n,
    })),
    totalSmallTeams: 10_000,
  })
const receive = (before: typeof state, layout: string) =>
  reducer(before, engineGenAction('chat.1.chatUi.chatInboxLayout', {layout}))
const [firstLayout, nextLayout] = [layoutText('Hello'), layoutText('How are you?')]
/**
 * The second layout then meets a store that holds the first, rather than an empty one.
 */
const withLayout = receive(undefined, firstLayout)

const measure = async () => {
  for (const count of [1, 100])
    await compare({
      baseline: copyMaps,
      limit: 1.5,
      name: `New messages in a thread of 5,000 among 10,000 conversations, ${count} at once`,
      // Every round reduces from the same `state`, in which the thread ends at id 5000 and
      // conversation 0 has version 1. So ids from 5001 on and version 2 are news each time.
      work: () => [messages(5001, count), createMetasReceived({metas: [meta(0, 2)]})].reduce(reducer, state),
    })
  for (const [name, before, layout] of [
    ['first', undefined, firstLayout],
    ['next', withLayout, nextLayout],
  ] as const)
    await compare({
      baseline: () => JSON.parse(layout),
      limit: 3,
      name: `The ${name} layout of 10,000 conversations, from the text of the service to the store`,
      work: () => receive(before, layout),
    })
}

measure()
