import {createHash, randomBytes} from 'node:crypto'

/** The same id for the same words, so that a seed reads like a story and every run has the same ids. */
export const idOf = (words: string, bytes = 16) =>
  createHash('sha512')
    .update(words)
    .digest('hex')
    .slice(0, bytes * 2)

/** For what is made at run time, and for secrets. */
export const randomHex = (bytes = 16) => randomBytes(bytes).toString('hex')

export const toBytes = (hex: string): Uint8Array => Uint8Array.from(Buffer.from(hex, 'hex'))
export const toHex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex')
