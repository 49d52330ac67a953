/*
 * Turns what the phone reports about a notification into a `push:notification` action, and that
 * action into the screen the notification is about. A raw event passes through `noticeAction`,
 * which yields an action or nothing, and the listener then waits for the screens before it picks a
 * destination by type. Destinations that replace what is open go through `leadAway`; a follower's
 * profile is returned as a plain action.
 */
import {createNavigateToThread} from '@/constants/actions/chat'
import {createShowUserProfile} from '@/constants/actions/profile'
import {createNotification} from '@/constants/actions/push'
import {createClearModals, createNavUpToScreen, createSwitchTab} from '@/constants/actions/route-tree'
import {type NormalizedPush, normalizePush} from '@/constants/normalize-push'
import {localUnboxMobilePushNotificationRpcPromise} from '@/constants/protocol/chat1'
import logger from '@/engine/logger'
import {getNativeEmitter} from '@/engine/native-module'
import {type ListenerApi, listenAction, spawn} from '@/util/listener'
import {leadAway} from '../lead-away'
import {untilScreens} from '../until-screens'

/**
 * Gives back the empty result of `normalizePush` when the raw data is no known notification, so a
 * caller has to test it before dispatching.
 */
export const noticeAction = (raw?: object | null) => {
  const notification = normalizePush(raw)
  return notification && createNotification({notification})
}

const handleLoudMessage = async (
  {conversationIDKey, membersType, unboxPayload: payload}: NormalizedPush & {type: 'chat.newmessage'},
  {dispatch}: ListenerApi
) => {
  dispatch(createNavigateToThread({conversationIDKey, pushBody: payload, reason: 'push'}))
  // An empty payload or a members type of 0 stops here, with the conversation already open.
  if (!payload || !membersType) return
  logger.info('[Push] unboxing message')
  try {
    await localUnboxMobilePushNotificationRpcPromise({
      convID: conversationIDKey,
      membersType,
      payload,
      shouldAck: false,
    })
  } catch {
    logger.info('[Push] failed to unbox message from payload')
  }
}

/** A tapped notification opens what it is about. */
export const initNotices = () => {
  spawn(({dispatch}) => {
    getNativeEmitter().addListener('initialIntentFromNotification', (raw?: object) => {
      const action = noticeAction(raw)
      if (action) dispatch(action)
    })
  }, 'listenForNotices')

  listenAction('push:notification', async ({config}, {payload: {notification: notice}}, api) => {
    logger.info(`[Push]: ${notice.type}`)
    // Whoever signs in next may not be the one it was for.
    if (!config.loggedIn && config.daemonHandshakeState === 'done') return
    // A notification that has opened the app arrives before the handshake is done, passes the
    // check above and waits here.
    await untilScreens(api)
    switch (notice.type) {
      case 'chat.extension':
        return leadAway(api, () =>
          createNavigateToThread({conversationIDKey: notice.conversationIDKey, reason: 'extension'})
        )
      case 'chat.newmessage':
        return notice.userInteraction
          ? leadAway(api, () => handleLoudMessage(notice, api))
          : logger.warn('push ignore non userInteraction')
      case 'follow':
        // Without a tap this is `false`, and no profile is opened.
        return notice.userInteraction && createShowUserProfile({username: notice.username})
      case 'settings.contacts':
        return leadAway(api, () => [
          createClearModals(),
          createSwitchTab({tab: 'tabs.peopleTab'}),
          createNavUpToScreen({name: 'peopleRoot'}),
        ])
      default:
        return undefined
    }
  })
}
