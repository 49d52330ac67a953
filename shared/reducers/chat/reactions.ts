/*
 * Changes the reactions on loaded messages. A toggle applies the user's own choice at once, before
 * any answer, and updateReactions later replaces the whole map with the one it is given, so a
 * local guess doesn't outlast the next update. Messages that can't carry reactions are left alone.
 */
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import {isGone, isMessageWithReactions} from '@/constants/chat/message-queries'
import {makeReaction, type Reaction} from '@/constants/chat/records/common'
import type {ChatState} from '@/constants/chat/state'
import logger from '@/engine/logger'
import type {Handlers} from '@/util/make-reducer'
import {mapGetEnsureValue} from '@/util/maps'

export const reactions: Handlers<ChatState> = {
  'chat2:toggleLocalReaction': (draft, {payload}) => {
    const {conversationIDKey, decorated, emoji, targetOrdinal, username} = payload
    const message = draft.messageMap.get(conversationIDKey)?.get(targetOrdinal)
    if (!message || !isMessageWithReactions(message) || !('reactions' in message && message.reactions)) return
    // The first use of an emoji creates its entry, with an empty set of users.
    const {users} = mapGetEnsureValue(message.reactions, emoji, {decorated, users: new Set<Reaction>()})
    // A Set compares objects by identity, so the user's reaction has to be found by name before it
    // can be deleted.
    const own = [...users].find(reaction => reaction.username === username)
    if (own) users.delete(own)
    else users.add(makeReaction({timestamp: Date.now(), username}))
    // An emoji that nobody uses any more is dropped: if bob alone had reacted with it, his second
    // toggle removes the entry.
    if (users.size === 0) message.reactions.delete(emoji)
  },
  'chat2:updateReactions': (draft, {payload: {conversationIDKey, updates}}, stored) => {
    for (const {reactions, targetMsgID} of updates) {
      const ordinal = messageIDToOrdinal(stored, conversationIDKey, targetMsgID)
      if (ordinal === undefined) {
        logger.info(
          `updateReactions: couldn't find target ordinal for targetMsgID=${targetMsgID} in convID=${conversationIDKey}`
        )
        // One message that isn't loaded must not stop the updates for the others.
        continue
      }
      const message = draft.messageMap.get(conversationIDKey)?.get(ordinal)
      // They may be told of late, and what has exploded keeps none.
      if (message && 'reactions' in message && !isGone(message)) message.reactions = reactions
    }
  },
}
