import {
  createNotificationsRefresh,
  createNotificationsRefreshed,
  createNotificationsSaved,
  createNotificationsSaveFailed,
} from '@/constants/actions/settings'
import {isAndroidNewerThanN} from '@/constants/platform'
import {
  GlobalAppNotificationSetting,
  localGetGlobalAppNotificationSettingsLocalRpcPromise,
  localSetGlobalAppNotificationSettingsLocalRpcPromise,
} from '@/constants/protocol/chat1'
import {apiserverGetWithSessionRpcPromise, apiserverPostJSONRpcPromise} from '@/constants/protocol/zarnith1'
import {
  type NotificationGroup,
  type NotificationGroups,
  securityGroup,
  soundGroup,
} from '@/constants/settings/notifications'
import {refreshNotificationsWaitingKey, settingsWaitingKey} from '@/constants/settings/waiting-keys'
import {latestOnly} from '@/util/latest-only'
import {type ListenerApi, listenAction} from '@/util/listener'

const chatGroups = [securityGroup, soundGroup]

/** The chat keeps these itself; all others are the web server's. */
const chatSettings = (
  [
    [securityGroup, 'plaintextmobile', 'Show message content in phone chat notifications'],
    [securityGroup, 'plaintextdesktop', 'Show message content in computer chat notifications'],
    [securityGroup, 'disabletyping', "Show others when you're typing"],
    [soundGroup, 'defaultsoundmobile', 'Phone: use default sound for new messages'],
  ] as const
)
  // Newer systems have a setting of their own for the sound.
  .filter(([group]) => group !== soundGroup || !isAndroidNewerThanN)
  .map(([group, name, description]) => ({
    description,
    group,
    isInverted: name === 'disabletyping',
    key: GlobalAppNotificationSetting[name],
    name,
  }))

const load = async () => {
  const [{body}, chat] = await Promise.all([
    apiserverGetWithSessionRpcPromise(
      {args: [], endpoint: 'account/subscriptions'},
      refreshNotificationsWaitingKey
    ),
    localGetGlobalAppNotificationSettingsLocalRpcPromise(undefined, refreshNotificationsWaitingKey),
  ])
  const web: {notifications: Record<string, NotificationGroup>} = JSON.parse(body)
  const notifications = new Map(Object.entries(web.notifications))
  for (const chatGroup of chatGroups) {
    const settings = chatSettings
      .filter(({group}) => group === chatGroup)
      .map(({description, isInverted, key, name}) => ({
        description,
        name,
        subscribed: !!chat.settings?.[key] !== isInverted,
      }))
    notifications.set(chatGroup, {settings, unsub: false})
  }
  return createNotificationsRefreshed({notifications})
}

const saveAtWebServer = async (groups: NotificationGroups) => {
  const pair = (key: string, isOn: boolean) => ({key, value: isOn ? '1' : '0'})
  const JSONPayload = [...groups]
    .filter(([group]) => !chatGroups.includes(group))
    .flatMap(([group, {settings, unsub}]) => [
      ...(settings ?? []).map(({name, subscribed}) => pair(`${name}|${group}`, subscribed)),
      pair(`unsub|${group}`, unsub),
    ])
  const params = {args: [], endpoint: 'account/subscribe', JSONPayload}
  const {body} = await apiserverPostJSONRpcPromise(params, settingsWaitingKey)
  if (!body || JSON.parse(body).status?.code !== 0)
    throw new Error(`Invalid response ${body || '(no result)'}`)
}

const saveInChat = (groups: NotificationGroups) => {
  const settings = chatSettings.map(({group, isInverted, key, name}) => {
    const setting = groups.get(group)?.settings?.find(candidate => candidate.name === name)
    return [key, !!setting?.subscribed !== isInverted] as const
  })
  return localSetGlobalAppNotificationSettingsLocalRpcPromise(
    {settings: Object.fromEntries(settings)},
    settingsWaitingKey
  )
}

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
    const isSaving = notifications.groups.size > 0 && !notifications.allowEdit
    if (!isSaving) return latest(api, load)
  })
  listenAction('settings:notificationsToggle', ({settings: {notifications}}, _action, api) => {
    if (!notifications.groups.has('email')) throw new Error('No notifications loaded yet')
    return latest(api, own => save(notifications.groups, own))
  })
}
