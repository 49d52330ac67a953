import type {RPCError} from '@/engine/errors'
import type {RootState} from '@/reducers'

/** Names a kind of operation, such as 'chat:post'. A list stands for each of its keys. */
export type WaitingKey = string | ReadonlyArray<string>

export interface WaitingState {
  /** How many operations run under a key. A key without any is absent. */
  counts: Map<string, number>
  /** The error of the last operation that failed under a key. */
  errors: Map<string, RPCError>
}

export const anyWaiting = (state: RootState, ...keys: ReadonlyArray<string>) =>
  keys.some(key => state.waiting.counts.has(key))

/** The error of the first of the keys that has one. */
export const anyErrors = (state: RootState, keys: WaitingKey) => {
  const failed = [keys].flat().find(key => state.waiting.errors.has(key))
  return failed === undefined ? undefined : state.waiting.errors.get(failed)
}
