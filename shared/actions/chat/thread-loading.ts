import {
  createClearMarkAsUnread,
  createInboxRefresh,
  createMessagesAdd,
  createNavigateToInbox,
  createSetConversationOffline,
  createSetThreadLoadStatus,
  createUpdateMoreToLoad,
  createUpdateUnreadline,
} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getMeta,
  getOpenThread,
  isValidConversationIDKey,
  type MessageCenterOrdinal,
  type MessageID,
  numMessagesOnInitialLoad,
  numMessagesOnScrollback,
  uiMessagesToMessages,
  waitingKeyThreadLoad,
} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import type {UIMessages} from '@/constants/protocol/calls/chat-records'
import {
  GetThreadReason,
  localGetThreadNonblockRpcListener,
  localGetUnreadlineRpcPromise,
  UIChatThreadStatusTyp,
} from '@/constants/protocol/chat1'
import {StatusCode, TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'
import {RPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {type ListenerApi, listenAction} from '@/util/listener'
import {threadRequest} from './thread-request'

interface Load {
  /** The message to show the thread around, in place of its newest part. */
  center?: {highlightMode: MessageCenterOrdinal['highlightMode']; messageID: MessageID}
  conversationIDKey: ConversationIDKey | undefined
  /** Goes on from what is loaded. Without it, the load replaces that. */
  direction?: 'back' | 'forward'
  /** What a push notification brought of the conversation. */
  pushBody?: string
  reason: string
}

const serviceReasons: Readonly<Record<string, GetThreadReason>> = {
  extension: GetThreadReason.push,
  foregrounding: GetThreadReason.foreground,
  push: GetThreadReason.push,
}

/** By conversation, the load that its messages began with. Whatever an earlier one still brings is dropped. */
const beginnings = new Map<ConversationIDKey, object>()

const kickedOut = () => [createInboxRefresh({reason: 'maybeKickedFromTeam'}), createNavigateToInbox()]

const isNotInTeam = (error: unknown) => error instanceof RPCError && error.code === StatusCode.scchatnotinteam

const pageOf = ({center, direction}: Load) => {
  if (center) return {pivot: center.messageID}
  // The service knows which part of the thread we have.
  const cursor = 'deadbeef'
  if (direction === 'back') return {next: cursor, num: numMessagesOnScrollback}
  return direction ? {num: numMessagesOnScrollback, previous: cursor} : {num: numMessagesOnInitialLoad}
}

const loadThread = async (state: RootState, load: Load, api: ListenerApi) => {
  const {center, conversationIDKey, direction, pushBody, reason} = load
  if (!isValidConversationIDKey(conversationIDKey)) {
    logger.info('bail: no conversationIDKey')
    return
  }
  const {membershipType, rekeyers} = getMeta(state, conversationIDKey)
  if (membershipType === 'youAreReset' || rekeyers.size > 0) {
    logger.info('bail: we are reset')
    return
  }
  if (direction === 'back' && !state.chat2.moreToLoadMap.get(conversationIDKey)) {
    logger.info('bail: scrolling back and at the end')
    return
  }

  if (!direction) beginnings.set(conversationIDKey, load)
  const beginning = beginnings.get(conversationIDKey)
  const isLate = () => beginnings.get(conversationIDKey) !== beginning
  let isFirstPage = true
  let isValidated = false

  const takePage = ({thread}: {thread?: string | null}) => {
    if (!thread || isLate()) return
    const {messages: uiMessages, pagination}: UIMessages = JSON.parse(thread)
    const messages = uiMessagesToMessages(api.getState(), conversationIDKey, uiMessages)
    const moreToLoad = createUpdateMoreToLoad({conversationIDKey, moreToLoad: !pagination?.last})
    if (messages.length === 0) return moreToLoad
    const shouldClearOthers = !direction && isFirstPage
    isFirstPage = false
    return [
      moreToLoad,
      createMessagesAdd({
        centeredMessageIDs: center && [{...center, conversationIDKey}],
        context: {conversationIDKey, type: 'threadLoad'},
        conversationIDKey,
        forceContainsLatestCalc: !!center,
        messages,
        shouldClearOthers,
      }),
    ]
  }

  const page = pageOf(load)
  logger.info(
    `calling rpc convo: ${conversationIDKey} num: ${'num' in page ? page.num : numMessagesOnInitialLoad} reason: ${reason}`
  )
  try {
    const {offline} = await localGetThreadNonblockRpcListener(
      {
        incomingCallMap: {
          'chat.1.chatUi.chatThreadCached': takePage,
          'chat.1.chatUi.chatThreadFull': takePage,
          'chat.1.chatUi.chatThreadStatus': ({status}) => {
            const isNewlyValidated = status.typ === UIChatThreadStatusTyp.validated
            if (isLate() || (isValidated && !isNewlyValidated)) return
            isValidated = isNewlyValidated
            return createSetThreadLoadStatus({conversationIDKey, status})
          },
        },
        params: threadRequest(conversationIDKey, page, {
          knownRemotes: pushBody ? [pushBody] : [],
          reason: serviceReasons[reason],
        }),
        waitingKey: waitingKeyThreadLoad(conversationIDKey),
      },
      api
    )
    if (!isLate()) return createSetConversationOffline({conversationIDKey, offline})
  } catch (error) {
    if (!direction && !isLate()) beginnings.delete(conversationIDKey)
    if (isNotInTeam(error)) return kickedOut()
    if (!(error instanceof RPCError && error.code === StatusCode.scteamreaderror)) throw error
    logger.warn(error.desc)
  }
}

export const initThreadLoading = () => {
  const reload = (state: RootState, reason: string, api: ListenerApi) =>
    loadThread(state, {conversationIDKey: getOpenThread(), reason}, api)

  listenAction('chat2:navigateToThread', (state, {payload}, api) => {
    const {conversationIDKey, highlightMessageID: messageID, pushBody} = payload
    const load: Load = messageID
      ? {center: {highlightMode: 'flash', messageID}, conversationIDKey, pushBody, reason: 'centered'}
      : {conversationIDKey, pushBody, reason: payload.reason}
    return loadThread(state, load, api)
  })
  listenAction('chat2:loadMessagesCentered', (state, {payload: {conversationIDKey, ...center}}, api) =>
    loadThread(state, {center, conversationIDKey, reason: 'centered'}, api)
  )
  listenAction('chat2:jumpToRecent', (state, {payload}, api) =>
    loadThread(state, {...payload, reason: 'jump to recent'}, api)
  )
  listenAction('chat2:loadOlderMessagesDueToScroll', (state, {payload}, api) =>
    loadThread(state, {...payload, direction: 'back', reason: ''}, api)
  )
  listenAction('chat2:loadNewerMessagesDueToScroll', (state, {payload}, api) =>
    loadThread(state, {...payload, direction: 'forward', reason: 'scroll forward'}, api)
  )

  listenAction('chat2:markConversationsStale', (state, {payload: {conversationIDKeys}}, api) => {
    const open = getOpenThread()
    return open && conversationIDKeys.includes(open) ? reload(state, 'got stale', api) : undefined
  })
  listenAction('chat2:clearMessages', (state, _action, api) => reload(state, 'got stale', api))
  listenAction('chat2:tabSelected', (state, _action, api) => reload(state, 'tab selected', api))
  listenAction('config:changedFocus', (state, {payload}, api) =>
    payload.appFocused ? reload(state, 'foregrounding', api) : undefined
  )
  // Without a connection the last load may have failed.
  listenAction('engine-gen:connected', (state, _action, api) => {
    const open = getOpenThread()
    return open && !beginnings.has(open) ? reload(state, 'reconnected', api) : undefined
  })
  listenAction('common:resetStore', () => beginnings.clear())

  listenAction('chat2:selectedConversation', async (state, {payload: {conversationIDKey}}) => {
    if (!isValidConversationIDKey(conversationIDKey)) {
      logger.info('Load unreadline bail: no conversationIDKey')
      return
    }
    try {
      const {unreadlineID} = await localGetUnreadlineRpcPromise({
        convID: keyToConversationID(conversationIDKey),
        identifyBehavior: TLFIdentifyBehavior.chatGui,
        readMsgID: Math.max(getMeta(state, conversationIDKey).readMsgID, 0),
      })
      const messageID = unreadlineID || 0
      logger.info(`marking unreadline ${conversationIDKey} ${messageID}`)
      return [
        createUpdateUnreadline({conversationIDKey, messageID}),
        state.chat2.markedAsUnreadMap.has(conversationIDKey) && createClearMarkAsUnread({conversationIDKey}),
      ]
    } catch (error) {
      if (isNotInTeam(error)) return kickedOut()
      throw error
    }
  })
}
