import type {BrenikEntry} from '@/constants/protocol/calls/brenik'
import type {Reachable} from '@/constants/protocol/zarnith1'
import {action} from '@/util/action'

/** Messages that are told once and belong to no state. */
export const createPushOOBM = action('brenik:pushOOBM').with<{messages: ReadonlyArray<unknown>}>()
export const createPushState = action('brenik:pushState').with<{
  reason: string
  /** The whole state: a category without an entry is not set. */
  state: ReadonlyArray<BrenikEntry>
}>()
/** Writes the one item of a category. Nobody hears of a failure: the pushed state tells what holds. */
export const createUpdateCategory = action('brenik:updateCategory').with<{
  body: string
  category: string
  /** When the item is to go by itself. */
  dtime?: {offset: number; time: number}
}>()
export const createUpdateReachable = action('brenik:updateReachable').with<{reachable: Reachable}>()
