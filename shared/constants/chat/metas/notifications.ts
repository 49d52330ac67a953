/*
 * Boils the service's notification settings down to one level for each device, both for a meta
 * being converted and for one whose settings have changed.
 */
import type {ConversationNotificationInfo} from '@/constants/protocol/calls/chat-records'
import {NotificationKind} from '@/constants/protocol/chat1/enums'
import {DeviceType} from '@/constants/protocol/zarnith1/enums'
import type {ConversationMeta, NotificationsType} from './meta'

export const notificationsOn = (
  device: DeviceType,
  info?: ConversationNotificationInfo | null
): NotificationsType => {
  const kinds = info?.settings?.[device]
  // Tested before mentions because it includes them. A device without settings, or no info at all,
  // ends as 'never'.
  if (kinds?.[NotificationKind.generic]) return 'onAnyActivity'
  return kinds?.[NotificationKind.atmention] ? 'onWhenAtMentioned' : 'never'
}

export const updateMetaWithNotificationSettings = (
  meta: ConversationMeta,
  info?: ConversationNotificationInfo | null
): ConversationMeta => ({
  ...meta,
  notificationsDesktop: notificationsOn(DeviceType.desktop, info),
  notificationsGlobalIgnoreMentions: info?.channelWide ?? false,
  notificationsMobile: notificationsOn(DeviceType.mobile, info),
})
