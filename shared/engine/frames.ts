import {Encoder} from '@msgpack/msgpack'
import {unpack} from './unpack'

/**
 * What the client and the service say to each other, one MessagePack array a WebSocket message.
 * Both sides call and both answer. A call of the service that belongs to a long call of ours carries
 * that call's id as its session; one that is addressed to a session of ours carries the session's id.
 */
export interface CallFrame {
  kind: 'call'
  id: number
  method: string
  params: unknown
  session?: number
}

export interface AnswerFrame {
  kind: 'answer'
  id: number
  error?: WireError
  result?: unknown
}

export interface WireError {
  code: number
  desc: string
  name?: string
  fields?: ReadonlyArray<{key: string; value: string}>
}

export type Frame = CallFrame | AnswerFrame

const call = 0
const answer = 1

const encoder = new Encoder({ignoreUndefined: true})

export const encodeFrame = (frame: Frame): Uint8Array =>
  frame.kind === 'call'
    ? encoder.encode([call, frame.id, frame.method, frame.params, frame.session])
    : encoder.encode([answer, frame.id, frame.error, frame.result])

const isWireError = (value: unknown): value is WireError =>
  typeof value === 'object' &&
  value !== null &&
  'code' in value &&
  typeof value.code === 'number' &&
  'desc' in value &&
  typeof value.desc === 'string'

/** A failure that can't be read is still no success. */
const toWireError = (value: unknown) => {
  if (value === null || value === undefined) return undefined
  return isWireError(value) ? value : {code: 0, desc: 'The service gave no reason'}
}

/** Throws for anything that is not a frame. */
export const decodeFrame = (data: Uint8Array | ArrayBuffer): Frame => {
  const value = unpack(data)
  if (Array.isArray(value)) {
    const [kind, id, third, fourth, session]: unknown[] = value
    if (kind === call && typeof id === 'number' && typeof third === 'string')
      return {
        id,
        kind: 'call',
        method: third,
        params: fourth ?? undefined,
        session: typeof session === 'number' ? session : undefined,
      }
    if (kind === answer && typeof id === 'number')
      return {error: toWireError(third), id, kind: 'answer', result: fourth ?? undefined}
  }
  throw new Error('Not a frame')
}
