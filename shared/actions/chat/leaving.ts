import {createMessagesAdd, createMessagesWereDeleted, createUnsentTextChanged} from '@/constants/actions/chat'
import type {Attempt} from '@/constants/actions/chat/attachments'
import {type ConversationIDKey, getOpenThread, isLeaving, type Message} from '@/constants/chat'
import type {OutboxID} from '@/constants/chat/ids'
import {inputTextByConversation} from '@/constants/chat/input-texts'
import {nextFractionalOrdinal} from '@/constants/chat/pending'
import type {Written} from '@/constants/chat/records/written'
import {getMessageStateExtras} from '@/constants/chat/selectors/extras'
import type {Parcel} from '@/constants/chat/unsent'
import {isEOFError} from '@/engine/errors'
import type {RootState} from '@/reducers'
import {HiddenString, noText} from '@/util/hidden-string'
import {type ListenerApi, listenAction} from '@/util/listener'
import {mapGetEnsureValue} from '@/util/maps'
import {addParcel, parcelsOf, removeParcel} from './parcels'
import {saveUnsent} from './unsent'

/** The message of a post, however far that has come. */
export const findPost = ({chat2}: RootState, conversationIDKey: ConversationIDKey, outboxID: OutboxID) =>
  [...(chat2.messageMap.get(conversationIDKey)?.values() ?? [])].find(
    message => 'outboxID' in message && message.outboxID === outboxID
  )

/** Whether the service has the post, whatever has become of its answer. */
export const hasArrived = (state: RootState, conversationIDKey: ConversationIDKey, outboxID: OutboxID) => {
  const message = findPost(state, conversationIDKey, outboxID)
  return !!message && !isLeaving(message)
}

/** Shows in the thread what has been sent to it. The service may keep that waiting. */
const showLeaving = (
  {dispatch, getState}: ListenerApi,
  conversationIDKey: ConversationIDKey,
  {lifetime, outboxID}: Attempt,
  make: (fields: Partial<Written>) => Message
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
    explodingTime: Date.now() + lifetime * 1000,
    isLeaving: true,
    ordinal: nextFractionalOrdinal(getLastOrdinal()),
    outboxID,
    submitState: 'pending',
    timestamp: Date.now(),
  })
  dispatch(createMessagesAdd({context: {type: 'incoming'}, conversationIDKey, messages: [message]}))
}

/** The call is over. If the service has told of no message by now, it has made none of it. */
const endLeaving = (api: ListenerApi, conversationIDKey: ConversationIDKey, outboxID: OutboxID) => {
  const message = findPost(api.getState(), conversationIDKey, outboxID)
  if (message && isLeaving(message))
    api.dispatch(createMessagesWereDeleted({conversationIDKey, ordinals: [message.ordinal]}))
}

/** What shows each parcel that is on its way, in the order sent. */
const waiting = new Set<{conversationIDKey: ConversationIDKey; show: () => unknown}>()

/** Also in a thread that is opened only now. */
const showWaiting = (conversationIDKey: ConversationIDKey) => {
  for (const place of waiting) if (place.conversationIDKey === conversationIDKey) place.show()
}

/**
 * Files come with a preview, which takes the service a moment. One is stood in for only when it is away longer, or a
 * text is to stand below it.
 */
const previewTime = 1000

interface Departure {
  /** Whether its call has been made. */
  isOut: boolean
  outboxID: OutboxID
  /** Makes the call. Until it is there, whatever was sent later has to wait. */
  leave?: () => void
}

/** Of all that the service hasn't answered yet, in the order sent. */
const departures = new Map<ConversationIDKey, Array<Departure>>()

/** The service may have heard of the post, also if it hasn't told of it. */
export const hasLeft = (conversationIDKey: ConversationIDKey, outboxID: OutboxID) =>
  !!departures.get(conversationIDKey)?.some(departure => departure.isOut && departure.outboxID === outboxID)

/** Calls that wait for the connection give up one by one, and would lose their order. */
let isConnected = true

