import {toBytes, toHex} from './id'

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** JSON has no bytes: ids and contents become hex text. */
export const toPlain = (value: unknown): unknown => {
  if (value instanceof Uint8Array) return toHex(value)
  if (Array.isArray(value)) return value.map(toPlain)
  if (!isRecord(value)) return value
  return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, toPlain(entry)]))
}

const ids = new Set(['conversationID', 'convID', 'convIDs', 'outboxID', 'tlfID'])
/** The chat's user-interface records, whose ids are text wherever they appear. */
const textual = new Set(['conv', 'convs', 'message', 'modifiedMessage', 'outbox', 'remoteConv', 'valid'])

/** The way back, for a call written by hand. Node's own JSON of a buffer works, too. */
export const fromPlain = (value: unknown, key = '', textIDs = false): unknown => {
  if (typeof value === 'string') return ids.has(key) && !textIDs ? toBytes(value) : value
  if (Array.isArray(value)) return value.map(entry => fromPlain(entry, key, textIDs))
  if (!isRecord(value)) return value
  if (value['type'] === 'Buffer' && Array.isArray(value['data'])) return Uint8Array.from(value['data'])
  return Object.fromEntries(
    Object.entries(value).map(([name, entry]) => [name, fromPlain(entry, name, textIDs || textual.has(name))])
  )
}
