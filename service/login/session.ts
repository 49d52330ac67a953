import {pushState} from '../brenik'
import {activeDevicesOf} from '../devices/state'
import {refusal} from '../error'
import {pushBadges} from '../notifications'
import type {User, World} from '../world'

export const findUser = (world: World, username: string) => {
  if (!/^\w{2,16}$/.test(username)) throw refusal('scbadusername', `"${username}" is no username.`)
  const user = world.users.get(username.toLowerCase())
  if (!user || user.isDeleted) throw refusal('scnotfound', `There is no user ${username}.`)
  return user
}

export const signOut = (world: World, keepSecrets: boolean) => {
  const account = world.accounts.get(world.username)
  if (!account) return
  if (!keepSecrets) account.hasStoredSecret = false
  world.username = ''
  world.push('zarnith.1.NotifySession.loggedOut', undefined)
}

/** This phone is no device of the user any more. */
export const removeAccount = (world: World, username: string) => {
  if (username === world.username) signOut(world, false)
  world.accounts.delete(username)
}

export const signIn = (world: World, {username}: User, {signedUp = false} = {}) => {
  // The client forgets the last user's data when it hears of the sign-out.
  signOut(world, true)
  world.username = username
  world.lastUsername = username
  world.accounts.set(username, {hasStoredSecret: true})
  world.device = activeDevicesOf(world, username).find(({isThisPhone}) => isThisPhone) ?? world.device
  world.push('zarnith.1.NotifySession.loggedIn', {signedUp})
  greet(world)
}

/** What a client hears at once about the signed-in user, without asking. */
export const greet = (world: World) => {
  pushState(world)
  pushBadges(world)
}
