/*
 * Adds devices to an account, from either side. In provision this phone is the new one: the user
 * picks an older device or has none, proves who they are in the way that choice demands, names the
 * phone, and gets it recorded. In the deviceAdd handler this phone is the older one and lets
 * another in. Both exchange phrases through exchangePhrases and record the result with addDevice,
 * which comes last so that a refused step adds nothing.
 */
import {isValidDeviceName} from '@/constants/device-name'
import {DeviceType, GPGMethod} from '@/constants/protocol/zarnith1/enums'
import {addDevice, devicesOf, otherDevicesOf, toOffered} from '../devices/state'
import {refusal} from '../error'
import type {Caller, Handlers} from '../handlers'
import {pushBadges} from '../notifications'
import type {User, World} from '../world'
import {exchangePhrases, unknownDevice} from './exchange'
import {askForPaperKey, askForPassword, askUntilRight} from './secrets'

const askForName = (world: World, {ask}: Caller, username: string) => {
  // The list is read once and serves both the prompt and the check below. Names are compared
  // without regard to capitals, so with "Work Phone" in the list "work phone" is taken.
  const existingDevices = devicesOf(world, username).map(({name}) => name)
  return askUntilRight(
    errorMessage => ask('zarnith.1.provisionUi.PromptNewDeviceName', {errorMessage, existingDevices}),
    name => {
      if (!isValidDeviceName(name)) return 'That is no name for a device.'
      const isTaken = existingDevices.some(taken => taken.toLowerCase() === name.toLowerCase())
      return isTaken ? `You have used the name "${name}" before. Please pick another one.` : undefined
    }
  )
}

/** The key here can't be exported, so an import ends in the offer to sign with it. */
const askForPGPKey = async ({ask}: Caller) => {
  if ((await ask('zarnith.1.provisionUi.chooseGPGMethod', undefined)) === GPGMethod.gpgSign) return
  const importError = 'The key is on a smartcard.'
  if (!(await ask('zarnith.1.provisionUi.switchToGPGSignOK', {importError})))
    throw refusal('scinputcanceled', 'Input canceled')
}

/** Makes this phone a device of the user. The password will do only for the first device of an account. */
export const provision = async (world: World, caller: Caller, user: User) => {
  // The caller has to run signIn after this, not before: signIn looks among the user's devices for
  // the one with isThisPhone, which exists only once addDevice has run.
  const {username} = user
  const others = otherDevicesOf(world, username)
  // With no other device nothing is asked and id is false, the one value that may go on without a
  // chosen device. An id that matches none of the offered devices is refused.
  const id =
    others.length > 0 &&
    (await caller.ask('zarnith.1.provisionUi.chooseDevice', {devices: others.map(toOffered)}))
  const chosen = others.find(device => device.id === id)
  if (id !== false && !chosen) throw unknownDevice()

  // A paper key is typed in here, and without a chosen device the PGP key or the password has to
  // do. Any other device proves the user by the exchange of phrases below.
  if (chosen?.paperKey) await askForPaperKey(caller, chosen)
  else if (!chosen)
    await (world.devices.pgpKeys.has(username) ? askForPGPKey(caller) : askForPassword(caller, user))
  // The name is asked for once, before or after the exchange. With namesLast this is false, and
  // the question falls to the line that sets name.
  const earlyName = !world.devices.namesLast && (await askForName(world, caller, username))
  // A phone shows its phrase to a new phone, and a computer takes the new phone's.
  if (chosen && !chosen.paperKey) await exchangePhrases(world, caller, {isRead: chosen.type === 'desktop'})
  const name = earlyName || (await askForName(world, caller, username))
  addDevice(world, username, {isThisPhone: true, name, provisionedBy: chosen?.id, type: 'mobile'})
  caller.tell('zarnith.1.provisionUi.ProvisioneeSuccess', undefined)
}

export const provisioning: Handlers = {
  'zarnith.1.device.deviceAdd': async (_params, world, caller) => {
    const {me} = caller
    const isPhone =
      (await caller.ask('zarnith.1.provisionUi.chooseDeviceType', undefined)) === DeviceType.mobile
    await exchangePhrases(world, caller, {isRead: true})
    // The number is one more than the devices listed so far: with three of them, a new phone
    // becomes "phone 4".
    const name = `${isPhone ? 'phone' : 'computer'} ${devicesOf(world, me).length + 1}`
    addDevice(world, me, {
      isUnseen: true,
      name,
      provisionedBy: world.device.id,
      type: isPhone ? 'mobile' : 'desktop',
    })
    // The new device is marked isUnseen, which pushBadges reports under newDevices.
    pushBadges(world)
    caller.tell('zarnith.1.provisionUi.ProvisionerSuccess', undefined)
  },
}
