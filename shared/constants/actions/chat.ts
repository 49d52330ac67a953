/*
 * Creates typed actions for threads and their messages. Nearly all name one conversation through
 * `OfConversation`; the request to refresh metas takes a list of keys instead, so one action can
 * cover several.
 */
import {action} from '@/util/action'

interface OfConversation {
  conversationIDKey: string
}

export const createSelectedConversation = action('chat2:selectedConversation').with<OfConversation>()
/**
 * A reason is required with every navigation, while the push text is optional.
 */
export const createNavigateToThread = action('chat2:navigateToThread').with<
  OfConversation & {
    reason: string
    /** The message that came with a push notification. */
    pushBody?: string
  }
>()
export const createMetaNeedsUpdating = action('chat2:metaNeedsUpdating').with<{
  conversationIDKeys: ReadonlyArray<string>
  reason: string
}>()
export const createUpdateMoreToLoad = action('chat2:updateMoreToLoad').with<
  OfConversation & {moreToLoad: boolean}
>()
export const createSetConversationOffline = action('chat2:setConversationOffline').with<
  OfConversation & {offline: boolean}
>()
export const createMessageSend = action('chat2:messageSend').with<OfConversation>()
export const createMessagesWereDeleted = action('chat2:messagesWereDeleted').with<OfConversation>()
/**
 * Tells where messages were added and in what context; the messages themselves are not in the
 * payload.
 */
export const createMessagesAdd = action('chat2:messagesAdd').with<
  OfConversation & {context: {type: string}}
>()
