/*
 * Runs the reset of an account, which takes several calls of enterResetPipeline. The first records
 * a pending reset in world.devices.resets, beginWaiting gives it an end time, and a call after
 * that time asks for the last word. Only a confirmed reset takes the account's devices, keys and
 * shared access away; until then cancelReset can drop it.
 */
import {tlfTypeAndNameToPath} from '@/constants/fs/paths'
import {ResetPromptResponse, ResetPromptType} from '@/constants/protocol/zarnith1/enums'
import {peopleIn} from '../chat/state'
import {activeDevicesOf} from '../devices/state'
import {refusal} from '../error'
import type {Caller, Handlers} from '../handlers'
import {pushBadges} from '../notifications'
import {removeMember} from '../teams/changes'
import {ensure, type World} from '../world'
import {findUser, removeAccount} from './session'

/** Seconds, where people would wait for days. */
const waitingTime = 10_000
/** Nobody gets an e-mail from here, so its link counts as followed after a while. */
const linkTime = 5000

const beginWaiting = (world: World, username: string) => {
  // The entry may be gone, since a cancelled reset doesn't stop the timer that calls this. An end
  // time that is already set stays, so asking again doesn't prolong the wait.
  const reset = world.devices.resets.get(username)
  if (!reset) return
  reset.endTime ??= Date.now() + waitingTime
  pushBadges(world)
}

/**
 * The keys of a new start open nothing of before. Into what the user shares with others, these have to let them in
 * again.
 */
const lockOut = (world: World, username: string) => {
  const {conversations} = world.chat
  // A Map may lose entries while it is being walked, so deleting inside this loop skips none of
  // the others. Team conversations are passed over, because the loop over teams deals with
  // membership there.
  for (const conversation of conversations.values()) {
    if (conversation.team || !conversation.members.has(username)) continue
    conversation.views.delete(username)
    if (peopleIn(conversation).length === 1) conversations.delete(conversation.id)
    else conversation.reset = new Set(conversation.reset).add(username)
  }
  for (const team of world.teams.values()) {
    // The member's record is read before removeMember and kept in lockedOut, from where pushBadges
    // reports the user to those who may manage the team.
    const member = team.members.get(username)
    if (!member) continue
    removeMember(world, team, username)
    team.lockedOut.set(username, member)
  }
  world.fs.tlfs.delete(tlfTypeAndNameToPath('private', username))
  for (const repo of world.git.repos) if (repo.owner === username) world.git.repos.delete(repo)
  world.wallets.accounts.delete(username)
}

const askForLastWord = async (world: World, {ask}: Caller, username: string) => {
  const prompt = {complete: {hasWallet: true}, t: ResetPromptType.complete}
  const answer = await ask('zarnith.1.loginUi.promptResetAccount', {prompt})
  // With this answer the reset stays pending, and the next call asks again. Any other answer ends
  // it, but only confirmReset also wipes the account.
  if (answer === ResetPromptResponse.nothing) return
  await world.server('zarnith.1.remote.finishReset')
  world.devices.resets.delete(username)
  if (answer === ResetPromptResponse.confirmReset) {
    removeAccount(world, username)
    for (const device of activeDevicesOf(world, username)) device.revoked = {at: Date.now()}
    world.devices.pgpKeys.delete(username)
    // Comes after the user's sign-out by removeAccount, so if this was the current user, the
    // pushBadges below finds no username and sends nothing.
    lockOut(world, username)
  }
  pushBadges(world)
}

export const reset: Handlers = {
  'zarnith.1.account.cancelReset': (_params, world, {me}) => {
    if (!world.devices.resets.delete(me)) throw refusal('scnotfound', 'No reset is pending.')
    pushBadges(world)
  },
  'zarnith.1.account.enterResetPipeline': async ({passphrase, usernameOrEmail}, world, caller) => {
    const {password, username} = findUser(world, usernameOrEmail)
    // A missing password is allowed and takes the slower way by the link; a wrong one is refused
    // before anything is recorded.
    if (passphrase && passphrase !== password) throw refusal('scbadloginpassword', 'Incorrect password.')
    const pending = ensure(world.devices.resets, username, () => ({endTime: undefined}))
    // With the password the ten seconds start now. Without it they start after the link's five, so
    // the last word can come 15 seconds after the first call.
    if (passphrase) beginWaiting(world, username)
    else world.later(linkTime, () => beginWaiting(world, username))

    const {endTime} = pending
    // An end time of undefined or one still ahead falls through to the progress display, which
    // gets seconds rounded up: 12345 ms become 13.
    if (endTime && endTime <= Date.now()) return askForLastWord(world, caller, username)
    caller.tell('zarnith.1.loginUi.displayResetProgress', {
      endTime: Math.ceil((endTime ?? 0) / 1000),
      needVerify: !endTime,
    })
  },
}
