import type {DeviceKind} from './devices'

export interface RekeyDevice {
  deviceID: string
  name: string
  type: DeviceKind
}

/** Folders that can be read again once one of these devices is online. */
export interface UnlockFoldersState {
  devices: RekeyDevice[]
  popupOpen: boolean
  /** The service's, which it has given with the devices. */
  sessionID?: number
}
