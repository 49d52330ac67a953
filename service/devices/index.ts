import type {DeviceDetail} from '@/constants/protocol/calls/devices'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {randomWords} from '../login/exchange'
import {removeAccount} from '../login/session'
import {pushBadges} from '../notifications'
import type {World} from '../world'
import {activeDevicesOf, addDevice, type Device, devicesOf, paperKeyFields, toOffered} from './state'

const toDetail = (device: Device, all: ReadonlyArray<Device>): DeviceDetail => {
  const offered = (id?: string) => all.filter(other => other.id === id).map(toOffered)[0]
  return {
    currentDevice: device.isThisPhone && !device.revoked,
    device: {...toOffered(device), cTime: device.created, lastUsedTime: device.lastUsed},
    provisionedAt: device.created,
    provisioner: offered(device.provisionedBy),
    revokedAt: device.revoked?.at,
    revokedByDevice: offered(device.revoked?.by),
  }
}

const activeDevice = (world: World, username: string, deviceID: string) => {
  const device = activeDevicesOf(world, username).find(({id}) => id === deviceID)
  if (!device) throw refusal('scnotfound', 'That is none of your devices.')
  return device
}

const revoke = (world: World, username: string, device: Device, {forceLast = false} = {}) => {
  if (!forceLast && activeDevicesOf(world, username).length === 1)
    throw refusal('scgeneric', "You can't revoke your last device.")
  device.revoked = {at: Date.now(), by: world.device.id}
  device.isUnseen = true
}

export const devices: Handlers = {
  'zarnith.1.device.deviceHistoryList': (_params, world, {me}) =>
    devicesOf(world, me).map((device, _index, all) => toDetail(device, all)),
  'zarnith.1.device.dismissDeviceChangeNotifications': (_params, world, {me}) => {
    for (const device of devicesOf(world, me)) device.isUnseen = false
    pushBadges(world)
  },
  'zarnith.1.login.deprovision': ({doRevoke, username}, world, {me}) => {
    if (username !== me) throw refusal('scinputerror', `${username} is not signed in.`)
    if (doRevoke) revoke(world, me, activeDevice(world, me, world.device.id))
    removeAccount(world, me)
  },
  'zarnith.1.login.paperKey': async (_params, world, {ask, me, tell}) => {
    const former = activeDevicesOf(world, me).filter(({paperKey}) => paperKey)
    const replaces = former.length > 0 && (await ask('zarnith.1.loginUi.promptRevokePaperKeys', undefined))
    const phrase = randomWords(13)
    tell('zarnith.1.loginUi.displayPaperKeyPhrase', {phrase})
    await world.server('zarnith.1.remote.addPaperKey')
    addDevice(world, me, {...paperKeyFields(phrase), isUnseen: true, provisionedBy: world.device.id})
    if (replaces) for (const key of former) revoke(world, me, key)
    pushBadges(world)
  },
  'zarnith.1.rekey.getRevokeWarning': ({targetDevice}, world, {me}) => ({
    endangeredTLFs: activeDevice(world, me, targetDevice).soleKeyOf?.map(name => ({name})),
  }),
  'zarnith.1.revoke.revokeDevice': ({deviceID, forceLast, forceSelf}, world, {me}) => {
    const device = activeDevice(world, me, deviceID)
    if (device.isThisPhone && !forceSelf) throw refusal('scgeneric', 'This is the device that you are using.')
    revoke(world, me, device, {forceLast})
    if (device.isThisPhone) removeAccount(world, me)
    pushBadges(world)
  },
}
