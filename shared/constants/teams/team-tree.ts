import type {TeamTreeMembership} from '../protocol/calls/team-records'
import type {TeamID} from './ids'
import {roleByNumber, type TeamRoleType} from './roles'

/** Somebody's place in all teams of a tree, as far as it has come in. */
export interface TeamTreeMemberships {
  /** How many there are going to be, once the service has told. */
  expectedCount?: number
  /** Of the load that they come from. A newer load has a higher one. */
  guid: number
  memberships: TeamTreeMembership[]
  targetTeamID: TeamID
  targetUsername: string
}

/** Somebody's place in a team that isn't loaded. */
export interface SparseMemberInfo {
  joinTime?: number
  type: TeamRoleType
}

type Found = Extract<TeamTreeMembership['result'], {ok: object}>['ok']

export const consumeTeamTreeMembershipValue = ({joinTime, role}: Found): SparseMemberInfo => ({
  joinTime: joinTime ?? undefined,
  type: roleByNumber(role),
})
