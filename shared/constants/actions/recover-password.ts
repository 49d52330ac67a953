import type {DeviceType, ResetPromptResponse} from '@/constants/protocol/zarnith1'
import type {ProvisionDevice} from '@/constants/provision'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'

interface Failure {
  error: HiddenString
}

export const createStartRecoverPassword = action('recover-password:startRecoverPassword').with<{
  abortProvisioning?: boolean
  /** The first page takes the place of the one on view. */
  replaceRoute?: boolean
  username: string
}>()
export const createRestartRecovery = action('recover-password:restartRecovery')
export const createDisplayError = action('recover-password:displayError').with<Failure>()

export const createDisplayDeviceSelect = action('recover-password:displayDeviceSelect').with<{
  devices: ProvisionDevice[]
}>()
/** An empty id says that the user has none of them. */
export const createSubmitDeviceSelect = action('recover-password:submitDeviceSelect').with<{id: string}>()
export const createShowExplainDevice = action('recover-password:showExplainDevice').with<{
  name: string
  type: DeviceType
}>()

export const createSetPaperKeyError = action('recover-password:setPaperKeyError').with<Failure>()
export const createSubmitPaperKey = action('recover-password:submitPaperKey').with<{paperKey: HiddenString}>()
export const createSetPasswordError = action('recover-password:setPasswordError').with<Failure>()
export const createSubmitPassword = action('recover-password:submitPassword').with<{password: HiddenString}>()

/** Whether to send a link that resets the password. */
export const createSubmitResetPassword = action('recover-password:submitResetPassword').with<{
  action: ResetPromptResponse
}>()
/** The link is on its way. */
export const createCompleteResetPassword = action('recover-password:completeResetPassword')
export const createResetResetPasswordState = action('recover-password:resetResetPasswordState')
/** The last word on resetting the whole account. */
export const createSubmitResetPrompt = action('recover-password:submitResetPrompt').with<{
  action: ResetPromptResponse
}>()
