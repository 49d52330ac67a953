import type {RootState} from '@/reducers'
import {emptySet} from '../empty'
import type {ConversationIDKey} from '../ids'
import {getEffectiveRetentionPolicy, getMeta} from '../metas/queries'

export const getTyping = (state: RootState, conversationIDKey: ConversationIDKey): Set<string> =>
  state.chat2.typingMap.get(conversationIDKey) ?? emptySet

export const getHasBadge = (state: RootState, conversationIDKey: ConversationIDKey) =>
  (state.chat2.badgeMap.get(conversationIDKey) ?? 0) > 0

export const getHasUnread = (state: RootState, conversationIDKey: ConversationIDKey) =>
  (state.chat2.unreadMap.get(conversationIDKey) ?? 0) > 0

export const isMuted = (state: RootState, conversationIDKey: ConversationIDKey) =>
  state.chat2.mutedMap.get(conversationIDKey) ?? false

export const getDraft = (state: RootState, conversationIDKey: ConversationIDKey) =>
  state.chat2.draftMap.get(conversationIDKey) ?? ''

/** What waits in the conversation's input, as the inbox tells of it. */
export const getUnsent = (state: RootState, conversationIDKey: ConversationIDKey) =>
  getDraft(state, conversationIDKey) ||
  (state.chat2.recordingMap.has(conversationIDKey) ? 'Voice message' : '')

/** After how many seconds the next message explodes, 0 for never. */
export const getConversationExplodingMode = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const {explodingModeLocks, explodingModes} = state.chat2
  const mode = (explodingModeLocks.get(conversationIDKey) ?? explodingModes.get(conversationIDKey)) || 0
  const {seconds, type} = getEffectiveRetentionPolicy(getMeta(state, conversationIDKey))
  return type === 'explode' ? Math.min(mode || Number.POSITIVE_INFINITY, seconds) : mode
}

/** Something of chat is being loaded or sent. */
export const anyChatWaitingKeys = (state: RootState) =>
  [...state.waiting.counts.keys()].some(key => key.startsWith('chat:'))
