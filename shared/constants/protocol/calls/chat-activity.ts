/*
 * Describes what the service tells the client about chats unasked: changes in conversations, the
 * syncing of the inbox, the progress of attachments and who is typing. `ChatActivityIncoming` maps
 * the name of each notification to its payload. `ChatActivity` and `SyncInboxRes` are unions, so a
 * handler has to check `activityType` or `syncType` before it can read the field that belongs to
 * that case. These are types only and leave nothing at run time.
 */
import type {ConversationIDKey, MessageID} from '@/constants/chat/ids'
import type {ChatActivityType, StaleUpdateType, SyncInboxResType} from '../chat1'
import type {Incoming} from '../wire'
import type {
  ConversationNotificationInfo,
  InboxUIItem,
  List,
  OutboxState,
  UIMessage,
  UIParticipant,
  UIPaymentInfo,
  UIReactionMap,
  UIRequestInfo,
  UnverifiedInboxUIItem,
  UserReacjis,
} from './chat-records'

/** What happened in a conversation: `activityType` names the field that tells it. */
export type ChatActivity =
  | {activityType: typeof ChatActivityType.incomingMessage; incomingMessage: IncomingMessage}
  | {activityType: typeof ChatActivityType.readMessage; readMessage: ConversationChange & {msgID: MessageID}}
  | {activityType: typeof ChatActivityType.newConversation; newConversation: ConversationChange}
  | {activityType: typeof ChatActivityType.setStatus; setStatus: ConversationChange}
  | {activityType: typeof ChatActivityType.failedMessage; failedMessage: FailedMessage}
  | {activityType: typeof ChatActivityType.membersUpdate; membersUpdate: {convID: Uint8Array}}
  | {
      activityType: typeof ChatActivityType.setAppNotificationSettings
      setAppNotificationSettings: {convID: Uint8Array; settings: ConversationNotificationInfo}
    }
  | {
      activityType: typeof ChatActivityType.expunge
      /**
       * Names a limit instead of the messages themselves, unlike `ephemeralPurge`, which can list
       * them.
       */
      expunge: {convID: Uint8Array; expunge: {upto: MessageID}}
    }
  | {
      activityType: typeof ChatActivityType.ephemeralPurge
      ephemeralPurge: {convID: Uint8Array; msgs?: List<UIMessage>}
    }
  | {activityType: typeof ChatActivityType.reactionUpdate; reactionUpdate: ReactionUpdate}
  | {
      activityType: typeof ChatActivityType.messagesUpdated
      messagesUpdated: {convID: Uint8Array; updates?: List<UIMessage>}
    }
  | {activityType: typeof ChatActivityType.reserved | typeof ChatActivityType.teamtype}

/**
 * The conversation itself may be missing or null, so a handler should go by `convID`, which is
 * required.
 */
interface ConversationChange {
  conv?: InboxUIItem | null
  convID: Uint8Array
}

interface IncomingMessage extends ConversationChange {
  message: UIMessage
  /** For an edit: the message as it reads now. */
  modifiedMessage?: UIMessage | null
}

/**
 * Has no conversation id of its own. Each record carries one, so the records have to be sorted to
 * their conversations one by one.
 */
interface FailedMessage {
  conv?: InboxUIItem | null
  outboxRecords?: List<{convID: Uint8Array; outboxID: Uint8Array; state: OutboxState}>
}

/**
 * Each entry names the message that was reacted to, while `userReacjis` comes once for the whole
 * update.
 */
interface ReactionUpdate {
  convID: Uint8Array
  reactionUpdates?: List<{reactions: UIReactionMap; targetMsgID: MessageID}>
  userReacjis: UserReacjis
}

/** What the inbox has missed while the service was offline. */
export type SyncInboxRes =
  | {syncType: typeof SyncInboxResType.current | typeof SyncInboxResType.clear}
  | {
      /**
       * The only case with a payload. Either list may be missing, and `shouldUnbox` is told for
       * each conversation, so it can differ within one sync.
       */
      syncType: typeof SyncInboxResType.incremental
      incremental: {
        items?: List<{conv: UnverifiedInboxUIItem; shouldUnbox: boolean}>
        removals?: List<ConversationIDKey>
      }
    }

