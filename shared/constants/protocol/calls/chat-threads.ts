import type {MessageID} from '@/constants/chat/ids'
import type {
  GalleryItemTyp,
  GetThreadNonblockCbMode,
  GetThreadNonblockPgMode,
  GetThreadReason,
  JourneycardType,
  MessageIDControlMode,
  MessageType,
} from '../chat1'
import type {Call, Incoming} from '../wire'
import type {TLFIdentifyBehavior} from '../zarnith1'
import type {UIChatThreadStatus, UIMessage} from './chat-records'

/** A non-empty `next` asks for what is older than the last page, a non-empty `previous` for what is newer. */
export interface Pagination {
  last: boolean
  next: string
  num: number
  previous: string
}

export interface ThreadQuery {
  disablePostProcessThread: boolean
  disableResolveSupersedes: boolean
  enableDeletePlaceholders: boolean
  markAsRead: boolean
  /** A window of `num` messages around the pivot. */
  messageIDControl?: {mode: MessageIDControlMode; num: number; pivot: MessageID} | null
  messageTypes: MessageType[]
}

export interface ChatThreadsCalls {
  'chat.1.local.dismissJourneycard': Call<{cardType: JourneycardType; convID: Uint8Array}>
  /** The pages come while the call runs. */
  'chat.1.local.getThreadNonblock': Call<
    {
      cbMode: GetThreadNonblockCbMode
      conversationID: Uint8Array
      identifyBehavior: TLFIdentifyBehavior
      knownRemotes: string[]
      pagination?: Pagination | null
      pgmode: GetThreadNonblockPgMode
      query: ThreadQuery
      reason: GetThreadReason
    },
    {offline: boolean}
  >
  'chat.1.local.getUnreadline': Call<
    {convID: Uint8Array; identifyBehavior: TLFIdentifyBehavior; readMsgID: MessageID},
    {unreadlineID?: MessageID | null}
  >
  'chat.1.local.loadGallery': Call<
    {convID: Uint8Array; fromMsgID?: MessageID; num: number; typ: GalleryItemTyp},
    {last: boolean}
  >
  'chat.1.local.markAsReadLocal': Call<{
    conversationID: Uint8Array
    /** Counts what comes after the message as unread, even if it was read before. */
    forceUnread: boolean
    msgID: MessageID | null
  }>
  'chat.1.local.markTLFAsReadLocal': Call<{tlfID: Uint8Array}>
}

export interface ChatThreadsIncoming {
  'chat.1.chatUi.chatLoadGalleryHit': Incoming<{message: UIMessage}>
  /** `UIMessages` as JSON: what the service has at hand, then what it should be. */
  'chat.1.chatUi.chatThreadCached': Incoming<{thread?: string | null}>
  'chat.1.chatUi.chatThreadFull': Incoming<{thread: string}>
  'chat.1.chatUi.chatThreadStatus': Incoming<{status: UIChatThreadStatus}>
}
