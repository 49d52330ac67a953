import type {UIMessage} from '@/constants/protocol/calls/chat-records'
import {MessageUnboxedState} from '@/constants/protocol/chat1/enums'
import type {RootState} from '@/reducers'
import {type ConversationIDKey, numberToOrdinal, type Ordinal} from '../ids'
import {nextFractionalOrdinal} from '../pending'
import type {Message} from '../records/message'
import {getMessageStateExtras} from '../selectors/extras'
import {getMessageID, uiMessageToMessage} from './message'

const reportedOrdinal = (uiMessage: UIMessage): Ordinal =>
  (uiMessage.state === MessageUnboxedState.outbox
    ? uiMessage.outbox?.ordinal
    : numberToOrdinal(getMessageID(uiMessage) ?? 0)) || 0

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
  let last: Ordinal | undefined
  const getLastOfAll = () => {
    last =
      last === undefined
        ? Math.max(getLastOrdinal(), ...uiMessages.map(reportedOrdinal))
        : nextFractionalOrdinal(last)
    return last
  }
  const messages: Message[] = []
  for (const uiMessage of uiMessages) {
    const message = uiMessageToMessage(conversationIDKey, uiMessage, username, getLastOfAll, devicename)
    if (message) messages.push(message)
  }
  return messages
}
