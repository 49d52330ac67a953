import type {RetentionPolicy, TeamBotSettings} from '@/constants/protocol/calls/chat-records'
import {TeamRole} from '@/constants/protocol/zarnith1/enums'
import type {TeamID} from '@/constants/teams/ids'
import type {Conversation} from '../chat/state'
import {idOf} from '../id'
import type {World} from '../world'

export interface Member {
  role: TeamRole
  joined: number
  /** What a restricted bot may see. */
  bot?: TeamBotSettings
}

export interface Team {
  id: TeamID
  /** A subteam's name begins with its parent's and a dot. */
  name: string
  description: string
  /** Anybody can join, as `joinAs`. */
  isOpen: boolean
  joinAs: TeamRole
  members: Map<string, Member>
  /** A team with more than one is a big team. */
  channels: Set<Conversation>
  retention?: RetentionPolicy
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
  [...teams.values()].find(team => team.name === name)

export const createTeam = (
  {teams}: World,
  name: string,
  description: string,
  members: Iterable<readonly [username: string, role: TeamRole]>
) => {
  const team: Team = {
    channels: new Set(),
    description,
    id: idOf(`team ${name}`),
    isOpen: false,
    joinAs: TeamRole.reader,
    members: new Map([...members].map(([username, role]) => [username, {joined: Date.now(), role}])),
    name,
  }
  teams.set(team.id, team)
  return team
}
