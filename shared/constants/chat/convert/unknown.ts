import logger from '@/engine/logger'

/** For a number that this client doesn't know: the service may be the newer one. */
export const skipUnknown = (kind: string, value: number) => {
  logger.warn(`Skipped a message: unknown ${kind} ${value}`)
  return null
}
