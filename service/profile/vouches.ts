/*
 * Keeps the claims that users make about each other. wotVouch stores one as proposed, wotReact
 * lets the one it is about accept or reject it, and newTo names who still has to hear of the last
 * step: first the vouchee, then the voucher. Dismissing takes the caller out of newTo, and each
 * change refreshes the badges.
 */
import {WotReactionType, WotStatusType} from '@/constants/protocol/zarnith1/enums'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {idOf} from '../id'
import {pushBadges} from '../notifications'
import type {World} from '../world'
import {checkedIn} from './checks'
import {iconsOf} from './sites'

export const vouchesChanged = (world: World, username: string) => {
  world.push('zarnith.1.NotifyUsers.webOfTrustChanged', {username})
  pushBadges(world)
}

export const vouches: Handlers = {
  'zarnith.1.wot.dismissWotNotifications': ({vouchee, voucher}, world, {me}) => {
    for (const vouch of world.profile.vouches)
      if (vouch.vouchee === vouchee && vouch.voucherUsername === voucher) vouch.newTo.delete(me)
    pushBadges(world)
  },
  'zarnith.1.wot.wotFetchVouches': ({vouchee, voucher}, {profile}, {me}) =>
    profile.vouches
      .filter(vouch => vouch.vouchee === vouchee && (!voucher || vouch.voucherUsername === voucher))
      // Until it is accepted, it is between the two.
      .filter(
        ({status, voucherUsername}) =>
          status === WotStatusType.accepted || [vouchee, voucherUsername].includes(me)
      )
      .map(({newTo: _newTo, ...vouch}) => vouch),
  'zarnith.1.wot.wotReact': ({reaction, sigID}, world, {me}) => {
    const vouch = world.profile.vouches.find(
      ({vouchee, vouchProof}) => vouchee === me && vouchProof === sigID
    )
    if (!vouch) throw refusal('scnotfound', 'There is no such claim about you.')
    // Whatever isn't accept counts as a rejection. The vouch stays in the list, where the two can
    // still fetch it.
    vouch.status = WotStatusType[reaction === WotReactionType.accept ? 'accepted' : 'rejected']
    // Replaced whole, so the news also ends for the vouchee, who has just answered it.
    vouch.newTo = new Set([vouch.voucherUsername])
    vouchesChanged(world, me)
  },
  'zarnith.1.wot.wotVouch': ({confidence: {proofs, ...confidence}, guiID, vouchText}, world, {me}) => {
    const vouchee = checkedIn(world, guiID).username
    if (vouchee === me) throw refusal('scinputerror', 'You can’t vouch for yourself.')
    // Made from the two names alone, so a new vouch replaces the earlier one for the same person
    // and starts again as proposed, even if that was accepted.
    const vouchProof = idOf(`vouch of ${me} for ${vouchee}`)
    world.profile.vouches = world.profile.vouches.filter(vouch => vouch.vouchProof !== vouchProof)
    world.profile.vouches.push({
      confidence,
      newTo: new Set([vouchee]),
      proofs: proofs.map(({name, username}) => ({...iconsOf(world, name), type: name, value: username})),
      status: WotStatusType.proposed,
      vouchedAt: Date.now(),
      vouchee,
      voucherUsername: me,
      vouchProof,
      vouchText,
    })
    vouchesChanged(world, vouchee)
  },
}
