/*
 * Answers calls about user cards, blocks and reports. Block and unblock are reduced to a
 * setUserBlocks call with one entry, so that one handler stores the flags, ends sharings and tells
 * the client. Blocks are kept per blocker, then per blocked name.
 */
import {blockButtonsBrenikPrefix} from '@/constants/chat/pushed-state'
import {UserBlockType} from '@/constants/protocol/zarnith1/enums'
import {dismissItems} from './brenik'
import {endLostSharings} from './chat/places'
import {refusal} from './error'
import type {Caller, Handler, Handlers} from './handlers'
import {ensure, type World} from './world'

/**
 * Even a mere read leaves an empty map behind for a user who has blocked nobody.
 */
const blocksOf = ({blocks}: World, username: string) => ensure(blocks, username, () => new Map())

export const userNamed = ({users}: World, username: string) => {
  // The keys of users must be lower case for this to work: "Alice" is looked up as "alice".
  const user = users.get(username.toLowerCase())
  if (!user) throw refusal('scnotfound', `There is no user ${username}.`)
  return user
}

const setUserBlocks: Handler<'zarnith.1.user.setUserBlocks'> = ({blocks}, world, {me}) => {
  const own = blocksOf(world, me)
  for (const {setChatBlock, setFollowBlock, username} of blocks) {
    // A flag missing from the request keeps its earlier value. With chatBlocked true stored and
    // only setFollowBlock true sent, both end up true.
    const {chatBlocked = false, followBlocked = false} = own.get(username) ?? {}
    own.set(username, {
      chatBlocked: setChatBlock ?? chatBlocked,
      followBlocked: setFollowBlock ?? followBlocked,
    })
  }
  // Comes after the loop, when the new flags of every named user are stored.
  endLostSharings(world)
  world.push('zarnith.1.NotifyTracking.notifyUserBlocked', {
    b: {
      blocker: me,
      blocks: Object.fromEntries(
        blocks.map(({username}) => [
          username,
          [
            {blocked: own.get(username)?.chatBlocked ?? false, blockType: UserBlockType.chat},
            {blocked: own.get(username)?.followBlocked ?? false, blockType: UserBlockType.follow},
          ],
        ])
      ),
    },
  })
}

/**
 * Leaves setFollowBlock out, so a follow block survives both blocking and unblocking. The name is
 * replaced by the user's own spelling, which becomes the key.
 */
const blockChat =
  (setChatBlock: boolean) =>
  ({username}: {username: string}, world: World, caller: Caller) =>
    setUserBlocks({blocks: [{setChatBlock, username: userNamed(world, username).username}]}, world, caller)

export const users: Handlers = {
  'zarnith.1.user.blockUser': blockChat(true),
  'zarnith.1.user.dismissBlockButtons': ({tlfID}, world, {me}) =>
    dismissItems(world, me, blockButtonsBrenikPrefix + tlfID),
  'zarnith.1.user.getUserBlocks': ({usernames}, world, {me}) =>
    usernames.map(username => ({
      chatBlocked: false,
      followBlocked: false,
      ...blocksOf(world, me).get(username),
      username,
    })),
  'zarnith.1.user.reportUser': (report, world, {me}) => {
    // Called only for its refusal: a report about an unknown name is not stored.
    userNamed(world, report.username)
    world.userReports.push({...report, by: me})
  },
  'zarnith.1.user.setUserBlocks': setUserBlocks,
  'zarnith.1.user.unblockUser': blockChat(false),
  'zarnith.1.user.userCard': ({username}, world) => ({bioDecorated: userNamed(world, username).bio}),
}
