/*
 * Declares the People tab's root and two modals, of which only the team builder takes parameters.
 */
import type {TeamBuildingParams} from './team-building'

export interface PeopleScreens {
  peopleRoot: undefined
}

export interface PeopleModals {
  accountSwitcher: undefined
  peopleTeamBuilder: TeamBuildingParams
}
