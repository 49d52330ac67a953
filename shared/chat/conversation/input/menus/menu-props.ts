import type {ConversationIDKey} from '@/constants/chat'

export interface MenuProps {
  conversationIDKey: ConversationIDKey
  onHidden: () => void
}
