import type {RPCError} from '@/engine/errors'

export const maxUsernameLength = 16
export const usernameHint =
  'Usernames must be 2-16 characters, and can only contain letters, numbers, and underscores.'

export const defaultDevicename = 'Android Device'

/** In place of the address of a user who has given none. */
export const noEmail = 'NOEMAIL'

export const waitingKey = 'signup:waiting'

/** Each step has an error of its own, and minds no other. */
export interface SignupState {
  devicename: string
  devicenameError: string
  inviteCode: string
  inviteCodeError: string
  /** While it is set, the People tab welcomes the user. */
  justSignedUpEmail: string
  signupError?: RPCError
  username: string
  usernameError: string
  /** The name that was asked for, if somebody has it. */
  usernameTaken: string
}

export const makeState = (): SignupState => ({
  devicename: defaultDevicename,
  devicenameError: '',
  inviteCode: '',
  inviteCodeError: '',
  justSignedUpEmail: '',
  username: '',
  usernameError: '',
  usernameTaken: '',
})
