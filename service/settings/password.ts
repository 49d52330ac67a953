/*
 * Handles a user's password, what hangs on it, and the deletion of an account. The password and
 * the mark for a random one live on the user's record, while server keys and the wish to remember
 * are in the settings. A user with a random password is told not to log out until passphraseChange
 * has set one.
 */
import {PassphraseState} from '@/constants/protocol/zarnith1/enums'
import {webHost} from '@/constants/web-links'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {randomHex} from '../id'
import {removeAccount} from '../login/session'
import {userNamed} from '../users'
import {settingsOf} from './state'

export const password: Handlers = {
  'zarnith.1.account.hasServerKeys': (_params, world, {me}) => ({
    hasServerKeys: settingsOf(world, me).hasServerKeys,
  }),
  'zarnith.1.account.passphraseChange': ({force, oldPassphrase, passphrase}, world, {me}) => {
    const user = userNamed(world, me)
    // With force the old password is not asked for, at the price of the server keys below. Both
    // checks come before the first write, so a refused change leaves everything as it was.
    if (!force && oldPassphrase !== user.password) throw refusal('scbadloginpassword', 'Invalid password.')
    if (passphrase.length < 8) throw refusal('scinputerror', 'A password has at least 8 characters.')
    user.password = passphrase
    user.hasRandomPassword = false
    // Only the old password could open them.
    if (force) settingsOf(world, me).hasServerKeys = false
    // A change made for another user is not announced, since the client would take it for its own.
    if (me === world.username)
      world.push('zarnith.1.NotifyUsers.passwordChanged', {state: PassphraseState.known})
  },
  'zarnith.1.account.passphraseCheck': ({passphrase}, world, {me}) =>
    passphrase === userNamed(world, me).password,
  'zarnith.1.config.generateWebAuthToken': (_params, _world, {me}) =>
    `https://${webHost}/_/login/${me}?token=${randomHex()}`,
  'zarnith.1.config.getRememberPassphrase': (_params, world, {me}) => settingsOf(world, me).remembersPassword,
  'zarnith.1.config.setRememberPassphrase': ({remember}, world, {me}) => {
    settingsOf(world, me).remembersPassword = remember
  },
  // The user's record stays: what they wrote is still read, and nobody gets the name again.
  'zarnith.1.login.accountDelete': ({passphrase}, world, {me}) => {
    const user = userNamed(world, me)
    // Somebody with a random password has none to type, so the check is left out for them.
    if (!user.hasRandomPassword && passphrase !== user.password)
      throw refusal('scbadloginpassword', 'Invalid password.')
    user.isDeleted = true
    // The check for taken e-mail addresses goes through this map, so the addresses this user had
    // verified no longer block others.
    world.settings.users.delete(me)
    removeAccount(world, me)
    // Otherwise the deleted name would remain as the last one used.
    if (me === world.lastUsername) world.lastUsername = ''
  },
  'zarnith.1.user.canLogout': (_params, world, {me}) => ({
    canLogout: !userNamed(world, me).hasRandomPassword,
  }),
  'zarnith.1.user.loadPassphraseState': (_params, world, {me}) =>
    userNamed(world, me).hasRandomPassword ? PassphraseState.random : PassphraseState.known,
}
