import type {Question1Answer} from '@/constants/profile'
import {action} from '@/util/action'

export const createShowUserProfile = action('profile:showUserProfile').with<{username: string}>()
export const createWotVouchSetError = action('profile:wotVouchSetError').with<{error: string}>()
export const createWotVouch = action('profile:wotVouch').with<
  Question1Answer & {guiID: string; statement: string; username: string}
>()

export const createAddProof = action('profile:addProof').with<{
  platform: string
  reason: 'appLink' | 'profile'
}>()
export const createRecheckProof = action('profile:recheckProof').with<{sigID: string}>()
export const createHideStellar = action('profile:hideStellar').with<{hidden: boolean}>()
export const createEditAvatar = action('profile:editAvatar')
