import {findOrdinal, messageIDToOrdinal} from '@/constants/chat/find-message'
import {numberToOrdinal, type Ordinal, type OutboxID} from '@/constants/chat/ids'
import {mergeMessage, upgradeMessage} from '@/constants/chat/merge'
import {isGone} from '@/constants/chat/message-queries'
import {insertOrdinal, removeOrdinal} from '@/constants/chat/ordinals'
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

/** The service has yet to hear of these, so that no page holds them. */
const leavingOf = ({messages}: Thread, page: readonly Message[]) => {
  const idOf = (message: Message) => ('outboxID' in message ? message.outboxID : undefined)
  const told = new Set(page.map(idOf))
  return [...(messages?.values() ?? [])].filter(
    message => 'isLeaving' in message && message.isLeaving && !told.has(idOf(message))
  )
}

/**
 * What a batch changes in a thread. `before` is what the thread held until it was cleared: a message that
 * comes back as it was stays the same record.
 */
const merge = (thread: Thread, batch: readonly Message[], before: Thread['messages']) => {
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

  for (const message of batch) {
    if (isDeleted(message)) continue
    const outboxID = ('outboxID' in message && message.outboxID) || undefined
    const place = (outboxID && outbox?.get(outboxID)) ?? findOrdinal(messages, outbox, message.id)
    const stored = place === undefined ? undefined : messages.get(place)
    if (stored && message.type === 'placeholder') {
      logger.info(
        `messagesAdd: skipping placeholder for message with id ${message.id} because already exists`
      )
      continue
    }

    const record = stored
      ? mergeMessage(stored, upgradeMessage(stored, message))
      : mergeMessage(before?.get(message.ordinal), message)
    const {ordinal} = record
    changes.set(ordinal, record)
    insertOrdinal(ordinals, ordinal)

    const isPending = 'submitState' in message && message.submitState === 'pending'
    if (isPending && outboxID && outbox?.get(outboxID) !== ordinal) {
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

export const messagesAdd: Handlers<ChatState> = {
  'chat2:messagesAdd': (draft, {payload}, stored) => {
    const {centeredMessageIDs = [], context, conversationIDKey, messages, shouldClearOthers} = payload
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
    const after = shouldClearOthers
      ? merge({}, [...messages, ...leavingOf(before, messages)], before.messages)
      : merge(before, messages, before.messages)

    const store = messageStore(draft, conversationIDKey)
    for (const [ordinal, message] of after.changes) store(ordinal, message)
    if (!before.ordinals || !sameItems(before.ordinals, after.ordinals))
      draft.messageOrdinals.set(conversationIDKey, after.ordinals)
    mapSetOrDelete(draft.pendingOutboxToOrdinal, conversationIDKey, after.outbox)
    if (shouldClearOthers) carryOver(draft, stored, conversationIDKey, messages)
    // They went while nobody told.
    const gone = new Set(messages.filter(isGone).map(({id}) => id))
    if (gone.size > 0) dropCopies(draft, stored, conversationIDKey, ({id}) => gone.has(id))

    if (payload.forceContainsLatestCalc || !stored.containsLatestMessageMap.get(conversationIDKey)) {
      const idAt = (ordinal: Ordinal) => after.messages.get(ordinal)?.id ?? 0
      const newestID = idAt(after.ordinals.findLast(idAt) ?? 0)
      const meta = stored.metaMap.get(conversationIDKey)
      const reachesNewest = !!meta && newestID >= meta.maxVisibleMsgID
      if (reachesNewest || payload.forceContainsLatestCalc)
        draft.containsLatestMessageMap.set(conversationIDKey, reachesNewest)
    }

    for (const {conversationIDKey: centered, highlightMode, messageID} of centeredMessageIDs) {
      const ordinal = messageIDToOrdinal(draft, centered, messageID) ?? numberToOrdinal(messageID)
      draft.messageCenterOrdinals.set(centered, {highlightMode, ordinal})
    }
  },
}
