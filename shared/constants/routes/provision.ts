/**
 * Declares the steps of provisioning, which both `LoginScreens` and `DevicesModals` extend, so a
 * change here reaches both.
 */
export interface ProvisionScreens {
  codePage: undefined
  error: undefined
  forgotUsername: undefined
  gpgSign: undefined
  paperkey: undefined
  password: undefined
  selectOtherDevice: undefined
  setPublicName: undefined
  username: {fromReset?: boolean}
}
