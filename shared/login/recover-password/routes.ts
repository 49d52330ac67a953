import type {RecoverPasswordModals, RecoverPasswordScreens} from '@/constants/routes/recover-password'
import type {RouteTable} from '@/constants/routes/route-table'
import {DeviceSelector} from './device-selector'
import {RecoveryError} from './error'
import {ExplainDevice} from './explain-device'
import {RecoverWithPaperKey} from './paper-key'
import {PromptResetAccount, PromptResetPassword} from './prompt-reset'
import {SetPassword} from './set-password'

export const newRoutes: RouteTable<RecoverPasswordScreens> = {
  recoverPasswordDeviceSelector: {getScreen: () => DeviceSelector},
  recoverPasswordError: {getOptions: {gestureEnabled: false}, getScreen: () => RecoveryError},
  recoverPasswordExplainDevice: {getScreen: () => ExplainDevice},
  recoverPasswordPaperKey: {getScreen: () => RecoverWithPaperKey},
  recoverPasswordPromptResetAccount: {getScreen: () => PromptResetAccount},
  recoverPasswordPromptResetPassword: {getScreen: () => PromptResetPassword},
}

export const newModalRoutes: RouteTable<RecoverPasswordModals> = {
  recoverPasswordErrorModal: {getOptions: {gestureEnabled: false}, getScreen: () => RecoveryError},
  recoverPasswordSetPassword: {getOptions: {gestureEnabled: false}, getScreen: () => SetPassword},
}
