import type {RootState} from '@/reducers'

/** Tells the servers which push service the token is of. */
export const tokenType = 'androidplay'

export const permissionsRequestingWaitingKey = 'push:permissionsRequesting'

export interface PushState {
  /** The user has not refused notifications. */
  hasPermissions: boolean
  /** The prompt comes with the signup, which opens it itself. */
  justSignedUp: boolean
  showPushPrompt: boolean
  /** By which the system delivers notifications to this phone. */
  token: string
}

/** Whether the user is to be asked for the permission now. Whoever has followed a link wants to get there. */
export const wantsPushPrompt = ({config, push}: RootState) =>
  config.loggedIn && !config.startupLink && push.showPushPrompt && !push.justSignedUp && !push.hasPermissions
