import {fromWireText, toWireText} from './wire-text'

/**
 * What the client and the service say to each other, one a WebSocket message. Both sides call and both answer. A call
 * of the service that belongs to a long call of ours carries that call's id as its session; one that is addressed to a
 * session of ours carries the session's id.
 */
export interface CallFrame {
  kind: 'call'
  id: number
  method: string
  params?: unknown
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

const isFrame = (value: unknown): value is Frame =>
  typeof value === 'object' &&
  value !== null &&
  'id' in value &&
  typeof value.id === 'number' &&
  'kind' in value &&
  (value.kind === 'answer' ||
    (value.kind === 'call' && 'method' in value && typeof value.method === 'string'))

export const encodeFrame = (frame: Frame) => toWireText(frame)

/** Throws for anything that is not a frame. */
export const decodeFrame = (text: string) => {
  const value = fromWireText(text)
  if (isFrame(value)) return value
  throw new Error('Not a frame')
}
