import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'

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

export const newRoutes: RouteTable<RecoverPasswordScreens> = {
  recoverPasswordDeviceSelector: comingScreen,
  recoverPasswordError: comingScreen,
  recoverPasswordExplainDevice: comingScreen,
  recoverPasswordPaperKey: comingScreen,
  recoverPasswordPromptResetAccount: comingScreen,
  recoverPasswordPromptResetPassword: comingScreen,
}

export const newModalRoutes: RouteTable<RecoverPasswordModals> = {
  recoverPasswordErrorModal: comingScreen,
  recoverPasswordSetPassword: comingScreen,
}
