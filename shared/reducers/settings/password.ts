/*
 * Holds the new password form and the result of checking the current password. Typing in either
 * field clears the form's error, since it was about the former text. Saving and comparing the two
 * entries are not done here.
 */
import type {SettingsState} from '@/constants/settings/state'
import {noText} from '@/util/hidden-string'
import type {Handlers} from '@/util/make-reducer'

const forgetCheck = (draft: SettingsState) => {
  // Undefined means that there is no answer yet, as distinct from false for a wrong password.
  // Resetting it when a check starts keeps the previous answer from passing for the new one.
  draft.checkPasswordIsCorrect = undefined
}

export const password: Handlers<SettingsState> = {
  'settings:checkPassword': forgetCheck,
  'settings:clearNewPassword': ({password}) => {
    password.error = undefined
    // Both entries are replaced together, so no half-filled form is left behind.
    password.newPassword = noText
    password.newPasswordConfirm = noText
  },
  'settings:loadedCheckPassword': (draft, {payload}) => {
    draft.checkPasswordIsCorrect = payload.checkPasswordIsCorrect
  },
  'settings:loadedHasRandomPw': ({password}, {payload}) => {
    password.randomPW = payload.randomPW
  },
  'settings:loadedRememberPassword': ({password}, {payload}) => {
    password.rememberPassword = payload.remember
  },
  'settings:onChangeNewPassword': ({password}, {payload}) => {
    password.error = undefined
    password.newPassword = payload.password
  },
  'settings:onChangeNewPasswordConfirm': ({password}, {payload}) => {
    password.error = undefined
    password.newPasswordConfirm = payload.password
  },
  'settings:onUpdatedPGPSettings': ({password}, {payload}) => {
    password.hasPGPKeyOnServer = payload.hasKeys
  },
  'settings:onUpdatePasswordError': ({password}, {payload}) => {
    password.error = payload.error
  },
  'settings:resetCheckPasswordIsCorrect': forgetCheck,
}
