/*
 * Keeps notification, contact and link preview settings in step with the service. A notification
 * toggle is shown at once and locks further edits. The answer then either makes the edited groups
 * the saved ones or brings the saved ones back.
 */
import type {SettingsState} from '@/constants/settings/state'
import logger from '@/engine/logger'
import type {Handlers} from '@/util/make-reducer'

export const notifications: Handlers<SettingsState> = {
  'settings:notificationsRefreshed': (draft, {payload: {notifications: groups}}) => {
    // Both fields point to the same map, so groups must be replaced and not edited in place, or
    // the copy to fall back on would change with it.
    draft.notifications = {allowEdit: true, groups, savedGroups: groups}
  },
  'settings:notificationsSaved': (draft, _action, {notifications: {groups}}) => {
    draft.notifications = {allowEdit: true, groups, savedGroups: groups}
  },
  'settings:notificationsSaveFailed': (draft, _action, {notifications: {savedGroups}}) => {
    draft.notifications = {allowEdit: true, groups: savedGroups, savedGroups}
  },
  'settings:notificationsToggle': (draft, {payload: {group, name}}, {notifications: {allowEdit, groups}}) => {
    // The presence of the 'email' group serves as the sign that the settings have been loaded.
    if (!groups.has('email')) return logger.warn('Trying to toggle while not loaded')
    if (!allowEdit) return logger.warn('Trying to toggle while allowEdit false')
    const {settings, unsub} = groups.get(group) ?? {settings: [], unsub: false}
    if (!settings) return logger.warn('Trying to toggle unknown settings')
    // Stays false until a save, a failure or a refresh, so a second toggle cannot slip in between.
    draft.notifications.allowEdit = false
    // With a name, that setting flips and unsub becomes false. Without one, each setting is
    // switched off and unsub flips: from false it becomes true, and a second such toggle makes it
    // false but leaves the settings off.
    draft.notifications.groups = new Map(groups).set(group, {
      settings: settings.map(setting => ({
        ...setting,
        subscribed: !!name && (setting.name === name ? !setting.subscribed : setting.subscribed),
      })),
      unsub: !name && !unsub,
    })
  },
}

export const chat: Handlers<SettingsState> = {
  'settings:contactSettingsError': ({chat}, {payload}) => {
    chat.contactSettings.error = payload.error
  },
  'settings:contactSettingsRefreshed': ({chat}, {payload}) => {
    chat.contactSettings = {error: '', settings: payload.settings}
  },
  'settings:unfurlSettingsError': ({chat}, {payload}) => {
    chat.unfurl.unfurlError = payload.error
  },
  'settings:unfurlSettingsRefreshed': ({chat}, {payload}) => {
    // Replacing the object whole also drops an earlier unfurlError.
    chat.unfurl = {unfurlMode: payload.mode, unfurlWhitelist: payload.whitelist}
  },
  // The choice counts only once the service has taken it.
  'settings:unfurlSettingsSaved': ({chat}) => {
    chat.unfurl.unfurlError = undefined
  },
}
