import type {TextInfo} from '@/common-adapters/inputs/text-info'

/** A mention, also as part of a payment such as "+5XLM@". */
const mention = String.raw`(\+\d+(\.\d+)?[a-zA-Z]{3,12})?@`

const markers = [
  ['channels', /^#/],
  ['commands', /^[!/]/],
  ['emoji', /^\+?:/],
  ['users', new RegExp(`^${mention}`)],
] as const

const namesSomebody = new RegExp(` (#|${mention})`)

export type SuggestorKind = (typeof markers)[number][0]

/** The word before the cursor, if it asks for suggestions. A command is one word until it names somebody. */
export const getWordAtCursor = ({selection, text}: TextInfo) => {
  const before = text.slice(0, selection.start)
  const isCommand = /^[!/]/.test(before) && !namesSomebody.test(before)
  const start = isCommand ? 0 : Math.max(before.lastIndexOf(' '), before.lastIndexOf('\n')) + 1
  const word = before.slice(start)
  for (const [kind, pattern] of markers) {
    const marker = pattern.exec(word)?.[0]
    if (marker && (isCommand || kind !== 'commands'))
      return {filter: word.slice(marker.length), kind, marker, position: {end: before.length, start}}
  }
  return undefined
}

/** Puts a text in the place of a part of another, and the cursor after it. */
export const standardTransformer = (
  inserted: string,
  text: string,
  {end, start}: TextInfo['selection']
): TextInfo => {
  const caret = start + inserted.length
  return {selection: {end: caret, start: caret}, text: text.slice(0, start) + inserted + text.slice(end)}
}
