import {bytesToHex, hexToBytes} from '@/util/bytes'

/**
 * The kind lives in the type alone: a plain value becomes an id without a cast, but one kind of id is
 * never taken for another.
 */
type Id<Plain, Kind extends string> = Plain & {readonly idKind?: Kind}

/** A conversation: its id in hexadecimal, or one of the three stand-ins below. */
export type ConversationIDKey = Id<string, 'conversation'>
/** The service's number of a message in its conversation, 0 until it has one. */
export type MessageID = Id<number, 'message'>
/** Where a message stands in its thread: at its id, or a fraction above the message it was written after. */
export type Ordinal = Id<number, 'ordinal'>
/** What ties an outgoing message to its sent version, in hexadecimal. */
export type OutboxID = Id<string, 'outbox'>

export const noConversationIDKey: ConversationIDKey = 'EMPTY'
export const pendingWaitingConversationIDKey: ConversationIDKey = 'PENDING-WAITING'
export const pendingErrorConversationIDKey: ConversationIDKey = 'PENDING-ERROR'

const standIns = [noConversationIDKey, pendingWaitingConversationIDKey, pendingErrorConversationIDKey]

export const isValidConversationIDKey = (key?: ConversationIDKey): key is ConversationIDKey =>
  !!key && !standIns.includes(key)

export const conversationIDToKey = (id: Uint8Array): ConversationIDKey => bytesToHex(id)
export const keyToConversationID = (key: ConversationIDKey): Uint8Array => hexToBytes(key)

export const numberToOrdinal = (value: number): Ordinal => value

export const rpcOutboxIDToOutboxID = (id: Uint8Array): OutboxID => bytesToHex(id)
export const outboxIDToRpcOutboxID = (id: OutboxID): Uint8Array => hexToBytes(id)

export const generateOutboxID = (): Uint8Array =>
  Uint8Array.from({length: 8}, () => Math.floor(Math.random() * 256))
