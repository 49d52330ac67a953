import {type ConversationIDKey, type MessageID, numberToOrdinal, type Ordinal, type OutboxID} from './ids'
import type {Message} from './records/message'
import type {ChatState} from './state'

/** Where the message stands. One that was sent from this device stays where it stood before it had its id. */
export const findOrdinal = (
  messages: Pick<ReadonlyMap<Ordinal, Message>, 'get'> | undefined,
  outbox: ReadonlyMap<OutboxID, Ordinal> | undefined,
  id: MessageID | null | undefined
): Ordinal | undefined => {
  if (!id || !messages) return undefined
  const stands = (ordinal: Ordinal) => messages.get(ordinal)?.id === id
  const own = numberToOrdinal(id)
  return stands(own) ? own : [...(outbox?.values() ?? [])].find(stands)
}

export const messageIDToOrdinal = (
  {messageMap, pendingOutboxToOrdinal}: Pick<ChatState, 'messageMap' | 'pendingOutboxToOrdinal'>,
  conversationIDKey: ConversationIDKey,
  id: MessageID | null | undefined
) => findOrdinal(messageMap.get(conversationIDKey), pendingOutboxToOrdinal.get(conversationIDKey), id)
