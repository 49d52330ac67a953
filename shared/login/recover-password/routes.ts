import type {RecoverPasswordModals, RecoverPasswordScreens} from '@/constants/routes/recover-password'
import type {RouteTable} from '@/constants/routes/route-table'
import {comingScreen} from '@/router-v2/coming-screen'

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
