/*
 * Declares which parameters each team screen and modal takes and registers all of them under the
 * shared comingScreen entry. The two interfaces map a route name to its parameter object, or to
 * undefined when the route takes none, and the two tables below are typed by them. A route is
 * therefore named twice, once with its parameters and once with its screen, and both spellings
 * have to agree.
 */
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {ConversationIDKey} from '@/constants/chat/ids'
import type {TeamID} from '@/constants/teams/ids'
import type {RetentionPolicy} from '@/constants/teams/retention'
import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'
import type {TeamBuildingParams} from '@/team-building/route-params'

/**
 * A channel is addressed by two ids together, that of its conversation and that of its team. The
 * channel rows pass {conversationIDKey, teamID}.
 */
type OfChannel = OfConversation & OfTeam

export interface TeamsScreens {
  team: OfTeam & {initialTab?: string}
  teamChannel: OfChannel & {selectedTab?: string}
  /**
   * Takes the team's name, where the other team screens take OfTeam.
   */
  teamExternalTeam: {teamname: string}
  teamMember: OfTeam & {username: string}
  teamsRoot: undefined
}

export interface TeamsModals {
  contactRestricted: {
    source?: 'misc' | 'newFolder' | 'teamAddAllFailed' | 'teamAddSomeFailed' | 'walletsRequest'
    usernames: ReadonlyArray<string>
  }
  openTeamWarning: {isOpenTeam: boolean; onConfirm: () => void; teamname: string}
  retentionWarning: {
    entityType: 'adhoc' | 'big team' | 'channel' | 'small team'
    /** Either runs after the warning has closed. */
    onCancel?: () => void
    onConfirm?: () => void
    policy: RetentionPolicy
  }
  /**
   * The emoji tab passes its list's reload as onChange.
   */
  teamAddEmoji: OfChannel & {onChange?: () => void}
  /**
   * When an emoji's own menu opens this, defaultSelected is that emoji. The general "Add alias"
   * button leaves it out.
   */
  teamAddEmojiAlias: {conversationIDKey: ConversationIDKey; defaultSelected?: object; onChange?: () => void}
  /** Without names the user joins the channels alone. */
  teamAddToChannels: OfTeam & {usernames?: ReadonlyArray<string>}
  /**
   * The teamAddToTeam steps get nothing through the route, so the team has to be known before they
   * open. The team menu hands it over by dispatching createStartAddMembersWizard with the teamID.
   */
  teamAddToTeamConfirm: undefined
  teamAddToTeamContacts: undefined
  teamAddToTeamEmail: undefined
  teamAddToTeamFromWhere: undefined
  teamAddToTeamPhone: undefined
  teamCreateChannels: OfTeam
  /** Without a conversation it deletes the channels ticked on the team's page. */
  teamDeleteChannel: OfTeam & {conversationIDKey?: ConversationIDKey}
  teamDeleteTeam: OfTeam
  /**
   * The current name and description are required next to the ids. The channel row meets this by
   * spreading its whole channel info into the parameters.
   */
  teamEditChannel: OfChannel & {afterEdit?: () => void; channelname: string; description: string}
  teamEditTeamDescription: OfTeam
  teamEditTeamInfo: OfTeam
  teamEditWelcomeMessage: OfTeam
  teamInviteByContact: OfTeam
  teamInviteByEmail: OfTeam
  teamInviteHistory: OfTeam
  teamInviteLinkJoin: undefined
  teamInviteLinksGenerate: OfTeam
  teamJoinTeamDialog: {initialTeamname?: string}
  teamNewTeamDialog: {subteamOf?: TeamID}
  teamReallyLeaveTeam: OfTeam
  teamReallyRemoveChannelMember: OfChannel & {members: ReadonlyArray<string>}
  teamReallyRemoveMember: OfTeam & {members: ReadonlyArray<string>}
  teamRename: {teamname: string}
  /**
   * The digits belong to the route names, and 4 follows 2. The names are lookup keys, so they have
   * to be repeated exactly wherever a step is opened.
   */
  teamWizard1TeamPurpose: undefined
  teamWizard2TeamInfo: undefined
  teamWizard4TeamSize: undefined
  teamWizard5Channels: undefined
  teamWizard6Subteams: undefined
  teamWizardSubteamMembers: undefined
  teamsTeamBuilder: TeamBuildingParams
}

export const newRoutes: RouteTable<TeamsScreens> = {
  team: comingScreen,
  teamChannel: comingScreen,
  teamExternalTeam: comingScreen,
  teamMember: comingScreen,
  teamsRoot: comingScreen,
}

/**
 * The modals have a table apart from the screens, each typed by its own interface, so a new route
 * goes into the interface and the table of its kind.
 */
export const newModalRoutes: RouteTable<TeamsModals> = {
  contactRestricted: comingScreen,
  openTeamWarning: comingScreen,
  retentionWarning: comingScreen,
  teamAddEmoji: comingScreen,
  teamAddEmojiAlias: comingScreen,
  teamAddToChannels: comingScreen,
  teamAddToTeamConfirm: comingScreen,
  teamAddToTeamContacts: comingScreen,
  teamAddToTeamEmail: comingScreen,
  teamAddToTeamFromWhere: comingScreen,
  teamAddToTeamPhone: comingScreen,
  teamCreateChannels: comingScreen,
  teamDeleteChannel: comingScreen,
  teamDeleteTeam: comingScreen,
  teamEditChannel: comingScreen,
  teamEditTeamDescription: comingScreen,
  teamEditTeamInfo: comingScreen,
  teamEditWelcomeMessage: comingScreen,
  teamInviteByContact: comingScreen,
  teamInviteByEmail: comingScreen,
  teamInviteHistory: comingScreen,
  teamInviteLinkJoin: comingScreen,
  teamInviteLinksGenerate: comingScreen,
  teamJoinTeamDialog: comingScreen,
  teamNewTeamDialog: comingScreen,
  teamReallyLeaveTeam: comingScreen,
  teamReallyRemoveChannelMember: comingScreen,
  teamReallyRemoveMember: comingScreen,
  teamRename: comingScreen,
  teamWizard1TeamPurpose: comingScreen,
  teamWizard2TeamInfo: comingScreen,
  teamWizard4TeamSize: comingScreen,
  teamWizard5Channels: comingScreen,
  teamWizard6Subteams: comingScreen,
  teamWizardSubteamMembers: comingScreen,
  teamsTeamBuilder: comingScreen,
}
