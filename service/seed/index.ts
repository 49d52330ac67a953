/*
 * Builds a made-up world in one of five variants, chosen by name. createWorld first lays out a
 * world whose parts are mostly empty, then hands that one object to the seeding functions in turn,
 * and they fill it in place. Two variants change who is signed in, `empty` stops after the
 * devices, and `large` adds to the inbox and passes isLarge to the later seeds.
 */
import {emptyChat} from '../chat/state'
import {emptyContacts} from '../contacts/state'
import {seedDevices} from '../devices/seed'
import {emptyDevices} from '../devices/state'
import {seedFs} from '../fs/seed'
import {emptyFs} from '../fs/state'
import {seedGit} from '../git/seed'
import {emptyGit} from '../git/state'
import {idOf, randomHex} from '../id'
import {seedPeople} from '../people/seed'
import {emptyPeople} from '../people/state'
import {seedProfile} from '../profile/seed'
import {emptyProfile} from '../profile/state'
import {seedSettings} from '../settings/seed'
import {emptySettings} from '../settings/state'
import {seedTeamPages} from '../teams/seed'
import {seedWallets} from '../wallets/seed'
import {emptyWallets} from '../wallets/state'
import type {Surroundings, World} from '../world'
import {seedChat, seedLargeInbox} from './chat'
import {seedKeysAndSecrets} from './keys-and-secrets'
import {featuredBots, following, users} from './people'
import {seedTideClub} from './tide-club'

/**
 * The type and the check below both follow from this list, so a new variant needs its name here
 * and, where it differs, a branch in createWorld.
 */
const names = ['signed-in', 'signed-out', 'first-start', 'empty', 'large'] as const
export type WorldName = (typeof names)[number]

export const isWorldName = (name: unknown): name is WorldName => names.some(known => known === name)

/** The pictures' address holds it, so it lasts longer than a world. */
const token = randomHex()

const seeds = [seedTeamPages, seedSettings, seedProfile, seedPeople, seedFs, seedGit, seedWallets]

export const createWorld = (name: WorldName, surroundings: Surroundings): World => {
  // The surroundings are spread first, so a field of the same name below wins over theirs.
  const world: World = {
    ...surroundings,
    address: '',
    avatars: new Map(),
    blocks: new Map(),
    bots: featuredBots(),
    chat: emptyChat(),
    contacts: emptyContacts(),
    devices: emptyDevices(),
    fs: emptyFs(),
    git: emptyGit(),
    people: emptyPeople(),
    profile: emptyProfile(),
    settings: emptySettings(),
    wallets: emptyWallets(),
    teams: new Map(),
    accounts: new Map([
      ['alice', {hasStoredSecret: name !== 'signed-out'}],
      ['bob', {hasStoredSecret: true}],
      ['carol', {hasStoredSecret: false}],
    ]),
    device: {id: idOf('alice’s phone'), name: 'pocket lantern'},
    following: new Map(),
    gui: new Map(),
    identified: new Map(),
    lastUsername: 'alice',
    pushed: new Map(),
    pushTokens: new Map(),
    reacjis: new Map(),
    roleMapVersion: 1,
    showsStats: false,
    token,
    userReports: [],
    username: name === 'signed-out' ? '' : 'alice',
    users: new Map(users().map(user => [user.username, user])),
  }
  // Just the sign-in is cleared: the seeds below still run, so people and talks are there before
  // anybody has signed in.
  if (name === 'first-start') {
    world.accounts.clear()
    world.lastUsername = ''
    world.username = ''
  }
  seedDevices(world, {isLarge: false})
  // An empty world keeps its users, accounts, bots and devices, but has no follows and none of the
  // later seeds.
  if (name === 'empty') return world
  // Somebody who is no key of `following`, such as farid, gets no entry at all rather than an
  // empty set.
  for (const [follower, followees] of Object.entries(following))
    world.following.set(follower, new Set(followees))
  seedChat(world)
  seedTideClub(world)
  seedKeysAndSecrets(world)
  if (name === 'large') seedLargeInbox(world)
  for (const seed of seeds) seed(world, {isLarge: name === 'large'})
  return world
}
