import type {DeviceKind} from '@/constants/devices'
import {type HiddenString, noText} from '@/util/hidden-string'
import {emptyMap} from '../empty'
import {
  type ConversationIDKey,
  type MessageID,
  noConversationIDKey,
  type Ordinal,
  type OutboxID,
} from '../ids'

/** What every message has. */
export interface MessageCommon {
  author: string
  /** The service's one line for the whole message. */
  bodySummary: HiddenString
  /** The bot that posted it. */
  botUsername?: string
  conversationIDKey: ConversationIDKey
  id: MessageID
  isDeleteable: boolean
  ordinal: Ordinal
  /** Milliseconds since the epoch, like all times here. */
  timestamp: number
}

export interface MessageSender {
  deviceName: string
  deviceRevokedAt?: number
  deviceType: DeviceKind
  hasBeenEdited: boolean
  outboxID?: OutboxID
}

export interface Reaction {
  timestamp: number
  username: string
}

export interface EmojiReaction {
  /** The emoji as the service decorates it. */
  decorated: string
  users: Set<Reaction>
}

/** By the emoji's text. */
export type Reactions = Map<string, EmojiReaction>

export const common: MessageCommon = {
  author: '',
  bodySummary: noText,
  botUsername: undefined,
  conversationIDKey: noConversationIDKey,
  id: 0,
  isDeleteable: false,
  ordinal: 0,
  timestamp: 0,
}

export const sender: MessageSender = {
  deviceName: '',
  deviceRevokedAt: undefined,
  deviceType: 'mobile',
  hasBeenEdited: false,
  outboxID: '',
}

export const noReactions: {reactions: Reactions} = {reactions: emptyMap}

/**
 * A maker of records: the given fields over the defaults. The defaults name every field, also one that is
 * mostly absent, because records that grow a field later take twice as long to make.
 */
export const maker =
  <Made extends object>(defaults: Made) =>
  (fields?: Partial<Made>): Made => ({...defaults, ...fields})

export const makeReaction = maker<Reaction>({timestamp: 0, username: ''})
