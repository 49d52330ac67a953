import logger from '@/engine/logger'

export type Observers<Told extends unknown[] = []> = Map<number, (...told: Told) => void>

/** Calls everyone who is there now, also when one of them leaves, lets another leave, or throws. */
export const callAll = <Told extends unknown[]>(observers: Observers<Told>, ...told: Told) => {
  for (const [id, observer] of [...observers]) {
    if (!observers.has(id)) continue
    try {
      observer(...told)
    } catch (error) {
      logger.error('An observer of a timer failed:', error)
    }
  }
}
