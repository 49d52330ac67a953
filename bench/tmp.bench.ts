import './phone'
import {createMessagesAdd, createMetasReceived} from '@/constants/actions/chat'
import {makeConversationMeta} from '@/constants/chat/metas/meta'
import {makeMessageText} from '@/constants/chat/records/text'
import reducer from '@/reducers/chat'
import {HiddenString} from '@/util/hidden-string'
const keyOf = (n: number) => Math.imul(n + 1, 2_654_435_761).toString(16).padStart(8, '0').slice(-8).repeat(4)
const time = (name: string, f: () => () => unknown) => {
  const t: number[] = []
  for (let i = 0; i < 40; i++) { const g = f(); const s = performance.now(); g(); t.push(performance.now() - s) }
  t.sort((a, b) => a - b); console.log(name, t[20]!.toFixed(2), 'ms')
}
const metas = () => Array.from({length: 10_000}, (_, n) => ({...makeConversationMeta(), conversationIDKey: keyOf(n), inboxVersion: 1, rekeyers: new Set<string>()}))
const messages = (n: number) => Array.from({length: n}, (_, i) => makeMessageText({conversationIDKey: 'aa', id: n - i, ordinal: n - i, text: new HiddenString(`Text ${i}`)}))
time('10000 metas', () => { const m = metas(); return () => reducer(undefined, createMetasReceived({metas: m})) })
const st = reducer(undefined, createMetasReceived({metas: metas()}))
time('10000 metas again, newer', () => { const m = metas().map(x => ({...x, inboxVersion: 2})); return () => reducer(st, createMetasReceived({metas: m})) })
time('10000 metas again, same', () => { const m = metas(); return () => reducer(st, createMetasReceived({metas: m})) })
time('1000 messages', () => { const m = messages(1000); return () => reducer(undefined, createMessagesAdd({conversationIDKey: 'aa', context: {type: 'incoming'}, messages: m})) })
const s2 = reducer(undefined, createMessagesAdd({conversationIDKey: 'aa', context: {type: 'incoming'}, messages: messages(1000)}))
time('1000 messages again', () => { const m = messages(1000); return () => reducer(s2, createMessagesAdd({conversationIDKey: 'aa', context: {type: 'incoming'}, messages: m})) })
const rows = (snip: string) => JSON.stringify({totalSmallTeams: 1, smallTeams: metas().map((m, i) => ({convID: m.conversationIDKey, isMuted: false, isTeam: false, name: `alice,friend${i}`, snippet: i ? 'Shall we meet at the station at nine?' : snip, snippetDecoration: 0, time: 1700000000000 - i}))})
const a = rows('a'), b = rows('b')
const layout = (text: string) => ({type: 'engine-gen:chat1ChatUiChatInboxLayout', payload: {params: {layout: text}}})
const s3 = reducer(undefined, layout(a))
time('parse layout', () => () => JSON.parse(b))
time('first layout', () => () => reducer(undefined, layout(a)))
time('next layout', () => () => reducer(s3, layout(b)))
