import {createMessagesAdd, createMessagesWereDeleted} from '@/constants/actions/chat'
import type {Attempt} from '@/constants/actions/chat/attachments'
import {type ConversationIDKey, getOpenThread, type Message, type MessageAttachment} from '@/constants/chat'
import type {OutboxID} from '@/constants/chat/ids'
import {nextFractionalOrdinal} from '@/constants/chat/pending'
import {makeMessageAttachment} from '@/constants/chat/records/attachment'
import type {Written} from '@/constants/chat/records/written'
import {getMessageStateExtras} from '@/constants/chat/selectors/extras'
import type {RootState} from '@/reducers'
import type {ListenerApi} from '@/util/listener'

const find = ({chat2}: RootState, conversationIDKey: ConversationIDKey, outboxID: OutboxID) =>
  [...(chat2.messageMap.get(conversationIDKey)?.values() ?? [])].find(
    message => 'outboxID' in message && message.outboxID === outboxID
  )

const isLeaving = (message: Message) => 'isLeaving' in message && !!message.isLeaving

/** Whether the service has the post, whatever has become of its answer. */
export const hasArrived = (state: RootState, conversationIDKey: ConversationIDKey, outboxID: OutboxID) => {
  const message = find(state, conversationIDKey, outboxID)
  return !!message && !isLeaving(message)
}

/** Shows in the thread what has been sent to it. The service may keep that waiting. */
export const showLeaving = (
  {dispatch, getState}: ListenerApi,
  conversationIDKey: ConversationIDKey,
  {lifetime, outboxID}: Attempt,
  make: (fields: Partial<Written>) => Message
) => {
  const state = getState()
  const isShown = getOpenThread() === conversationIDKey || state.chat2.messageOrdinals.has(conversationIDKey)
  if (!isShown || find(state, conversationIDKey, outboxID)) return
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
export const endLeaving = (api: ListenerApi, conversationIDKey: ConversationIDKey, outboxID: OutboxID) => {
  const message = find(api.getState(), conversationIDKey, outboxID)
  if (message && isLeaving(message))
    api.dispatch(createMessagesWereDeleted({conversationIDKey, ordinals: [message.ordinal]}))
}

/** Files come with a preview, which takes the service a moment. Only one that is away longer is stood in for. */
const previewTime = 1000

/** Sends a file. While the service keeps it waiting, the thread shows as much as is known of it. */
export const leaveWith = async (
  api: ListenerApi,
  conversationIDKey: ConversationIDKey,
  attempt: Attempt,
  file: Partial<MessageAttachment>,
  post: () => Promise<void>
) => {
  let isOver = false
  api.delay(previewTime).then(() => {
    if (isOver) return
    showLeaving(api, conversationIDKey, attempt, fields =>
      makeMessageAttachment({...fields, ...file, transferState: 'uploading'})
    )
  })
  try {
    await post()
  } finally {
    isOver = true
    endLeaving(api, conversationIDKey, attempt.outboxID)
  }
}
