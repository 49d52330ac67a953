import type {Call, Incoming} from '../wire'
import type {DeviceType, GPGMethod, ResetPromptResponse, ResetPromptType} from '../zarnith1'

/** A device or paper key with which a user can prove who they are. */
export interface OfferedDevice {
  deviceID: string
  deviceNumberOfType: number
  name: string
  /** "mobile", "desktop" or "backup". */
  type: string
}

export interface ProvisionCalls {
  'zarnith.1.account.cancelReset': Call
  'zarnith.1.account.enterResetPipeline': Call<{
    interactive: boolean
    passphrase: string
    usernameOrEmail: string
  }>
  'zarnith.1.account.recoverUsernameWithEmail': Call<{email: string}>
  'zarnith.1.account.recoverUsernameWithPhone': Call<{phone: string}>
  'zarnith.1.device.deviceAdd': Call
  'zarnith.1.login.recoverPassphrase': Call<{username: string}>
}

export interface ProvisionIncoming {
  /** The answer is a device's id, or empty when the user has none of them. */
  'zarnith.1.loginUi.chooseDeviceToRecoverWith': Incoming<{devices?: OfferedDevice[]}, string>
  /** `endTime` is in seconds since the epoch. */
  'zarnith.1.loginUi.displayResetProgress': Incoming<{endTime: number; needVerify: boolean}>
  'zarnith.1.loginUi.explainDeviceRecovery': Incoming<{kind: DeviceType; name: string}>
  'zarnith.1.loginUi.promptResetAccount': Incoming<
    {prompt: {complete?: {hasWallet: boolean}; t: ResetPromptType}},
    ResetPromptResponse
  >
  /** The answer is a device's id. */
  'zarnith.1.provisionUi.chooseDevice': Incoming<{devices?: OfferedDevice[]}, string>
  'zarnith.1.provisionUi.chooseDeviceType': Incoming<undefined, DeviceType>
  'zarnith.1.provisionUi.chooseGPGMethod': Incoming<undefined, GPGMethod>
  /** Gives this device's phrase, and takes the other's. It needs no answer once the other device has read ours. */
  'zarnith.1.provisionUi.DisplayAndPromptSecret': Incoming<
    {phrase: string; previousErr?: string},
    {phrase: string; secret: null}
  >
  'zarnith.1.provisionUi.DisplaySecretExchanged': Incoming
  'zarnith.1.provisionUi.ProvisioneeSuccess': Incoming
  'zarnith.1.provisionUi.ProvisionerSuccess': Incoming
  'zarnith.1.provisionUi.switchToGPGSignOK': Incoming<{importError: string}, boolean>
}
