/*
 * Joins the handlers for accounts, provisioning, recovery and reset into one set, and holds those
 * for signing in and out itself. A login goes from finding the user through proof, by provisioning
 * or password, to signIn.
 */
import {joinUnique} from '@/util/join-unique'
import {rekeyFor} from '../chat/keys'
import {activeDevicesOf} from '../devices/state'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {provision, provisioning} from './provisioning'
import {recovery} from './recovery'
import {reset} from './reset'
import {askForPassword, isPaperKey} from './secrets'
import {findUser, signIn, signOut} from './session'

const accounts: Handlers = {
  'zarnith.1.login.getConfiguredAccounts': (_params, {accounts, lastUsername}) =>
    [...accounts].map(([username, {hasStoredSecret}]) => ({
      hasStoredSecret,
      isCurrent: username === lastUsername,
      username,
    })),
  'zarnith.1.login.isOnline': () => true,
  'zarnith.1.login.login': async ({username}, world, caller) => {
    const name = username || (await caller.ask('zarnith.1.loginUi.getEmailOrUsername', undefined))
    const user = findUser(world, name)
    // Compares the found user's own name, since findUser ignores capitals and the typed name may
    // differ from it.
    if (user.username === world.username) throw refusal('scalreadyloggedin', `${name} is signed in already.`)
    await world.server('zarnith.1.remote.login')
    // The last user leaves before the proof is asked for, so a login that fails after this leaves
    // nobody signed in. The secret stays stored for a return.
    signOut(world, true)
    const account = world.accounts.get(user.username)
    if (!account) await provision(world, caller, user)
    else if (!account.hasStoredSecret) await askForPassword(caller, user)
    await world.server('zarnith.1.remote.session')
    signIn(world, user)
  },
  'zarnith.1.login.logout': ({keepSecrets}, world) => signOut(world, keepSecrets),
  'zarnith.1.login.paperKeySubmit': ({paperPhrase}, world, {me}) => {
    if (!activeDevicesOf(world, me).some(device => isPaperKey(paperPhrase, device)))
      throw refusal('scinputerror', 'That is none of your paper keys.')
    // Reached only if one active device of the user has this paper key.
    rekeyFor(world, me)
  },
}

export const login = joinUnique<Handlers>(accounts, provisioning, recovery, reset)
