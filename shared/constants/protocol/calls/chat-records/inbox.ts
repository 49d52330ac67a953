import type {ConversationIDKey, MessageID} from '@/constants/chat/ids'
import type {
  ConversationMemberStatus,
  ConversationMembersType,
  ConversationStatus,
  SnippetDecoration,
  TeamType,
  TopicType,
  UIInboxBigTeamRowTyp,
} from '../../chat1'
import type {TeamRole, TLFVisibility} from '../../zarnith1'
import type {ConversationCommandGroups} from './commands'
import type {List} from './list'
import type {UIMessage} from './messages'
import type {RetentionPolicy} from './retention'

interface InboxItem {
  commands: ConversationCommandGroups
  convID: ConversationIDKey
  convRetention?: RetentionPolicy | null
  draft?: string | null
  finalizeInfo?: ConversationFinalizeInfo | null
  localVersion: number
  maxMsgID: MessageID
  maxVisibleMsgID: MessageID
  memberStatus: ConversationMemberStatus
  membersType: ConversationMembersType
  name: string
  notifications?: ConversationNotificationInfo | null
  readMsgID: MessageID
  status: ConversationStatus
  supersededBy?: List<ConversationMetadata>
  supersedes?: List<ConversationMetadata>
  teamRetention?: RetentionPolicy | null
  teamType: TeamType
  /** Milliseconds since the epoch. */
  time: number
  tlfID: string
  version: number
  visibility: TLFVisibility
}

/** A conversation that the service has read and verified. */
export interface InboxUIItem extends InboxItem {
  botAliases: Record<string, string>
  botCommands: ConversationCommandGroups
  channel: string
  convSettings?: {minWriterRoleInfo?: ConversationMinWriterRoleInfo | null} | null
  headline: string
  headlineDecorated: string
  isEmpty: boolean
  participants?: List<UIParticipant>
  pinnedMsg?: {message: UIMessage; pinnerUsername: string} | null
  resetParticipants?: List<string>
  snippet: string
  snippetDecorated: string
  snippetDecoration: SnippetDecoration
}

/** A conversation that the service has yet to verify; what it remembers of the texts is `localMetadata`. */
export interface UnverifiedInboxUIItem extends InboxItem {
  localMetadata?: {
    channelName: string
    headline?: string
    headlineDecorated?: string
    resetParticipants?: List<string>
    snippet: string
    snippetDecoration: SnippetDecoration
  } | null
}

export interface UnverifiedInboxUIItems {
  items?: List<UnverifiedInboxUIItem>
}

export interface ConversationMinWriterRoleInfo {
  cannotWrite: boolean
  role: TeamRole
}

export interface ConversationFinalizeInfo {
  resetUser: string
}

/** Another conversation that took over from this one, or that this one took over from. */
export interface ConversationMetadata {
  /** Base64 in an item that came as JSON. */
  conversationID: Uint8Array | string
  finalizeInfo?: ConversationFinalizeInfo | null
  idTriple: {topicType: TopicType}
}

export interface ConversationNotificationInfo {
  channelWide: boolean
  /** By the number of a device type, then by the number of a notification kind. */
  settings?: Record<string, Record<string, boolean> | null> | null
}

export interface UIParticipant {
  assertion: string
  contactName?: string | null
  fullName?: string | null
  inConvName: boolean
}

/** Which conversations the inbox lists, in order. */
export interface UIInboxLayout {
  bigTeams?: List<UIInboxBigTeamRow>
  reselectInfo?: {newConvID?: ConversationIDKey | null; oldConvID: ConversationIDKey} | null
  smallTeams?: List<UIInboxSmallTeamRow>
  totalSmallTeams: number
  widgetList?: List<UIInboxSmallTeamRow>
}

export interface UIInboxSmallTeamRow {
  convID: ConversationIDKey
  draft?: string | null
  isMuted: boolean
  isTeam: boolean
  name: string
  snippet?: string | null
  snippetDecoration: SnippetDecoration
  time: number
}

export type UIInboxBigTeamRow =
  | {state: typeof UIInboxBigTeamRowTyp.label; label: {id: string; name: string}}
  | {state: typeof UIInboxBigTeamRowTyp.channel; channel: UIInboxBigTeamChannelRow}

export interface UIInboxBigTeamChannelRow {
  channelname: string
  convID: ConversationIDKey
  draft?: string | null
  isMuted: boolean
  teamname: string
}
