/*
 * Works out all the client's badges for the signed-in user and pushes them as one state. Nothing
 * is kept between calls: each one counts anew from conversations, settings, devices, teams,
 * vouches and pushed items. Code that changes any of these has to call pushBadges afterwards, or
 * the client goes on showing old numbers. The handlers at the end accept the client's
 * registrations and push the badges when it sets its notifications.
 */
import {keyToConversationID} from '@/constants/chat/ids'
import {newRepoCategory} from '@/constants/protocol/calls/git'
import type {BadgeState} from '@/constants/protocol/calls/notifications'
import {isBig, unreadIn} from './chat/inbox-items'
import {devicesOf} from './devices/state'
import type {Handlers} from './handlers'
import {homeOf} from './people/state'
import {settingsOf} from './settings/state'
import {mayManage} from './teams/state'
import type {World} from './world'

export const pushBadges = (world: World) => {
  const {chat, username} = world
  // After a sign-out the username is empty, and there is nobody to count for.
  if (!username) return
  const counts = {big: 0, small: 0}
  const conversations: BadgeState['conversations'] = []
  for (const conversation of chat.conversations.values()) {
    if (!conversation.members.has(username)) continue
    const {badges, unread} = unreadIn(conversation, username)
    // What decides is unread messages, not badges: a conversation with five unread and no badge is
    // still listed, but adds 0 to its total.
    if (!unread) continue
    counts[isBig(conversation) ? 'big' : 'small'] += badges
    conversations.push({
      badgeCount: badges,
      convID: keyToConversationID(conversation.id),
      unreadMessages: unread,
    })
  }
  const {emails, phones} = settingsOf(world, username)
  // Without a pending reset, or before its waiting has begun, this is 0, and resetState is not
  // active.
  const endTime = world.devices.resets.get(username)?.endTime ?? 0
  // Revoked devices are still in here; the state below splits them, so that each unseen device is
  // reported as either new or revoked.
  const unseen = devicesOf(world, username).filter(({isUnseen}) => isUnseen)
  const items = world.pushed.get(username) ?? []
  // Matches the start of a category, so one that carries more text after the prefix counts as
  // well. The bodies under 'team.delete' have to be JSON, or the parsing below throws and no
  // badges are sent.
  const bodies = (category: string) =>
    items.filter(item => item.category.startsWith(category)).map(({body}) => body)
  // The pairs for wotUpdates are keyed by voucher and vouchee, so of two vouches between the same
  // two people the later one stays. Locked-out members are shown only to a user who may manage
  // their team.
  world.push('zarnith.1.NotifyBadges.badgeState', {
    badgeState: {
      bigTeamBadgeCount: counts.big,
      conversations,
      deletedTeams: bodies('team.delete').map(body => JSON.parse(body)),
      homeTodoItems: homeOf(world, username).news.filter(({isNew}) => isNew).length,
      inboxVers: chat.version,
      newDevices: unseen.filter(({revoked}) => !revoked).map(({id}) => id),
      newGitRepoGlobalUniqueIDs: bodies(newRepoCategory),
      newTeamAccessRequestCount: bodies('team.request_access:').length,
      newTeams: bodies('team.newly_added_to_team'),
      resetState: {active: endTime > 0, endTime},
      revokedDevices: unseen.filter(({revoked}) => revoked).map(({id}) => id),
      smallTeamBadgeCount: counts.small,
      teamsWithResetUsers: [...world.teams.values()]
        .filter(team => mayManage(world, team, username))
        .flatMap(({id, lockedOut}) => [...lockedOut.keys()].map(name => ({teamID: id, username: name}))),
      unverifiedEmails: emails.filter(({isVerified}) => !isVerified).length,
      unverifiedPhones: phones.filter(({verified}) => !verified).length,
      wotUpdates: Object.fromEntries(
        world.profile.vouches
          .filter(({newTo}) => newTo.has(username))
          .map(({status, vouchee, voucherUsername: voucher}) => [
            `${voucher}:${vouchee}`,
            {status, vouchee, voucher},
          ])
      ),
    },
  })
}

/**
 * Answers with nothing, which is all the client's registrations get here.
 */
const registered = () => undefined

export const notifications: Handlers = {
  'zarnith.1.delegateUiCtl.registerHomeUI': registered,
  'zarnith.1.delegateUiCtl.registerIdentify3UI': registered,
  'zarnith.1.delegateUiCtl.registerLogUI': registered,
  'zarnith.1.delegateUiCtl.registerRekeyUI': registered,
  'zarnith.1.delegateUiCtl.registerSecretUI': registered,
  'zarnith.1.notifyCtl.setNotifications': (_params, world) => pushBadges(world),
}
