import type {ConversationIDKey} from '@/constants/chat/ids'
import type {ConversationMeta} from '@/constants/chat/metas/meta'
import type {ParticipantInfo} from '@/constants/chat/participants'
import type {ChatState, StaticConfig} from '@/constants/chat/state'
import type {ConversationErrorLocal} from '@/constants/protocol/calls/chat-inbox'
import type {BadgeState} from '@/constants/protocol/calls/notifications'
import {action} from '@/util/action'
import type {OfConversation} from './of-conversation'

interface OfConversations {
  conversationIDKeys: ReadonlyArray<ConversationIDKey>
}

export const createStaticConfigLoaded = action('chat2:staticConfigLoaded').with<{
  staticConfig: StaticConfig
}>()
export const createInboxRefresh = action('chat2:inboxRefresh').with<{
  reason:
    | 'bootstrap'
    | 'componentNeverLoaded'
    | 'inboxSyncedClear'
    | 'inboxSyncedUnknown'
    | 'maybeKickedFromTeam'
}>()

// What the inbox knows of the conversations
/** These rows came into view. */
export const createMetaNeedsUpdating = action('chat2:metaNeedsUpdating').with<
  OfConversations & {reason: 'untrusted inbox visible'}
>()
export const createMetaHandleQueue = action('chat2:metaHandleQueue')
export const createMetaRequestTrusted = action('chat2:metaRequestTrusted').with<
  OfConversations & {
    /** Also those that are trusted already, or asked for. */
    force?: boolean
    reason:
      | 'ensureChannelMeta'
      | 'ensureSelectedMeta'
      | 'ensureWidgetMetas'
      | 'expunge'
      | 'inboxSearchResults'
      | 'inboxSynced'
      | 'membersUpdate'
      | 'refreshPreviousSelected'
      | 'roleChanged'
      | 'scroll'
      | 'setConvRetention'
      | 'subTeamRename'
      | 'threadStale'
      | 'tlfFinalize'
  }
>()
export const createMetaRequestingTrusted = action('chat2:metaRequestingTrusted').with<OfConversations>()
export const createMetasReceived = action('chat2:metasReceived').with<{
  metas: ReadonlyArray<ConversationMeta>
  removals?: ReadonlyArray<ConversationIDKey>
  /** The whole inbox has come. */
  initialTrustedLoad?: boolean
}>()
export const createMetaReceivedError = action('chat2:metaReceivedError').with<
  OfConversation & {
    /** Without one the conversation is gone. */
    error: ConversationErrorLocal | null
    /** The current user. */
    username: string
  }
>()
export const createMetaDelete = action('chat2:metaDelete').with<OfConversation>()
export const createClearMetas = action('chat2:clearMetas')
export const createSetParticipants = action('chat2:setParticipants').with<{
  participants: ReadonlyArray<OfConversation & {participants: ParticipantInfo}>
}>()

// What the inbox shows
export const createBadgesUpdated = action('chat2:badgesUpdated').with<{
  bigTeamBadgeCount: number
  conversations: NonNullable<BadgeState['conversations']>
  smallTeamBadgeCount: number
}>()
export const createSetInboxNumSmallRows = action('chat2:setInboxNumSmallRows').with<{
  /** It comes from the settings. */
  ignoreWrite?: boolean
  rows: number
}>()
export const createToggleSmallTeamsExpanded = action('chat2:toggleSmallTeamsExpanded')

// Where the user goes
/** The thread on view, or none when it was left. */
export const createSelectedConversation = action('chat2:selectedConversation').with<OfConversation>()
/** The thread that was left. */
export const createDeselectedConversation = action('chat2:deselectedConversation').with<OfConversation>()
export const createNavigateToThread = action('chat2:navigateToThread').with<
  OfConversation & {
    highlightMessageID?: number
    /** The message that came with a push notification, for the service to read. */
    pushBody?: string
    reason:
      | 'addedToChannel'
      | 'createdMessagePrivately'
      | 'extension'
      | 'files'
      | 'findNewestConversation'
      | 'findNewestConversationFromLayout'
      | 'inboxBig'
      | 'inboxSearch'
      | 'inboxSmall'
      | 'jumpFromReset'
      | 'jumpToReset'
      | 'justCreated'
      | 'misc'
      | 'navChanged'
      | 'previewResolved'
      | 'push'
  }
>()
export const createNavigateToInbox = action('chat2:navigateToInbox')
export const createTabSelected = action('chat2:tabSelected')
export const createOpenChatFromWidget = action('chat2:openChatFromWidget').withOptional<OfConversation>()
export const createShowInfoPanel = action('chat2:showInfoPanel').with<
  Partial<OfConversation> & {show: boolean; tab?: ChatState['infoPanelSelectedTab']}
>()
/** What has the keyboard; null is the conversation's input. */
export const createChangeFocus = action('chat2:changeFocus').with<{nextFocus: string | null}>()
