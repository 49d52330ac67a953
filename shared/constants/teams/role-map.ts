import type {TeamRoleMapAndVersion} from '../protocol/calls/team-records'
import type {TeamID} from './ids'
import {isAdminOrOwner, roleByNumber, type TeamRoleType} from './roles'

export interface TeamRoleEntry {
  /** The user leads the team from one above it. */
  implicitAdmin: boolean
  /** 'none' for a team that the user isn't in. */
  role: TeamRoleType
}

/** The user's part in every team. */
export interface TeamRoleMap {
  /** The newest version that the service has told of. */
  latestKnownVersion: number
  /** The version of these roles. */
  loadedVersion: number
  roles: Map<TeamID, TeamRoleEntry>
}

export const rpcTeamRoleMapAndVersionToTeamRoleMap = ({
  teams,
  version,
}: TeamRoleMapAndVersion): TeamRoleMap => ({
  latestKnownVersion: version,
  loadedVersion: version,
  roles: new Map(
    Object.entries(teams).map(([teamID, {implicitRole, role}]) => [
      teamID,
      {implicitAdmin: isAdminOrOwner(roleByNumber(implicitRole)), role: roleByNumber(role)},
    ])
  ),
})
