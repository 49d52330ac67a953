/*
 * Declares the routes for logging in and resetting an account, and takes in those of provisioning
 * and password recovery by extension, so a route added there becomes a login route too.
 */
import type {ProvisionScreens} from './provision'
import type {RecoverPasswordModals, RecoverPasswordScreens} from './recover-password'

export interface LoginScreens extends ProvisionScreens, RecoverPasswordScreens {
  feedback: undefined
  login: undefined
  resetConfirm: undefined
  resetEnterPassword: undefined
  resetKnowPassword: undefined
  resetWaiting: {pipelineStarted?: boolean}
}

export interface LoginModals extends RecoverPasswordModals {
  proxySettingsModal: undefined
}
