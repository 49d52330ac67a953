import type {RPCError} from '@/engine/errors'
import {type HiddenString, noText} from '@/util/hidden-string'
import type {DeviceKind} from './devices'
import type {OfferedDevice} from './protocol/calls/provision'
import {StatusCode} from './protocol/zarnith1/status-code'

export interface ProvisionDevice {
  deviceNumberOfType: number
  id: string
  name: string
  type: DeviceKind
}

export interface ProvisionState {
  /** The phrase that this device shows to the other one. */
  codePageIncomingTextCode: HiddenString
  /** The device that authorizes this phone. Of one that this phone adds only the type is known. */
  codePageOtherDevice: ProvisionDevice
  deviceName: string
  /** Those that can authorize this phone. */
  devices: ProvisionDevice[]
  /** Why the page in front asks again. */
  error: HiddenString
  /** What has ended the attempt. */
  finalError?: RPCError
  /** Empty, "success", or what went wrong. */
  forgotUsernameResult: string
  gpgImportError?: string
  /** What the username page begins with. */
  initialUsername: string
  /** What is wrong with the username. */
  inlineError?: RPCError
  username: string
}

export const waitingKey = 'provision:waiting'
export const forgotUsernameWaitingKey = 'provision:forgotUsername'

export const makeDevice = (): ProvisionDevice => ({deviceNumberOfType: 0, id: '', name: '', type: 'mobile'})

export const makeState = (): ProvisionState => ({
  codePageIncomingTextCode: noText,
  codePageOtherDevice: makeDevice(),
  deviceName: '',
  devices: [],
  error: noText,
  forgotUsernameResult: '',
  initialUsername: '',
  username: '',
})

export const rpcDeviceToDevice = ({
  deviceID,
  deviceNumberOfType,
  name,
  type,
}: OfferedDevice): ProvisionDevice => {
  if (type !== 'mobile' && type !== 'desktop' && type !== 'backup')
    throw new Error(`Invalid device type detected: ${type}`)
  return {deviceNumberOfType, id: deviceID, name, type}
}

/** The words of a typed or scanned phrase, with one space between them. */
export const normalizePhrase = (phrase: string) => phrase.replace(/\W+/g, ' ').trim()

/** One of the two devices has given up. */
export const errorCausedByUsCanceling = (error?: RPCError) =>
  error?.desc === 'Input canceled' || error?.desc === 'kex canceled by caller'

export const decodeForgotUsernameError = ({code, desc}: RPCError, given = 'email address') => {
  if (code === StatusCode.scnotfound) return `We couldn't find an account with that ${given}. Try again?`
  return code === StatusCode.scinputerror ? `That doesn't look like a valid ${given}. Try again?` : desc
}
