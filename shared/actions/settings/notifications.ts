import {
  createNotificationsRefresh,
  createNotificationsRefreshed,
  createNotificationsSaved,
  createNotificationsSaveFailed,
} from '@/constants/actions/settings'
import {
  localGetGlobalAppNotificationSettingsLocalRpcPromise,
  localSetGlobalAppNotificationSettingsLocalRpcPromise,
} from '@/constants/protocol/chat1'
import {apiserverGetWithSessionRpcPromise, apiserverPostJSONRpcPromise} from '@/constants/protocol/zarnith1'
import {
  fromChatGroups,
  type NotificationGroup,
  type NotificationGroups,
  securityGroup,
  soundGroup,
  toChatGroups,
} from '@/constants/settings/notifications'
import {refreshNotificationsWaitingKey, settingsWaitingKey} from '@/constants/settings/waiting-keys'
import {latestOnly} from '@/util/latest-only'
import {type ListenerApi, listenAction} from '@/util/listener'

const load = async () => {
  const [{body}, chat] = await Promise.all([
    apiserverGetWithSessionRpcPromise(
      {args: [], endpoint: 'account/subscriptions'},
      refreshNotificationsWaitingKey
    ),
    localGetGlobalAppNotificationSettingsLocalRpcPromise(undefined, refreshNotificationsWaitingKey),
  ])
  const web: {notifications: Record<string, NotificationGroup>} = JSON.parse(body)
  const notifications = new Map([...Object.entries(web.notifications), ...toChatGroups(chat.settings ?? {})])
  return createNotificationsRefreshed({notifications})
}

const saveAtWebServer = async (groups: NotificationGroups) => {
  const pair = (key: string, isOn: boolean) => ({key, value: isOn ? '1' : '0'})
  const JSONPayload = [...groups]
    .filter(([group]) => group !== securityGroup && group !== soundGroup)
    .flatMap(([group, {settings, unsub}]) => [
      ...(settings ?? []).map(({name, subscribed}) => pair(`${name}|${group}`, subscribed)),
      pair(`unsub|${group}`, unsub),
    ])
  const params = {args: [], endpoint: 'account/subscribe', JSONPayload}
  const {body} = await apiserverPostJSONRpcPromise(params, settingsWaitingKey)
  if (!body || JSON.parse(body).status?.code !== 0)
    throw new Error(`Invalid response ${body || '(no result)'}`)
}

const saveInChat = (groups: NotificationGroups) =>
  localSetGlobalAppNotificationSettingsLocalRpcPromise({settings: fromChatGroups(groups)}, settingsWaitingKey)

const save = async (groups: NotificationGroups, {dispatch}: ListenerApi) => {
  const outcomes = await Promise.allSettled([saveAtWebServer(groups), saveInChat(groups)])
  const failure = outcomes.find(outcome => outcome.status === 'rejected')
  if (!failure) return createNotificationsSaved()
  dispatch(createNotificationsSaveFailed())
  // The other half may have been saved.
  dispatch(createNotificationsRefresh())
  throw failure.reason
}

export const initNotificationSettings = () => {
  // A save also drops the load before it, whose answer would undo the change on the screen.
  const latest = latestOnly()
  listenAction('settings:notificationsRefresh', ({settings: {notifications}}, _action, api) => {
    const isSaving = notifications.savedGroups.size > 0 && !notifications.allowEdit
    if (!isSaving) return latest(api, load)
  })
  listenAction('settings:notificationsToggle', ({settings: {notifications}}, _action, api) => {
    if (!notifications.groups.has('email')) throw new Error('No notifications loaded yet')
    return latest(api, own => save(notifications.groups, own))
  })
}
