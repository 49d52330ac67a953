import {
  createMessagesAdd,
  createSetConversationOffline,
  createSetThreadLoadStatus,
  createUpdateMoreToLoad,
} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getMessage,
  getMessageOrdinals,
  getMeta,
  isUnsent,
  isValidConversationIDKey,
  type Message,
  type MessageCenterOrdinal,
  type MessageID,
  numMessagesOnInitialLoad,
  numMessagesOnScrollback,
  type Ordinal,
  uiMessagesToMessages,
  waitingKeyThreadLoad,
} from '@/constants/chat'
import type {UIMessages} from '@/constants/protocol/calls/chat-records'
import {
  GetThreadReason,
  localGetThreadNonblockRpcListener,
  UIChatThreadStatusTyp,
} from '@/constants/protocol/chat1'
import {StatusCode} from '@/constants/protocol/zarnith1'
import {RPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {dispatchAll, type ListenerApi, type ListenerResult} from '@/util/listener'
import {until} from '../until'
import {leaveIfKickedOut} from './kicked-out'
import {awaitPage, endPage, repeatNews} from './thread-news'
import {type ThreadPart, threadRequest} from './thread-request'

export interface Load {
  /** The message to show the thread around, in place of its newest part. */
  center?: {highlightMode: MessageCenterOrdinal['highlightMode']; messageID: MessageID}
  conversationIDKey: ConversationIDKey | undefined
  /** Goes on from what is loaded. Without it, the load replaces that. */
  direction?: 'back' | 'forward'
  /** Loads again what is held of the thread, so that whoever reads further up stays there. */
  keepsPlace?: boolean
  /** What a push notification brought of the conversation. */
  pushBody?: string
  reason: string
  /** How many messages have to fit in besides those held. */
  room?: number
}

const serviceReasons: Readonly<Record<string, GetThreadReason>> = {
  extension: GetThreadReason.push,
  foregrounding: GetThreadReason.foreground,
  push: GetThreadReason.push,
}

interface Beginning {
  /** A page has come, so that the thread lacks nothing of what it shows. */
  hasPage: boolean
  isLoading: boolean
}

/** By conversation, the load that its messages began with. What an earlier one still brings is dropped. */
const beginnings = new Map<ConversationIDKey, Beginning>()

const getHeldIDs = (state: RootState, conversationIDKey: ConversationIDKey) =>
  getMessageOrdinals(state, conversationIDKey).flatMap(
    ordinal => getMessage(state, conversationIDKey, ordinal)?.id || []
  )

/** All that is held, from the same part of the thread. */
const samePage = (state: RootState, conversationIDKey: ConversationIDKey, room: number) => {
  const ids = getHeldIDs(state, conversationIDKey)
  const num = Math.max(ids.length, numMessagesOnInitialLoad) + room
  const pivot = ids[(ids.length - 1) >> 1]
  const isOlderPart = state.chat2.containsLatestMessageMap.get(conversationIDKey) === false
  return isOlderPart && pivot ? {num, pivot} : {num}
}

const pageOf = (
  state: RootState,
  conversationIDKey: ConversationIDKey,
  {center, direction, keepsPlace, room = 0}: Load
): ThreadPart => {
  if (center) return {pivot: center.messageID}
  if (keepsPlace) return samePage(state, conversationIDKey, room)
  if (!direction) return {num: numMessagesOnInitialLoad}
  // The service knows which part of the thread we have.
  const cursor = 'deadbeef'
  const num = numMessagesOnScrollback
  return direction === 'back' ? {next: cursor, num} : {num, previous: cursor}
}

/** What waits to be sent. Only the newest page tells of it. */
const readUnsent = async (
  conversationIDKey: ConversationIDKey,
  reason: GetThreadReason | undefined,
  api: ListenerApi
) => {
  let unsent: ReadonlyArray<Message> = []
  const take = ({thread}: {thread?: string | null}) => {
    if (!thread) return
    const {messages}: UIMessages = JSON.parse(thread)
    unsent = uiMessagesToMessages(api.getState(), conversationIDKey, messages).filter(isUnsent)
  }
  await localGetThreadNonblockRpcListener(
    {
      incomingCallMap: {'chat.1.chatUi.chatThreadCached': take, 'chat.1.chatUi.chatThreadFull': take},
      params: threadRequest(conversationIDKey, {num: 1}, {reason}),
    },
    api
  )
  return unsent
}

/** Those that have lost messages, or all of them, have to be loaded again before they are shown. */
export const forgetThreads = (keys: Iterable<ConversationIDKey> = beginnings.keys()) => {
  for (const key of keys) beginnings.delete(key)
}

export const isThreadLoaded = (key: ConversationIDKey) => beginnings.has(key)

export const isThreadBeginning = (key: ConversationIDKey) => !!beginnings.get(key)?.isLoading

/** Nothing is missing between the messages that are held of it. */
export const isThreadWhole = (key: ConversationIDKey) => !!beginnings.get(key)?.hasPage

/**
 * Loaded anew since the connection was lost. It may be back already: a call that waits for the user to be known gives
 * up as if it had been cut off.
 */
export const untilReloaded = (api: ListenerApi, conversationIDKey: ConversationIDKey) =>
  until(
    api,
    () => !api.getState().config.daemonError && isThreadWhole(conversationIDKey),
    'chat2:messagesAdd'
  )

export const loadThread = async (state: RootState, load: Load, api: ListenerApi): Promise<ListenerResult> => {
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

  const page = pageOf(state, conversationIDKey, load)
  if (!direction) beginnings.set(conversationIDKey, {hasPage: false, isLoading: true})
  const beginning = beginnings.get(conversationIDKey)
  const isLate = () => beginnings.get(conversationIDKey) !== beginning
  const isUnsentAt = (ordinal: Ordinal) => {
    const message = getMessage(state, conversationIDKey, ordinal)
    return !!message && isUnsent(message)
  }
  let isFirstPage = true
  let isUnfinished = false
  let isValidated = false

  /** What is held further up has no place in a page that also counts what was missed, and what has been deleted. */
  const countLeftOut = (messages: ReadonlyArray<Message>) => {
    const held = getHeldIDs(state, conversationIDKey)
    const isLong = held.length > numMessagesOnScrollback
    if (!load.keepsPlace || load.room || !isLong || !isFirstPage || 'pivot' in page) return 0
    const [oldest = 0] = held
    const first = Math.min(...messages.flatMap(({id}) => id || []))
    return held.some(id => id >= first) ? first - oldest : 0
  }

  const awaited = awaitPage(conversationIDKey)
  let longer: Promise<ListenerResult> | undefined
  let unsent: ReadonlyArray<Message> | undefined
  const takePage = (thread: string | null | undefined, isFull: boolean) => {
    if (!thread || isLate()) return
    if (beginning) beginning.hasPage = true
    const {messages: uiMessages, pagination}: UIMessages = JSON.parse(thread)
    const messages = uiMessagesToMessages(api.getState(), conversationIDKey, uiMessages)
    const moreToLoad = createUpdateMoreToLoad({conversationIDKey, moreToLoad: !pagination?.last})
    // This device alone may have none of them.
    if (messages.length === 0 && !isFull) return moreToLoad
    const room = countLeftOut(messages)
    if (room > 0) {
      longer = loadThread(state, {...load, room}, api)
      return
    }
    const shouldClearOthers = !direction && isFirstPage
    isFirstPage = false
    dispatchAll(api.dispatch, [
      moreToLoad,
      createMessagesAdd({
        centeredMessageIDs: center && [{...center, conversationIDKey}],
        context: {conversationIDKey, type: 'threadLoad'},
        conversationIDKey,
        forceContainsLatestCalc: !!center,
        isNewest: !direction && !('pivot' in page),
        messages: unsent ? [...messages, ...unsent] : messages,
        shouldClearOthers,
        tellsUnsent: !!unsent,
      }),
    ])
    repeatNews(awaited, api)
  }

  logger.info(
    `calling rpc convo: ${conversationIDKey} num: ${page.num ?? numMessagesOnInitialLoad} reason: ${reason}`
  )
  try {
    // News of them may have been lost. The service takes the last page that is asked for as the one on view.
    const mayBeOutdated = load.keepsPlace && 'pivot' in page
    if (mayBeOutdated && getMessageOrdinals(state, conversationIDKey).some(isUnsentAt)) {
      unsent = await readUnsent(conversationIDKey, serviceReasons[reason], api)
      if (isLate()) return
    }
    const result = await localGetThreadNonblockRpcListener(
      {
        incomingCallMap: {
          'chat.1.chatUi.chatThreadCached': ({thread}) => takePage(thread, false),
          'chat.1.chatUi.chatThreadFull': ({thread}) => takePage(thread, true),
          'chat.1.chatUi.chatThreadStatus': ({status}) => {
            const isNewlyValidated = status.typ === UIChatThreadStatusTyp.validated
            if (isLate() || (isValidated && !isNewlyValidated)) return
            isValidated = isNewlyValidated
            isUnfinished = !isNewlyValidated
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
    return isLate()
      ? longer
      : createSetConversationOffline({conversationIDKey, offline: result?.offline ?? false})
  } catch (error) {
    if (!direction && !isLate()) beginnings.delete(conversationIDKey)
    if (!(error instanceof RPCError)) throw error
    logger.warn('Failed to load a thread:', error)
    return error.code === StatusCode.scteamreaderror
      ? undefined
      : leaveIfKickedOut(api, conversationIDKey, error)
  } finally {
    endPage(awaited)
    if (!direction && beginning) beginning.isLoading = false
    // The service gets no further, so it must not look as if it went on.
    const hasFollower = (beginnings.get(conversationIDKey) ?? beginning) !== beginning
    if (isUnfinished && !hasFollower)
      api.dispatch(createSetThreadLoadStatus({conversationIDKey, status: {typ: UIChatThreadStatusTyp.none}}))
  }
}
