import type {Permission} from '@/platform/types'
import {type HiddenString, noText} from '@/util/hidden-string'
import type {ContactSettings, ProxyData, ResolvedContact} from '../protocol/calls/settings-records'
import type {UnfurlMode} from '../protocol/chat1/enums'
import type {EmailRow, PhoneRow} from './addresses'
import type {Invite} from './invites'
import {type NotificationGroups, toChatGroups} from './notifications'

interface ContactsState {
  /** Whom the last import that was begun in the settings has found. */
  alreadyOnZarnith: ReadonlyArray<ResolvedContact>
  /** Stays absent while it can't be read: "off" removes the contacts from the service. */
  importEnabled?: boolean
  /** Why the last upload has failed, or the removal if the import is off. */
  importError: string
  /** How many contacts the service is known to hold. */
  importedCount?: number
  /** The user wants to import later. */
  importPromptDismissed: boolean
  permissionStatus: Permission | 'unknown'
  /** By which the last upload read numbers without a calling code. */
  userCountryCode?: string
  /** The import that now runs was begun in the settings. */
  waitingToShowJoinedModal: boolean
}

interface EmailState {
  /** Where a verification link has just gone. */
  addedEmail?: string
  addingEmail?: string
  emails?: Map<string, EmailRow>
  error: string
  /** What is to replace the account's address. */
  newEmail: string
}

interface PasswordState {
  error?: Error
  hasPGPKeyOnServer?: boolean
  newPassword: HiddenString
  newPasswordConfirm: HiddenString
  /** The user has never chosen a password. */
  randomPW?: boolean
  /** The service keeps the password across restarts. */
  rememberPassword: boolean
}

interface PhoneNumbersState {
  /** A number has just been verified. */
  addedPhone: boolean
  /** The service's guess at where the phone is. */
  defaultCountry?: string
  error: string
  /** The number that waits for its code; with an `error`, also one that was refused. */
  pendingVerification: string
  /** By their E.164 number. */
  phones?: ReadonlyMap<string, PhoneRow>
}

/** What is absent has not been loaded. */
export interface SettingsState {
  chat: {
    contactSettings: {error: string; settings?: ContactSettings}
    unfurl: {unfurlError?: string; unfurlMode?: UnfurlMode; unfurlWhitelist: ReadonlyArray<string>}
  }
  checkPasswordIsCorrect?: boolean
  contacts: ContactsState
  /** Whether to allow TLS interception, as chosen but not yet saved. */
  didToggleCertificatePinning?: boolean
  email: EmailState
  feedback: {error?: Error}
  invites: {acceptedInvites: ReadonlyArray<Invite>; error?: Error; pendingInvites: ReadonlyArray<Invite>}
  lockdownModeEnabled?: boolean
  notifications: {
    /** The groups are loaded, and no change is being saved. */
    allowEdit: boolean
    groups: NotificationGroups
    /** The groups without the change that is being saved. */
    savedGroups: NotificationGroups
  }
  password: PasswordState
  phoneNumbers: PhoneNumbersState
  proxyData?: ProxyData
}

export const makeState = (): SettingsState => ({
  chat: {contactSettings: {error: ''}, unfurl: {unfurlWhitelist: []}},
  contacts: {
    alreadyOnZarnith: [],
    importError: '',
    importPromptDismissed: false,
    permissionStatus: 'unknown',
    waitingToShowJoinedModal: false,
  },
  email: {error: '', newEmail: ''},
  feedback: {},
  invites: {acceptedInvites: [], pendingInvites: []},
  notifications: {allowEdit: false, groups: toChatGroups(), savedGroups: new Map()},
  password: {newPassword: noText, newPasswordConfirm: noText, rememberPassword: true},
  phoneNumbers: {addedPhone: false, error: '', pendingVerification: ''},
})
