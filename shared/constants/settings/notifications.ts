import {isAndroidNewerThanN} from '../platform'
import {GlobalAppNotificationSetting} from '../protocol/chat1/enums'

export interface NotificationSetting {
  description: string
  name: string
  subscribed: boolean
}

export interface NotificationGroup {
  settings?: ReadonlyArray<NotificationSetting>
  /** The user wants none of this group. */
  unsub: boolean
}

/** By name. "email" and "app_push" are the web server's. */
export type NotificationGroups = ReadonlyMap<string, NotificationGroup>

// These two the client makes of the chat's own settings.
export const securityGroup = 'security'
export const soundGroup = 'sound'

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

type ChatSettings = Partial<Record<GlobalAppNotificationSetting, boolean>>

/** Without `stored` they are to be seen, but not yet to be changed. */
export const toChatGroups = (stored: ChatSettings = {}): NotificationGroups =>
  new Map(
    [securityGroup, soundGroup].map(chatGroup => [
      chatGroup,
      {
        settings: chatSettings
          .filter(({group}) => group === chatGroup)
          .map(({description, isInverted, key, name}) => ({
            description,
            name,
            subscribed: !!stored[key] !== isInverted,
          })),
        unsub: false,
      },
    ])
  )

export const fromChatGroups = (groups: NotificationGroups): ChatSettings =>
  Object.fromEntries(
    chatSettings.map(({group, isInverted, key, name}) => {
      const setting = groups.get(group)?.settings?.find(candidate => candidate.name === name)
      return [key, !!setting?.subscribed !== isInverted]
    })
  )
