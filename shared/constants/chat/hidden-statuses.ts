import {ConversationStatus} from '@/constants/protocol/chat1/enums'

/** Conversations that the inbox leaves out. */
export const hiddenStatuses: ReadonlySet<ConversationStatus> = new Set([
  ConversationStatus.blocked,
  ConversationStatus.ignored,
  ConversationStatus.reported,
])
