import {
  createNavigateToInbox,
  createSetExplodingModeLock,
  createShowInfoPanel,
  createUpdateConvExplodingModes,
} from '@/constants/actions/chat'
import {createPersistRoute} from '@/constants/actions/config'
import {
  type ConversationIDKey,
  explodingModeBrenikKey,
  getEffectiveRetentionPolicy,
  getMeta,
  type NotificationsType,
  waitingKeyConvStatusChange,
} from '@/constants/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {keyToConversationID} from '@/constants/chat/ids'
import {
  ConversationStatus,
  localSetAppNotificationSettingsLocalRpcPromise,
  localSetConversationStatusLocalRpcPromise,
  localSetConvMinWriterRoleLocalRpcPromise,
  localSetConvRetentionLocalRpcPromise,
  NotificationKind,
} from '@/constants/protocol/chat1'
import {
  brenikDismissCategoryRpcPromise,
  brenikUpdateCategoryRpcPromise,
  DeviceType,
  TeamRole,
  TLFIdentifyBehavior,
  userDismissBlockButtonsRpcPromise,
} from '@/constants/protocol/zarnith1'
import {retentionPolicyToServiceRetentionPolicy} from '@/constants/teams/retention'
import type {WaitingKey} from '@/constants/waiting'
import type {RootState} from '@/reducers'
import {listenAction} from '@/util/listener'
import {listenToWish} from './failures'

const setStatus = async (
  conversationIDKey: ConversationIDKey,
  status: ConversationStatus,
  waitingKey?: WaitingKey
) => {
  await localSetConversationStatusLocalRpcPromise(
    {
      conversationID: keyToConversationID(conversationIDKey),
      identifyBehavior: TLFIdentifyBehavior.chatGui,
      status,
    },
    waitingKey
  )
}

const initStatus = () => {
  listenToWish('chat2:muteConversation', 'mute or unmute', (_state, {payload: {conversationIDKey, muted}}) =>
    setStatus(conversationIDKey, muted ? ConversationStatus.muted : ConversationStatus.unfiled)
  )
  listenToWish('chat2:blockConversation', 'block', (_state, {payload}, {dispatch}) => {
    dispatch(createNavigateToInbox())
    // The next start must not open it again.
    dispatch(createPersistRoute())
    return setStatus(
      payload.conversationIDKey,
      payload.reportUser ? ConversationStatus.reported : ConversationStatus.blocked
    )
  })
  listenToWish('chat2:hideConversation', 'hide conversation', (_state, {payload}, {dispatch}) => {
    const {conversationIDKey} = payload
    dispatch(createNavigateToInbox())
    dispatch(createShowInfoPanel({show: false}))
    return setStatus(
      conversationIDKey,
      ConversationStatus.ignored,
      waitingKeyConvStatusChange(conversationIDKey)
    )
  })
  listenToWish('chat2:unhideConversation', 'unhide conversation', (_state, {payload: {conversationIDKey}}) =>
    setStatus(conversationIDKey, ConversationStatus.unfiled, waitingKeyConvStatusChange(conversationIDKey))
  )
}

const notifyOn = (deviceType: DeviceType, wanted: NotificationsType) => [
  {deviceType, enabled: wanted === 'onWhenAtMentioned', kind: NotificationKind.atmention},
  {deviceType, enabled: wanted === 'onAnyActivity', kind: NotificationKind.generic},
]

const setMode = ({chat2}: RootState, conversationIDKey: ConversationIDKey, seconds: number) => {
  const modes = new Map(chat2.explodingModes).set(conversationIDKey, seconds)
  return createUpdateConvExplodingModes({
    modes: [...modes].map(([key, mode]) => ({conversationIDKey: key, seconds: mode})),
  })
}

export const initSettings = () => {
  initStatus()

  listenToWish('chat2:updateNotificationSettings', 'change the notifications', async (_state, {payload}) => {
    const {conversationIDKey, notificationsDesktop, notificationsMobile} = payload
    await localSetAppNotificationSettingsLocalRpcPromise({
      // Despite its name, it lets mentions of the whole channel notify.
      channelWide: payload.notificationsGlobalIgnoreMentions,
      convID: keyToConversationID(conversationIDKey),
      settings: [
        ...notifyOn(DeviceType.desktop, notificationsDesktop),
        ...notifyOn(DeviceType.mobile, notificationsMobile),
      ],
    })
  })
  listenToWish('chat2:setConvRetentionPolicy', 'change the retention', async (_state, {payload}) => {
    await localSetConvRetentionLocalRpcPromise({
      convID: keyToConversationID(payload.conversationIDKey),
      policy: retentionPolicyToServiceRetentionPolicy(payload.policy),
    })
  })
  listenToWish('chat2:setMinWriterRole', 'change who may write', async (_state, {payload}) => {
    await localSetConvMinWriterRoleLocalRpcPromise({
      convID: keyToConversationID(payload.conversationIDKey),
      role: TeamRole[payload.role],
    })
  })

  listenAction('chat2:setConvExplodingMode', async (state, {payload}, {dispatch, getState}) => {
    const {conversationIDKey, seconds} = payload
    const before = state.chat2.explodingModes.get(conversationIDKey) ?? 0
    const policy = getEffectiveRetentionPolicy(getMeta(state, conversationIDKey))
    const category = explodingModeBrenikKey(conversationIDKey)
    dispatch(createSetExplodingModeLock({conversationIDKey, unset: true}))
    // The next message may go out before the service has pushed the new mode.
    dispatch(setMode(state, conversationIDKey, seconds))
    try {
      if (!seconds || (policy.type === 'explode' && policy.seconds === seconds))
        await brenikDismissCategoryRpcPromise({category})
      else await brenikUpdateCategoryRpcPromise({body: `${seconds}`, category, dtime: {offset: 0, time: 0}})
    } catch (error) {
      const now = getState()
      return [
        // The user may have chosen again meanwhile.
        now.chat2.explodingModes.get(conversationIDKey) === seconds &&
          setMode(now, conversationIDKey, before),
        ...failedTo(conversationIDKey, 'change the exploding time', error),
      ]
    }
  })

  listenAction('chat2:dismissBlockButtons', async (_state, {payload: {teamID: tlfID}}) => {
    await userDismissBlockButtonsRpcPromise({tlfID})
  })
}
