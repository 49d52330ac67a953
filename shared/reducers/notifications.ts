import type {NotificationsState} from '@/constants/notifications'
import {makeReducer} from '@/util/make-reducer'

const initialState: NotificationsState = {navBadges: new Map()}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'notifications:setBadgeCounts': ({navBadges}, {payload}) => {
    for (const [tab, count] of payload.counts) navBadges.set(tab, count)
  },
})
