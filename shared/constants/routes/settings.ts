/** The list of settings and its own pages. */
export interface SettingsPageScreens {
  addEmail: undefined
  addPhone: undefined
  dbNukeConfirm: undefined
  /**
   * The link is required and comes in ready-made, so it has to exist before this page is opened.
   */
  inviteSent: {email: string; link: string}
  settingsRoot: undefined
  'settingsTabs.aboutTab': undefined
  'settingsTabs.accountTab': undefined
  'settingsTabs.advancedTab': undefined
  'settingsTabs.chatTab': undefined
  'settingsTabs.contactsTab': undefined
  'settingsTabs.displayTab': undefined
  /** With the text that the form starts with. */
  'settingsTabs.feedbackTab': {feedback?: string; heading?: string}
  'settingsTabs.invitationsTab': undefined
  'settingsTabs.notificationsTab': undefined
  'settingsTabs.screenprotector': undefined
  'settingsTabs.whatsNewTab': undefined
  webLinks: {title: string; url: string}
}

/** Other features, as the list of settings opens them. */
export interface SettingsFeatureScreens {
  /**
   * Takes the same parameter as `deviceRevoke` of the devices feature, but is a route of its own.
   */
  removeDevice: {deviceID: string}
  'settingsTabs.devicesTab': undefined
  'settingsTabs.fsTab': undefined
  'settingsTabs.gitTab': undefined
  'settingsTabs.walletsTab': undefined
  'settingsTabs:cryptoTab': undefined
}

/**
 * Both halves are exported as well, and `RouteTable` asks for exactly the routes of the interface
 * it is given. Moving a route from one half to the other therefore changes which table must hold
 * it.
 */
export interface SettingsScreens extends SettingsPageScreens, SettingsFeatureScreens {}

export interface SettingsModals {
  checkPassphraseBeforeDeleteAccount: undefined
  deleteConfirm: undefined
  disableCertPinningModal: undefined
  /**
   * A route apart from the page `addEmail`, as `settingsAddPhone` is from `addPhone`.
   */
  settingsAddEmail: undefined
  settingsAddPhone: undefined
  settingsContactsJoined: undefined
  settingsDeleteAddress: {
    /**
     * An e-mail address or a phone number, as `type` tells.
     */
    address: string
    /** It's the user's last one. */
    lastEmail?: boolean
    searchable: boolean
    type: 'email' | 'phone'
  }
  settingsPushPrompt: undefined
  'settingsTabs.logOutTab': undefined
  'settingsTabs.password': undefined
  /**
   * No number is passed: the one that waits for its code is `pendingVerification` in the settings
   * state.
   */
  settingsVerifyPhone: undefined
}
