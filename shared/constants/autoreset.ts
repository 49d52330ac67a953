export interface AutoresetState {
  /** A reset of the signed-in account is pending. */
  active: boolean
  /** When the waiting time ends, in milliseconds since the epoch; 0 while that isn't known. */
  endTime: number
  error: string
  hasWallet: boolean
  /** The user knows of the pending reset, and can't cancel it now. */
  isPutOff: boolean
  /** The user has come from password recovery, and isn't asked for the password. */
  skipPassword: boolean
  username: string
}

export const enterPipelineWaitingKey = 'autoreset:EnterPipelineWaitingKey'
export const actuallyResetWaitingKey = 'autoreset:ActuallyResetWaitingKey'
export const cancelResetWaitingKey = 'autoreset:cancelWaitingKey'
