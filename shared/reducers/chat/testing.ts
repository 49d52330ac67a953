/*
 * Shared helpers for the chat reducer's tests: they build metas, texts and add actions that all
 * belong to one fixed conversation, run actions through the real reducer, and read back the
 * messages in the order of the thread.
 */
import {createMessagesAdd} from '@/constants/actions/chat'
import {makeConversationMeta} from '@/constants/chat/metas/meta'
import type {Message} from '@/constants/chat/records/message'
import {type MessageText, makeMessageText} from '@/constants/chat/records/text'
import type {ChatState} from '@/constants/chat/state'
import type {Action} from '@/util/action'
import {HiddenString} from '@/util/hidden-string'
import reducer from '.'

export const conversationIDKey = 'c0ffee01'

/**
 * An action that merely starts things off runs first, so an undefined state becomes the reducer's
 * initial one; the given actions then follow from left to right.
 */
export const reduce = (state: ChatState | undefined, ...actions: Action[]) =>
  actions.reduce(reducer, reducer(state, {payload: undefined, type: 'test:start'}))

/**
 * The given fields come last and can override even the conversation's key.
 */
export const meta = (fields: Partial<ReturnType<typeof makeConversationMeta>> = {}) => ({
  ...makeConversationMeta(),
  conversationIDKey,
  ...fields,
})

/** A text as the service sends it, which stands at its id. */
export const text = (id: number, fields: Partial<MessageText> = {}) =>
  makeMessageText({
    author: 'bob',
    conversationIDKey,
    id,
    ordinal: id,
    text: new HiddenString(`Text ${id}`),
    ...fields,
  })

type Options = Partial<Parameters<typeof createMessagesAdd>[0]>

/**
 * Options are spread last, so a test can replace the incoming context or the conversation.
 */
export const add = (messages: Message[], options?: Options) =>
  createMessagesAdd({context: {type: 'incoming'}, conversationIDKey, messages, ...options})

/** What the thread shows. */
export const shown = ({messageMap, messageOrdinals}: ChatState) =>
  (messageOrdinals.get(conversationIDKey) ?? []).map(ordinal =>
    messageMap.get(conversationIDKey)?.get(ordinal)
  )
