import type {RootState} from '@/reducers'
import type {TeamID} from './ids'
import type {TeamRoleType} from './roles'

export interface MemberInfo {
  fullName: string
  type: TeamRoleType
  username: string
}

/** By username. */
export type Members = ReadonlyMap<string, MemberInfo>

const noMembers: Members = new Map()

export const getMembers = (state: RootState, teamID: TeamID): Members =>
  state.teams.teamIDToMembers.get(teamID) ?? noMembers

export const userIsRoleInTeamWithInfo = (members: Members, username: string, role: TeamRoleType) =>
  members.get(username)?.type === role

export const userIsRoleInTeam = (state: RootState, teamID: TeamID, username: string, role: TeamRoleType) =>
  userIsRoleInTeamWithInfo(getMembers(state, teamID), username, role)
