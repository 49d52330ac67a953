import {randomBytes} from 'node:crypto'
import {emptyChat} from '../chat/state'
import {idOf} from '../id'
import type {Surroundings, World} from '../world'
import {seedChat, seedLargeInbox} from './chat'
import {featuredBots, following, users} from './people'

const names = ['signed-in', 'signed-out', 'empty', 'large'] as const
export type WorldName = (typeof names)[number]

export const isWorldName = (name: unknown): name is WorldName => names.some(known => known === name)

/** The pictures' address holds it, so it lasts longer than a world. */
const token = randomBytes(16).toString('hex')

export const createWorld = (name: WorldName, surroundings: Surroundings): World => {
  const world: World = {
    ...surroundings,
    address: '',
    avatars: new Map(),
    blocks: new Map(),
    bots: featuredBots(),
    chat: emptyChat(),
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
    reacjis: new Map(),
    roleMapVersion: 1,
    showsStats: false,
    token,
    username: name === 'signed-out' ? '' : 'alice',
    users: new Map(users().map(user => [user.username, user])),
  }
  if (name === 'empty') return world
  for (const [follower, followees] of Object.entries(following))
    world.following.set(follower, new Set(followees))
  seedChat(world)
  if (name === 'large') seedLargeInbox(world)
  return world
}
