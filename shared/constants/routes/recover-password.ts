/**
 * Declares the steps of password recovery, split into screens and modals, which `LoginScreens` and
 * `LoginModals` extend respectively.
 */
export interface RecoverPasswordScreens {
  recoverPasswordDeviceSelector: undefined
  recoverPasswordError: undefined
  recoverPasswordExplainDevice: undefined
  recoverPasswordPaperKey: undefined
  recoverPasswordPromptResetAccount: undefined
  recoverPasswordPromptResetPassword: undefined
}

export interface RecoverPasswordModals {
  recoverPasswordErrorModal: undefined
  recoverPasswordSetPassword: undefined
}
