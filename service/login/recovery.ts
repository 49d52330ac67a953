/*
 * Helps people who forgot their username or their password. The username handlers search the
 * addresses and numbers in all users' settings. For a password the user picks another device: a
 * paper key allows a new password at once, any other device only gets an explanation, and no
 * device leads to the offer of a reset link.
 */
import {DeviceType, ResetPromptResponse, ResetPromptType} from '@/constants/protocol/zarnith1/enums'
import {otherDevicesOf, toOffered} from '../devices/state'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {unknownDevice} from './exchange'
import {askForNewPassword, askForPaperKey} from './secrets'
import {findUser, signIn} from './session'

/**
 * Returning quietly means success; the caller gets no username back, only a refusal if there was
 * no match.
 */
const sendUsername = (isKnown: boolean) => {
  if (!isKnown) throw refusal('scnotfound', 'No account has it.')
}

export const recovery: Handlers = {
  'zarnith.1.account.recoverUsernameWithEmail': ({email}, {settings}) => {
    if (!/^\S+@\S+\.\S+$/.test(email)) throw refusal('scinputerror', 'That is no e-mail address.')
    const rows = [...settings.users.values()].flatMap(({emails}) => emails)
    // Only the typed address is put in lower case, so a stored one has to be in lower case already
    // to match. Phone numbers are compared exactly.
    sendUsername(rows.some(row => row.email === email.toLowerCase()))
  },
  'zarnith.1.account.recoverUsernameWithPhone': ({phone}, {settings}) => {
    const rows = [...settings.users.values()].flatMap(({phones}) => phones)
    sendUsername(rows.some(({phoneNumber}) => phoneNumber === phone))
  },
  'zarnith.1.login.recoverPassphrase': async ({username}, world, caller) => {
    const user = findUser(world, username)
    const others = otherDevicesOf(world, user.username)
    const id = await caller.ask('zarnith.1.loginUi.chooseDeviceToRecoverWith', {
      devices: others.map(toOffered),
    })
    // No choice means that the user can reach none of the devices, or has none. The prompt's type
    // tells the two apart, and the password stays as it is either way.
    if (!id) {
      // A link in an e-mail must not be worth more than the keys of other devices.
      const t = others.length > 0 ? ResetPromptType.enterNoDevices : ResetPromptType.enterResetPw
      const answer = await caller.ask('zarnith.1.loginUi.promptResetAccount', {prompt: {t}})
      if (answer === ResetPromptResponse.confirmReset) await world.server('zarnith.1.remote.sendResetLink')
      return
    }
    const chosen = others.find(device => device.id === id)
    if (!chosen) throw unknownDevice()
    if (chosen.type !== 'backup')
      return caller.tell('zarnith.1.loginUi.explainDeviceRecovery', {
        kind: DeviceType[chosen.type],
        name: chosen.name,
      })
    await askForPaperKey(caller, chosen)
    // Set only after the paper key was right and a new password was accepted; three wrong answers
    // to either throw before this.
    user.password = await askForNewPassword(caller)
    await world.server('zarnith.1.remote.session')
    // Without an account on this phone the password changes but nobody is signed in, as the phone
    // would first have to be provisioned.
    if (world.accounts.has(user.username)) signIn(world, user)
  },
}
