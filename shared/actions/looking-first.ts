import {isLost} from '@/engine/errors'
import {listenAction} from '@/util/listener'

/** Whoever asks for the same later than that wants it once more. */
const doubtMs = 60_000

/**
 * For what reaches other people, who mustn't get it twice: when a lost connection has cut it off, the next try of the
 * same looks first whether it has worked. `wish` holds all that the user can choose, since a change makes it another.
 */
export const lookingFirst = <Result>() => {
  const doubts = new Map<string, {end: number; find: () => Promise<Result | undefined>}>()
  listenAction('common:resetStore', () => doubts.clear())
  return async (wish: object, find: () => Promise<Result | undefined>, make: () => Promise<Result>) => {
    const key = JSON.stringify(wish)
    const doubt = doubts.get(key)
    const found = doubt && Date.now() < doubt.end ? await doubt.find() : undefined
    doubts.delete(key)
    if (found !== undefined) return found
    try {
      return await make()
    } catch (error) {
      if (isLost(error)) doubts.set(key, {end: Date.now() + doubtMs, find})
      throw error
    }
  }
}
