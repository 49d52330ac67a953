/*
 * Gathers the results of a search for one user through a tree of teams. Results and the closing
 * count come as separate notifications, in either order, and both look up the same load by team,
 * user and guid. Successful results also fill the member infos kept by team.
 */
import {TeamTreeMembershipStatus} from '@/constants/protocol/zarnith1/enums'
import type {TeamsState} from '@/constants/teams/state'
import {consumeTeamTreeMembershipValue, type TeamTreeMemberships} from '@/constants/teams/team-tree'
import type {Handlers} from '@/util/make-reducer'
import {mapGetEnsureValue} from '@/util/maps'

type Load = Pick<TeamTreeMemberships, 'guid' | 'targetTeamID' | 'targetUsername'>

/** What a load has brought so far. A newer load replaces it, and of an older one nothing counts any more. */
const loadOf = (draft: TeamsState, {guid, targetTeamID, targetUsername}: Load) => {
  const loads = mapGetEnsureValue(draft.teamMemberToTreeMemberships, targetTeamID, new Map())
  const newest = loads.get(targetUsername)
  // A higher guid is newer. With 2 stored, a message for 2 gets that load, one for 1 gets nothing,
  // and one for 3 starts an empty load.
  if (newest && newest.guid >= guid) return newest.guid === guid ? newest : undefined
  loads.set(targetUsername, {guid, memberships: [], targetTeamID, targetUsername})
  return loads.get(targetUsername)
}

/** Where in a whole tree of teams somebody is a member. */
export const tree: Handlers<TeamsState> = {
  'engine-gen:zarnith1NotifyTeamTeamTreeMembershipsDone': (draft, {payload: {params}}) => {
    const load = loadOf(draft, params.result)
    if (load) load.expectedCount = params.result.expectedCount
  },
  'engine-gen:zarnith1NotifyTeamTeamTreeMembershipsPartial': (draft, {payload: {params}}) => {
    const {membership} = params
    const load = loadOf(draft, membership)
    if (!load) return
    // Comes before the check of the status, so that failed results are in the list as well.
    load.memberships.push(membership)
    const {result, targetUsername} = membership
    if (result.s !== TeamTreeMembershipStatus.ok) return
    mapGetEnsureValue(draft.treeLoaderTeamIDToSparseMemberInfos, result.ok.teamID, new Map()).set(
      targetUsername,
      consumeTeamTreeMembershipValue(result.ok)
    )
  },
  'teams:setMemberActivityDetails': (draft, {payload: {activityMap, username}}) => {
    for (const [teamID, time] of activityMap)
      mapGetEnsureValue(draft.teamMemberToLastActivity, teamID, new Map()).set(username, time)
  },
}
