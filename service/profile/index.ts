import {joinUnique} from '@/util/join-unique'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import {resolve} from '../team-building/assertions'
import {strangers} from '../team-building/strangers'
import type {World} from '../world'
import {checks, userOf} from './checks'
import {iconsOf, sites} from './sites'
import {proofsOf} from './state'
import {vouches, vouchesChanged} from './vouches'

const aboveFold = 3

/** Of a proof, or of a vouch for somebody else. */
const revoke = (world: World, me: string, sigID: string) => {
  const {profile} = world
  const user = userOf(world, me)
  const proof = proofsOf(world, user).find(own => own.sigID === sigID)
  const vouch = profile.vouches.find(
    ({voucherUsername, vouchProof}) => voucherUsername === me && vouchProof === sigID
  )
  if (proof) {
    delete user.proofs[proof.type]
    delete profile.keys.get(me)?.[proof.type]
    world.push('zarnith.1.NotifyUsers.userChanged', {uid: user.uid})
  } else if (vouch) {
    profile.vouches = profile.vouches.filter(other => other !== vouch)
    vouchesChanged(world, vouch.vouchee)
  } else throw refusal('scnotfound', 'You have made no such signature.')
}

export const profile = joinUnique<Handlers>(checks, vouches, {
  'zarnith.1.revoke.revokeSigs': ({sigIDQueries}, world, {me}) => {
    for (const sigID of sigIDQueries) revoke(world, me, sigID)
  },
  'zarnith.1.user.proofSuggestions': (_params, world, {me}) => {
    const proved = proofsOf(world, userOf(world, me)).map(({type}) => type)
    const missing = [...sites].filter(([key, {suggestion}]) => suggestion && !proved.includes(key))
    return {
      suggestions: missing.map(([key, {name, suggestion = ''}], index) => {
        const icons = iconsOf(world, key)
        return {
          belowFold: index >= aboveFold,
          key,
          pickerIcon: icons.siteIconFull,
          pickerIconDarkmode: icons.siteIconFullDarkmode,
          pickerSubtext: '',
          pickerText: name,
          profileIcon: icons.siteIcon,
          profileIconDarkmode: icons.siteIconDarkmode,
          profileText: suggestion,
        }
      }),
    }
  },
  'zarnith.1.userSearch.getNonUserDetails': ({assertion}, world) => {
    const [, name = '', assertionKey = ''] = /^\[?(.+?)\]?@([a-z]+)$/.exec(assertion) ?? []
    const stranger = strangers.find(
      ({serviceName, username}) => serviceName === assertionKey && username === name
    )
    const site = sites.get(assertionKey)
    return {
      ...(site && iconsOf(world, assertionKey)),
      assertionKey,
      assertionValue: name,
      description: site ? `${site.name} user` : assertionKey === 'phone' ? 'Phone contact' : 'E-mail contact',
      isNonUser: !!assertionKey && resolve(world, assertion) === assertion,
      service: stranger && {bio: '', fullName: stranger.fullName, pictureUrl: ''},
    }
  },
})
