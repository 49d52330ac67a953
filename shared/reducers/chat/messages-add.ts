import type {createMessagesAdd} from '@/constants/actions/chat'
import {findOrdinal, messageIDToOrdinal} from '@/constants/chat/find-message'
import {type MessageID, numberToOrdinal, type Ordinal, type OutboxID} from '@/constants/chat/ids'
import {numMessagesOnInitialLoad} from '@/constants/chat/limits'
import {mergeMessage, reloadMessage, upgradeMessage} from '@/constants/chat/merge'
import {isGone, isSending, isUnsent} from '@/constants/chat/message-queries'
import type {ConversationMeta} from '@/constants/chat/metas/meta'
import {insertOrdinal, removeOrdinal} from '@/constants/chat/ordinals'
import {nextFractionalOrdinal} from '@/constants/chat/pending'
import type {Message} from '@/constants/chat/records/message'
import type {ChatState} from '@/constants/chat/state'
import logger from '@/engine/logger'
import type {Handlers} from '@/util/make-reducer'
import {mapSetOrDelete} from '@/util/maps'
import {sameItems} from '@/util/memoize'
import {carryOver} from './carry-over'
import {dropCopies} from './copies'
import {messageStore} from './store-messages'

interface Thread {
  messages?: ReadonlyMap<Ordinal, Message>
  ordinals?: readonly Ordinal[]
  outbox?: Map<OutboxID, Ordinal>
}

const isDeleted = ({type}: Message) => type === 'deleted'

/**
 * What is still to be sent follows all that a page holds. Of what the service has taken, the page may tell; of what it
 * has yet to take, none does.
 */
const unsentBeyond = (page: readonly Message[], {messages}: Thread, tellsUnsent: boolean | undefined) => {
  const idOf = (message: Message) => ('outboxID' in message ? message.outboxID : undefined)
  const told = new Set(page.map(idOf))
  const isKept = (message: Message) =>
    isUnsent(message) && !told.has(idOf(message)) && (!tellsUnsent || isSending(message))
  let last = Math.max(0, ...page.map(({ordinal}) => ordinal))
  return [...(messages?.values() ?? [])]
    .filter(isKept)
    .sort((a, b) => a.ordinal - b.ordinal)
    .map(message => {
      last = Math.max(message.ordinal, nextFractionalOrdinal(last))
      return message.ordinal === last ? message : {...message, ordinal: last}
    })
}

/** What a batch changes in a thread. `before` is what the thread held until it was cleared. */
const merge = (thread: Thread, batch: readonly Message[], before: Thread) => {
  const changes = new Map<Ordinal, Message | null>()
  const messages = {
    get: (ordinal: Ordinal) => {
      const change = changes.get(ordinal)
      return change === undefined ? thread.messages?.get(ordinal) : (change ?? undefined)
    },
  }
  const ordinals = [...(thread.ordinals ?? [])]
  let {outbox} = thread

  const remove = (ordinal: Ordinal) => {
    changes.set(ordinal, null)
    removeOrdinal(ordinals, ordinal)
  }
  for (const {id, ordinal} of batch.filter(isDeleted)) remove(findOrdinal(messages, outbox, id) ?? ordinal)

  /** A page may hold it as sent already when the news that it waits comes again. */
  const findSent = (outboxID: OutboxID) =>
    ordinals.findLast(ordinal => {
      const message = messages.get(ordinal)
      return !!message && 'outboxID' in message && message.outboxID === outboxID
    })

  /** The service and the client each count on from the last message that they know of. */
  const nextFree = (ordinal: Ordinal): Ordinal =>
    messages.get(ordinal) ? nextFree(nextFractionalOrdinal(ordinal)) : ordinal

  for (const message of batch) {
    if (isDeleted(message)) continue
    const outboxID = ('outboxID' in message && message.outboxID) || undefined
    const place =
      (outboxID && (outbox?.get(outboxID) ?? (message.id ? undefined : findSent(outboxID)))) ??
      findOrdinal(messages, outbox, message.id)
    const stored = place === undefined ? undefined : messages.get(place)
    if (stored && message.type === 'placeholder') {
      logger.info(
        `messagesAdd: skipping placeholder for message with id ${message.id} because already exists`
      )
      continue
    }

    const wasAt = () => findOrdinal(before.messages, before.outbox, message.id) ?? message.ordinal
    const merged = stored
      ? mergeMessage(stored, upgradeMessage(stored, message))
      : reloadMessage(before.messages?.get(wasAt()), message)
    if (isDeleted(merged)) continue
    const isNewlyUnsent = !stored && isUnsent(message)
    const ordinal = isNewlyUnsent ? nextFree(merged.ordinal) : merged.ordinal
    const record = ordinal === merged.ordinal ? merged : {...merged, ordinal}
    changes.set(ordinal, record)
    insertOrdinal(ordinals, ordinal)

    if (isUnsent(message) && outboxID && outbox?.get(outboxID) !== ordinal) {
      logger.info(`messagesAdd: setting new outbox ordinal: ${ordinal} outboxID: ${outboxID}`)
      outbox = new Map(outbox).set(outboxID, ordinal)
    }
    // A message from this device doesn't stand at its id, where a placeholder may have come before it.
    const own = numberToOrdinal(record.id)
    if (own !== ordinal && messages.get(own)?.type === 'placeholder') {
      logger.info(`messagesAdd: removing old placeholder: ${own}`)
      remove(own)
    }
  }
  return {changes, messages, ordinals, outbox}
}

