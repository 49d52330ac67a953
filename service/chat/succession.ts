import {keyToConversationID} from '@/constants/chat/ids'
import type {ConversationMetadata} from '@/constants/protocol/calls/chat-records'
import {TopicType} from '@/constants/protocol/chat1/enums'
import type {Conversation} from './state'

/** What an inbox item tells of the resets that have closed this conversation, or the one before it. */
export const successionOf = ({closed, predecessor}: Conversation) => {
  const link = (other: Conversation | undefined, resetUser = ''): ConversationMetadata[] | null =>
    other
      ? [
          {
            conversationID: Buffer.from(keyToConversationID(other.id)).toString('base64'),
            finalizeInfo: {resetUser},
            idTriple: {topicType: TopicType.chat},
          },
        ]
      : null
  return {
    finalizeInfo: closed ? {resetUser: closed.by} : null,
    supersededBy: link(closed?.successor, closed?.by),
    supersedes: link(predecessor, predecessor?.closed?.by),
  }
}
