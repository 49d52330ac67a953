/*
 * Action creators for searching for people, gathering them and finishing with the picks. Every
 * action but the store reset carries a namespace, which tells apart the places where people are
 * picked. Search results and recommendations come back as users, and users are also what is added
 * to the picks. Finishing takes two actions: the first names the team, the second carries the
 * users.
 */
import type {ServiceId, TeamBuildingNamespace, TeamBuildingUser} from '@/constants/team-building'
import type {TeamID} from '@/constants/teams/ids'
import {action} from '@/util/action'

interface Of {
  namespace: TeamBuildingNamespace
}
type WithUsers = Of & {users: TeamBuildingUser[]}

export const createSearch = action('team-building:search').with<
  Of & {includeContacts: boolean; limit?: number; query: string; service: ServiceId}
>()
export const createSearchResultsLoaded = action('team-building:searchResultsLoaded').with<
  WithUsers & {
    /** As many were found as were asked for, so there may be others. */
    hasMore: boolean
    /**
     * Comes back with the service, as in the search itself, so results can be filed under the
     * query they answer.
     */
    query: string
    service: ServiceId
  }
>()
export const createFetchUserRecs = action('team-building:fetchUserRecs').with<
  Of & {includeContacts: boolean}
>()
export const createFetchedUserRecs = action('team-building:fetchedUserRecs').with<WithUsers>()

export const createAddUsersToTeamSoFar = action('team-building:addUsersToTeamSoFar').with<WithUsers>()
export const createRemoveUsersFromTeamSoFar = action('team-building:removeUsersFromTeamSoFar').with<
  Of & {
    /** Their ids. */
    users: ReadonlyArray<string>
  }
>()
export const createLabelsSeen = action('team-building:labelsSeen').with<Of>()

export const createCancelTeamBuilding = action('team-building:cancelTeamBuilding').with<Of>()
/** The user confirms who is to join the team. */
export const createFinishTeamBuilding = action('team-building:finishTeamBuilding').with<
  Of & {teamID: TeamID}
>()
/** The picks are final. */
export const createFinishedTeamBuilding = action('team-building:finishedTeamBuilding').with<WithUsers>()
export const createSetError = action('team-building:setError').with<Of & {error: string}>()
/**
 * Carries no namespace, so it cannot single one out.
 */
export const createTbResetStore = action('team-building:tbResetStore')
