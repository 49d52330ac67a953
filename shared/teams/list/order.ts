/*
 * Sorts the teams for the list by four tests in turn, each one deciding only when those before it
 * tie: badge count, newness, the chosen order, then the name.
 */
import {compareActivityLevels} from '@/constants/teams/activity'
import type {TeamMeta} from '@/constants/teams/meta'
import {compareTeamRoles} from '@/constants/teams/roles'
import {getTeamRowBadgeCount} from '@/constants/teams/selectors'
import type {TeamsState} from '@/constants/teams/state'
import {compareNames} from '@/util/compare-names'

type Inputs = Pick<
  TeamsState,
  'activityLevels' | 'newTeamRequests' | 'newTeams' | 'teamIDToResetUsers' | 'teamListSort' | 'teamMeta'
>

/** Teams that wait for the user come first, whatever order was chosen. */
export const orderTeams = ({
  activityLevels,
  newTeamRequests,
  newTeams,
  teamIDToResetUsers,
  teamListSort,
  teamMeta,
}: Inputs) => {
  const badgeOf = ({id}: TeamMeta) => getTeamRowBadgeCount(newTeamRequests, teamIDToResetUsers, id)
  // Returning 0 hands the decision on to the name, which is how the alphabetical order works
  // without a branch of its own.
  const byChoice = (a: TeamMeta, b: TeamMeta) => {
    if (teamListSort === 'role') return compareTeamRoles(a.role, b.role)
    if (teamListSort === 'activity')
      return compareActivityLevels(activityLevels.teams.get(a.id), activityLevels.teams.get(b.id))
    return 0
  }
  // Spreading the values makes a fresh array, so the in-place sort leaves the store's map alone.
  // With badges 0 and 2, `badgeOf(b) - badgeOf(a)` is 2, so the second team moves ahead.
  return [...teamMeta.values()].sort(
    (a, b) =>
      badgeOf(b) - badgeOf(a) ||
      Number(newTeams.has(b.id)) - Number(newTeams.has(a.id)) ||
      byChoice(a, b) ||
      compareNames(a.teamname, b.teamname)
  )
}
