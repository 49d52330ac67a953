/*
 * Tracks how much of a thread is loaded and what happens when one is opened or thrown away.
 * Selecting a conversation does the most: it works out where the unread line goes, forgets the
 * leftovers of the last visit, decides whether the loaded part counts as the newest, and hides
 * searches in other threads. Clearing drops the messages together with their order and cards, for
 * one conversation or for all. The remaining handlers store single values by conversation.
 */
import {type ConversationIDKey, isValidConversationIDKey} from '@/constants/chat/ids'
import type {ChatState} from '@/constants/chat/state'
import {StaleUpdateType} from '@/constants/protocol/chat1/enums'
import logger from '@/engine/logger'
import type {Handlers} from '@/util/make-reducer'
import {mapSetOrDelete} from '@/util/maps'
import {carryOver} from './carry-over'

/**
 * The messages and their order must go together, or the order would name ordinals without a
 * message.
 */
const clear = (draft: ChatState, stored: ChatState, conversationIDKey: ConversationIDKey) => {
  const {hasZzzJourneycard, messageMap, messageOrdinals, shouldDeleteZzzJourneycard} = draft
  for (const map of [hasZzzJourneycard, messageMap, messageOrdinals, shouldDeleteZzzJourneycard])
    map.delete(conversationIDKey)
  carryOver(draft, stored, conversationIDKey, [])
}

/** Which part of a thread is loaded, and where it is shown from. */
export const thread: Handlers<ChatState> = {
  'chat2:clearMessages': (draft, _action, stored) => {
    // The keys of both maps are joined, so a conversation present in just one is cleared too, and
    // the set keeps one present in both from being cleared twice.
    for (const key of new Set([...stored.messageMap.keys(), ...stored.messageOrdinals.keys()]))
      clear(draft, stored, key)
  },
  'chat2:markConversationsStale': (draft, {payload: {conversationIDKeys, updateType}}, stored) => {
    // Other kinds of staleness leave the loaded messages in place.
    if (updateType === StaleUpdateType.clear) for (const key of conversationIDKeys) clear(draft, stored, key)
  },

  'chat2:selectedConversation': (draft, {payload: {conversationIDKey}}, stored) => {
    if (!isValidConversationIDKey(conversationIDKey)) return
    draft.failedElsewhere = undefined
    const meta = draft.metaMap.get(conversationIDKey)
    // Without a meta both are -1, so neither is greater and no line is drawn.
    const {maxVisibleMsgID = -1, readMsgID = -1} = meta ?? {}
    logger.info(
      `rootReducer: selectConversation: setting orange line: convID: ${conversationIDKey} maxVisible: ${maxVisibleMsgID} read: ${readMsgID}`
    )
    const messages = stored.messageMap.get(conversationIDKey)
    // A message that isn't loaded gives 0, the same as one not sent yet, and neither can count as
    // unread below.
    const idAt = (ordinal: number) => messages?.get(ordinal)?.id ?? 0
    // Takes the first message in thread order whose id is above the last read one. With readMsgID
    // 5 and ids 4, 5, 0, 7, 8 it finds 7. The lower limit of 0 keeps unsent messages out when
    // nothing has been read and readMsgID is -1.
    const firstUnread = stored.messageOrdinals
      .get(conversationIDKey)
      ?.find(ordinal => idAt(ordinal) > Math.max(readMsgID, 0))
    // Both are needed: the meta says that something unread exists, and a loaded message gives the
    // line its place.
    const hasUnread = maxVisibleMsgID > readMsgID && firstUnread !== undefined
    // Null takes away a line left from an earlier visit.
    mapSetOrDelete(draft.orangeLineMap, conversationIDKey, hasUnread ? idAt(firstUnread) : null)

    if (meta) meta.draft = ''
    draft.messageCenterOrdinals.delete(conversationIDKey)
    draft.threadLoadStatus.delete(conversationIDKey)
    // An older part that the user comes back to is no newer for that.
    const isOlderPart =
      stored.containsLatestMessageMap.get(conversationIDKey) === false &&
      stored.messageOrdinals.has(conversationIDKey)
    // Only an explicit false together with a known order counts as an older part. A thread opened
    // for the first time has neither, and so is marked as holding the latest messages.
    draft.containsLatestMessageMap.set(conversationIDKey, !isOlderPart)
    draft.createConversationError = null
    // Only now: a thread that was slow to open may never come into view, while the user searches another one.
    for (const [key, search] of draft.threadSearchInfoMap) search.visible &&= key === conversationIDKey
  },
  'chat2:updateUnreadline': (draft, {payload: {conversationIDKey, messageID}}) =>
    mapSetOrDelete(draft.orangeLineMap, conversationIDKey, messageID > 0 ? messageID : null),

  'chat2:jumpToRecent': (draft, {payload: {conversationIDKey}}) => {
    draft.messageCenterOrdinals.delete(conversationIDKey)
  },
  'chat2:replyJump': (draft, {payload: {conversationIDKey}}) => {
    draft.messageCenterOrdinals.delete(conversationIDKey)
  },
  'chat2:setContainsLastMessage': (draft, {payload: {contains, conversationIDKey}}) => {
    draft.containsLatestMessageMap.set(conversationIDKey, contains)
  },
  'chat2:setThreadLoadStatus': (draft, {payload: {conversationIDKey, status}}) => {
    draft.threadLoadStatus.set(conversationIDKey, status)
  },
  'chat2:updateMoreToLoad': (draft, {payload: {conversationIDKey, moreToLoad}}) => {
    draft.moreToLoadMap.set(conversationIDKey, moreToLoad)
  },
}
