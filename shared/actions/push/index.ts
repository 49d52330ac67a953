/*
 * Starts the listeners for push permissions, the token and notices, and keeps the number on the
 * app's icon in step with the unread counts.
 */
import {androidSetApplicationIconBadgeNumber} from '@/engine/native-module'
import {listenAction} from '@/util/listener'
import {initNotices} from './notices'
import {initPushPermissions} from './permissions'
import {initPushToken} from './token'

export const initPushListener = () => {
  initPushPermissions()
  initPushToken()
  initNotices()

  // Big and small teams share one number: 2 and 3 show as 5.
  listenAction('notifications:receivedBadgeState', (_state, {payload: {badgeState}}) =>
    androidSetApplicationIconBadgeNumber(badgeState.bigTeamBadgeCount + badgeState.smallTeamBadgeCount)
  )
  // Otherwise the old count would stay on the icon after the store is emptied.
  listenAction('common:resetStore', () => androidSetApplicationIconBadgeNumber(0))
}
