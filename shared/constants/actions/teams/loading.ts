/*
 * Action creators for reading teams and keeping what was read: the list, single teams with their
 * members, the user's roles, and activity. Requests mostly name a team or nothing, and separate
 * actions bring the results as maps, sets or whole records. A few others hold what a screen should
 * remember, such as a filter, a sort order or a tab.
 */
import type {AnnotatedTeam} from '@/constants/protocol/calls/team-records'
import type {ActivityLevels} from '@/constants/teams/activity'
import type {TeamID} from '@/constants/teams/ids'
import type {MemberInfo} from '@/constants/teams/members'
import type {TeamMeta} from '@/constants/teams/meta'
import type {TeamRoleMap} from '@/constants/teams/role-map'
import type {TeamsState} from '@/constants/teams/state'
import type {TeamPageTab} from '@/constants/teams/tabs'
import type {TeamVersion} from '@/constants/teams/versions'
import {action} from '@/util/action'
import type {ConversationIDKey} from '../../chat/ids'
import type {OfTeam} from './of-team'

// The list of teams. Whoever shows it subscribes, and says when it is gone.
export const createGetTeams = action('teams:getTeams').withOptional<{
  /**
   * Required whenever there is a payload, so a forced reload must also say whether it subscribes.
   */
  _subscribe: boolean
  /** Even when nothing has changed. */
  forceReload: boolean
}>()
export const createUnsubscribeTeamList = action('teams:unsubscribeTeamList')
/**
 * Getting from a name to a team's details takes two lookups: `teamNameToID` gives the id, and
 * `teamMeta` is keyed by that id.
 */
export const createSetTeamInfo = action('teams:setTeamInfo').with<{
  teamMeta: Map<TeamID, TeamMeta>
  teamnames: Set<string>
  teamNameToID: Map<string, TeamID>
}>()
/**
 * Filter and order come together, so whoever changes one must pass the other along; the payload as
 * a whole may be left out.
 */
export const createSetTeamListFilterSort = action('teams:setTeamListFilterSort').withOptional<{
  filter: string
  sortOrder: TeamsState['teamListSort']
}>()

// One team. Whoever shows it subscribes as well.
export const createLoadTeam = action('teams:loadTeam').with<OfTeam & {_subscribe?: boolean}>()
/**
 * Names its team, unlike the action for the list, because details are subscribed to team by team.
 */
export const createUnsubscribeTeamDetails = action('teams:unsubscribeTeamDetails').with<OfTeam>()
export const createTeamLoaded = action('teams:teamLoaded').with<OfTeam & {team: AnnotatedTeam}>()
export const createSetTeamVersion = action('teams:setTeamVersion').with<OfTeam & {version: TeamVersion}>()
export const createGetMembers = action('teams:getMembers').with<OfTeam>()
export const createSetMembers = action('teams:setMembers').with<OfTeam & {members: Map<string, MemberInfo>}>()
/**
 * `parentTeam` can be missing, so whoever handles this must cope with a filter that names no team.
 */
export const createSetSubteamFilter = action('teams:setSubteamFilter').with<{
  filter: string
  parentTeam?: TeamID
}>()
export const createRememberTab = action('teams:rememberTab').with<OfTeam & {tab: TeamPageTab}>()
export const createToggleInvitesCollapsed = action('teams:toggleInvitesCollapsed').with<OfTeam>()

// The user's roles
export const createSetTeamRoleMap = action('teams:setTeamRoleMap').with<{map: TeamRoleMap}>()
/**
 * Carries the number without the map, so a version can be known before its roles are.
 */
export const createSetTeamRoleMapLatestKnownVersion = action('teams:setTeamRoleMapLatestKnownVersion').with<{
  version: number
}>()

// How lively teams and their members are
export const createGetActivityForTeams = action('teams:getActivityForTeams')
export const createSetActivityLevels = action('teams:setActivityLevels').with<{levels: ActivityLevels}>()
/** Where in the team's whole tree somebody is a member. */
export const createLoadTeamTree = action('teams:loadTeamTree').with<OfTeam & {username: string}>()
export const createSetMemberActivityDetails = action('teams:setMemberActivityDetails').with<{
  /** When they were last seen, by team. */
  activityMap: ReadonlyMap<TeamID, number>
  username: string
}>()
/**
 * Accepts any string as the tab, whereas `rememberTab` takes only a TeamPageTab.
 */
export const createRememberChannelTab = action('teams:rememberChannelTab').with<{
  conversationIDKey: ConversationIDKey
  tab: string
}>()
