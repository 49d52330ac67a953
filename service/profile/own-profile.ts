/*
 * Lets users change what their own profile says and take back what they have signed. Each change
 * is stored first and announced afterwards, by userChanged or vouchesChanged, so that a client
 * which loads again finds the new state. Keys and signatures share one way of being revoked, since
 * keys too are known by a sigID.
 */
import {pictureAt, setAvatar} from '../avatars'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import type {Endpoints} from '../web-api'
import type {World} from '../world'
import {userOf} from './checks'
import {proofsOf, userChanged} from './state'
import {vouchesChanged} from './vouches'

/** Of a proof, a key, or a vouch for somebody else. */
const revoke = (world: World, me: string, sigID: string) => {
  const {profile} = world
  const user = userOf(world, me)
  const proof = proofsOf(world, user).find(own => own.sigID === sigID)
  const vouch = profile.vouches.find(
    ({voucherUsername, vouchProof}) => voucherUsername === me && vouchProof === sigID
  )
  if (proof) {
    user.proofs = user.proofs.filter(([type, value]) => type !== proof.type || value !== proof.value)
    // Accounts and keys come out of proofsOf alike, so both places are cleared; one of the two
    // steps finds nothing.
    delete profile.keys.get(me)?.[proof.type]
    // The same proof made again would get the same sigID, and with it the old trouble.
    profile.troubles.delete(sigID)
    userChanged(world, user)
  } else if (vouch) {
    profile.vouches = profile.vouches.filter(other => other !== vouch)
    vouchesChanged(world, vouch.vouchee)
  } else throw refusal('scnotfound', 'You have made no such signature.')
}

export const ownProfile: Handlers = {
  'zarnith.1.revoke.revokeKey': ({keyID}, world, {me}) => revoke(world, me, keyID),
  'zarnith.1.revoke.revokeSigs': ({sigIDQueries}, world, {me}) => {
    // An unknown signature ends the loop with a refusal, but those before it stay revoked.
    for (const sigID of sigIDQueries) revoke(world, me, sigID)
  },
  'zarnith.1.user.profileEdit': ({bio, fullName, location}, world, {me}) => {
    if (bio.length > 255) throw refusal('scinputerror', 'A bio has 255 characters at most.')
    userChanged(world, Object.assign(userOf(world, me), {bio, fullName, location}))
  },
  'zarnith.1.user.uploadUserAvatar': ({crop, filename}, world, {me}) => {
    setAvatar(world, me, pictureAt(filename), crop)
    userChanged(world, userOf(world, me))
  },
}

export const profileEndpoints: Endpoints = {
  'stellar/hidden': (args, world, {me}) => {
    world.profile.hidesStellar[args.get('hidden') === '1' ? 'add' : 'delete'](me)
    userChanged(world, userOf(world, me))
    return undefined
  },
}
