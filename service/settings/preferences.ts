/*
 * Holds chat notification, emoji and contact settings for each user, and decides with mayContact
 * who may get in touch. That decision combines blocks, the stored contact settings, follows and
 * teams. Emoji animations have no field of their own: switching them off adds an item, switching
 * them on dismisses it.
 */
import {hasBlocked} from '../blocks'
import {addItem, dismissItems} from '../brenik'
import type {Handlers} from '../handlers'
import type {World} from '../world'
import {settingsOf} from './state'

/** Whether a user's blocks and restrictions let somebody else get in touch. Without an account there are none. */
export const mayContact = (world: World, by: string, username: string) => {
  if (!world.users.has(username)) return true
  // Comes before the contact settings, so a block holds even against somebody the user follows.
  if (hasBlocked(world, username, by)) return false
  const {allowFolloweeDegrees, allowGoodTeams, enabled, teams} = settingsOf(world, username).contactSettings
  const followees = [...(world.following.get(username) ?? [])]
  // One reason is enough. If alice follows bob and bob follows carol, carol reaches alice with
  // allowFolloweeDegrees at 2 but not at 1, where only bob does.
  return (
    !enabled ||
    by === username ||
    followees.includes(by) ||
    (allowFolloweeDegrees > 1 && followees.some(followee => world.following.get(followee)?.has(by))) ||
    (allowGoodTeams && !!teams?.some(team => team.enabled && world.teams.get(team.teamID)?.members.has(by)))
  )
}

export const preferences: Handlers = {
  'chat.1.local.getGlobalAppNotificationSettingsLocal': (_params, world, {me}) => ({
    settings: settingsOf(world, me).chatNotifications,
  }),
  'chat.1.local.setGlobalAppNotificationSettingsLocal': ({settings}, world, {me}) => {
    const own = settingsOf(world, me)
    // Merged, so settings that the call does not mention keep their values.
    own.chatNotifications = {...own.chatNotifications, ...settings}
  },
  'chat.1.local.toggleEmojiAnimations': ({enabled}, world, {me}) =>
    enabled ? dismissItems(world, me, 'emojianimations') : addItem(world, me, 'emojianimations', 'off'),
  'zarnith.1.account.userGetContactSettings': (_params, world, {me}) => settingsOf(world, me).contactSettings,
  'zarnith.1.account.userSetContactSettings': ({settings}, world, {me}) => {
    settingsOf(world, me).contactSettings = settings
  },
}
