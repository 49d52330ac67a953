/*
 * Moves references by ordinal to their new targets once a thread is replaced. The old ordinal is
 * looked up in stored, which still has the messages from before, and the new one comes from the
 * batch or, failing that, from the message's ID.
 */
import {type ConversationIDKey, numberToOrdinal, type Ordinal} from '@/constants/chat/ids'
import type {Message} from '@/constants/chat/records/message'
import type {ChatState} from '@/constants/chat/state'
import {messageStore} from './store-messages'

/**
 * Empty IDs don't count, or two unsent messages would pass for the same one; those match by outbox
 * ID.
 */
const isSame = (a: Message, b: Message) =>
  (!!a.id && a.id === b.id) ||
  ('outboxID' in a && 'outboxID' in b && !!a.outboxID && a.outboxID === b.outboxID)

/**
 * After a thread was cleared, edits, the reply and the gallery follow their messages to where the batch has put
 * them. A message that it lacks is kept outside the thread.
 */
export const carryOver = (
  draft: ChatState,
  stored: ChatState,
  conversationIDKey: ConversationIDKey,
  batch: ReadonlyArray<Message>
) => {
  const follow = (ordinal: Ordinal) => {
    const message = stored.messageMap.get(conversationIDKey)?.get(ordinal)
    if (!message) return ordinal
    const again = batch.find(other => isSame(message, other))
    if (again) return again.ordinal
    // A message with ID 8 at ordinal 7.001 goes to ordinal 8, while one without an ID keeps its
    // place.
    const place = message.id ? numberToOrdinal(message.id) : ordinal
    if (!draft.messageMap.get(conversationIDKey)?.has(place))
      messageStore(draft, conversationIDKey)(place, {...message, ordinal: place})
    return place
  }
  for (const targets of [draft.editingMap, draft.replyToMap]) {
    const ordinal = targets.get(conversationIDKey)
    if (ordinal) targets.set(conversationIDKey, follow(ordinal))
  }
  // Here the ordinals are the keys, so the map is built anew.
  const unsaved = draft.unsavedEditMap.get(conversationIDKey)
  if (unsaved?.size)
    draft.unsavedEditMap.set(
      conversationIDKey,
      new Map([...unsaved].map(([ordinal, text]) => [follow(ordinal), text]))
    )
  for (const {messages} of draft.attachmentViewMap.get(conversationIDKey)?.values() ?? [])
    for (const message of messages) message.ordinal = follow(message.ordinal)
}
