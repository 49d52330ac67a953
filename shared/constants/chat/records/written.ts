import type {OutboxErrorType} from '@/constants/protocol/chat1/enums'
import type {HiddenString} from '@/util/hidden-string'
import {emptyMap, emptySet} from '../empty'
import type {ConversationIDKey} from '../ids'
import {common, type MessageCommon, type MessageSender, noReactions, type Reactions, sender} from './common'

export type MentionsChannel = 'none' | 'all' | 'here'

export interface Mentions {
  mentionsAt: Set<string>
  mentionsChannel: MentionsChannel
  /** By the channel's name. */
  mentionsChannelName: Map<string, ConversationIDKey>
}

/** What texts and attachments share: people write, edit, send and explode them. */
export interface Written extends MessageCommon, MessageSender, Mentions {
  decoratedText: HiddenString | null
  /** Why it could not be sent or read. */
  errorReason?: string
  errorTyp?: OutboxErrorType
  exploded: boolean
  /** Who exploded it before its time. */
  explodedBy: string
  exploding: boolean
  explodingTime: number
  isEditable: boolean
  /** On its way to the service, which has not told of it yet. */
  isSending?: boolean
  reactions: Reactions
  /** Absent once it is sent. */
  submitState?: 'pending' | 'failed' | 'editing' | 'deleting'
}

export const written: Written = {
  ...common,
  ...sender,
  ...noReactions,
  decoratedText: null,
  errorReason: undefined,
  errorTyp: undefined,
  exploded: false,
  explodedBy: '',
  exploding: false,
  explodingTime: Date.now(),
  isEditable: true,
  isSending: undefined,
  mentionsAt: emptySet,
  mentionsChannel: 'none',
  mentionsChannelName: emptyMap,
  submitState: undefined,
  isDeleteable: true,
}
