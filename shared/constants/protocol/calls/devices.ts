import type {Call, Incoming} from '../wire'
import type {OfferedDevice} from './provision'

/** Times are in milliseconds since the epoch, and 0 where there is none. */
export interface DeviceDetail {
  currentDevice: boolean
  device: OfferedDevice & {cTime: number; lastUsedTime: number}
  provisionedAt?: number
  provisioner?: {name: string}
  revokedAt?: number
  revokedByDevice?: {name: string}
}

export interface DevicesCalls {
  'zarnith.1.device.deviceHistoryList': Call<undefined, DeviceDetail[] | undefined>
  'zarnith.1.device.dismissDeviceChangeNotifications': Call
  /** Removes the account from this phone. */
  'zarnith.1.login.deprovision': Call<{doRevoke: boolean; username: string}>
  'zarnith.1.login.paperKey': Call
  'zarnith.1.rekey.getRevokeWarning': Call<
    {actingDevice: string; targetDevice: string},
    {endangeredTLFs?: Array<{name: string}>}
  >
  'zarnith.1.revoke.revokeDevice': Call<{deviceID: string; forceLast: boolean; forceSelf: boolean}>
}

export interface DevicesIncoming {
  'zarnith.1.loginUi.displayPaperKeyPhrase': Incoming<{phrase: string}>
  /** Whether the new paper key is to be the only one. */
  'zarnith.1.loginUi.promptRevokePaperKeys': Incoming<undefined, boolean>
}
