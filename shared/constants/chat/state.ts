import type {Recording} from '@/constants/actions/chat/attachments'
import type {
  ConversationCommand,
  Coordinate,
  Emoji,
  EmojiGroup,
  FeaturedBot,
  GiphySearchResults,
  TeamBotSettings,
  UIChatThreadStatus,
  UICoinFlipStatus,
  UICommandMarkdown,
  UICommandStatus,
  UIInboxLayout,
  UIMaybeMentionInfo,
} from '@/constants/protocol/calls/chat-records'
import type {
  ConversationBuiltinCommandTyp,
  GalleryItemTyp,
  UIBotCommandsUpdateStatusTyp,
} from '@/constants/protocol/chat1/enums'
import {makeSubState, type TeamBuildingSubState} from '@/constants/team-building'
import type {TeamID} from '@/constants/teams/ids'
import type {TeamRoleType} from '@/constants/teams/roles'
import type {PaymentID} from '@/constants/wallets/ids'
import {BigMap} from '@/util/big-map'
import type {HiddenString} from '@/util/hidden-string'
import type {ConversationIDKey, MessageID, Ordinal, OutboxID} from './ids'
import type {ConversationMeta} from './metas/meta'
import type {ParticipantInfo} from './participants'
import {defaultUserReacjis, type UserReacjis} from './reacjis'
import type {Message, MessageType} from './records/message'
import type {ChatPaymentInfo, ChatRequestInfo} from './records/payments'
import type {MessageJourneycard} from './records/stand-ins'
import type {InboxSearchInfo, ThreadSearchInfo} from './search'

/** The service's words on a command, or ours on a wish that has failed: another try of that takes them back. */
export interface CommandStatus extends UICommandStatus {
  wish?: string
}

/** The media, links or documents of a conversation, newest first. */
export interface AttachmentViewInfo {
  /** There is nothing older. */
  last: boolean
  messages: Message[]
  status: 'loading' | 'success' | 'error'
}

export const makeAttachmentViewInfo = (): AttachmentViewInfo => ({
  last: false,
  messages: [],
  status: 'loading',
})

export interface MessageCenterOrdinal {
  highlightMode: 'none' | 'flash' | 'always'
  ordinal: Ordinal
}

export interface BotPublicCommands {
  /** Their names. */
  commands: string[]
  loadError: boolean
}

/** What the service tells once for the whole run. */
export interface StaticConfig {
  builtinCommands: Record<ConversationBuiltinCommandTyp, ConversationCommand[]>
  deletableByDeleteHistory: Set<MessageType>
}

type ByConversation<Value> = Map<ConversationIDKey, Value>

export interface ChatState {
  /** Details of payments and requests that came after their message. */
  accountsInfoMap: ByConversation<Map<MessageID, ChatPaymentInfo | ChatRequestInfo>>
  attachmentViewMap: ByConversation<Map<GalleryItemTyp, AttachmentViewInfo>>
  badgeMap: ByConversation<number>
  bigTeamBadgeCount: number
  /** Teams that offer to block whoever added the user. */
  blockButtonsMap: Map<TeamID, {adder: string}>
  botCommandsUpdateStatusMap: ByConversation<UIBotCommandsUpdateStatusTyp>
  botPublicCommands: Map<string, BotPublicCommands>
  /** By the query's text; nothing while the search runs. A half that has failed is left out. */
  botSearchResults: Map<string, {bots?: FeaturedBot[]; users?: string[]} | undefined>
  botSettings: ByConversation<Map<string, TeamBotSettings>>
  botTeamRoleInConvMap: ByConversation<Map<string, TeamRoleType | null>>
  commandMarkdownMap: ByConversation<UICommandMarkdown>
  commandStatusMap: ByConversation<CommandStatus>
  /** The loaded messages reach the newest one. */
  containsLatestMessageMap: ByConversation<boolean>
  createConversationError: {
    allowedUsers: string[]
    code: number
    disallowedUsers: string[]
    message: string
  } | null
  dismissedInviteBannersMap: ByConversation<boolean>
  draftMap: ByConversation<string>
  editingMap: ByConversation<Ordinal>
  /** Seconds, held while the input has text. */
  explodingModeLocks: ByConversation<number>
  explodingModes: ByConversation<number>
  /** The conversation whose status shows in the inbox, too, or in the conversation on view. */
  failedElsewhere?: ConversationIDKey
  featuredBotsLoaded: boolean
  featuredBotsMap: Map<string, FeaturedBot>
  featuredBotsPage: number
  /** By the game's id. */
  flipStatusMap: Map<string, UICoinFlipStatus>
  /** What has the keyboard; nothing means the conversation's input. */
  focus: string | null
  giphyResultMap: ByConversation<GiphySearchResults | undefined>
  giphyWindowMap: ByConversation<boolean>
  hasZzzJourneycard: ByConversation<MessageJourneycard>
  inboxHasLoaded: boolean
  inboxLayout: UIInboxLayout | null
  inboxNumSmallRows: number
  /** There while the inbox search is open. */
  inboxSearch?: InboxSearchInfo
  infoPanelSelectedTab?: 'settings' | 'members' | 'attachments' | 'bots'
  infoPanelShowing: boolean
  lastCoord?: Coordinate
  markedAsUnreadMap: ByConversation<boolean>
  /** By the name, as `getTeamMentionName` writes it. */
  maybeMentionMap: Map<string, UIMaybeMentionInfo>
  messageCenterOrdinals: ByConversation<MessageCenterOrdinal>
  messageMap: ByConversation<BigMap<Ordinal, Message>>
  /** What the thread shows, in order. */
  messageOrdinals: ByConversation<Ordinal[]>
  /** How to draw each message that is no text. */
  messageTypeMap: ByConversation<BigMap<Ordinal, string>>
  metaMap: BigMap<ConversationIDKey, ConversationMeta>
  moreToLoadMap: ByConversation<boolean>
  mutedMap: ByConversation<boolean>
  mutualTeamMap: ByConversation<TeamID[]>
  /** The first unread message. */
  orangeLineMap: ByConversation<MessageID>
  participantMap: BigMap<ConversationIDKey, ParticipantInfo>
  paymentConfirmInfo?: {error?: {code: number; desc: string}; summary?: object}
  paymentStatusMap: Map<PaymentID, ChatPaymentInfo>
  pendingOutboxToOrdinal: ByConversation<Map<OutboxID, Ordinal>>
  /** Voice messages that wait to be sent, in the order recorded. */
  recordingMap: ByConversation<ReadonlyArray<Recording>>
  replyToMap: ByConversation<Ordinal>
  shouldDeleteZzzJourneycard: ByConversation<MessageJourneycard>
  smallTeamBadgeCount: number
  smallTeamsExpanded: boolean
  staticConfig?: StaticConfig
  teamBuilding: TeamBuildingSubState
  teamIDToGeneralConvID: Map<TeamID, ConversationIDKey>
  threadLoadStatus: ByConversation<UIChatThreadStatus>
  threadSearchInfoMap: ByConversation<ThreadSearchInfo>
  threadSearchQueryMap: ByConversation<HiddenString>
  trustedInboxHasLoaded: boolean
  typingMap: ByConversation<Set<string>>
  /** Domains that the user has yet to allow link previews for. */
  unfurlPromptMap: ByConversation<Map<MessageID, Set<string>>>
  unreadMap: ByConversation<number>
  /** What edits would have said that have failed, or are on their way to the service. */
  unsavedEditMap: ByConversation<Map<Ordinal, HiddenString>>
  /** What the input box is to take. */
  unsentTextMap: ByConversation<HiddenString>
  userEmojis?: EmojiGroup[]
  userEmojisForAutocomplete?: Emoji[]
  userReacjis: UserReacjis
}

