import type {RetentionPolicy, TeamBotSettings} from '@/constants/protocol/calls/chat-records'
import {type TeamInviteCategory, TeamRole} from '@/constants/protocol/zarnith1/enums'
import type {TeamID} from '@/constants/teams/ids'
import type {Conversation, File} from '../chat/state'
import {refusal} from '../error'
import {idOf} from '../id'
import type {World} from '../world'

export interface Member {
  role: TeamRole
  joined: number
  /** What a restricted bot may see. */
  bot?: TeamBotSettings
}

export interface Invite {
  id: string
  /** Whoever has it can join. */
  key: string
  kind: TeamInviteCategory
  /** The person, or the link, that an invitation shows. */
  label: string
  inviter: string
  role: TeamRole
  /** How many people can use it. */
  uses: number
  usedBy: string[]
  expires?: number
  /** Whoever has been kicked out since it was made. */
  kickedOut?: Set<string>
}

export interface TeamEmoji extends File {
  creator?: string
  isAlias?: boolean
  /** The stock emoji that it stands for, in place of a picture. */
  stock?: string
}

export interface Team {
  id: TeamID
  /** A subteam's name begins with its parent's and a dot. */
  name: string
  description: string
  /** Anybody can join, as `joinAs`. */
  isOpen: boolean
  joinAs: TeamRole
  /** Nobody can ask to join. */
  ignoresRequests: boolean
  /** Strangers can read about it. */
  isShowcased: boolean
  /** All members may show it on their profiles, and these do. */
  anyMayShowcase: boolean
  showcasedBy: Set<string>
  members: Map<string, Member>
  /** Who has reset their account, until an admin lets them in again. */
  lockedOut: Map<string, Member>
  /** They have left, and only they themselves can bring themselves back. */
  gone: Set<string>
  invites: Map<string, Invite>
  /** Who wants to join, and since when. */
  requests: Map<string, number>
  /** A team with more than one is a big team. */
  channels: Set<Conversation>
  /** Those that new members are put in, beside #general. */
  defaultChannels: Set<Conversation>
  retention?: RetentionPolicy
  welcome?: string
  emoji: Map<string, TeamEmoji>
  /** Rises with every change. */
  version: number
}

export const roleIn = (team: Team, username: string): TeamRole =>
  team.members.get(username)?.role ?? TeamRole.none

/** From the least to the most that somebody may do. Bots write, but decide nothing. */
const ranks: TeamRole[] = [TeamRole.none, TeamRole.reader, TeamRole.writer, TeamRole.admin, TeamRole.owner]

export const isAtLeast = (team: Team, username: string, role: TeamRole) => {
  const own = roleIn(team, username)
  const isBot = own === TeamRole.bot || own === TeamRole.restrictedbot
  return ranks.indexOf(isBot ? TeamRole.writer : own) >= ranks.indexOf(role)
}

export const teamNamed = ({teams}: World, name: string) =>
  [...teams.values()].find(team => team.name === name.toLowerCase())

/** All teams above a team. */
const ancestors = (world: World, {name}: Team) =>
  [...world.teams.values()].filter(team => name.startsWith(`${team.name}.`))

export const subteamsOf = (world: World, {name}: Team) =>
  [...world.teams.values()].filter(team => team.name.startsWith(`${name}.`))

/** Whoever leads a team leads all below it. */
export const implicitRoleIn = (world: World, team: Team, username: string) =>
  ancestors(world, team).some(above => isAtLeast(above, username, TeamRole.admin))
    ? TeamRole.admin
    : TeamRole.none

export const mayManage = (world: World, team: Team, username: string) =>
  isAtLeast(team, username, TeamRole.admin) || implicitRoleIn(world, team, username) === TeamRole.admin

/** The teams that somebody is in, or leads from above. */
export const teamsOf = (world: World, username: string) =>
  [...world.teams.values()].filter(
    team => team.members.has(username) || implicitRoleIn(world, team, username) !== TeamRole.none
  )

/** A team that a user's client asks for. */
export const teamOf = (world: World, id: TeamID, username: string) => {
  const team = world.teams.get(id)
  if (team && (team.members.has(username) || mayManage(world, team, username))) return team
  throw refusal('scteamnotfound', 'There is no such team that you are in.')
}

export const managedTeam = (world: World, id: TeamID, username: string) => {
  const team = teamOf(world, id, username)
  if (mayManage(world, team, username)) return team
  throw refusal('scteamreaderror', 'Only the admins of the team can do that.')
}

export const makeTeam = ({teams}: World, name: string, description = '', id = idOf(`team ${name}`)) => {
  const team: Team = {
    anyMayShowcase: true,
    channels: new Set(),
    defaultChannels: new Set(),
    description,
    emoji: new Map(),
    gone: new Set(),
    id,
    ignoresRequests: false,
    invites: new Map(),
    isOpen: false,
    isShowcased: false,
    joinAs: TeamRole.reader,
    lockedOut: new Map(),
    members: new Map(),
    name,
    requests: new Map(),
    showcasedBy: new Set(),
    version: 1,
  }
  teams.set(team.id, team)
  return team
}
