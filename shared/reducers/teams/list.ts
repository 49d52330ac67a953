/*
 * Holds the list of teams with its names, roles, activity and sorting. A metadata notification
 * only marks the list as stale, and the next list that is stored clears the mark. New lists are
 * compared with the stored ones, so that what is equal keeps its identity.
 */
import type {TeamsState} from '@/constants/teams/state'
import {keepSame, keepSameValues} from '@/util/keep-same'
import type {Handlers} from '@/util/make-reducer'

/** The user's teams, what they may do there, and how lively the teams are. */
export const list: Handlers<TeamsState> = {
  'engine-gen:zarnith1NotifyTeamTeamMetadataUpdate': draft => {
    draft.teamMetaStale = true
  },
  'teams:getTeams': (draft, {payload: {_subscribe}}) => {
    if (_subscribe) draft.teamMetaSubscribeCount++
  },
  'teams:setActivityLevels': (draft, {payload: {levels}}, stored) => {
    draft.activityLevels = keepSame(stored.activityLevels, levels)
  },
  'teams:setTeamAccessRequestsPending': (draft, {payload: {accessRequestsPending}}) => {
    draft.teamAccessRequestsPending = accessRequestsPending
  },
  'teams:setTeamInfo': (draft, {payload: {teamMeta, teamNameToID, teamnames}}, stored) => {
    draft.teamMeta = keepSameValues(stored.teamMeta, teamMeta)
    draft.teamMetaStale = false
    draft.teamNameToID = keepSame(stored.teamNameToID, teamNameToID)
    draft.teamnames = keepSame(stored.teamnames, teamnames)
  },
  'teams:setTeamListFilterSort': (draft, {payload: {filter, sortOrder}}) => {
    // An empty filter is a value and clears the old one. Only a missing one leaves it as it was.
    draft.teamListFilter = filter ?? draft.teamListFilter
    draft.teamListSort = sortOrder ?? draft.teamListSort
  },
  'teams:setTeamRoleMap': (draft, {payload: {map}}, stored) => {
    const {latestKnownVersion, roles} = stored.teamRoleMap
    // If version 5 is known and a map with 4 and 4 arrives, the known version stays 5 beside a
    // loaded version of 4, which shows that the roles are behind.
    draft.teamRoleMap = {
      latestKnownVersion: Math.max(map.latestKnownVersion, latestKnownVersion),
      loadedVersion: map.loadedVersion,
      roles: keepSameValues(roles, map.roles),
    }
  },
  'teams:setTeamRoleMapLatestKnownVersion': (draft, {payload: {version}}) => {
    draft.teamRoleMap.latestKnownVersion = version
  },
  // The list itself comes with its next load.
  'teams:teamCreated': (draft, {payload: {teamID, teamname}}) => {
    draft.teamNameToID.set(teamname, teamID)
  },
  'teams:unsubscribeTeamList': draft => {
    if (draft.teamMetaSubscribeCount > 0) draft.teamMetaSubscribeCount--
  },
}
