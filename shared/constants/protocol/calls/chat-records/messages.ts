import type {ConversationIDKey, MessageID, Ordinal, OutboxID} from '@/constants/chat/ids'
import type {
  ChannelMention,
  JourneycardType,
  MessageType,
  MessageUnboxedErrorType,
  MessageUnboxedState,
  OutboxErrorType,
  OutboxStateType,
} from '../../chat1'
import type {MakePreviewResult, UIAssetUrlInfo} from './assets'
import type {MessageBody} from './bodies'
import type {List} from './list'
import type {UIPaymentInfo, UIRequestInfo} from './payments'
import type {UIMessageUnfurlInfo} from './unfurls'

/** One message as the service tells of it: `state` names the field that holds it. */
export type UIMessage =
  | {state: typeof MessageUnboxedState.valid; valid: UIMessageValid}
  | {state: typeof MessageUnboxedState.error; error: UIMessageUnreadable}
  | {state: typeof MessageUnboxedState.outbox; outbox: UIMessageOutbox}
  | {state: typeof MessageUnboxedState.placeholder; placeholder: UIMessagePlaceholder}
  | {state: typeof MessageUnboxedState.journeycard; journeycard: UIMessageJourneycard}

/** A page of a thread, newest message first. */
export interface UIMessages {
  messages?: List<UIMessage>
  pagination?: {last?: boolean; next?: string; num?: number; previous?: string} | null
}

interface UIMessageSender {
  botUsername?: string
  ctime: number
  messageID: MessageID
  senderDeviceName: string
  senderDeviceType: string
  senderUsername: string
}

/** A message that the service could read. */
export interface UIMessageValid extends UIMessageSender {
  assetUrlInfo?: UIAssetUrlInfo | null
  atMentions?: List<string>
  bodySummary: string
  channelMention: ChannelMention
  channelNameMentions?: List<{convID: ConversationIDKey; name: string}>
  decoratedTextBody?: string | null
  /** Milliseconds since the epoch, like all times here. */
  etime: number
  explodedBy?: string | null
  flipGameID?: string | null
  isCollapsed: boolean
  isDeleteable: boolean
  isEditable: boolean
  isEphemeral: boolean
  isEphemeralExpired: boolean
  messageBody: MessageBody
  outboxID?: OutboxID | null
  paymentInfos?: List<UIPaymentInfo>
  pinnedMessageID?: MessageID | null
  reactions?: UIReactionMap | null
  replyTo?: UIMessage | null
  requestInfo?: UIRequestInfo | null
  senderDeviceRevokedAt?: number | null
  superseded: boolean
  unfurls?: List<UIMessageUnfurlInfo>
}

/** A message that the service could not read. */
export interface UIMessageUnreadable extends UIMessageSender {
  errMsg: string
  errType: MessageUnboxedErrorType
  etime: number
  explodedBy?: string | null
  isEphemeral: boolean
}

/** A message of the user's own that is still on its way. */
export interface UIMessageOutbox {
  body: string
  ctime: number
  decoratedTextBody?: string | null
  /** Local path of the file that is being sent. */
  filename?: string
  flipGameID?: string | null
  isEphemeral: boolean
  messageType: MessageType
  ordinal: Ordinal
  outboxID: OutboxID
  preview?: MakePreviewResult | null
  state?: OutboxState | null
  /** For a reaction: the message it belongs to. */
  supersedes?: MessageID
  title?: string
}

export interface UIMessagePlaceholder {
  hidden: boolean
  messageID: MessageID
}

export interface UIMessageJourneycard {
  cardType: JourneycardType
  highlightMsgID: MessageID
  openTeam: boolean
  ordinal: Ordinal
}

export type OutboxState =
  | {state: typeof OutboxStateType.sending; sending?: number}
  | {state: typeof OutboxStateType.error; error: OutboxStateError}

export interface OutboxStateError {
  message?: string
  typ: OutboxErrorType
}

/** Reactions by the emoji's text, and in them who reacted. */
export interface UIReactionMap {
  reactions?: Record<string, UIReaction | null> | null
}

interface UIReaction {
  decorated: string
  users?: Record<string, {ctime: number}> | null
}
