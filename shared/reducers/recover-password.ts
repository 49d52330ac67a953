/*
 * Follows a password recovery: the username, the devices to choose from, the device being
 * explained and the errors of the pages. General, paper key and password errors are kept apart,
 * and submitting a paper key or password clears its own error alone. The general error stays until
 * recovery starts anew or the store is reset.
 */
import {makeState, type RecoverPasswordState} from '@/constants/recover-password'
import {makeReducer} from '@/util/make-reducer'

const initialState = makeState()

/**
 * Shared by a new provisioning and an explicit reset, so that neither begins with the notice that
 * an email has gone out.
 */
const forgetEmail = (draft: RecoverPasswordState) => {
  draft.resetEmailSent = false
}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'provision:startProvision': forgetEmail,
  'recover-password:completeResetPassword': draft => {
    draft.resetEmailSent = true
  },
  'recover-password:displayDeviceSelect': (draft, {payload}) => {
    draft.devices = payload.devices
  },
  'recover-password:displayError': (draft, {payload}) => {
    draft.error = payload.error
  },
  'recover-password:resetResetPasswordState': forgetEmail,
  'recover-password:setPaperKeyError': (draft, {payload}) => {
    draft.paperKeyError = payload.error
  },
  'recover-password:setPasswordError': (draft, {payload}) => {
    draft.passwordError = payload.error
  },
  'recover-password:showExplainDevice': (draft, {payload}) => {
    draft.explainedDevice = payload
  },
  // After a restart the explanation is on view until the next page comes.
  'recover-password:startRecoverPassword': (_draft, {payload}, {explainedDevice}) => ({
    ...initialState,
    explainedDevice,
    username: payload.username,
  }),
  'recover-password:submitPaperKey': draft => {
    // Cleared on submit, so a complaint seen afterwards belongs to the new attempt.
    draft.paperKeyError = initialState.paperKeyError
  },
  'recover-password:submitPassword': draft => {
    draft.passwordError = initialState.passwordError
  },
})
