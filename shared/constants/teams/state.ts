import type {ConversationIDKey} from '../chat/ids'
import type {BadgeState} from '../protocol/calls/notifications'
import type {WelcomeMessageDisplay} from '../protocol/calls/team-records'
import {makeSubState, type TeamBuildingSubState} from '../team-building'
import type {ActivityLevels} from './activity'
import type {TeamDetails} from './details'
import type {TeamID} from './ids'
import {type EmailInviteError, emptyEmailInviteError, type TeamInviteDetails} from './invites'
import type {MemberInfo} from './members'
import type {TeamMeta} from './meta'
import type {RetentionPolicy} from './retention'
import type {TeamRoleMap} from './role-map'
import type {TeamPageTab} from './tabs'
import type {SparseMemberInfo, TeamTreeMemberships} from './team-tree'
import type {TeamVersion} from './versions'
import {
  type AddMembersWizardState,
  addMembersWizardEmptyState,
  type NewTeamWizardState,
  newTeamWizardEmptyState,
} from './wizards'

export type DeletedTeamInfo = NonNullable<BadgeState['deletedTeams']>[number]
export type TeamWelcomeMessage = WelcomeMessageDisplay

export interface TeamChannelInfo {
  channelname: string
  conversationIDKey: ConversationIDKey
  description: string
}

type ByTeam<Value> = Map<TeamID, Value>
type ByUsername<Value> = Map<string, Value>

export interface TeamsState {
  activityLevels: ActivityLevels
  addMembersWizard: AddMembersWizardState
  channelInfo: ByTeam<Map<ConversationIDKey, TeamChannelInfo>>
  channelSelectedMembers: Map<ConversationIDKey, Set<string>>
  /** By somebody else, and not seen yet. */
  deletedTeams: DeletedTeamInfo[]
  errorInEmailInvite: EmailInviteError
  errorInTeamJoin: string
  invitesCollapsed: Set<TeamID>
  /** Who asks to join, as far as the user hasn't seen it. */
  newTeamRequests: ByTeam<Set<string>>
  newTeamWizard: NewTeamWizardState
  /** Somebody has added the user to them. */
  newTeams: Set<TeamID>
  rememberedChannelTabs: Map<ConversationIDKey, string>
  /** The tab that each team's page was left on. */
  rememberedTabs: ByTeam<TeamPageTab>
  sawChatBanner: boolean
  sawSubteamsBanner: boolean
  subteamFilter: string
  /** Nothing while there is no filter. */
  subteamsFiltered?: Set<TeamID>
  /** The names of the teams that the user has asked to join. */
  teamAccessRequestsPending: Set<string>
  teamBuilding: TeamBuildingSubState
  teamDetails: ByTeam<TeamDetails>
  /** How many screens show each team. */
  teamDetailsSubscriptionCount: ByTeam<number>
  /** Member lists that are loaded without the other details. */
  teamIDToMembers: ByTeam<ByUsername<MemberInfo>>
  /** The members who have reset their accounts. */
  teamIDToResetUsers: ByTeam<Set<string>>
  teamIDToRetentionPolicy: ByTeam<RetentionPolicy>
  teamIDToWelcomeMessage: ByTeam<TeamWelcomeMessage>
  teamInviteDetails: TeamInviteDetails
  teamJoinSuccess: boolean
  /** The team was open, so the user is in. */
  teamJoinSuccessOpen: boolean
  /** Empty when it wasn't the name that the user gave. */
  teamJoinSuccessTeamName: string
  teamListFilter: string
  teamListSort: 'role' | 'activity' | 'alphabetical'
  /** In milliseconds. */
  teamMemberToLastActivity: ByTeam<ByUsername<number>>
  /** By the team and the user that were asked for. */
  teamMemberToTreeMemberships: ByTeam<ByUsername<TeamTreeMemberships>>
  teamMeta: ByTeam<TeamMeta>
  /** The list of teams has changed since it was loaded. */
  teamMetaStale: boolean
  /** How many screens show the list of teams. */
  teamMetaSubscribeCount: number
  /** By the team's name, then by a key that the screen has chosen. */
  teamNameToLoadingInvites: Map<string, Map<string, boolean>>
  teamNameToID: Map<string, TeamID>
  teamRoleMap: TeamRoleMap
  teamSelectedChannels: ByTeam<Set<ConversationIDKey>>
  teamSelectedMembers: ByTeam<Set<string>>
  teamVersion: ByTeam<TeamVersion>
  teamnames: Set<string>
  /** The names of the teams whose channels the user has looked through. */
  teamsWithChosenChannels: Set<string>
  /** What the search through a tree of teams has told of teams that aren't loaded. */
  treeLoaderTeamIDToSparseMemberInfos: ByTeam<ByUsername<SparseMemberInfo>>
}

export const makeState = (): TeamsState => ({
  activityLevels: {channels: new Map(), loaded: false, teams: new Map()},
  addMembersWizard: addMembersWizardEmptyState,
  channelInfo: new Map(),
  channelSelectedMembers: new Map(),
  deletedTeams: [],
  errorInEmailInvite: emptyEmailInviteError,
  errorInTeamJoin: '',
  invitesCollapsed: new Set(),
  newTeamRequests: new Map(),
  newTeams: new Set(),
  newTeamWizard: newTeamWizardEmptyState,
  rememberedChannelTabs: new Map(),
  rememberedTabs: new Map(),
  sawChatBanner: false,
  sawSubteamsBanner: false,
  subteamFilter: '',
  teamAccessRequestsPending: new Set(),
  teamBuilding: makeSubState(),
  teamDetails: new Map(),
  teamDetailsSubscriptionCount: new Map(),
  teamIDToMembers: new Map(),
  teamIDToResetUsers: new Map(),
  teamIDToRetentionPolicy: new Map(),
  teamIDToWelcomeMessage: new Map(),
  teamInviteDetails: {inviteID: '', inviteKey: ''},
  teamJoinSuccess: false,
  teamJoinSuccessOpen: false,
  teamJoinSuccessTeamName: '',
  teamListFilter: '',
  teamListSort: 'role',
  teamMemberToLastActivity: new Map(),
  teamMemberToTreeMemberships: new Map(),
  teamMeta: new Map(),
  teamMetaStale: true,
  teamMetaSubscribeCount: 0,
  teamNameToID: new Map(),
  teamNameToLoadingInvites: new Map(),
  teamnames: new Set(),
  teamRoleMap: {latestKnownVersion: -1, loadedVersion: -1, roles: new Map()},
  teamSelectedChannels: new Map(),
  teamSelectedMembers: new Map(),
  teamsWithChosenChannels: new Set(),
  teamVersion: new Map(),
  treeLoaderTeamIDToSparseMemberInfos: new Map(),
})
