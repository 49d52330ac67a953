import {action} from '@/util/action'

/** A push notification, whatever kind the service sent. */
interface NormalizedPush {
  type: string
  /** The user tapped it. */
  userInteraction: boolean
  conversationIDKey?: string
}

export const createNotification = action('push:notification').with<{notification: NormalizedPush}>()
export const createRequestPermissions = action('push:requestPermissions')
export const createShowPermissionsPrompt = action('push:showPermissionsPrompt').withOptional<{
  show: boolean
  justSignedUp: boolean
}>()
/** Whether the phone lets the app show notifications. */
export const createUpdateHasPermissions = action('push:updateHasPermissions').with<{
  hasPermissions: boolean
}>()
