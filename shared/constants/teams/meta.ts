import {freeze} from 'immer'
import type {AnnotatedMemberInfo} from '../protocol/calls/team-records'
import {noTeamID, type TeamID} from './ids'
import {roleByNumber, type TeamRoleType} from './roles'

/** What the list of teams says of one. */
export interface TeamMeta {
  /** Every member may show the team on their profile. */
  allowPromote: boolean
  id: TeamID
  isMember: boolean
  /** Everybody can join. */
  isOpen: boolean
  /** -1 while nobody has counted. */
  memberCount: number
  role: TeamRoleType
  /** The user shows the team on their profile. */
  showcasing: boolean
  teamname: string
}

export const emptyTeamMeta: TeamMeta = freeze({
  allowPromote: false,
  id: noTeamID,
  isMember: false,
  isOpen: false,
  memberCount: -1,
  role: 'none',
  showcasing: false,
  teamname: '',
})

export const makeTeamMeta = (fields?: Partial<TeamMeta>): TeamMeta =>
  fields ? {...emptyTeamMeta, ...fields} : emptyTeamMeta

export const teamListToMeta = (teams: ReadonlyArray<AnnotatedMemberInfo>) =>
  new Map(
    teams.map(team => {
      const role = roleByNumber(team.role)
      const meta: TeamMeta = {
        allowPromote: team.allowProfilePromote,
        id: team.teamID,
        isMember: role !== 'none',
        isOpen: team.isOpenTeam,
        memberCount: team.memberCount,
        role,
        showcasing: team.isMemberShowcased,
        teamname: team.fqName,
      }
      return [meta.id, meta]
    })
  )
