import type {WotVouch} from '@/constants/protocol/calls/tracking'
import {idOf} from '../id'
import type {User, World} from '../world'

export interface Vouch extends WotVouch {
  /** Those of the two whose feed tells of it. */
  newTo: Set<string>
  vouchee: string
}

export interface ProfileState {
  /** "follower sigID": the follower has seen that the proof is gone, and follows all the same. */
  acceptedLosses: Set<string>
  hidesStellar: Set<string>
  /** Each user's keys and addresses by their type. Unlike accounts, nobody is found by them. */
  keys: Map<string, Record<string, string>>
  /** The proofs that a check doesn't find, by their signature. */
  troubles: Map<string, 'pending' | 'unreachable'>
  vouches: Vouch[]
}

export const emptyProfile = (): ProfileState => ({
  acceptedLosses: new Set(),
  hidesStellar: new Set(),
  keys: new Map(),
  troubles: new Map(),
  vouches: [],
})

export const sigIDOf = (username: string, type: string, value: string) =>
  idOf(`proof ${username} ${type} ${value}`)

export const proofsOf = ({profile}: World, {proofs, username}: User) =>
  [...proofs, ...Object.entries(profile.keys.get(username) ?? {})].map(([type, value]) => {
    const sigID = sigIDOf(username, type, value)
    return {sigID, trouble: profile.troubles.get(sigID), type, value}
  })

export type Proof = ReturnType<typeof proofsOf>[number]

/** The client loads the profile again, and the feed, whose tasks follow from it. */
export const userChanged = (world: World, {uid, username}: User) => {
  world.push('zarnith.1.NotifyUsers.userChanged', {uid})
  if (username === world.username) world.push('zarnith.1.homeUI.homeUIRefresh', undefined)
}

/** Without those whom the user hides. */
export const followersOf = ({blocks, following}: World, username: string) =>
  [...following]
    .filter(
      ([follower, followees]) =>
        followees.has(username) && !blocks.get(username)?.get(follower)?.followBlocked
    )
    .map(([follower]) => follower)
