import type {TeamID} from '@/constants/teams/ids'

/** What most team actions say: which team they are about. */
export interface OfTeam {
  teamID: TeamID
}
