import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'

interface OfPassword {
  password: HiddenString
}

export const createOnChangeNewPassword = action('settings:onChangeNewPassword').with<OfPassword>()
export const createOnChangeNewPasswordConfirm = action(
  'settings:onChangeNewPasswordConfirm'
).with<OfPassword>()
export const createOnSubmitNewPassword = action('settings:onSubmitNewPassword').with<{thenSignOut: boolean}>()
export const createOnUpdatePasswordError = action('settings:onUpdatePasswordError').with<{error: Error}>()
/** Forgets what was typed, and the error. */
export const createClearNewPassword = action('settings:clearNewPassword')

/** Asks whether the service holds a PGP key that a new password would delete. */
export const createOnUpdatePGPSettings = action('settings:onUpdatePGPSettings')
export const createOnUpdatedPGPSettings = action('settings:onUpdatedPGPSettings').with<{hasKeys: boolean}>()

export const createCheckPassword = action('settings:checkPassword').with<OfPassword>()
export const createLoadedCheckPassword = action('settings:loadedCheckPassword').with<{
  checkPasswordIsCorrect: boolean
}>()
/** Also drops the answer to a check that still runs. */
export const createResetCheckPasswordIsCorrect = action('settings:resetCheckPasswordIsCorrect')

export const createLoadHasRandomPw = action('settings:loadHasRandomPw')
export const createLoadedHasRandomPw = action('settings:loadedHasRandomPw').with<{randomPW: boolean}>()

export const createLoadRememberPassword = action('settings:loadRememberPassword')
export const createLoadedRememberPassword = action('settings:loadedRememberPassword').with<{
  remember: boolean
}>()
export const createOnChangeRememberPassword = action('settings:onChangeRememberPassword').with<{
  remember: boolean
}>()

export const createLoginBrowserViaWebAuthToken = action('settings:loginBrowserViaWebAuthToken')
/** An account whose user never chose a password needs none. */
export const createDeleteAccountForever = action('settings:deleteAccountForever').withOptional<{
  passphrase: HiddenString
}>()
