import {
  createJumpToRecent,
  createMessagesAdd,
  createMessagesWereDeleted,
  createUntoldChanged,
} from '@/constants/actions/chat'
import type {Attempt, Recording} from '@/constants/actions/chat/attachments'
import {type ConversationIDKey, getOpenThread, isSending, type Message} from '@/constants/chat'
import type {OutboxID} from '@/constants/chat/ids'
import {nextFractionalOrdinal} from '@/constants/chat/pending'
import type {Written} from '@/constants/chat/records/written'
import {getMessageStateExtras} from '@/constants/chat/selectors/extras'
import {canSend} from '@/engine/accessors'
import {isLost} from '@/engine/errors'
import type {RootState} from '@/reducers'
import {type ListenerApi, listenAction} from '@/util/listener'
import {mapSetOrDelete} from '@/util/maps'
import {until} from '../until'
import {untilReloaded} from './load-thread'

interface Post {
  /** The message that stands for it in the thread. */
  make: (fields: Partial<Written>) => Message
  post: () => Promise<unknown>
  /** What has to be asked for before each post. The service hasn't heard of the message by then. */
  prepare?: () => Promise<unknown>
  tried: Attempt
  // What the user has to get back if the app ends before the service has heard of it.
  recording?: Recording
  text?: string
}

interface Queued extends Post {
  /** Its call has gone out. */
  isTold?: boolean
}

/** What the service has yet to answer, in the order sent. */
const queues = new Map<ConversationIDKey, ReadonlyArray<Queued>>()

export const queuedIn = (conversationIDKey: ConversationIDKey) => queues.get(conversationIDKey) ?? []

export const queuedConversations = () => [...queues.keys()]

const leaveQueue = ({dispatch}: ListenerApi, conversationIDKey: ConversationIDKey, item: Queued) => {
  const others = queuedIn(conversationIDKey).filter(other => other !== item)
  mapSetOrDelete(queues, conversationIDKey, others.length > 0 ? others : null)
  dispatch(createUntoldChanged())
}

/** The message of a post, however far that has come. */
export const findPost = ({chat2}: RootState, conversationIDKey: ConversationIDKey, outboxID: OutboxID) =>
  [...(chat2.messageMap.get(conversationIDKey)?.values() ?? [])].find(
    message => 'outboxID' in message && message.outboxID === outboxID
  )

const show = (
  {dispatch, getState}: ListenerApi,
  conversationIDKey: ConversationIDKey,
  {make, tried: {lifetime, outboxID}}: Queued
) => {
  const state = getState()
  const isShown = getOpenThread() === conversationIDKey || state.chat2.messageOrdinals.has(conversationIDKey)
  if (!isShown || findPost(state, conversationIDKey, outboxID)) return
  const {
    devicename: deviceName,
    getLastOrdinal,
    username: author,
  } = getMessageStateExtras(state, conversationIDKey)
  const message = make({
    author,
    conversationIDKey,
    deviceName,
    exploding: lifetime > 0,
    isSending: true,
    ordinal: nextFractionalOrdinal(getLastOrdinal()),
    outboxID,
    submitState: 'pending',
    timestamp: Date.now(),
  })
  dispatch(createMessagesAdd({context: {type: 'incoming'}, conversationIDKey, messages: [message]}))
}

const showQueue = (api: ListenerApi, conversationIDKey: ConversationIDKey) => {
  for (const post of queuedIn(conversationIDKey)) show(api, conversationIDKey, post)
}

/** Posts until the service has answered. It takes an outbox id only once, whatever a lost connection has cut off. */
const postUntilAnswered = async (api: ListenerApi, item: Queued, isQueued: () => boolean) => {
  while (isQueued()) {
    if (!canSend()) await until(api, canSend, 'config:bootstrapStatusLoaded')
    try {
      if (item.prepare) await item.prepare()
      if (!isQueued()) return
      item.isTold = true
      api.dispatch(createUntoldChanged())
      return await item.post()
    } catch (error) {
      if (!isLost(error)) throw error
    }
  }
}

const send = async (api: ListenerApi, conversationIDKey: ConversationIDKey, item: Queued) => {
  const find = () => findPost(api.getState(), conversationIDKey, item.tried.outboxID)
  const isQueued = () => queuedIn(conversationIDKey).includes(item)
  let refusal: unknown
  try {
    await postUntilAnswered(api, item, isQueued)
  } catch (error) {
    const message = find()
    // An earlier try may have arrived.
    if (isQueued() && (!message || isSending(message))) refusal = error
  }
  leaveQueue(api, conversationIDKey, item)
  const removeUnmade = () => {
    const message = find()
    if (message && isSending(message))
      api.dispatch(createMessagesWereDeleted({conversationIDKey, ordinals: [message.ordinal]}))
  }
  // If the service has told of no message by now, it has made none of it. The news may have been lost with the
  // connection, though, and then the thread tells.
  if (refusal) removeUnmade()
  else untilReloaded(api, conversationIDKey).then(removeUnmade)
  return refusal
}

/**
 * Files come with a preview, which takes the service a moment. One is stood in for only when it is away longer, or a
 * text is to stand below it.
 */
const previewTime = 1000

/**
 * What becomes of a sent message: it stands in the thread at once, and is posted when all that was sent there before
 * has been answered. What is sent together goes side by side. Gives why each was refused, or nothing.
 */
export const enqueue = (
  api: ListenerApi,
  conversationIDKey: ConversationIDKey,
  posts: ReadonlyArray<Post>
): Promise<ReadonlyArray<unknown>> => {
  // Where an older part of the thread is on view, the user is to see what becomes of it.
  const {containsLatestMessageMap} = api.getState().chat2
  if (getOpenThread() === conversationIDKey && containsLatestMessageMap.get(conversationIDKey) === false)
    api.dispatch(createJumpToRecent({conversationIDKey}))
  const items: ReadonlyArray<Queued> = posts.map(post => ({...post}))
  const before = queuedIn(conversationIDKey)
  queues.set(conversationIDKey, [...before, ...items])
  if (items.some(({text}) => text !== undefined)) showQueue(api, conversationIDKey)
  else api.delay(previewTime).then(() => showQueue(api, conversationIDKey))
  const sendAll = () => Promise.all(items.map(item => send(api, conversationIDKey, item)))
  const isTheirTurn = () => !queuedIn(conversationIDKey).some(item => before.includes(item))
  // At once if it can, so that the phone needn't keep it meanwhile.
  const refusals = isTheirTurn() ? sendAll() : until(api, isTheirTurn, 'chat2:untoldChanged').then(sendAll)
  api.dispatch(createUntoldChanged())
  return refusals
}

/**
 * Keeps a message from being posted, or posted again, and lets the next ones go. Tells whether the service may have
 * heard of it.
 */
export const withdraw = (api: ListenerApi, conversationIDKey: ConversationIDKey, outboxID: OutboxID) => {
  const item = queuedIn(conversationIDKey).find(({tried}) => tried.outboxID === outboxID)
  if (item) leaveQueue(api, conversationIDKey, item)
  return !item || !!item.isTold
}

export const initQueue = () => {
  queues.clear()
  listenAction('common:resetStore', () => queues.clear())
  listenAction('chat2:selectedConversation', (_state, {payload}, api) =>
    showQueue(api, payload.conversationIDKey)
  )
}
