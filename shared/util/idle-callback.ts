import {forceImmediateLogging} from './debug-flags'

interface Deadline {
  readonly didTimeout: boolean
  timeRemaining: () => number
}

const deadline: Deadline = {didTimeout: true, timeRemaining: () => 0}

/** A phone has no idle callback of its own: a moment later will do. */
export const requestIdleCallback = (callback: (deadline: Deadline) => void, _options?: {timeout: number}) => {
  if (!forceImmediateLogging) return setTimeout(() => callback(deadline), 20)
  callback(deadline)
  return 0
}
