/*
 * Types the calls behind the settings: e-mail addresses, phone numbers, the password, contact
 * rules, the proxy, chat notifications and diagnostics. The calls that set, add or delete type no
 * answer, so the new state has to come from a getter or a push. `loadMySettings` gives both the
 * addresses and the numbers, and later pushes bring one of these lists each.
 */
import type {Call, Incoming} from '../wire'
import type {IdentityVisibility, PassphraseState} from '../zarnith1'
import type {ContactSettings, Email, ProxyData, UserPhoneNumber} from './settings-records'

interface OfEmail {
  email: string
}
/**
 * There is no separate id: the number itself says which entry is meant, as the address does in
 * `OfEmail`.
 */
interface OfNumber {
  phoneNumber: string
}
/**
 * Goes along when an address or number is added, so it has a visibility from the start. The
 * intersection is flat: `{email, visibility}`.
 */
interface Visible {
  visibility: IdentityVisibility
}
/** By the number of a `GlobalAppNotificationSetting`. */
interface ChatNotificationSettings {
  /**
   * Object keys are strings, so setting 3 is found under "3". A key that isn't there reads as
   * undefined, although the type says boolean.
   */
  settings?: Readonly<Record<string, boolean>>
}

/**
 * Contact settings and proxy data are set as whole records: to change one field, load the record
 * first and send the rest back with it. Lockdown mode is read as `status` but set as `enabled`.
 */
export interface SettingsCalls {
  'chat.1.local.getGlobalAppNotificationSettingsLocal': Call<undefined, ChatNotificationSettings>
  'chat.1.local.setGlobalAppNotificationSettingsLocal': Call<ChatNotificationSettings>
  'chat.1.local.toggleEmojiAnimations': Call<{enabled: boolean}>

  'zarnith.1.account.emailChange': Call<{newEmail: string}>
  'zarnith.1.account.getLockdownMode': Call<undefined, {status: boolean}>
  'zarnith.1.account.guessCurrentLocation': Call<{defaultCountry: string}, string>
  'zarnith.1.account.hasServerKeys': Call<undefined, {hasServerKeys: boolean}>
  /** With `force` the old password isn't needed. */
  'zarnith.1.account.passphraseChange': Call<{force: boolean; oldPassphrase: string; passphrase: string}>
  'zarnith.1.account.passphraseCheck': Call<{passphrase: string}, boolean>
  'zarnith.1.account.setLockdownMode': Call<{enabled: boolean}>
  'zarnith.1.account.userGetContactSettings': Call<undefined, ContactSettings>
  'zarnith.1.account.userSetContactSettings': Call<{settings: ContactSettings}>

  /** An address that signs the user in to the web site. */
  'zarnith.1.config.generateWebAuthToken': Call<undefined, string>
  'zarnith.1.config.getProxyData': Call<undefined, ProxyData>
  'zarnith.1.config.getRememberPassphrase': Call<undefined, boolean>
  /** Gives the id of the report. */
  'zarnith.1.config.logSend': Call<
    {feedback: string; sendLogs: boolean; sendMaxBytes: boolean; statusJSON: string},
    string
  >
  'zarnith.1.config.setProxyData': Call<{proxyData: ProxyData}>
  'zarnith.1.config.setRememberPassphrase': Call<{remember: boolean}>
  'zarnith.1.ctl.dbNuke': Call
  'zarnith.1.ctl.stop': Call<{exitCode: number}>

  'zarnith.1.emails.addEmail': Call<OfEmail & Visible>
  'zarnith.1.emails.deleteEmail': Call<OfEmail>
  'zarnith.1.emails.sendVerificationEmail': Call<OfEmail>
  'zarnith.1.emails.setPrimaryEmail': Call<OfEmail>
  'zarnith.1.emails.setVisibilityEmail': Call<OfEmail & Visible>

  'zarnith.1.log.perfLogPoint': Call<{msg: string}>
  'zarnith.1.login.accountDelete': Call<{passphrase?: string}>

  'zarnith.1.phoneNumbers.addPhoneNumber': Call<OfNumber & Visible>
  'zarnith.1.phoneNumbers.deletePhoneNumber': Call<OfNumber>
  'zarnith.1.phoneNumbers.resendVerificationForPhoneNumber': Call<OfNumber>
  'zarnith.1.phoneNumbers.setVisibilityPhoneNumber': Call<OfNumber & Visible>
  'zarnith.1.phoneNumbers.verifyPhoneNumber': Call<OfNumber & {code: string}>

  'zarnith.1.pprof.logProcessorProfile': Call<{logDirForMobile: string; profileDurationSeconds: number}>
  'zarnith.1.pprof.logTrace': Call<{logDirForMobile: string; traceDurationSeconds: number}>

  'zarnith.1.user.loadMySettings': Call<undefined, {emails?: Email[]; phoneNumbers?: UserPhoneNumber[]}>
  'zarnith.1.user.loadPassphraseState': Call<undefined, PassphraseState>
}

/**
 * Each `list` may be missing, so give it a default. The verified address comes as `emailAddress`,
 * not as `email`.
 */
export interface SettingsIncoming {
  'zarnith.1.NotifyEmailAddress.emailAddressVerified': Incoming<{emailAddress: string}>
  'zarnith.1.NotifyEmailAddress.emailsChanged': Incoming<{list?: Email[]}>
  'zarnith.1.NotifyPhoneNumber.phoneNumbersChanged': Incoming<{list?: UserPhoneNumber[]}>
  'zarnith.1.NotifyUsers.passwordChanged': Incoming<{state: PassphraseState}>
}
