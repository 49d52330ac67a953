/*
 * Checks which hint useHintText gives for a conversation, depending on its participants, its team,
 * an edit under way and the exploding mode. Each case is turned into a store with one
 * conversation, and the hook runs inside a provider of that store.
 */
import {renderHook} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {type ConversationMeta, makeConversationMeta, noParticipantInfo} from '@/constants/chat'
import {stateWith, storeOf} from '@/constants/chat/testing'
import {BigMap} from '@/util/big-map'
import {useHintText} from './use-hint-text'

/**
 * What a case leaves out means no edit, no exploding mode, the default meta and no participants.
 */
interface Case {
  editing?: boolean
  explodes?: boolean
  meta?: Partial<ConversationMeta>
  people?: Array<string>
}

const forbidden = {cannotWrite: true, minWriterRole: 'writer'} as const

// The rows treat alice as the user, so she is named in no hint. The last two fix the precedence: a
// missing right to write beats editing, and the exploding mode beats even that.
test.each<[string, Case]>([
  ['Message @bob', {people: ['alice', 'bob']}],
  ['Message +44 20 7946 0123', {people: ['442079460123@phone', 'alice']}],
  ['Write a message', {people: ['alice', '[somebody.with.a.long.name@example.org]@email']}],
  ['Message yourself', {people: ['alice']}],
  ['Message group', {people: ['alice', 'bob', 'carol']}],
  ['Write a message', {}],
  ['Write in #design', {meta: {channelname: 'design', teamname: 'lantern', teamType: 'big'}}],
  ['Write in @lantern', {meta: {channelname: 'general', teamname: 'lantern', teamType: 'small'}}],
  ['Edit your message', {editing: true, people: ['alice', 'bob']}],
  ['You must be at least a writer to post.', {editing: true, meta: forbidden}],
  ['Write an exploding message', {explodes: true, meta: forbidden}],
])('"%s" for %j', (hint, {editing, explodes, meta, people: name = []}) => {
  const key = 'c0ffee01'
  // A mode that is off leaves its map without the key, instead of storing a false value under it.
  const store = storeOf(
    stateWith({
      chat2: {
        editingMap: new Map(editing ? [[key, 1]] : []),
        explodingModes: new Map(explodes ? [[key, 30]] : []),
        metaMap: new BigMap([[key, {...makeConversationMeta(), ...meta}]]),
        participantMap: new BigMap([[key, {...noParticipantInfo, name}]]),
      },
    })
  )
  const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
  expect(renderHook(() => useHintText(key), {wrapper}).result.current).toBe(hint)
})
