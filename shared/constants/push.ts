import type {RootState} from '@/reducers'

export interface PushState {
  /** The user has not refused notifications. */
  hasPermissions: boolean
  /** The prompt comes with the signup, which opens it itself. */
  justSignedUp: boolean
  showPushPrompt: boolean
  /** By which the system delivers notifications to this phone. */
  token: string
}

/** Whether the user is to be asked for the permission now. */
export const wantsPushPrompt = ({config, push}: RootState) =>
  config.loggedIn && push.showPushPrompt && !push.justSignedUp && !push.hasPermissions
