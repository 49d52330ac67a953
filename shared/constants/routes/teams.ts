/*
 * Declares the routes of the teams feature: screens within the tabs, and modals above them. The
 * modals come in four groups, each exported by itself, and `TeamsModals` joins them for the
 * app-wide route map. Many routes take their team from `OfTeam`, or team and conversation from
 * `OfChannel`, and add fields of their own. Some modals also take callbacks, through which they
 * answer whoever opened them.
 */
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import type {OfTeam} from '@/constants/actions/teams/of-team'
import type {ConversationIDKey} from '@/constants/chat/ids'
import type {Emoji} from '@/constants/protocol/calls/chat-records'
import type {TeamID} from '@/constants/teams/ids'
import type {RetentionPolicy} from '@/constants/teams/retention'
import type {TeamPageTab} from '@/constants/teams/tabs'
import type {TeamBuildingParams} from './team-building'

/**
 * An intersection, so a route built on it needs the conversation's fields and the team's together.
 */
type OfChannel = OfConversation & OfTeam

export interface TeamsScreens {
  team: OfTeam & {initialTab?: TeamPageTab}
  teamChannel: OfChannel & {selectedTab?: string}
  /**
   * Goes by the team's name, where `team` and `teamMember` go by `OfTeam`.
   */
  teamExternalTeam: {teamname: string}
  teamMember: OfTeam & {username: string}
  teamsRoot: undefined
}

/** Joining, leaving, editing and deleting a team. */
export interface TeamDialogModals {
  /**
   * `onConfirm` is required here, while `retentionWarning` can do without either callback. A
   * function can't be serialized, so a route that carries one can't be fully restored from saved
   * navigation state.
   */
  openTeamWarning: {isOpenTeam: boolean; onConfirm: () => void; teamname: string}
  retentionWarning: {
    entityType: 'adhoc' | 'big team' | 'channel' | 'small team'
    /** Either runs after the warning has closed. */
    onCancel?: () => void
    onConfirm?: () => void
    policy: RetentionPolicy
  }
  teamDeleteTeam: OfTeam
  teamEditTeamDescription: OfTeam
  teamEditTeamInfo: OfTeam
  teamEditWelcomeMessage: OfTeam
  teamInviteLinkJoin: undefined
  teamJoinTeamDialog: {initialTeamname?: string}
  teamReallyLeaveTeam: OfTeam
  teamReallyRemoveMember: OfTeam & {members: ReadonlyArray<string>}
  teamRename: {teamname: string}
}

/** Making a team. */
export interface NewTeamModals {
  teamNewTeamDialog: {subteamOf?: TeamID}
  /**
   * None of the wizard's steps takes parameters, so what the user has entered so far can't travel
   * in the route.
   */
  teamWizard1TeamPurpose: undefined
  teamWizard2TeamInfo: undefined
  teamWizard4TeamSize: undefined
  teamWizard5Channels: undefined
  teamWizard6Subteams: undefined
  teamWizardSubteamMembers: undefined
}

/** Adding and inviting people. */
export interface AddingPeopleModals {
  contactRestricted: {
    source?: 'misc' | 'newFolder' | 'teamAddAllFailed' | 'teamAddSomeFailed' | 'walletsRequest'
    usernames: ReadonlyArray<string>
  }
  teamAddToTeamConfirm: undefined
  teamAddToTeamContacts: undefined
  teamAddToTeamEmail: undefined
  teamAddToTeamFromWhere: undefined
  teamAddToTeamPhone: undefined
  teamInviteByContact: OfTeam
  teamInviteByEmail: OfTeam
  teamInviteHistory: OfTeam
  teamInviteLinksGenerate: OfTeam
  teamsTeamBuilder: TeamBuildingParams
}

/** A team’s channels and emoji. */
export interface TeamChannelModals {
  teamAddEmoji: OfChannel & {onChange?: () => void}
  /**
   * Needs the conversation alone, unlike `teamAddEmoji`, which must be given the team as well.
   */
  teamAddEmojiAlias: {conversationIDKey: ConversationIDKey; defaultSelected?: Emoji; onChange?: () => void}
  /** Without names the user joins the channels alone. */
  teamAddToChannels: OfTeam & {usernames?: ReadonlyArray<string>}
  teamCreateChannels: OfTeam
  /** Without a conversation it deletes the channels ticked on the team's page. */
  teamDeleteChannel: OfTeam & {conversationIDKey?: ConversationIDKey}
  /**
   * Both texts are required, so a channel without a description has to pass an empty string.
   */
  teamEditChannel: OfChannel & {afterEdit?: () => void; channelname: string; description: string}
  teamReallyRemoveChannelMember: OfChannel & {members: ReadonlyArray<string>}
}

export interface TeamsModals extends TeamDialogModals, NewTeamModals, AddingPeopleModals, TeamChannelModals {}
