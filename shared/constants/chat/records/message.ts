import type {MessageAttachment} from './attachment'
import type * as Notices from './notices'
import type {MessageRequestPayment, MessageSendPayment} from './payments'
import type {MessageDeleted, MessageJourneycard, MessagePlaceholder} from './stand-ins'
import type {MessageText} from './text'

export type Message =
  | MessageText
  | MessageAttachment
  | MessageDeleted
  | MessagePlaceholder
  | MessageJourneycard
  | MessageSendPayment
  | MessageRequestPayment
  | Notices.MessageSetDescription
  | Notices.MessageSetChannelname
  | Notices.MessagePin
  | Notices.MessageSystemJoined
  | Notices.MessageSystemLeft
  | Notices.MessageSystemAddedToTeam
  | Notices.MessageSystemInviteAccepted
  | Notices.MessageSystemSBSResolved
  | Notices.MessageSystemSimpleToComplex
  | Notices.MessageSystemText
  | Notices.MessageSystemCreateTeam
  | Notices.MessageSystemGitPush
  | Notices.MessageSystemChangeRetention
  | Notices.MessageSystemUsersAddedToConversation
  | Notices.MessageSystemChangeAvatar
  | Notices.MessageSystemNewChannel

export type MessageType = Message['type']

/** A message that somebody sent, with its content. */
export type SentMessage = Exclude<Message, MessageDeleted | MessageJourneycard | MessagePlaceholder>
