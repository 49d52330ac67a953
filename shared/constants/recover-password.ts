import {type HiddenString, noText} from '@/util/hidden-string'
import type {DeviceType} from './protocol/zarnith1'
import type {ProvisionDevice} from './provision'

export interface RecoverPasswordState {
  devices: ProvisionDevice[]
  /** What has ended the recovery. */
  error: HiddenString
  /** Where the user can change the password without knowing it. */
  explainedDevice?: {name: string; type: DeviceType}
  paperKeyError: HiddenString
  passwordError: HiddenString
  resetEmailSent: boolean
  username: string
}

export const waitingKey = 'recover-password:waiting'

export const makeState = (): RecoverPasswordState => ({
  devices: [],
  error: noText,
  paperKeyError: noText,
  passwordError: noText,
  resetEmailSent: false,
  username: '',
})
