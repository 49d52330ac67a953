import type {ServiceId, TeamBuildingNamespace} from '@/constants/team-building'
import type {TeamID} from '@/constants/teams/ids'

/** The people search, whichever feature opens it. */
export interface TeamBuildingParams {
  /** Offer only these services. */
  filterServices?: ReadonlyArray<ServiceId>
  goButtonLabel?: string
  namespace: TeamBuildingNamespace
  /** Leave the user out of the recommendations. */
  recommendedHideYourself?: boolean
  teamID?: TeamID
  title: string
}
