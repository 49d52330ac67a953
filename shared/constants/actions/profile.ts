import {action} from '@/util/action'

export const createShowUserProfile = action('profile:showUserProfile').with<{username: string}>()
export const createWotVouchSetError = action('profile:wotVouchSetError').with<{error: string}>()
