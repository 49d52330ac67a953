import type {UIMessage} from '@/constants/protocol/calls/chat-records'
import {MessageUnboxedState} from '@/constants/protocol/chat1/enums'
import type {RootState} from '@/reducers'
import {type ConversationIDKey, numberToOrdinal, type Ordinal} from '../ids'
import {nextFractionalOrdinal} from '../pending'
import type {Message} from '../records/message'
import {getMessageStateExtras} from '../selectors/extras'
import {getMessageID, uiMessageToMessage} from './message'

const reportedOrdinal = (uiMessage: UIMessage): Ordinal => {
  if (uiMessage.state === MessageUnboxedState.outbox) return uiMessage.outbox?.ordinal || 0
  if (uiMessage.state === MessageUnboxedState.journeycard) return uiMessage.journeycard?.ordinal || 0
  return numberToOrdinal(getMessageID(uiMessage) ?? 0)
}

/** After which ordinal each pending message without a place goes, oldest first. A page has the newest first. */
const placePending = (page: readonly UIMessage[], lastOfThread: Ordinal) => {
  const pending = page
    .flatMap(uiMessage =>
      uiMessage.state === MessageUnboxedState.outbox && !reportedOrdinal(uiMessage)
        ? [{time: uiMessage.outbox?.ctime, uiMessage}]
        : []
    )
    .reverse()
    .sort((a, b) => a.time - b.time)
  const places = new Map<UIMessage, Ordinal>()
  let last = Math.max(lastOfThread, ...page.map(reportedOrdinal))
  for (const {uiMessage} of pending) {
    places.set(uiMessage, last)
    last = nextFractionalOrdinal(last)
  }
  return places
}

/**
 * The records of messages that come together, without those that have none. A pending message to which the
 * service gave no place goes after all others, those that are yet to be converted included.
 */
export const uiMessagesToMessages = (
  state: RootState,
  conversationIDKey: ConversationIDKey,
  uiMessages?: readonly UIMessage[] | null
): Message[] => {
  if (!uiMessages) return []
  const {devicename, getLastOrdinal, username} = getMessageStateExtras(state, conversationIDKey)
  let places: ReadonlyMap<UIMessage, Ordinal> | undefined
  const messages: Message[] = []
  for (const uiMessage of uiMessages) {
    const getPlace = () => {
      places ??= placePending(uiMessages, getLastOrdinal())
      return places.get(uiMessage) ?? 0
    }
    const message = uiMessageToMessage(conversationIDKey, uiMessage, username, getPlace, devicename)
    if (message) messages.push(message)
  }
  return messages
}
