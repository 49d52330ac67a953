import {createLogoutAndTryToLogInAs, createSetUserSwitching} from '@/constants/actions/config'
import {createLogin} from '@/constants/actions/login'
import type {ConfiguredAccount} from '@/constants/config'
import {noText} from './hidden-string'

/** What leads into another account of this phone: at once, or by way of its password. */
export const switchAccount = ({hasStoredSecret, username}: ConfiguredAccount) =>
  hasStoredSecret
    ? [createSetUserSwitching({userSwitching: true}), createLogin({password: noText, username})]
    : [createLogoutAndTryToLogInAs({username})]
