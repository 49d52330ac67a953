import logger from '@/engine/logger'

export type Observers = Map<number, () => void>

/** Calls everyone who is there now, also when one of them leaves, lets another leave, or throws. */
export const callAll = (observers: Observers) => {
  for (const [id, observer] of [...observers]) {
    if (!observers.has(id)) continue
    try {
      observer()
    } catch (error) {
      logger.error('An observer of a timer failed:', error)
    }
  }
}
