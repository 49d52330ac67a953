import type {RPCError} from '@/engine/errors'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'

/** Without a password it takes the one that the service has stored. */
export const createLogin = action('login:login').with<{password: HiddenString; username: string}>()
/** Without an error it takes the last one away. */
export const createLoginError = action('login:loginError').withOptional<{error: RPCError}>()
/** The service has asked for the password after all. */
export const createSecretIsGone = action('login:secretIsGone').with<{username: string}>()
export const createLoadIsOnline = action('login:loadIsOnline')
export const createLoadedIsOnline = action('login:loadedIsOnline').with<{isOnline: boolean}>()
