/*
 * Creates the actions for a conversation as a whole: opening or making one, who belongs to it, and
 * its settings. Most payloads extend `OfConversation` with what the step needs. Previewing makes
 * even that key optional, since a conversation can also be named by its team and channel or by its
 * participants. Several settings have two actions, one with the chosen value for a single
 * conversation and one with complete metas or settings records.
 */
import type {MessageID} from '@/constants/chat/ids'
import type {ConversationMeta, NotificationsType} from '@/constants/chat/metas/meta'
import type {ChatState} from '@/constants/chat/state'
import type {ConversationNotificationInfo} from '@/constants/protocol/calls/chat-records'
import type {TeamID} from '@/constants/teams/ids'
import type {RetentionPolicy} from '@/constants/teams/retention'
import type {TeamRoleType} from '@/constants/teams/roles'
import {action} from '@/util/action'
import type {OfConversation} from './of-conversation'

// Finding and making them
/** Opens the conversation itself, the team's (or one of its channels), or the one with these people. */
export const createPreviewConversation = action('chat2:previewConversation').with<
  Partial<OfConversation> & {
    channelname?: string
    highlightMessageID?: MessageID
    /** Usernames or assertions. */
    participants?: ReadonlyArray<string>
    /**
     * A closed list: a new place that opens conversations has to be added here before it compiles.
     */
    reason:
      | 'appLink'
      | 'channelHeader'
      | 'convertAdHoc'
      | 'files'
      | 'forward'
      | 'fromAReset'
      | 'journeyCardPopular'
      | 'manageView'
      | 'memberView'
      | 'messageLink'
      | 'newChannel'
      | 'resetChatWithoutThem'
      | 'search'
      | 'teamHeader'
      | 'teamInvite'
      | 'teamMember'
      | 'teamMention'
      | 'teamRow'
      | 'tracker'
    teamname?: string
  }
>()
/**
 * Unlike a preview, this needs participants and accepts neither a conversation key nor a team.
 */
export const createCreateConversation = action('chat2:createConversation').with<{
  highlightMessageID?: MessageID
  /** Usernames or assertions. */
  participants: ReadonlyArray<string>
}>()
/**
 * The payload is the state's error type without its empty case, so this action can report an error
 * but not clear one.
 */
export const createConversationErrored =
  action('chat2:conversationErrored').with<NonNullable<ChatState['createConversationError']>>()
/**
 * Asks with a team's id alone; the action below pairs that id with the key of a conversation.
 */
export const createFindGeneralConvIDFromTeamID = action('chat2:findGeneralConvIDFromTeamID').with<{
  teamID: TeamID
}>()
export const createSetGeneralConvFromTeamID = action('chat2:setGeneralConvFromTeamID').with<
  OfConversation & {teamID: TeamID}
>()

// Who is in them
export const createJoinConversation = action('chat2:joinConversation').with<OfConversation>()
/**
 * The flag is phrased as an exception, so leaving it out means the inbox may be shown afterwards.
 */
export const createLeaveConversation = action('chat2:leaveConversation').with<
  OfConversation & {dontNavigateToInbox?: boolean}
>()
export const createAddUsersToChannel = action('chat2:addUsersToChannel').with<
  OfConversation & {usernames: ReadonlyArray<string>}
>()
export const createAddUserToChannel = action('chat2:addUserToChannel').with<
  OfConversation & {username: string}
>()
export const createResetChatWithoutThem = action('chat2:resetChatWithoutThem').with<OfConversation>()
/** Lets somebody whose account was reset back in. */
export const createResetLetThemIn = action('chat2:resetLetThemIn').with<OfConversation & {username: string}>()
export const createOpenFolder = action('chat2:openFolder').with<OfConversation>()

// Their settings
export const createMuteConversation = action('chat2:muteConversation').with<
  OfConversation & {muted: boolean}
>()
export const createHideConversation = action('chat2:hideConversation').with<OfConversation>()
export const createUnhideConversation = action('chat2:unhideConversation').with<OfConversation>()
export const createBlockConversation = action('chat2:blockConversation').with<
  OfConversation & {reportUser: boolean}
>()
/**
 * All three values are required, so a caller that changes one must pass the current values of the
 * other two along with it.
 */
export const createUpdateNotificationSettings = action('chat2:updateNotificationSettings').with<
  OfConversation & {
    notificationsDesktop: NotificationsType
    notificationsGlobalIgnoreMentions: boolean
    notificationsMobile: NotificationsType
  }
>()
export const createNotificationSettingsUpdated = action('chat2:notificationSettingsUpdated').with<
  OfConversation & {settings: ConversationNotificationInfo}
>()
export const createSetConvRetentionPolicy = action('chat2:setConvRetentionPolicy').with<
  OfConversation & {policy: RetentionPolicy}
>()
/**
 * Carries the complete meta and not a bare policy, so the conversation is identified by the meta
 * itself. The team's variant below takes a list, as one policy can touch many conversations.
 */
export const createUpdateConvRetentionPolicy = action('chat2:updateConvRetentionPolicy').with<{
  meta: ConversationMeta
}>()
export const createUpdateTeamRetentionPolicy = action('chat2:updateTeamRetentionPolicy').with<{
  metas: ReadonlyArray<ConversationMeta>
}>()
export const createSetMinWriterRole = action('chat2:setMinWriterRole').with<
  OfConversation & {role: TeamRoleType}
>()
/**
 * Adds `cannotWrite` to the role, which the action above does without: whoever dispatches this
 * must already know whether the user falls below the role.
 */
export const createSaveMinWriterRole = action('chat2:saveMinWriterRole').with<
  OfConversation & {cannotWrite: boolean; role: TeamRoleType}
>()
/** Seconds until new messages explode; 0 is never. */
export const createSetConvExplodingMode = action('chat2:setConvExplodingMode').with<
  OfConversation & {
    /**
     * An hour is 3600, and 0 turns the mode off.
     */
    seconds: number
    /** The user has chosen without having seen what stands in the input. */
    unseenText?: boolean
  }
>()
/** All modes that are set. */
export const createUpdateConvExplodingModes = action('chat2:updateConvExplodingModes').with<{
  /**
   * Because the list is complete, a conversation missing from it has no mode set; a partial list
   * would read as modes having been removed.
   */
  modes: ReadonlyArray<OfConversation & {seconds: number}>
}>()
export const createDismissBlockButtons = action('chat2:dismissBlockButtons').with<{teamID: TeamID}>()
/**
 * Keyed by team and not by conversation, like the dismissal above. `show` is required, so the same
 * action can both show and hide the buttons.
 */
export const createUpdateBlockButtons = action('chat2:updateBlockButtons').with<{
  /** Who added the user. */
  adder?: string
  show: boolean
  teamID: TeamID
}>()
export const createDismissBottomBanner = action('chat2:dismissBottomBanner').with<OfConversation>()
