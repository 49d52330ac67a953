import {type ConversationIDKey, getMeta} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'
import type {RootState} from '@/reducers'

/** Where a post goes, as the service wants to know it. */
export const postTo = (state: RootState, conversationIDKey: ConversationIDKey) => ({
  conversationID: keyToConversationID(conversationIDKey),
  identifyBehavior: TLFIdentifyBehavior.chatGui,
  tlfName: getMeta(state, conversationIDKey).tlfname,
  tlfPublic: false,
})

/** For what can't do without the folder's name. */
export const postToKnown = (state: RootState, conversationIDKey: ConversationIDKey, tlfName = '') => {
  const place = postTo(state, conversationIDKey)
  if (!place.tlfName && !tlfName) throw new Error("This conversation hasn't been loaded yet")
  return {...place, tlfName: place.tlfName || tlfName}
}
