import type {DeviceKind} from '@/constants/devices'
import type {OfferedDevice} from '@/constants/protocol/calls/provision'
import {idOf} from '../id'
import {ensure, type World} from '../world'

/** A device or paper key of a user. Times are in milliseconds since the epoch. */
export interface Device {
  created: number
  id: string
  /** It is the phone that the service runs on. */
  isThisPhone: boolean
  /** The user has yet to see that it was added or revoked. */
  isUnseen?: boolean
  lastUsed: number
  name: string
  /** Counts the user's devices of this type, from 0. */
  number: number
  /** The words of a paper key, whose first two are its name. */
  paperKey?: string
  /** The id of the device that has authorized it. */
  provisionedBy?: string
  /** `by` is a device's id; a reset of the account has none. */
  revoked?: {at: number; by?: string}
  /** The folders that no other device of the user can read. */
  soleKeyOf?: string[]
  type: DeviceKind
}

export interface DevicesState {
  /** Of each user, oldest first, the revoked ones included. */
  byUser: Map<string, Device[]>
  /** A service may ask for a new phone's name only after the exchange of phrases. */
  namesLast: boolean
  /** The users who have a PGP key, which authorizes their first device in place of the password. */
  pgpKeys: Set<string>
  /** The accounts whose reset has been asked for. The waiting time has an end once the wish is confirmed. */
  resets: Map<string, {endTime?: number}>
}

export const emptyDevices = (): DevicesState => ({
  byUser: new Map(),
  namesLast: false,
  pgpKeys: new Set(),
  resets: new Map(),
})

export const devicesOf = (world: World, username: string) => ensure(world.devices.byUser, username, () => [])

export const activeDevicesOf = (world: World, username: string) =>
  devicesOf(world, username).filter(({revoked}) => !revoked)

export const addDevice = (
  world: World,
  username: string,
  fields: Pick<Device, 'name' | 'type'> & Partial<Device>
) => {
  const devices = devicesOf(world, username)
  const device: Device = {
    created: Date.now(),
    id: idOf(`${username}’s device ${devices.length}`),
    isThisPhone: false,
    lastUsed: Date.now(),
    number: devices.filter(({type}) => type === fields.type).length,
    ...fields,
  }
  devices.push(device)
  return device
}

export const paperKeyFields = (paperKey: string) =>
  ({name: paperKey.split(' ').slice(0, 2).join(' '), paperKey, type: 'backup'}) as const

/** Those that can vouch for the user on this phone. */
export const otherDevicesOf = (world: World, username: string) =>
  activeDevicesOf(world, username).filter(({isThisPhone}) => !isThisPhone)

export const toOffered = ({id, name, number, type}: Device): OfferedDevice => ({
  deviceID: id,
  deviceNumberOfType: number,
  name,
  type,
})
