/*
 * Action creators for three groups of preferences: notifications, contact settings and link
 * previews. Each group has a refresh request without a payload and a refreshed action that carries
 * the values. A notification toggle names only what to flip, and its saved and failed actions give
 * no details. The other two groups carry a full set of values when saved and a text on error.
 */
import type {ContactSettings} from '@/constants/protocol/calls/settings-records'
import type {UnfurlMode} from '@/constants/protocol/chat1'
import type {NotificationGroups} from '@/constants/settings/notifications'
import type {TeamID} from '@/constants/teams/ids'
import {action} from '@/util/action'

export const createNotificationsRefresh = action('settings:notificationsRefresh')
export const createNotificationsRefreshed = action('settings:notificationsRefreshed').with<{
  notifications: NotificationGroups
}>()
/** Without a name it unsubscribes from the whole group, or takes that back. */
export const createNotificationsToggle = action('settings:notificationsToggle').with<{
  group: string
  name?: string
}>()
export const createNotificationsSaved = action('settings:notificationsSaved')
export const createNotificationsSaveFailed = action('settings:notificationsSaveFailed')

export const createContactSettingsRefresh = action('settings:contactSettingsRefresh')
export const createContactSettingsRefreshed = action('settings:contactSettingsRefreshed').with<{
  settings: ContactSettings
}>()
export const createContactSettingsSaved = action('settings:contactSettingsSaved').with<{
  enabled: boolean
  indirectFollowees: boolean
  teamsEnabled: boolean
  /**
   * Maps each team's id to a yes or no, so a team listed with false differs from one that is
   * absent.
   */
  teamsList: ReadonlyMap<TeamID, boolean>
}>()
export const createContactSettingsError = action('settings:contactSettingsError').with<{error: string}>()

interface LinkPreviews {
  mode: UnfurlMode
  whitelist: ReadonlyArray<string>
}

export const createUnfurlSettingsRefresh = action('settings:unfurlSettingsRefresh')
/**
 * Shares its payload type with the saved action, so mode and whitelist travel together both ways.
 */
export const createUnfurlSettingsRefreshed = action('settings:unfurlSettingsRefreshed').with<LinkPreviews>()
export const createUnfurlSettingsSaved = action('settings:unfurlSettingsSaved').with<LinkPreviews>()
export const createUnfurlSettingsError = action('settings:unfurlSettingsError').with<{error: string}>()
