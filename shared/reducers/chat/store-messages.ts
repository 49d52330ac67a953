import type {ConversationIDKey, Ordinal} from '@/constants/chat/ids'
import {getMessageRenderType} from '@/constants/chat/message-queries'
import type {Message} from '@/constants/chat/records/message'
import type {ChatState} from '@/constants/chat/state'
import {BigMap} from '@/util/big-map'
import {mapGetEnsureValue, mapSetOrDelete} from '@/util/maps'

/** Gives what stores (or, without a message, forgets) a conversation's messages and how each is drawn. */
export const messageStore = (draft: ChatState, conversationIDKey: ConversationIDKey) => {
  const messages = mapGetEnsureValue(draft.messageMap, conversationIDKey, new BigMap())
  const types = mapGetEnsureValue(draft.messageTypeMap, conversationIDKey, new BigMap())
  return (ordinal: Ordinal, message: Message | null) => {
    // A frozen record isn't searched for more to freeze, which takes longer than all else here.
    mapSetOrDelete(messages, ordinal, message && Object.freeze(message))
    mapSetOrDelete(types, ordinal, !message || message.type === 'text' ? null : getMessageRenderType(message))
  }
}
