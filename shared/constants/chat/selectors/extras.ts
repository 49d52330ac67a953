import type {RootState} from '@/reducers'
import type {ConversationIDKey, MessageID, Ordinal} from '../ids'
import {nextFractionalOrdinal} from '../pending'

/** What turning the service's messages into records takes besides the messages themselves. */
export const getMessageStateExtras = (state: RootState, conversationIDKey: ConversationIDKey) => ({
  devicename: state.config.deviceName,
  /** The last of the thread, or of the records above it that the thread no longer shows. */
  getLastOrdinal: (): Ordinal => {
    const {messageMap, messageOrdinals} = state.chat2
    const messages = messageMap.get(conversationIDKey)
    let last = messageOrdinals.get(conversationIDKey)?.at(-1) ?? 0
    while (messages?.has(nextFractionalOrdinal(last))) last = nextFractionalOrdinal(last)
    return last
  },
  username: state.config.username,
})

/** The newest message that the service has numbered; each post names it as the one before. */
export const getClientPrev = (state: RootState, conversationIDKey: ConversationIDKey): MessageID => {
  const messages = state.chat2.messageMap.get(conversationIDKey)
  const ordinals = state.chat2.messageOrdinals.get(conversationIDKey)
  const newest = messages && ordinals?.findLast(ordinal => messages.get(ordinal)?.id)
  return (newest !== undefined && messages?.get(newest)?.id) || 0
}
