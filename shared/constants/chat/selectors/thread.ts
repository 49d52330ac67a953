/*
 * Reads what a conversation's thread holds from the chat state: its messages, their order, and the
 * search, reply and edit that go on in it. The reply and edit are stored as ordinals only, so
 * their selectors look the message up through getMessage and must allow for one that isn't loaded.
 */
import {freeze} from 'immer'
import type {RootState} from '@/reducers'
import {emptyList} from '../empty'
import type {ConversationIDKey, MessageID, Ordinal} from '../ids'
import type {Message} from '../records/message'
import {makeThreadSearchInfo, type ThreadSearchInfo} from '../search'

export const getMessage = (
  state: RootState,
  conversationIDKey: ConversationIDKey,
  ordinal: Ordinal
): Message | null => state.chat2.messageMap.get(conversationIDKey)?.get(ordinal) ?? null

export const getMessageOrdinals = (state: RootState, conversationIDKey: ConversationIDKey): Ordinal[] =>
  state.chat2.messageOrdinals.get(conversationIDKey) ?? emptyList

export const getMessageCenterOrdinal = (state: RootState, conversationIDKey: ConversationIDKey) =>
  state.chat2.messageCenterOrdinals.get(conversationIDKey)

/**
 * One record serves all conversations without a search, so that repeated reads give the same
 * object. It is deeply frozen because a change to it would show in all of them.
 */
const noThreadSearch: ThreadSearchInfo = freeze(makeThreadSearchInfo(), true)

export const getThreadSearchInfo = (state: RootState, conversationIDKey: ConversationIDKey) =>
  state.chat2.threadSearchInfoMap.get(conversationIDKey) ?? noThreadSearch

export const getReplyToOrdinal = (state: RootState, conversationIDKey: ConversationIDKey) =>
  state.chat2.replyToMap.get(conversationIDKey) ?? null

/** Null without a message to reply to, nothing when that message isn't loaded. */
export const getReplyToMessageID = (
  state: RootState,
  conversationIDKey: ConversationIDKey
): MessageID | null | undefined => {
  const ordinal = getReplyToOrdinal(state, conversationIDKey)
  return ordinal ? getMessage(state, conversationIDKey, ordinal)?.id : null
}

/** What the input needs of the message that is being edited. */
export const getEditInfo = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const ordinal = state.chat2.editingMap.get(conversationIDKey)
  const message = ordinal ? getMessage(state, conversationIDKey, ordinal) : null
  // Only texts and attachments can be edited, the latter by their title. A message that isn't
  // loaded ends here, too.
  if (!ordinal || (message?.type !== 'text' && message?.type !== 'attachment')) return null
  const text = message.type === 'text' ? message.text.stringValue() : message.title
  return {exploded: message.exploded, ordinal, text}
}
