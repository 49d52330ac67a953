import type {Message} from '@/constants/chat'
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import {useSelector} from '@/util/container'

/** Where the thread has a message of the gallery: one that was sent from here doesn't stand at its id. */
export const usePlace = ({conversationIDKey, id, ordinal}: Message) => ({
  conversationIDKey,
  ordinal: useSelector(({chat2}) => messageIDToOrdinal(chat2, conversationIDKey, id)) ?? ordinal,
})
