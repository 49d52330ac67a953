import logger from '@/engine/logger'
import {growingPause} from '@/util/growing-pause'
import type {ListenerApi} from '@/util/listener'

/**
 * Saves what `read` gives for a key, again until the service has it. One call at a time, or an older value might land
 * last.
 */
export const makeNewestSaver = <Key>(
  read: (api: ListenerApi, key: Key) => string,
  write: (api: ListenerApi, key: Key, value: string) => Promise<unknown>
) => {
  const saved = new Map<Key, string>()
  /** For each key that is being saved, what ends the pause after a failure. */
  const running = new Map<Key, () => void>()

  return {
    forget: () => {
      saved.clear()
      running.clear()
    },
    /** Returns whether this call has seen it through, and not an earlier one. */
    save: async (api: ListenerApi, key: Key) => {
      const hurry = running.get(key)
      if (hurry) {
        hurry()
        return false
      }
      let failures = 0
      for (let value = read(api, key); value !== saved.get(key); value = read(api, key)) {
        const isWanted = new Promise<void>(resolve => running.set(key, resolve))
        try {
          await write(api, key, value)
          saved.set(key, value)
        } catch (error) {
          logger.info('Failed to save what is unsent:', error)
          // It may have arrived all the same.
          saved.delete(key)
          await Promise.race([
            api.delay(growingPause(failures++)),
            isWanted,
            // Not the connection itself: until its status has come, another user may be signed in there.
            api.take(({type}) => type === 'config:bootstrapStatusLoaded'),
          ])
        }
      }
      running.delete(key)
      return true
    },
  }
}
