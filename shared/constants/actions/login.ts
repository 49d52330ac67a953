import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'

/** Without a password it takes the one that the service has stored. */
export const createLogin = action('login:login').with<{password: HiddenString; username: string}>()
