import {hiddenStatuses} from '@/constants/chat/hidden-statuses'
import {
  type ConversationIDKey,
  conversationIDToKey,
  type MessageID,
  type Ordinal,
  type OutboxID,
} from '@/constants/chat/ids'
import type {UnfurlSettings} from '@/constants/protocol/calls/chat-posts'
import type {
  ConversationNotificationInfo,
  Coordinate,
  MessageBody,
  OutboxStateError,
  RetentionPolicy,
  UIMaybeMentionInfo,
  UIMessageUnfurlInfo,
} from '@/constants/protocol/calls/chat-records'
import {
  ConversationStatus,
  type JourneycardType,
  MessageType,
  type UICoinFlipPhase,
} from '@/constants/protocol/chat1/enums'
import type {PaymentStatus, RequestStatus} from '@/constants/protocol/stellar1/enums'
import type {TeamRole} from '@/constants/protocol/zarnith1/enums'
import {refusal} from '../error'
import type {Member, Team, TeamEmoji} from '../teams/state'
import {ensure, type World} from '../world'

export interface File {
  content: Uint8Array
  /** The picture that stands for a video. */
  poster?: File
  type: string
}

export interface Flip {
  gameID: string
  phase: UICoinFlipPhase
  players: string[]
}

interface Money {
  amount: number
  /** "XLM", or the code of a currency. */
  unit: string
}

export interface Payment extends Money {
  id: string
  note: string
  status: PaymentStatus
  to: string
}

/** A message that waits for its sender's position, or follows it. */
export interface Sharing {
  conversation: Conversation
  message: Message
  /** 0 when one position is enough. */
  until: number
}

export interface Message {
  id: MessageID
  sender: string
  time: number
  body: MessageBody
  /** What an attachment is about. */
  file?: File
  outboxID?: OutboxID
  /** Of the device that it came from. */
  deviceRevokedAt?: number
  isDeleted?: boolean
  /** Only the servers have it, until its thread is first loaded. */
  isRemote?: boolean
  isEdited?: boolean
  explodes?: {at: number; by?: string}
  /** By emoji, then by user: when. */
  reactions?: Map<string, Map<string, number>>
  /** What happened, for a system message that has no words of its own. */
  notice?: string
  /** For a pin: the pinned message. */
  pins?: MessageID
  replyTo?: MessageID
  /** Their pictures' addresses are paths on the service's own web server. */
  unfurls?: UIMessageUnfurlInfo[]
  flip?: Flip
  payment?: Payment
  request?: Money & {status: RequestStatus}
}

/** What a conversation is to one of its members. */
export interface View {
  /** The last message that the member has read. */
  read: MessageID
  draft: string
  status: ConversationStatus
  /** Muted or not, also while it is hidden. */
  shownAs: ConversationStatus
  notifications?: ConversationNotificationInfo
  /** The hints that the member hasn't dismissed, and the message that each stands behind. */
  cards?: Map<JourneycardType, MessageID>
  collapsed?: Set<MessageID>
  /** The pin that the member doesn't want to see. */
  ignoredPin?: MessageID
  /** The part of the thread that the client has been given; further pages join it at either end. */
  window?: {from: MessageID; to: MessageID}
}

export interface Conversation {
  id: ConversationIDKey
  /** The team whose channel it is. */
  team?: Team
  /** Of its folder: the team's id, or that of the people who share it. */
  tlfID: string
  channel: string
  headline: string
  created: number
  /** Until somebody writes, only they see it in their inbox. */
  openedBy?: string
  /** Who takes part, bots included. */
  members: Set<string>
  /** The bots of a conversation that belongs to no team. */
  bots: Map<string, Member>
  /** The same of its emoji. */
  emoji: Map<string, TeamEmoji>
  /** Message n is at n − 1: edits, deletions and reactions are messages, too. */
  messages: Message[]
  /** How many there were before anybody here did anything; everybody has read those. */
  seeded: number
  views: Map<string, View>
  minWriterRole?: TeamRole
  retention?: RetentionPolicy
  pin?: {id: MessageID; by: string}
  /** The members who have reset their accounts, and wait to be let in again. */
  reset?: Set<string>
  /** Somebody's reset has ended it. */
  closed?: {by: string; successor?: Conversation}
  predecessor?: Conversation
  /** It can't be read before one of these has renewed its keys. */
  rekeyers?: string[]
  /** Rises with every change that an inbox shows. */
  version: number
}

