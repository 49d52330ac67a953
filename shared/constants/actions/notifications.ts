import type {AppBadgeKey} from '@/constants/notifications'
import type {BadgeState} from '@/constants/protocol/calls/notifications'
import type {Tab} from '@/constants/tabs'
import {action} from '@/util/action'

/** Each area takes from it what is its own. */
export const createReceivedBadgeState = action('notifications:receivedBadgeState').with<{
  badgeState: BadgeState
}>()
/** Tabs that are left out keep their counts. */
export const createSetBadgeCounts = action('notifications:setBadgeCounts').with<{
  counts: ReadonlyMap<Tab, number>
}>()
export const createBadgeApp = action('notifications:badgeApp').with<{key: AppBadgeKey; on: boolean}>()
