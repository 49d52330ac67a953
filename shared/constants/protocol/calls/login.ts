import type {Call, Incoming} from '../wire'
import type {ClientType, PassphraseType} from '../zarnith1'

/** An account that has been used on this device. */
export interface ServiceAccount {
  username: string
  /** It can be logged in without a password. */
  hasStoredSecret: boolean
  isCurrent: boolean
}

/** What the service asks the user for: a password, or the words of a paper key. */
export interface Pinentry {
  type: PassphraseType
  prompt: string
  windowTitle: string
  submitLabel?: string
  cancelLabel?: string
  /** Says why the service asks again. */
  retryLabel?: string
  features?: {showTyping?: {allow: boolean; label: string}}
}

export interface LoginCalls {
  'zarnith.1.login.getConfiguredAccounts': Call<undefined, ServiceAccount[] | undefined>
  'zarnith.1.login.isOnline': Call<undefined, boolean>
  'zarnith.1.login.login': Call<{
    clientType: ClientType
    deviceName: string
    deviceType: 'desktop' | 'mobile'
    doUserSwitch: boolean
    paperKey: string
    username: string
  }>
  'zarnith.1.login.logout': Call<{force: boolean; keepSecrets: boolean}>
  'zarnith.1.login.paperKeySubmit': Call<{paperPhrase: string}>
  'zarnith.1.user.canLogout': Call<undefined, {canLogout: boolean}>
}

export interface LoginIncoming {
  /** A phone has no GPG keys to choose from, and refuses. */
  'zarnith.1.gpgUi.selectKey': Incoming<undefined, string>
  'zarnith.1.loginUi.displayPrimaryPaperKey': Incoming
  'zarnith.1.loginUi.getEmailOrUsername': Incoming<undefined, string>
  'zarnith.1.NotifySession.loggedIn': Incoming<{signedUp: boolean}>
  'zarnith.1.NotifySession.loggedOut': Incoming
  /** Comes when the user has never logged in on this device, which then needs a name. */
  'zarnith.1.provisionUi.PromptNewDeviceName': Incoming<
    {errorMessage: string; existingDevices?: string[]},
    string
  >
  'zarnith.1.secretUi.getPassphrase': Incoming<
    {pinentry: Pinentry},
    {passphrase: string; storeSecret: boolean}
  >
}
