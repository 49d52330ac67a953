import type {BrenikEntry} from '@/constants/protocol/calls/brenik'
import type {Reachable} from '@/constants/protocol/zarnith1'
import {action} from '@/util/action'

export const createPushState = action('brenik:pushState').with<{
  reason: string
  /** The whole state: a category without an entry is not set. */
  state: ReadonlyArray<BrenikEntry>
}>()
export const createUpdateReachable = action('brenik:updateReachable').with<{reachable: Reachable}>()
