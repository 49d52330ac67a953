/*
 * Gathers the chat calls and what the service sends for chat into two maps, `ChatCalls` and
 * `ChatIncoming`. Keys are full method names, and values give the arguments and, where there is
 * one, the answer. Most entries are inherited from the interfaces for single topics.
 */
import type {ConversationBuiltinCommandTyp, MessageType, UIWatchPositionPerm} from '../chat1'
import type {Call, Incoming} from '../wire'
import type {ChatActivityIncoming} from './chat-activity'
import type {ChatAttachmentsCalls} from './chat-attachments'
import type {ChatBotsCalls, ChatBotsIncoming} from './chat-bots'
import type {ChatConversationsCalls} from './chat-conversations'
import type {ChatInboxCalls, ChatInboxIncoming} from './chat-inbox'
import type {ChatPostsCalls, ChatPostsIncoming} from './chat-posts'
import type {List} from './chat-records'
import type {ConversationCommand} from './chat-records/commands'
import type {ChatThreadsCalls, ChatThreadsIncoming} from './chat-threads'

/**
 * Parents that declare the same method name with different types make this `extends` clause fail
 * to compile, so keep each name in one place.
 */
export interface ChatCalls
  extends ChatAttachmentsCalls,
    ChatBotsCalls,
    ChatConversationsCalls,
    ChatInboxCalls,
    ChatPostsCalls,
    ChatThreadsCalls {
  'chat.1.local.getStaticConfig': Call<
    undefined,
    {
      /**
       * `typ` matches the `builtin` field of a conversation's `ConversationCommandGroups`, which
       * is how its commands are found.
       */
      builtinCommands?: List<{
        typ: ConversationBuiltinCommandTyp
        commands?: ConversationCommand[]
      }>
      deletableByDeleteHistory?: List<MessageType>
    }
  >
}

export interface ChatIncoming
  extends ChatActivityIncoming,
    ChatBotsIncoming,
    ChatInboxIncoming,
    ChatPostsIncoming,
    ChatThreadsIncoming {
  'chat.1.chatUi.chatClearWatch': Incoming<{id?: number}>
  /** The answer is 0, and the positions follow as calls of the client. */
  'chat.1.chatUi.chatWatchPosition': Incoming<{convID: Uint8Array; perm: UIWatchPositionPerm}, number>
  'chat.1.chatUi.triggerContactSync': Incoming
}
