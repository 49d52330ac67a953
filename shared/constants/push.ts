export interface PushState {
  /** The user has not refused notifications. */
  hasPermissions: boolean
  /** The prompt comes with the signup, which opens it itself. */
  justSignedUp: boolean
}
