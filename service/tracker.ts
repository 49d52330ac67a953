/*
 * Serves following and identity checks from the state of the world. A check stores the looked-at
 * name under its guiID, and a later follow or unfollow finds the name only there, so it needs an
 * earlier check with the same guiID. What comes of these calls reaches the client as pushes rather
 * than as return values.
 */
import {Identify3ResultType, Identify3RowState} from '@/constants/protocol/zarnith1/enums'
import {refusal} from './error'
import type {Handlers} from './handlers'
import {ensure, type World} from './world'

/**
 * Following is stored from follower to followee, so the reverse needs a scan: if only alice's set
 * holds bob, the followers of bob are ['alice'].
 */
const followersOf = ({following}: World, username: string) =>
  [...following].filter(([, followees]) => followees.has(username)).map(([follower]) => follower)

export const tracker: Handlers = {
  'zarnith.1.config.requestFollowingAndUnverifiedFollowers': (_params, world, {me}) => {
    world.push('zarnith.1.NotifyTracking.trackingInfo', {
      followees: [...(world.following.get(me) ?? [])],
      followers: followersOf(world, me),
      uid: world.users.get(me)?.uid ?? '',
    })
  },
  'zarnith.1.identify3.identify3': async ({assertion, guiID}, world) => {
    const user = world.users.get(assertion)
    if (!user) throw refusal('scnotfound', `There is no user ${assertion}.`)
    // Stored before the await below, so the user can be followed while the proofs are still being
    // checked.
    world.identified.set(guiID, assertion)
    const {bio, fullName, proofs} = user
    world.push('zarnith.1.identify3Ui.identify3UpdateUserCard', {card: {bio, fullName}, guiID})
    const report = (state: Identify3RowState) => {
      for (const [key, value] of Object.entries(proofs))
        world.push('zarnith.1.identify3Ui.identify3UpdateRow', {row: {guiID, key, state, value}})
    }
    report(Identify3RowState.checking)
    // If this rejects, the rows stay at checking and no result is pushed.
    await world.server('zarnith.1.remote.checkProofs')
    report(Identify3RowState.valid)
    world.push('zarnith.1.identify3Ui.identify3Result', {guiID, result: Identify3ResultType.ok})
  },
  'zarnith.1.identify3.identify3FollowUser': ({follow, guiID}, world, {me}) => {
    const username = world.identified.get(guiID)
    if (!username) throw refusal('scnotfound', 'That identity check has not been run.')
    const followees = ensure(world.following, me, () => new Set())
    if (follow) followees.add(username)
    else followees.delete(username)
    world.push('zarnith.1.NotifyTracking.trackingChanged', {isTracking: follow, username})
  },
}
