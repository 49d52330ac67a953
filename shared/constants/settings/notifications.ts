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
