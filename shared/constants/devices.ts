export type DeviceKind = 'mobile' | 'desktop' | 'backup'

export const stringToDeviceType = (text: string): DeviceKind => {
  switch (text) {
    case 'mobile':
    case 'desktop':
    case 'backup':
      return text
    default:
      console.warn('Unknown Device Type %s. Defaulting to `desktop`', text)
      return 'desktop'
  }
}

/** A device or paper key of the account. Times are in milliseconds since the epoch. */
export interface Device {
  created: number
  /** The app runs on it. */
  currentDevice: boolean
  deviceID: string
  /** Counts the account's devices of this kind, from 0. */
  deviceNumberOfType: number
  lastUsed: number
  name: string
  provisionedAt?: number
  provisionerName?: string
  /** Absent while the device is active. */
  revokedAt?: number
  revokedByName?: string
  type: DeviceKind
}

export interface DevicesState {
  deviceMap: Map<string, Device>
  /** The name of this device, when its user has just revoked it. */
  justRevokedSelf: string
}

/** How many looks a device's icon has. */
export const numBackgrounds = 10

export const deviceKindNames: Readonly<Record<DeviceKind, string>> = {
  backup: 'Paper key',
  desktop: 'Computer',
  mobile: 'Phone',
}
