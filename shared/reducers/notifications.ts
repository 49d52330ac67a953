/*
 * Records which badge keys are on and the count per tab, in two maps that the handlers edit in
 * place.
 */
import type {NotificationsState} from '@/constants/notifications'
import {makeReducer} from '@/util/make-reducer'

const initialState: NotificationsState = {keyState: new Map(), navBadges: new Map()}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'notifications:badgeApp': ({keyState}, {payload}) => void keyState.set(payload.key, payload.on),
  'notifications:setBadgeCounts': ({navBadges}, {payload}) => {
    // Counts are merged: a tab that the payload leaves out keeps its earlier number.
    for (const [tab, count] of payload.counts) navBadges.set(tab, count)
  },
})
