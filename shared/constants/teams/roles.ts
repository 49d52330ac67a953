import type {EnumName} from '../protocol/protocol-enum'
import {TeamRole} from '../protocol/zarnith1/enums'

export type TeamRoleType = EnumName<typeof TeamRole>

/** The name of a role by its number, where this client knows it. */
export const teamRoleByEnum: Readonly<Record<number, TeamRoleType | undefined>> = TeamRole

/** The same, for whom an unknown role is as good as none. */
export const roleByNumber = (role: number) => teamRoleByEnum[role] ?? 'none'

/** The roles that a channel can ask of those who write in it. */
export const teamRoleTypes = ['reader', 'writer', 'admin', 'owner'] as const satisfies TeamRoleType[]

export const typeToLabel: Readonly<Partial<Record<TeamRoleType, string>>> = {
  admin: 'Admin',
  bot: 'Bot',
  owner: 'Owner',
  reader: 'Reader',
  restrictedbot: 'Restricted bot',
  writer: 'Writer',
}

const fromLeastToMost: TeamRoleType[] = ['none', 'restrictedbot', 'bot', 'reader', 'writer', 'admin', 'owner']

/** Whoever may do more comes first. */
export const compareTeamRoles = (a: TeamRoleType, b: TeamRoleType) =>
  fromLeastToMost.indexOf(b) - fromLeastToMost.indexOf(a)

const isAdmin = (role: TeamRoleType) => role === 'admin'
export const isOwner = (role: TeamRoleType) => role === 'owner'
export const isAdminOrOwner = (role: TeamRoleType) => isAdmin(role) || isOwner(role)
export const isBot = (role: TeamRoleType) => role === 'bot' || role === 'restrictedbot'
