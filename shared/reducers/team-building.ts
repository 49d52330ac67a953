/*
 * Supplies handlers that any slice with a teamBuilding field can spread into its own table.
 * Several slices may receive the same action, so a wrapper compares the namespace before it lets
 * an edit run. An edit either changes the search in place or returns a whole new one. Cancelling
 * and finishing take the second way, with makeSubState.
 */
import {
  findPick,
  makeSubState,
  type TeamBuildingNamespace,
  type TeamBuildingSubState,
} from '@/constants/team-building'
import type {Handlers} from '@/util/make-reducer'
import {mapGetEnsureValue} from '@/util/maps'

interface Host {
  teamBuilding: TeamBuildingSubState
}

/** The handlers of a slice that has a search for people of its own. */
export const teamBuilderReducerCreator = (namespace: TeamBuildingNamespace) => {
  /** Leaves alone what is meant for another slice's search. */
  const ours =
    <Payload extends {namespace: TeamBuildingNamespace}>(
      edit: (search: TeamBuildingSubState, payload: Payload) => TeamBuildingSubState | void
    ) =>
    (draft: Host, {payload}: {payload: Payload}) => {
      // Without this test a search in one slice would also change the picks and results of the
      // others.
      if (payload.namespace !== namespace) return
      const replaced = edit(draft.teamBuilding, payload)
      // Edits that return nothing have already changed the draft, so there is nothing to assign.
      if (replaced) draft.teamBuilding = replaced
    }

  return {
    'team-building:addUsersToTeamSoFar': ours((search, {users}) => {
      // The test runs against the growing set, so duplicates within one payload are caught too. A
      // Set by itself would compare objects by identity and let them in.
      for (const user of users) if (!findPick(search.teamSoFar, user)) search.teamSoFar.add(user)
    }),
    'team-building:cancelTeamBuilding': ours(makeSubState),
    'team-building:fetchedUserRecs': ours((search, {users}) => {
      search.userRecs = users
    }),
    'team-building:fetchUserRecs': ours(search => {
      search.error = ''
    }),
    'team-building:finishedTeamBuilding': ours(makeSubState),
    'team-building:finishTeamBuilding': ours(search => {
      search.error = ''
    }),
    'team-building:removeUsersFromTeamSoFar': ours((search, {users}) => {
      // Here users holds ids, not user objects. Deleting from a Set while iterating over it is
      // well defined in JavaScript, and unknown ids have no effect.
      for (const user of search.teamSoFar) if (users.includes(user.id)) search.teamSoFar.delete(user)
    }),
    'team-building:search': ours((search, {limit = makeSubState().searchLimit, query, service}) => {
      search.error = ''
      search.hasMore = false
      search.searchLimit = limit
      search.searchQuery = query.trim()
      search.selectedService = service
    }),
    'team-building:searchResultsLoaded': ours((search, {hasMore, query, service, users}) => {
      search.hasMore = hasMore
      // Results are filed by query and then by service, so those of one service do not displace
      // another's. The same pair arriving again is overwritten.
      mapGetEnsureValue(search.searchResults, query, new Map()).set(service, users)
    }),
    'team-building:setError': ours((search, {error}) => {
      search.error = error
    }),
    'team-building:tbResetStore': (draft: Host) => {
      // Has no namespace test: this reset applies to each slice that uses these handlers.
      draft.teamBuilding = makeSubState()
    },
  } satisfies Handlers<Host>
}
