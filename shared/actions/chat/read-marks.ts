/*
 * Tells the service how far the user has read, and sets that back when a message is marked as
 * unread. The listeners for reading end in markRead, which reports the newest message only if
 * threadBeingRead finds the selected thread on view and loaded down to its end. Marking as unread
 * moves the line in the app first and then sends the ID of the last message that stays read. The
 * two meet in markedAsUnreadMap: as long as a conversation is in it, markRead leaves that
 * conversation alone.
 */
import {createClearMarkAsUnread, createUpdateUnreadline} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getClientPrev,
  getHasUnread,
  getMessage,
  getMessageOrdinals,
  getMeta,
  getOpenThread,
  getSelectedConversation,
  isUserActivelyLookingAtThisThread,
  isValidConversationIDKey,
  type MessageID,
} from '@/constants/chat'
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import {keyToConversationID} from '@/constants/chat/ids'
import type {UIMessages} from '@/constants/protocol/calls/chat-records'
import {
  localGetThreadNonblockRpcListener,
  localMarkAsReadLocalRpcPromise,
  localMarkTLFAsReadLocalRpcPromise,
  MessageUnboxedState,
} from '@/constants/protocol/chat1'
import {logError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {getModalStack} from '@/router-v2/navigation'
import {hexToBytes} from '@/util/bytes'
import {type ListenerApi, listenAction} from '@/util/listener'
import {listenToWish} from '../wishes'
import {isThreadWhole} from './load-thread'
import {threadRequest} from './thread-request'

/** The thread that the user sees down to its newest message, or why there is none. */
const threadBeingRead = (state: RootState, conversationIDKey?: ConversationIDKey) => {
  // Only the selected conversation can be the one being read. A key from the caller can rule it
  // out but never replace it, so news about another thread marks nothing.
  const selected = getSelectedConversation()
  if (!state.config.loggedIn) return {reason: 'bail on not logged in'}
  if (!isValidConversationIDKey(selected)) return {reason: 'bail on no selected conversation'}
  if (conversationIDKey && conversationIDKey !== selected)
    return {reason: 'bail on not looking at this thread anymore?'}
  if (!isUserActivelyLookingAtThisThread(state, selected))
    return {reason: 'bail on not looking at this thread'}
  // The mark goes to the newest message, so without this check messages that were never loaded
  // would count as read.
  if (!state.chat2.containsLatestMessageMap.get(selected))
    return {reason: 'bail on not containing latest message'}
  // The line above the unread messages has to be found first.
  if (!state.chat2.metaMap.has(selected)) return {reason: 'bail on not knowing what is read'}
  // The same holds for a gap further up: a mark at the end would cover the messages missing in
  // between.
  if (!isThreadWhole(selected)) return {reason: 'bail on not having loaded what is between'}
  if (state.chat2.markedAsUnreadMap.has(selected)) return {reason: 'bail on marked as unread'}
  return {selected}
}

/**
 * The two sources may differ, and the greater ID wins: 41 and 43 give 43.
 */
const newestMessageID = (state: RootState, conversationIDKey: ConversationIDKey) =>
  Math.max(getClientPrev(state, conversationIDKey), getMeta(state, conversationIDKey).maxMsgID)

/**
 * line is passed only when the unread line has just moved. With the newest message at 12 and the
 * line at 10 there is something unread to show, so nothing is marked; with the line at 13 the mark
 * goes out.
 */
const markRead = async (
  state: RootState,
  type: string,
  conversationIDKey?: ConversationIDKey,
  line?: MessageID
) => {
  const {reason, selected} = threadBeingRead(state, conversationIDKey)
  if (!selected) {
    logger.info(reason)
    return
  }
  const msgID = newestMessageID(state, selected)
  // The user is about to see where the unread messages start.
  if (line !== undefined && msgID && msgID >= line) return
  logger.info(`marking read messages ${selected} ${msgID} for ${type}`)
  await localMarkAsReadLocalRpcPromise({
    conversationID: keyToConversationID(selected),
    forceUnread: false,
    msgID,
  })
}

/** The last message before the one from which on all is to be unread. */
const messageBefore = (state: RootState, conversationIDKey: ConversationIDKey, line: MessageID) =>
  getMessageOrdinals(state, conversationIDKey)
    .map(ordinal => getMessage(state, conversationIDKey, ordinal)?.id ?? 0)
    .findLast(id => id > 0 && id < line)

/** The same where the newest messages aren't loaded: the last but one that the service has. */
const lastButOne = (conversationIDKey: ConversationIDKey, api: ListenerApi) =>
  new Promise<MessageID | undefined>(resolve => {
    // The page may come twice, from the cache and in full. A promise keeps its first result, so
    // the first page with messages decides, and one without leaves the question open.
    const takePage = ({thread}: {thread?: string | null}) => {
      const {messages}: UIMessages = JSON.parse(thread ?? '')
      // The newest message comes first, so index 1 is the one before it. If it is absent or not
      // valid, the result is undefined.
      const message = messages?.[1]
      if (messages)
        resolve(message?.state === MessageUnboxedState.valid ? message.valid.messageID : undefined)
    }
    const incomingCallMap = {
      'chat.1.chatUi.chatThreadCached': takePage,
      'chat.1.chatUi.chatThreadFull': takePage,
    }
    // Once the call has ended, finally settles the promise in case no page did; after a result it
    // has no effect. An error is logged and not thrown, so the caller just gets undefined.
    localGetThreadNonblockRpcListener(
      {incomingCallMap, params: threadRequest(conversationIDKey, {num: 2})},
      api
    )
      .catch(logError)
      .finally(() => resolve(undefined))
  })

export const initReadMarks = () => {
  // Clearing a mark is in this list so that the thread is marked as read right afterwards. A
  // message arriving in a marked thread takes two rounds: markRead first bails, the next listener
  // clears the mark, and that action leads back here.
  listenAction(
    [
      'chat2:clearMarkAsUnread',
      'chat2:markInitiallyLoadedThreadAsRead',
      'chat2:messagesAdd',
      'chat2:selectedConversation',
      'chat2:updateReactions',
    ],
    (state, {payload, type}) => markRead(state, type, payload.conversationIDKey)
  )
  // Whoever goes on reading or writing there is done with the mark.
  listenAction('chat2:messagesAdd', (state, {payload: {context, conversationIDKey}}) => {
    // Only incoming messages count; loading older ones also adds messages but doesn't end the
    // mark.
    const goesOn = context.type === 'incoming' && isUserActivelyLookingAtThisThread(state, conversationIDKey)
    const isMarked = state.chat2.markedAsUnreadMap.has(conversationIDKey)
    return goesOn && isMarked && createClearMarkAsUnread({conversationIDKey})
  })
  listenAction('chat2:updateUnreadline', (state, {payload, type}) =>
    markRead(state, type, payload.conversationIDKey, payload.messageID)
  )
  // These actions are not about a particular conversation, so the selected one is taken.
  listenAction(['config:changedFocus', 'chat2:tabSelected'], (state, {type}) => markRead(state, type))

  // What came while modals hid the thread is seen now.
  listenAction('route-tree:onNavChanged', (state, {payload: {next, prev}, type}) => {
    const open = getOpenThread(next)
    // The same thread has to be open before and after, with modals above it before. A thread that
    // has only now been opened doesn't count.
    const wasHidden = prev && getModalStack(prev).length > 0 && getOpenThread(prev) === open
    if (wasHidden && open && getHasUnread(state, open)) return markRead(state, type, open)
  })

  // No words for a report are given here, unlike below, as there is no conversation to show a
  // failure in.
  listenToWish('chat2:markTeamAsRead', async ({config}, {payload: {teamID}}) => {
    if (config.loggedIn) await localMarkTLFAsReadLocalRpcPromise({tlfID: hexToBytes(teamID)})
    else logger.info('bail on not logged in')
  })

  listenToWish('chat2:markAsUnread', 'mark as unread', async (state, {payload}, api) => {
    const {conversationIDKey, readMsgID} = payload
    if (!state.config.loggedIn) {
      logger.info('bail on not logged in')
      return
    }
    // Without a message of the user's choice, the newest visible one is taken. A negative ID
    // becomes 0, which ends below at msgID -1 unless an earlier message is found.
    const line = readMsgID || Math.max(getMeta(state, conversationIDKey).maxVisibleMsgID, 0)
    const isLoaded = messageIDToOrdinal(state.chat2, conversationIDKey, line) !== undefined
    // IDs may have gaps, so line - 1 won't do: with 8, 10 and 12 loaded and the line at 12, the
    // last read message is 10.
    const before = isLoaded
      ? messageBefore(state, conversationIDKey, line)
      : await lastButOne(conversationIDKey, api)
    // Nothing need be there before the first message.
    const msgID = before ?? line - 1
    if (msgID < 0) {
      logger.info(`marking unread messages ${conversationIDKey} failed due to no id`)
      return
    }
    logger.info(`marking unread messages ${conversationIDKey} ${msgID}`)
    // The line moves before the service answers. The listener for this action calls markRead,
    // which holds back as long as the newest ID isn't below the line.
    api.dispatch(createUpdateUnreadline({conversationIDKey, messageID: line}))
    try {
      await localMarkAsReadLocalRpcPromise({
        conversationID: keyToConversationID(conversationIDKey),
        forceUnread: true,
        msgID,
      })
    } catch (error) {
      // The mark is taken back, since the service doesn't have it. The error is thrown on so that
      // the user is told of it.
      api.dispatch(createClearMarkAsUnread({conversationIDKey}))
      throw error
    }
  })
}
