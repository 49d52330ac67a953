import type {ConversationIDKey, MessageID, Ordinal} from '@/constants/chat/ids'

/** What most chat actions say: which conversation they are about. */
export interface OfConversation {
  conversationIDKey: ConversationIDKey
}

/** One of its messages by its place, which also a message that isn't sent has. */
export interface OfMessage extends OfConversation {
  ordinal: Ordinal
}

export interface OfMessageID extends OfConversation {
  messageID: MessageID
}
