import type {RootState} from '@/reducers'
import {compareNames} from '@/util/compare-names'
import type {HiddenString} from '@/util/hidden-string'
import type {DeviceDetail} from './protocol/calls/devices'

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
  /** The ids of those that were added or revoked since the list was last left. */
  isNew: Set<string>
  /** The name of this device, when its user has just revoked it. */
  justRevokedSelf: string
  /** Only while its page is open. */
  newPaperkey: HiddenString
  paperKeyError: string
}

/** How many looks a device's icon has. */
export const numBackgrounds = 10

export const deviceKindNames: Readonly<Record<DeviceKind, string>> = {
  backup: 'Paper key',
  desktop: 'Computer',
  mobile: 'Phone',
}

export const waitingKey = 'devices:devicesPage'

export const rpcDeviceToDevice = ({device, ...detail}: DeviceDetail): Device => ({
  created: device.cTime,
  currentDevice: detail.currentDevice,
  deviceID: device.deviceID,
  deviceNumberOfType: device.deviceNumberOfType,
  lastUsed: device.lastUsedTime,
  name: device.name,
  provisionedAt: detail.provisionedAt || undefined,
  provisionerName: detail.provisioner?.name,
  revokedAt: detail.revokedAt || undefined,
  revokedByName: detail.revokedByDevice?.name,
  type: stringToDeviceType(device.type),
})

const emptyDevice: Device = {
  created: 0,
  currentDevice: false,
  deviceID: '',
  deviceNumberOfType: 0,
  lastUsed: 0,
  name: '',
  type: 'desktop',
}

export const getDevice = ({devices}: RootState, id: string) => devices.deviceMap.get(id) ?? emptyDevice

/** This device comes first, then the others by name. */
export const splitAndSortDevices = (deviceMap: DevicesState['deviceMap']) => {
  const sorted = [...deviceMap.values()].sort(
    (a, b) => Number(b.currentDevice) - Number(a.currentDevice) || compareNames(a.name, b.name)
  )
  return {
    active: sorted.filter(({revokedAt}) => !revokedAt),
    revoked: sorted.filter(({revokedAt}) => revokedAt),
  }
}

/** The `deviceNumberOfType` by which a device of the kind is drawn before it is added. */
export const getNextDeviceNumber = ({devices}: RootState, kind: DeviceKind) =>
  [...devices.deviceMap.values()].reduce(
    (next, {deviceNumberOfType, type}) => (type === kind ? Math.max(next, deviceNumberOfType + 1) : next),
    1
  )