export const makeState = (): ChatState => ({
  accountsInfoMap: new Map(),
  attachmentViewMap: new Map(),
  badgeMap: new Map(),
  bigTeamBadgeCount: 0,
  blockButtonsMap: new Map(),
  botCommandsUpdateStatusMap: new Map(),
  botPublicCommands: new Map(),
  botSearchResults: new Map(),
  botSettings: new Map(),
  botTeamRoleInConvMap: new Map(),
  commandMarkdownMap: new Map(),
  commandStatusMap: new Map(),
  containsLatestMessageMap: new Map(),
  createConversationError: null,
  dismissedInviteBannersMap: new Map(),
  draftMap: new Map(),
  editingMap: new Map(),
  explodingModeLocks: new Map(),
  explodingModes: new Map(),
  failedElsewhere: undefined,
  featuredBotsLoaded: false,
  featuredBotsMap: new Map(),
  featuredBotsPage: -1,
  flipStatusMap: new Map(),
  focus: null,
  giphyResultMap: new Map(),
  giphyWindowMap: new Map(),
  hasZzzJourneycard: new Map(),
  inboxHasLoaded: false,
  inboxLayout: null,
  inboxNumSmallRows: 5,
  inboxSearch: undefined,
  infoPanelSelectedTab: undefined,
  infoPanelShowing: false,
  lastCoord: undefined,
  markedAsUnreadMap: new Map(),
  maybeMentionMap: new Map(),
  messageCenterOrdinals: new Map(),
  messageMap: new Map(),
  messageOrdinals: new Map(),
  messageTypeMap: new Map(),
  metaMap: new BigMap(),
  moreToLoadMap: new Map(),
  mutedMap: new Map(),
  mutualTeamMap: new Map(),
  orangeLineMap: new Map(),
  participantMap: new BigMap(),
  paymentConfirmInfo: undefined,
  paymentStatusMap: new Map(),
  pendingOutboxToOrdinal: new Map(),
  recordingMap: new Map(),
  replyToMap: new Map(),
  shouldDeleteZzzJourneycard: new Map(),
  smallTeamBadgeCount: 0,
  smallTeamsExpanded: false,
  staticConfig: undefined,
  teamBuilding: makeSubState(),
  teamIDToGeneralConvID: new Map(),
  threadLoadStatus: new Map(),
  threadSearchInfoMap: new Map(),
  threadSearchQueryMap: new Map(),
  trustedInboxHasLoaded: false,
  typingMap: new Map(),
  unfurlPromptMap: new Map(),
  unreadMap: new Map(),
  unsavedEditMap: new Map(),
  unsentTextMap: new Map(),
  userEmojis: undefined,
  userEmojisForAutocomplete: undefined,
  userReacjis: defaultUserReacjis,
})
