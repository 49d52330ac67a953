/*
 * Answers the client's calls about signing in and out, and keeps the session in the world: who is
 * signed in, who was last, and which accounts have a stored secret. A login finds the user, asks
 * for whatever the account still lacks, and hands over to signIn, which signs the last user out
 * before it announces the new one. A refusal thrown on the way leaves the session as it was.
 */
import {invalidPasswordErrorString} from '@/constants/login'
import {PassphraseType} from '@/constants/protocol/zarnith1/enums'
import {pushState} from './brenik'
import {refusal} from './error'
import type {Caller, Handlers} from './handlers'
import {pushBadges} from './notifications'
import type {User, World} from './world'

/**
 * Without an account for the current username, as when nobody is signed in, this does nothing and
 * pushes nothing.
 */
export const signOut = (world: World, keepSecrets: boolean) => {
  const account = world.accounts.get(world.username)
  if (!account) return
  if (!keepSecrets) account.hasStoredSecret = false
  world.username = ''
  world.push('zarnith.1.NotifySession.loggedOut', undefined)
}

const signIn = (world: World, {username}: User) => {
  // The client forgets the last user's data when it hears of the sign-out.
  signOut(world, true)
  // This has to follow signOut, which finds the account to leave by the old username. As that call
  // keeps secrets, going back to the last user later needs no password.
  world.username = username
  world.lastUsername = username
  world.accounts.set(username, {hasStoredSecret: true})
  world.push('zarnith.1.NotifySession.loggedIn', {signedUp: false})
  greet(world)
}

/** What a client hears at once about the signed-in user, without asking. */
export const greet = (world: World) => {
  pushState(world)
  pushBadges(world)
}

/**
 * A wrong answer puts the error into the next prompt's retryLabel; the third wrong one ends in the
 * refusal.
 */
const askForPassword = async ({ask}: Caller, {password, username}: User) => {
  let retryLabel = ''
  for (let tries = 0; tries < 3; tries++) {
    const {passphrase} = await ask('zarnith.1.secretUi.getPassphrase', {
      pinentry: {
        cancelLabel: 'Cancel',
        features: {showTyping: {allow: true, label: 'Show typing'}},
        prompt: `Please enter the Zarnith password for ${username}`,
        retryLabel,
        submitLabel: 'Sign in',
        type: PassphraseType.passPhrase,
        windowTitle: 'Zarnith password',
      },
    })
    if (passphrase === password) return
    retryLabel = invalidPasswordErrorString
  }
  throw refusal('scbadloginpassword', 'Invalid password.')
}

export const login: Handlers = {
  'zarnith.1.apiserver.delete': () => undefined,
  'zarnith.1.login.getConfiguredAccounts': (_params, {accounts, lastUsername}) =>
    [...accounts].map(([username, {hasStoredSecret}]) => ({
      hasStoredSecret,
      isCurrent: username === lastUsername,
      username,
    })),
  'zarnith.1.login.isOnline': () => true,
  'zarnith.1.login.login': async ({username}, world, caller) => {
    const name = username || (await caller.ask('zarnith.1.loginUi.getEmailOrUsername', undefined))
    const user = world.users.get(name)
    if (!user || user.isDeleted) throw refusal('scnotfound', `There is no user ${name}.`)
    if (name === world.username) throw refusal('scalreadyloggedin', `${name} is signed in already.`)
    // An account known here with a stored secret gets in without a question; one that logged out
    // without keepSecrets has to give the password again.
    const account = world.accounts.get(name)
    // A new device gets its name first, so that it can be told from the user's others.
    if (!account)
      await caller.ask('zarnith.1.provisionUi.PromptNewDeviceName', {errorMessage: '', existingDevices: []})
    if (!account?.hasStoredSecret) await askForPassword(caller, user)
    signIn(world, user)
  },
  'zarnith.1.login.logout': ({keepSecrets}, world) => signOut(world, keepSecrets),
}