type Payload = ReturnType<typeof createMessagesAdd>['payload']

/** Whether messages from the middle of a thread go on to its end. Any others don't change what is known of that. */
const reachesEnd = (
  {centeredMessageIDs: [center] = [], forceContainsLatestCalc, messages}: Payload,
  newestID: MessageID,
  meta: ConversationMeta | undefined
) => {
  if (!forceContainsLatestCalc) return undefined
  // The inbox may not know yet of what is new, so a page that is full on this side counts as cut off.
  const newer = center ? messages.filter(({id}) => id > center.messageID).length : 0
  return newer < numMessagesOnInitialLoad / 2 && !!meta && newestID >= meta.maxVisibleMsgID
}

export const messagesAdd: Handlers<ChatState> = {
  'chat2:messagesAdd': (draft, {payload}, stored) => {
    const {
      centeredMessageIDs = [],
      context,
      conversationIDKey,
      isNewest,
      messages,
      shouldClearOthers,
      tellsUnsent,
    } = payload
    const deleted = messages.filter(isDeleted).length
    logger.info(
      `messagesAdd: running in context: ${context.type} messages: ${messages.length - deleted} deleted: ${deleted}`
    )
    const before: Thread = {
      messages: stored.messageMap.get(conversationIDKey),
      ordinals: stored.messageOrdinals.get(conversationIDKey),
      outbox: stored.pendingOutboxToOrdinal.get(conversationIDKey),
    }
    if (shouldClearOthers) {
      logger.info('messagesAdd: clearing existing data')
      draft.messageMap.delete(conversationIDKey)
      draft.messageTypeMap.delete(conversationIDKey)
      draft.hasZzzJourneycard.delete(conversationIDKey)
    }
    const batch = shouldClearOthers
      ? [...messages, ...unsentBeyond(messages, before, isNewest || tellsUnsent)]
      : messages
    const after = merge(shouldClearOthers ? {} : before, batch, before)
    const idAt = (ordinal: Ordinal) => after.messages.get(ordinal)?.id ?? 0
    const newestID = idAt(after.ordinals.findLast(idAt) ?? 0)
    const holdsEnd = isNewest || reachesEnd(payload, newestID, stored.metaMap.get(conversationIDKey))
    if (holdsEnd !== undefined) draft.containsLatestMessageMap.set(conversationIDKey, holdsEnd)

    const store = messageStore(draft, conversationIDKey)
    for (const [ordinal, message] of after.changes) store(ordinal, message)
    if (!before.ordinals || !sameItems(before.ordinals, after.ordinals))
      draft.messageOrdinals.set(conversationIDKey, after.ordinals)
    mapSetOrDelete(draft.pendingOutboxToOrdinal, conversationIDKey, after.outbox)
    if (shouldClearOthers) carryOver(draft, stored, conversationIDKey, batch)
    // They went while nobody told.
    const gone = new Set(messages.filter(isGone).map(({id}) => id))
    if (gone.size > 0) dropCopies(draft, stored, conversationIDKey, ({id}) => gone.has(id))

    for (const {conversationIDKey: centered, highlightMode, messageID} of centeredMessageIDs) {
      const ordinal = messageIDToOrdinal(draft, centered, messageID) ?? numberToOrdinal(messageID)
      draft.messageCenterOrdinals.set(centered, {highlightMode, ordinal})
    }
  },
}
