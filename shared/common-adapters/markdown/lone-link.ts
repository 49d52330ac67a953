import type {ReactNode} from 'react'

/**
 * The phone's screen reader finds no link in a text that is one from end to end, and a tap goes to the row. An unseen
 * letter after it is enough.
 */
export const besideLoneLink = (words: ReadonlyArray<ReactNode>) =>
  words.length === 1 && typeof words[0] !== 'string' ? [words[0], '\u200b'] : words
