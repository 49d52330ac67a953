/*
 * Types the calls that check what the user has entered and then create the account, and a question
 * about a GPG key that wants a yes or no.
 */
import type {Call, Incoming} from '../wire'
import type {DeviceType} from '../zarnith1/enums'

/**
 * Only the device name's check answers with a boolean; the other two type no answer, so a refusal
 * has to show as a failed call.
 */
export interface SignupCalls {
  'zarnith.1.device.checkDeviceNameFormat': Call<{name: string}, boolean>
  'zarnith.1.signup.checkInvitationCode': Call<{invitationCode: string}>
  'zarnith.1.signup.checkUsernameAvailable': Call<{username: string}>
  'zarnith.1.signup.getInvitationCode': Call<undefined, string>
  'zarnith.1.signup.signup': Call<{
    botToken: string
    deviceName: string
    deviceType: DeviceType
    email: string
    genPaper: boolean
    genPGPBatch: boolean
    inviteCode: string
    passphrase: string
    /** The service makes up a password, which the user never learns. */
    randomPw: boolean
    skipGPG: boolean
    skipMail: boolean
    storeSecret: boolean
    username: string
    verifyEmail: boolean
  }>
}

export interface SignupIncoming {
  'zarnith.1.gpgUi.wantToAddGPGKey': Incoming<undefined, boolean>
}
