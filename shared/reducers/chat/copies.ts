import type {ConversationIDKey} from '@/constants/chat/ids'
import type {Message} from '@/constants/chat/records/message'
import {makeMessageDeleted} from '@/constants/chat/records/stand-ins'
import type {ChatState} from '@/constants/chat/state'

/**
 * Replies, the pin, the gallery and the search hold copies, also of messages that aren't loaded. They go with their
 * originals.
 */
export const dropCopies = (
  draft: ChatState,
  stored: ChatState,
  conversationIDKey: ConversationIDKey,
  isGone: (copy: Message) => boolean
) => {
  const messages = draft.messageMap.get(conversationIDKey)
  for (const [ordinal, message] of stored.messageMap.get(conversationIDKey) ?? []) {
    if (message.type !== 'text' || !message.replyTo || !isGone(message.replyTo)) continue
    const {author, id} = message.replyTo
    const reply = messages?.get(ordinal)
    // It may have come just now, and is frozen then.
    if (reply?.type === 'text' && reply.replyTo)
      messages?.set(ordinal, {...reply, replyTo: makeMessageDeleted({author, conversationIDKey, id})})
  }
  for (const view of draft.attachmentViewMap.get(conversationIDKey)?.values() ?? [])
    if (view.messages.some(isGone)) view.messages = view.messages.filter(message => !isGone(message))
  const search = draft.threadSearchInfoMap.get(conversationIDKey)
  // A hit keeps its place among the others, where the user may be.
  if (search?.hits.some(isGone))
    search.hits = search.hits.map(hit =>
      isGone(hit) ? makeMessageDeleted({conversationIDKey, id: hit.id, ordinal: hit.ordinal}) : hit
    )
  const meta = stored.metaMap.get(conversationIDKey)
  if (meta?.pinnedMsg && isGone(meta.pinnedMsg.message))
    draft.metaMap.set(conversationIDKey, {...meta, pinnedMsg: undefined})
}
