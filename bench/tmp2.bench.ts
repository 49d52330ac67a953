import './phone'
import {createMetasReceived} from '@/constants/actions/chat'
import {makeConversationMeta} from '@/constants/chat/metas/meta'
import reducer from '@/reducers/chat'
const keyOf = (n: number) => Math.imul(n + 1, 2_654_435_761).toString(16).padStart(8, '0').slice(-8).repeat(4)
const metas = () => Array.from({length: 10_000}, (_, n) => ({...makeConversationMeta(), conversationIDKey: keyOf(n), inboxVersion: 1}))
for (let i = 0; i < 30; i++) { const m = metas(); reducer(undefined, createMetasReceived({metas: m})) }