/** Nothing is known of them yet, so that what is sent there has to wait. */
const closed = new Set<ConversationIDKey>()

const departInOrder = (conversationIDKey: ConversationIDKey) => {
  if (!isConnected || closed.has(conversationIDKey)) return
  for (const departure of departures.get(conversationIDKey) ?? []) {
    if (departure.isOut) continue
    if (!departure.leave) return
    departure.isOut = true
    departure.leave()
  }
}

/** Holds back what is sent into the conversation, until the function that it returns is called. */
export const holdDepartures = (conversationIDKey: ConversationIDKey) => {
  closed.add(conversationIDKey)
  return () => {
    closed.delete(conversationIDKey)
    departInOrder(conversationIDKey)
  }
}

interface Delivery {
  /** The message that stands for it in the thread. */
  make: (fields: Partial<Written>) => Message
  post: () => Promise<unknown>
  /** What has to be asked for before each post. */
  prepare?: () => Promise<unknown>
}

/** What has just been sent may still stand in the input, and in the draft that the service keeps. */
const endDraft = ({dispatch}: ListenerApi, conversationIDKey: ConversationIDKey, sent: string) => {
  const written = inputTextByConversation.get(conversationIDKey)
  if (written === undefined) return
  const text = written === sent ? noText : new HiddenString(written)
  dispatch(createUnsentTextChanged({conversationIDKey, text}))
}

/**
 * Sends a parcel until the service has answered. It takes an outbox id only once, so that what was cut off with the
 * connection is sent again, unless the user has taken it back. A parcel that it refuses is no longer saved: its sender
 * keeps that elsewhere.
 */
export const deliver = async (
  api: ListenerApi,
  conversationIDKey: ConversationIDKey,
  parcel: Parcel,
  {make, post, prepare}: Delivery
) => {
  const {kind, tried} = parcel
  addParcel(conversationIDKey, parcel)
  if (kind === 'text') endDraft(api, conversationIDKey, parcel.text)
  const isDiscarded = () => !parcelsOf(conversationIDKey).includes(parcel)
  const place = {
    conversationIDKey,
    show: () => isDiscarded() || showLeaving(api, conversationIDKey, tried, make),
  }
  waiting.add(place)
  if (kind === 'text') showWaiting(conversationIDKey)
  else api.delay(previewTime).then(() => waiting.has(place) && place.show())

  let isOver = false
  const departure: Departure = {isOut: false, outboxID: tried.outboxID}
  const queue = mapGetEnsureValue(departures, conversationIDKey, [])
  queue.push(departure)
  const end = () => {
    isOver = true
    waiting.delete(place)
    queue.splice(queue.indexOf(departure), 1)
    departInOrder(conversationIDKey)
    endLeaving(api, conversationIDKey, tried.outboxID)
    removeParcel(conversationIDKey, tried.outboxID)
  }
  while (!isOver) {
    try {
      if (prepare) await prepare()
      await new Promise(resolve => {
        departure.leave = () => resolve(isDiscarded() || post())
        departInOrder(conversationIDKey)
      })
      end()
      saveUnsent()
    } catch (error) {
      if (isDiscarded()) return end()
      if (!isEOFError(error)) {
        end()
        throw error
      }
      departure.isOut = false
      departure.leave = undefined
    }
  }
}

export const initLeaving = () => {
  const forget = () => {
    waiting.clear()
    departures.clear()
    closed.clear()
  }
  forget()
  listenAction('common:resetStore', forget)
  isConnected = true
  listenAction('engine-gen:disconnected', () => {
    isConnected = false
  })
  // Not the connection itself: until its status has come, another user may be signed in there.
  listenAction('config:bootstrapStatusLoaded', () => {
    isConnected = true
    for (const conversationIDKey of departures.keys()) departInOrder(conversationIDKey)
  })
  listenAction('chat2:selectedConversation', (_state, {payload}) => {
    showWaiting(payload.conversationIDKey)
  })
}
