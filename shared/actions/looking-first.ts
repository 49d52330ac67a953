import {isLost} from '@/engine/errors'
import {listenAction} from '@/util/listener'

/**
 * For what reaches other people, who mustn't get it twice: when a lost connection has cut it off, the next try of the
 * same looks first whether it has worked.
 */
export const lookingFirst = <Result>() => {
  const doubts = new Map<string, () => Promise<Result | undefined>>()
  listenAction('common:resetStore', () => doubts.clear())
  return async (wish: string, find: () => Promise<Result | undefined>, make: () => Promise<Result>) => {
    const found = await doubts.get(wish)?.()
    doubts.delete(wish)
    if (found !== undefined) return found
    try {
      return await make()
    } catch (error) {
      if (isLost(error)) doubts.set(wish, find)
      throw error
    }
  }
}
