import {base64ToBytes} from '@/util/bytes'

/** A record that anybody may have put into a text, so nothing about it is certain. */
export type DecorationRecord = Readonly<Record<string, unknown>>

const isRecord = (value: unknown): value is DecorationRecord => typeof value === 'object' && value !== null

/** Reads what stands between the marks of a decoration: JSON as base64. */
export const readDecoration = (payload: string): DecorationRecord => {
  try {
    const record: unknown = JSON.parse(new TextDecoder().decode(base64ToBytes(payload)))
    return isRecord(record) ? record : {}
  } catch {
    return {}
  }
}

/** What a record holds under these names, one inside of the other. */
export const fieldOf = (record: DecorationRecord, ...names: ReadonlyArray<string>) =>
  names.reduce<unknown>((value, name) => (isRecord(value) ? value[name] : undefined), record)

export const textOf = (record: DecorationRecord, ...names: ReadonlyArray<string>) => {
  const value = fieldOf(record, ...names)
  return typeof value === 'string' ? value : ''
}
