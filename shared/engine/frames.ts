import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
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

/** A frame without its id, which stands in front. So what is said twice is the same text. */
type Message = Omit<CallFrame, 'id'> | Omit<AnswerFrame, 'id'>

const isMessage = (value: unknown): value is Message =>
  typeof value === 'object' &&
  value !== null &&
  'kind' in value &&
  (value.kind === 'answer' ||
    (value.kind === 'call' && 'method' in value && typeof value.method === 'string'))

const longText = 20_000
const keptTexts = 8

/**
 * The latest first. A page that is opened again mostly gets what it has: two texts are compared far sooner than one is
 * read, and whoever is handed the very same records can tell that nothing has changed.
 */
let longTexts: ReadonlyArray<{message: unknown; text: string}> = []

/** What the last user was sent needn't stay. */
export const forgetLongTexts = () => {
  longTexts = []
}

const read = (text: string) => {
  if (text.length < longText) return fromWireText(text)
  const known = longTexts.find(last => last.text === text) ?? {message: fromWireText(text), text}
  longTexts = [known, ...longTexts.filter(last => last !== known)].slice(0, keptTexts)
  return known.message
}

/** The kind comes first, so that it can be told even of a text that can't be read. */
export const encodeFrame = ({id, kind, ...message}: Frame) => `${id} ${toWireText({kind, ...message})}`

/** Whoever waits for an answer has to learn that it can't be read, or would wait for good. */
const orFailure = (text: string): unknown => {
  try {
    return read(text)
  } catch (error) {
    if (!text.startsWith('{"kind":"answer"')) throw error
    return {error: {code: StatusCode.scgeneric, desc: `The answer can't be read: ${error}`}, kind: 'answer'}
  }
}

/** Throws for anything that is not a frame. */
export const decodeFrame = (text: string): Frame => {
  const gap = text.indexOf(' ')
  const id = Number(text.slice(0, gap))
  const message = orFailure(text.slice(gap + 1))
  if (id > 0 && isMessage(message)) return {...message, id}
  throw new Error('Not a frame')
}
