/*
 * Declares the creators for push notifications: an incoming one, the permission to show them, and
 * the device's token.
 */
import type {NormalizedPush} from '@/constants/normalize-push'
import {action} from '@/util/action'

export const createNotification = action('push:notification').with<{notification: NormalizedPush}>()
export const createRejectPermissions = action('push:rejectPermissions')
export const createRequestPermissions = action('push:requestPermissions')
/**
 * The payload may be left out as a whole, but not in part: once given, it needs all three flags.
 */
export const createShowPermissionsPrompt = action('push:showPermissionsPrompt').withOptional<{
  justSignedUp: boolean
  /** No later start asks again. */
  persistSkip: boolean
  show: boolean
}>()
/** Whether the phone lets the app show notifications. */
export const createUpdateHasPermissions = action('push:updateHasPermissions').with<{
  hasPermissions: boolean
}>()
export const createUpdatePushToken = action('push:updatePushToken').with<{token: string}>()