/**
 * The share done is `bytesComplete / bytesTotal`: 512 of 2048 is a quarter. The type doesn't rule
 * out a total of 0, so check for it before dividing. Downloads add a `msgID` to this, uploads an
 * `outboxID`.
 */
interface Transfer {
  bytesComplete: number
  bytesTotal: number
  convID: Uint8Array
}

export interface ChatActivityIncoming {
  'chat.1.NotifyChat.chatAttachmentDownloadComplete': Incoming<{convID: Uint8Array; msgID: MessageID}>
  'chat.1.NotifyChat.chatAttachmentDownloadProgress': Incoming<Transfer & {msgID: MessageID}>
  'chat.1.NotifyChat.chatAttachmentUploadProgress': Incoming<Transfer & {outboxID: Uint8Array}>
  'chat.1.NotifyChat.chatAttachmentUploadStart': Incoming<{convID: Uint8Array; outboxID: Uint8Array}>
  'chat.1.NotifyChat.chatConvUpdate': Incoming<{conv?: InboxUIItem | null}>
  'chat.1.NotifyChat.chatIdentifyUpdate': Incoming<{
    update: {CanonicalName: string; breaks: {breaks?: List<{user: {username: string}}>}}
  }>
  'chat.1.NotifyChat.chatInboxStale': Incoming
  'chat.1.NotifyChat.chatInboxSynced': Incoming<{syncRes: SyncInboxRes}>
  'chat.1.NotifyChat.chatInboxSyncStarted': Incoming
  /** By conversation. */
  'chat.1.NotifyChat.chatParticipantsInfo': Incoming<{
    participants?: {[convID: ConversationIDKey]: List<UIParticipant>} | null
  }>
  'chat.1.NotifyChat.chatPaymentInfo': Incoming<{
    /**
     * May be missing or null here, whereas `chatRequestInfo` requires it. Check it before looking
     * up the conversation.
     */
    convID?: Uint8Array | null
    info?: UIPaymentInfo | null
    msgID: MessageID
  }>
  'chat.1.NotifyChat.chatPromptUnfurl': Incoming<{convID: Uint8Array; domain: string; msgID: MessageID}>
  'chat.1.NotifyChat.chatRequestInfo': Incoming<{
    convID: Uint8Array
    info?: UIRequestInfo | null
    msgID: MessageID
  }>
  'chat.1.NotifyChat.chatSetConvRetention': Incoming<{conv?: InboxUIItem | null; convID: Uint8Array}>
  'chat.1.NotifyChat.chatSetConvSettings': Incoming<{conv?: InboxUIItem | null; convID: Uint8Array}>
  'chat.1.NotifyChat.chatSetTeamRetention': Incoming<{convs?: List<InboxUIItem>}>
  'chat.1.NotifyChat.chatSubteamRename': Incoming<{convs?: List<InboxUIItem>}>
  'chat.1.NotifyChat.chatThreadsStale': Incoming<{
    /**
     * Each entry has its own `updateType`, so one notification can mix several kinds.
     */
    updates?: List<{convID: Uint8Array; updateType: StaleUpdateType}>
  }>
  'chat.1.NotifyChat.chatTLFFinalize': Incoming<{convID: Uint8Array}>
  /** Everybody who is typing anywhere. */
  'chat.1.NotifyChat.chatTypingUpdate': Incoming<{
    /**
     * Replaces what was known before. If the last update had typers in two conversations and this
     * one lists only the first, nobody types in the second any more.
     */
    typingUpdates?: List<{convID: Uint8Array; typers?: List<{username: string}>}>
  }>
  'chat.1.NotifyChat.newChatActivity': Incoming<{activity: ChatActivity}>
}
