import type {ConversationCommandGroups} from '@/constants/protocol/calls/chat-records'
import {ConversationStatus, SnippetDecoration} from '@/constants/protocol/chat1/enums'
import {makeRetentionPolicy, type RetentionPolicy} from '@/constants/teams/retention'
import type {TeamRoleType} from '@/constants/teams/roles'
import {emptySet} from '../empty'
import {type ConversationIDKey, type MessageID, noConversationIDKey} from '../ids'
import type {Message} from '../records/message'

export type NotificationsType = 'onAnyActivity' | 'onWhenAtMentioned' | 'never'
export type MembershipType = 'active' | 'youAreReset' | 'youArePreviewing' | 'notMember'
/** Not a team, a team with one conversation, a team with channels. */
export type TeamType = 'adhoc' | 'small' | 'big'

type Commands = ConversationCommandGroups | {typ?: undefined}

/** What the inbox knows of a conversation. */
export interface ConversationMeta {
  /** By the bot's username. */
  botAliases: Record<string, string>
  botCommands: Commands
  /** The user's role is below `minWriterRole`. */
  cannotWrite: boolean
  channelname: string
  /** The built-in ones that apply here. */
  commands: Commands
  conversationIDKey: ConversationIDKey
  description: string
  descriptionDecorated: string
  draft: string
  inboxLocalVersion: number
  inboxVersion: number
  isEmpty: boolean
  isMuted: boolean
  maxMsgID: MessageID
  maxVisibleMsgID: MessageID
  membershipType: MembershipType
  minWriterRole: TeamRoleType
  notificationsDesktop: NotificationsType
  /** As the service has it: true when mentions of the whole channel notify. */
  notificationsGlobalIgnoreMentions: boolean
  notificationsMobile: NotificationsType
  /** The last load of the thread lacked messages because there was no network. */
  offline: boolean
  pinnedMsg?: {message: Message; pinnerUsername: string}
  readMsgID: MessageID
  /** Who can make the conversation readable again. */
  rekeyers: Set<string>
  resetParticipants: Set<string>
  retentionPolicy: RetentionPolicy
  snippet?: string
  snippetDecorated?: string
  snippetDecoration: SnippetDecoration
  status: ConversationStatus
  supersededBy: ConversationIDKey
  supersedes: ConversationIDKey
  /** The id of its folder, which for a team is the team's. */
  teamID: string
  teamname: string
  teamRetentionPolicy: RetentionPolicy
  teamType: TeamType
  timestamp: number
  tlfname: string
  /** Not yet verified, verification asked for, verified, verification failed. */
  trustedState: 'untrusted' | 'requesting' | 'trusted' | 'error'
  /** Whose account reset closed this conversation. */
  wasFinalizedBy: string
}

const defaultPolicy = makeRetentionPolicy()

export const makeConversationMeta = (): ConversationMeta => ({
  botAliases: {},
  botCommands: {},
  cannotWrite: false,
  channelname: '',
  commands: {},
  conversationIDKey: noConversationIDKey,
  description: '',
  descriptionDecorated: '',
  draft: '',
  inboxLocalVersion: -1,
  inboxVersion: -1,
  isEmpty: false,
  isMuted: false,
  maxMsgID: -1,
  maxVisibleMsgID: -1,
  membershipType: 'active',
  minWriterRole: 'reader',
  notificationsDesktop: 'never',
  notificationsGlobalIgnoreMentions: false,
  notificationsMobile: 'never',
  offline: false,
  readMsgID: -1,
  rekeyers: emptySet,
  resetParticipants: emptySet,
  retentionPolicy: defaultPolicy,
  snippet: '',
  snippetDecorated: '',
  snippetDecoration: SnippetDecoration.none,
  status: ConversationStatus.unfiled,
  supersededBy: noConversationIDKey,
  supersedes: noConversationIDKey,
  teamID: '',
  teamname: '',
  teamRetentionPolicy: defaultPolicy,
  teamType: 'adhoc',
  timestamp: 0,
  tlfname: '',
  trustedState: 'untrusted',
  wasFinalizedBy: '',
})
