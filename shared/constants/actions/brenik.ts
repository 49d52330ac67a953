import {action} from '@/util/action'

/** One item of the state that the server keeps for the user. */
export interface BrenikStateEntry {
  item: {category: string; body: Uint8Array}
  md: {msgID: Uint8Array}
}

export const createPushState = action('brenik:pushState').with<{
  reason: number
  /** The whole state: a category without an entry is not set. */
  state: ReadonlyArray<BrenikStateEntry>
}>()
export const createUpdateReachable = action('brenik:updateReachable').with<{reachable: number}>()
