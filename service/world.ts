import type {FeaturedBot} from '@/constants/protocol/calls/chat-records'
import type {UserReport} from '@/constants/protocol/calls/users'
import type {Calls, IncomingCalls, IncomingMethod} from '@/constants/protocol/wire'
import type {ReacjiSkinTone} from '@/constants/protocol/zarnith1/enums'
import type {TeamID} from '@/constants/teams/ids'
import type {ChatState, File} from './chat/state'
import type {ContactsState} from './contacts/state'
import type {DevicesState} from './devices/state'
import type {FsState} from './fs/state'
import type {GitState} from './git/state'
import type {PeopleState} from './people/state'
import type {ProfileState} from './profile/state'
import type {SettingsState} from './settings/state'
import type {Team} from './teams/state'
import type {WalletsState} from './wallets/state'

export type GuiValue = Calls['zarnith.1.config.guiGetValue']['result']

export interface User {
  uid: string
  username: string
  fullName: string
  bio: string
  location: string
  password: string
  /** Accounts and websites that belong to this user, each behind its site, as "github". */
  proofs: Array<[site: string, name: string]>
  /** Until they say otherwise, only people whom this one follows can add them to a team. */
  isReserved?: boolean
  /** The password was made up at the signup, and the user doesn't know it. */
  hasRandomPassword?: boolean
  isDeleted?: boolean
}

/** One item of the state that the service's servers keep for a user and push to all devices. */
interface PushedItem {
  id: string
  category: string
  body: string
}

/** Tells whether a client was there to hear it. */
export type Push = <M extends IncomingMethod>(method: M, params: IncomingCalls[M]['params']) => boolean

/** What a world can do besides being read. */
export interface Surroundings {
  push: Push
  /** Runs a task after some milliseconds, unless the world has ended by then. */
  later: (ms: number, task: () => void) => void
  /** The calls since it was last asked. */
  recentCalls: () => string[]
  /** Every call of the service to its own servers goes through here, so that it can be held up or fail. */
  server: (method: string) => Promise<void>
}

/**
 * All that the service knows, its servers included. Every answer is computed from here, and whoever
 * changes something pushes what the signed-in client must hear of it.
 */
export interface World extends Surroundings {
  /** Who is signed in on this phone; empty when nobody is. */
  username: string
  device: {id: string; name: string}
  /** The accounts that have signed in on this phone, in the order of the log-in screen. */
  accounts: Map<string, {hasStoredSecret: boolean}>
  lastUsername: string
  /** Where the client finds pictures. */
  address: string
  users: Map<string, User>
  /** The people whom each user follows. */
  following: Map<string, Set<string>>
  gui: Map<string, GuiValue>
  /** By user, in the order in which they were made. */
  pushed: Map<string, PushedItem[]>
  /** Where notifications would go, by the id of the device. */
  pushTokens: Map<string, string>
  chat: ChatState
  contacts: ContactsState
  devices: DevicesState
  fs: FsState
  git: GitState
  people: PeopleState
  profile: ProfileState
  settings: SettingsState
  wallets: WalletsState
  teams: Map<TeamID, Team>
  /** Rises whenever anybody's role changes. */
  roleMapVersion: number
  bots: FeaturedBot[]
  /** The pictures that people and teams have chosen for themselves. */
  avatars: Map<string, File>
  /** Whom each user doesn't want to hear from, or to be seen with. */
  blocks: Map<string, Map<string, {chatBlocked: boolean; followBlocked: boolean}>>
  /** What users have told the admins about others. */
  userReports: Array<UserReport & {by: string}>
  /** Who was looked at in each identity check, by the id that the client gave it. */
  identified: Map<string, string>
  /** What each user reacts with, and how often. */
  reacjis: Map<string, {skinTone: ReacjiSkinTone; uses: Map<string, number>}>
  showsStats: boolean
  /** Opens the pictures. */
  token: string
}

/** Fills an area of a new world, whose people, teams and conversations are there already. */
export type Seed = (world: World, options: {isLarge: boolean}) => void

/** The entry of a map, made when it is first asked for. */
export const ensure = <Key, Value>(map: Map<Key, Value>, key: Key, make: () => Value) => {
  const found = map.get(key)
  if (found !== undefined) return found
  const made = make()
  map.set(key, made)
  return made
}
