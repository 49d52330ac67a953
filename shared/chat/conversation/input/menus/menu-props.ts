import type {ConversationIDKey} from '@/constants/chat'

export interface MenuProps {
  conversationIDKey: ConversationIDKey
  /** For what the user is to go on writing. */
  focusInput: () => void
  onHidden: () => void
}
