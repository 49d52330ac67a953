/*
 * Answers the calls of a sign-up: single checks of the invitation, the username and the device's
 * name, and the sign-up itself. The sign-up repeats all three checks, since nothing ensures that
 * the client has made them. Each check throws a refusal when it fails, so the user is stored,
 * given a device and signed in only after all have passed.
 */
import {isValidDeviceName} from '@/constants/device-name'
import {addDevice} from '../devices/state'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {idOf} from '../id'
import {randomWords} from '../login/exchange'
import {signIn} from '../login/session'
import type {User, World} from '../world'

/** Everybody is invited. */
const openInvitation = idOf('open invitation', 12)

const checkInvitation = (code: string) => {
  if (code !== openInvitation) throw refusal('scinputerror', 'That is no invitation code.')
}

/** A deleted account keeps its name, and no user may be named like a team. */
const checkUsername = ({teams, users}: World, username: string) => {
  if (!/^\w{2,16}$/.test(username)) throw refusal('scinputerror', `"${username}" is no username.`)
  // Names are compared and stored in lower case: `Alice` is refused once there is an `alice`.
  const wanted = username.toLowerCase()
  if (users.has(wanted) || [...teams.values()].some(({name}) => name === wanted))
    throw refusal('scbadsignupusernametaken', `The username ${wanted} is taken.`)
}

/**
 * The `true` is the answer to the client's own check. The sign-up ignores it and relies on the
 * throw.
 */
const checkDeviceName = (name: string) => {
  if (!isValidDeviceName(name)) throw refusal('scinputerror', 'it needs 3 to 64 letters, digits or spaces')
  return true
}

export const signup: Handlers = {
  'zarnith.1.device.checkDeviceNameFormat': ({name}) => checkDeviceName(name),
  'zarnith.1.signup.checkInvitationCode': ({invitationCode}) => checkInvitation(invitationCode),
  'zarnith.1.signup.checkUsernameAvailable': ({username}, world) => checkUsername(world, username),
  'zarnith.1.signup.getInvitationCode': () => openInvitation,
  'zarnith.1.signup.signup': async (
    {deviceName, inviteCode, passphrase, randomPw, username: typed},
    world
  ) => {
    // The only wait comes before the checks. From there to `world.users.set` nothing pauses, so no
    // other call can take the name in between.
    await world.server('zarnith.1.remote.signup')
    checkInvitation(inviteCode)
    checkUsername(world, typed)
    checkDeviceName(deviceName)
    const username = typed.toLowerCase()
    const user: User = {
      bio: '',
      fullName: '',
      hasRandomPassword: randomPw,
      location: '',
      password: randomPw ? randomWords(8) : passphrase,
      proofs: [],
      uid: idOf(`user ${username}`),
      username,
    }
    world.users.set(username, user)
    addDevice(world, username, {isThisPhone: true, name: deviceName, type: 'mobile'})
    signIn(world, user, {signedUp: true})
  },
}
