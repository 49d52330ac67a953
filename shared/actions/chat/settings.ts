/*
 * Sends the user's changes to a conversation's settings to the service: its status, notifications,
 * retention and who may write. Listeners are registered once through initSettings, and most go
 * through listenToWish, whose phrase completes the message shown on failure, as in "Failed to
 * block the conversation". A change of status or notifications is not written to the store here.
 * Retention and the writer role are, after the call has succeeded, but only for a user who is not
 * an active member of the channel.
 */
import {
  createNavigateToInbox,
  createSaveMinWriterRole,
  createShowInfoPanel,
  createUpdateConvRetentionPolicy,
} from '@/constants/actions/chat'
import {createPersistRoute} from '@/constants/actions/config'
import {
  type ConversationIDKey,
  getMeta,
  type NotificationsType,
  waitingKeyConvStatusChange,
} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {
  ConversationMembersType,
  ConversationStatus,
  localSetAppNotificationSettingsLocalRpcPromise,
  localSetConversationStatusLocalRpcPromise,
  localSetConvMinWriterRoleLocalRpcPromise,
  localSetConvRetentionLocalRpcPromise,
  NotificationKind,
} from '@/constants/protocol/chat1'
import {
  DeviceType,
  TeamRole,
  TLFIdentifyBehavior,
  userDismissBlockButtonsRpcPromise,
} from '@/constants/protocol/zarnith1'
import {getRole} from '@/constants/teams/permissions'
import {retentionPolicyToServiceRetentionPolicy} from '@/constants/teams/retention'
import {compareTeamRoles} from '@/constants/teams/roles'
import type {WaitingKey} from '@/constants/waiting'
import {listenAction} from '@/util/listener'
import {listenToWish} from '../wishes'
import {findConversations} from './find-conversations'

/**
 * The promise is handed back so that a failed call reaches listenToWish and is told to the user.
 * Without a waiting key, nothing shows that the call is under way.
 */
const setStatus = (
  conversationIDKey: ConversationIDKey,
  status: ConversationStatus,
  waitingKey?: WaitingKey
) =>
  localSetConversationStatusLocalRpcPromise(
    {
      conversationID: keyToConversationID(conversationIDKey),
      identifyBehavior: TLFIdentifyBehavior.chatGui,
      status,
    },
    waitingKey
  )

/** Blocking somebody has taken the conversation out of the inbox. */
export const unblockConversation = async (people: ReadonlyArray<string>) => {
  // Only these two statuses are undone, so a conversation with the same people that is muted or
  // hidden stays as it is.
  const {blocked, reported, unfiled} = ConversationStatus
  // The names are joined with commas, so ['bob', 'priya'] is looked up as 'bob,priya'.
  const found = await findConversations(ConversationMembersType.impteamnative, people.join())
  // One call at a time: if one fails, the promise rejects and the conversations after it keep
  // their status.
  for (const {convID, status} of found)
    if (status === blocked || status === reported) await setStatus(convID, unfiled)
}

const initStatus = () => {
  // There is no status for unmuting; unfiled is the plain state that a conversation goes back to.
  listenToWish('chat2:muteConversation', 'mute or unmute', (_state, {payload: {conversationIDKey, muted}}) =>
    setStatus(conversationIDKey, muted ? ConversationStatus.muted : ConversationStatus.unfiled)
  )
  // Leaves the thread before the call is made, so the user stays in the inbox even if blocking
  // fails.
  listenToWish('chat2:blockConversation', 'block the conversation', (_state, {payload}, {dispatch}) => {
    dispatch(createNavigateToInbox())
    // The next start must not open it again.
    dispatch(createPersistRoute())
    return setStatus(
      payload.conversationIDKey,
      payload.reportUser ? ConversationStatus.reported : ConversationStatus.blocked
    )
  })
  // The info panel is closed as well, since it belongs to the thread being left. Hiding and
  // unhiding share a waiting key for each conversation.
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

/**
 * Both kinds are sent for a device, also the one to turn off, so an earlier choice does not
 * linger. For 'onAnyActivity' that is atmention false and generic true; for 'never' both are
 * false.
 */
const notifyOn = (deviceType: DeviceType, wanted: NotificationsType) => [
  {deviceType, enabled: wanted === 'onWhenAtMentioned', kind: NotificationKind.atmention},
  {deviceType, enabled: wanted === 'onAnyActivity', kind: NotificationKind.generic},
]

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
  // The service tells those who are in a channel, also of what others have changed since. An admin may not be.
  listenToWish('chat2:setConvRetentionPolicy', 'change the retention', async (_state, {payload}, api) => {
    const {conversationIDKey, policy} = payload
    // Awaited first, so that a refused change leaves the record alone.
    await localSetConvRetentionLocalRpcPromise({
      convID: keyToConversationID(conversationIDKey),
      policy: retentionPolicyToServiceRetentionPolicy(policy),
    })
    // Read only after the call, because the record may have changed meanwhile and the copy below
    // carries over all its other fields.
    const meta = getMeta(api.getState(), conversationIDKey)
    return (
      meta.membershipType !== 'active' &&
      createUpdateConvRetentionPolicy({meta: {...meta, retentionPolicy: policy}})
    )
  })
  listenToWish('chat2:setMinWriterRole', 'change who may write', async (_state, {payload}, api) => {
    const {conversationIDKey, role} = payload
    // The action names the role, as in 'reader', while the service takes its number in the enum.
    await localSetConvMinWriterRoleLocalRpcPromise({
      convID: keyToConversationID(conversationIDKey),
      role: TeamRole[role],
    })
    const state = api.getState()
    const {membershipType, teamID} = getMeta(state, conversationIDKey)
    // A positive result means that the user's own role ranks below the one required: an admin
    // cannot write where 'owner' is set, but can where 'reader' is.
    const cannotWrite = compareTeamRoles(getRole(state, teamID), role) > 0
    // For an active member this is false and nothing is dispatched. The service's own news brings
    // the role, and writing it here could undo a later change by another admin.
    return membershipType !== 'active' && createSaveMinWriterRole({cannotWrite, conversationIDKey, role})
  })

  // The payload's teamID goes to the service as the tlfID. The buttons are not taken from the
  // store here.
  listenAction('chat2:dismissBlockButtons', async (_state, {payload: {teamID: tlfID}}) => {
    await userDismissBlockButtonsRpcPromise({tlfID})
  })
}
