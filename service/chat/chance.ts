import {createHash} from 'node:crypto'

/** Numbers from 0 up to 1 that look random, but follow from the words. */
export const chanceOf = (words: string) => {
  let count = 0
  return () => createHash('sha256').update(`${words} ${count++}`).digest().readUInt32BE() / 2 ** 32
}
