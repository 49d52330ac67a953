/*
 * Holds the settings of the phone and of its users in memory. `emptySettings` makes the state to
 * start from, without any user's record, and `settingsOf` gives the record of one user, passing
 * along a factory for the defaults so that callers needn't set it up first.
 */
import type {
  ContactSettings,
  Email,
  ProxyData,
  UserPhoneNumber,
} from '@/constants/protocol/calls/settings-records'
import {ProxyType} from '@/constants/protocol/zarnith1/enums'
import {ensure, type World} from '../world'

interface Invitation {
  ctime: number
  email: string
  invitation_id: string
  uid: string
  username: string
}

interface UserSettings {
  chatNotifications: Readonly<Record<string, boolean>>
  contactSettings: ContactSettings
  emails: Email[]
  hasServerKeys: boolean
  invitations: Invitation[]
  isLockedDown: boolean
  phones: UserPhoneNumber[]
  remembersPassword: boolean
  /** What the user has chosen, by "name|group" and "unsub|group". */
  subscriptions: Map<string, boolean>
}

export interface SettingsState {
  /** Of this phone, whoever is signed in. */
  proxy: ProxyData
  /** What has been sent as feedback. */
  reports: string[]
  /**
   * By username. `ownerOf` walks these in order of insertion and stops at the first public match.
   */
  users: Map<string, UserSettings>
}

export const emptySettings = (): SettingsState => ({
  proxy: {addressWithPort: '', certPinning: true, proxyType: ProxyType.noProxy},
  reports: [],
  users: new Map(),
})

/**
 * `enabled` is worked out when the defaults are made, and doesn't follow a later change of
 * `isReserved`. A username without a user gets `false`.
 */
export const settingsOf = ({settings, users}: World, username: string) =>
  ensure<string, UserSettings>(settings.users, username, () => ({
    chatNotifications: {},
    contactSettings: {
      allowFolloweeDegrees: 1,
      allowGoodTeams: false,
      enabled: !!users.get(username)?.isReserved,
    },
    emails: [],
    hasServerKeys: false,
    invitations: [],
    isLockedDown: false,
    phones: [],
    remembersPassword: true,
    subscriptions: new Map(),
  }))