/** A message that has not reached the servers yet. */
export interface Outgoing {
  outboxID: OutboxID
  conversation: Conversation
  sender: string
  time: number
  ordinal: Ordinal
  body: MessageBody
  file?: File
  /** Where the file lies on the phone. */
  path?: string
  /** In seconds. */
  lifetime?: number
  replyTo?: MessageID
  error?: OutboxStateError
}

export interface ChatState {
  conversations: Map<ConversationIDKey, Conversation>
  outbox: Map<OutboxID, Outgoing>
  /** What the names in texts have turned out to be, as far as somebody wanted to know. */
  mentions: Map<string, UIMaybeMentionInfo>
  /** Who is typing where, and since when. */
  typing: Map<Conversation, Map<string, number>>
  canceledSearches: {inbox: number; thread: number}
  /** What has changed while no client was there to hear it. */
  missed: Set<Conversation>
  /** How many sharings of its own have ended meanwhile. */
  missedClears: number
  /** Where people were last, and when. */
  positions: Map<string, {coord: Coordinate; time: number}>
  sharings: Set<Sharing>
  /** Whose links get previews, by user. */
  previews: Map<string, UnfurlSettings>
  /** The last version that any conversation has got. */
  version: number
  /** How many small conversations the inbox lists; the rest has to be asked for. */
  listed: number
  /** The order of the inbox that the client has. */
  order: string
  /** An inbox is on its way to the client already. */
  isRefreshing: boolean
}

/** How many small conversations an inbox lists at first. */
export const fewSmall = 100

export const emptyChat = (): ChatState => ({
  canceledSearches: {inbox: 0, thread: 0},
  conversations: new Map(),
  isRefreshing: false,
  listed: fewSmall,
  mentions: new Map(),
  missed: new Set(),
  missedClears: 0,
  order: '',
  outbox: new Map(),
  positions: new Map(),
  previews: new Map(),
  sharings: new Set(),
  typing: new Map(),
  // A client may have been here before this world began, and ignores what is older than it knows.
  version: Date.now(),
})

export const viewOf = ({seeded, views}: Conversation, username: string) =>
  ensure(views, username, () => ({
    draft: '',
    read: seeded,
    shownAs: ConversationStatus.unfiled,
    status: ConversationStatus.unfiled,
  }))

const blockedStatuses: ReadonlySet<ConversationStatus> = new Set([
  ConversationStatus.blocked,
  ConversationStatus.reported,
])

export const isBlocked = (conversation: Conversation, username: string) =>
  blockedStatuses.has(viewOf(conversation, username).status)

/** What was hidden comes back as it was. */
export const setStatus = (view: View, status: ConversationStatus) => {
  const comesBack = hiddenStatuses.has(view.status) && status === ConversationStatus.unfiled
  view.status = comesBack ? view.shownAs : status
  if (!hiddenStatuses.has(status)) view.shownAs = view.status
}

/** Whom a conversation between people is named after. */
export const peopleIn = ({bots, members}: Conversation) => [...members].filter(member => !bots.has(member))

export const isDeleted = (conversation: Conversation) =>
  !!conversation.team && !conversation.team.channels.has(conversation)

/** The conversation of an id that a member's client has sent. */
export const conversationOf = ({chat}: World, id: Uint8Array, username: string) => {
  const found = chat.conversations.get(conversationIDToKey(id))
  if (!found) throw refusal('scnotfound', 'There is no such conversation.')
  if (isDeleted(found) || !(found.members.has(username) || found.team?.members.has(username)))
    throw refusal('scchatnotinteam', 'You are not in this conversation.')
  return found
}

export const messageOf = ({messages}: Conversation, id: MessageID) => {
  const message = messages[id - 1]
  if (!message || message.isDeleted) throw refusal('scnotfound', 'There is no such message.')
  return message
}

/** What changes other messages has no place of its own in a thread. */
const changes: ReadonlySet<MessageType> = new Set([
  MessageType.none,
  MessageType.edit,
  MessageType.delete,
  MessageType.tlfname,
  MessageType.attachmentuploaded,
  MessageType.deletehistory,
  MessageType.reaction,
  MessageType.unfurl,
])

export const isVisible = ({body, isDeleted}: Message) => !isDeleted && !changes.has(body.messageType)

export const lastVisible = ({messages}: Conversation) => messages.findLast(isVisible)
