/*
 * Cancels messages that are still on their way out, and remembers them in a map in case they
 * arrive after all. cancelPost notes the message before it asks the service, and the listeners
 * watch added messages for it and delete it then. After a reconnect, threads that are not loaded
 * are fetched, so that a missed arrival still comes to light. An entry leaves the map when its
 * message is deleted, when cancelling fails, or on a reset.
 */
import {createMessageDelete, createMessagesWereDeleted} from '@/constants/actions/chat'
import {type ConversationIDKey, isSending, waitingKeyCancelPost} from '@/constants/chat'
import {type OutboxID, outboxIDToRpcOutboxID} from '@/constants/chat/ids'
import {localCancelPostRpcPromise} from '@/constants/protocol/chat1'
import {StatusCode} from '@/constants/protocol/zarnith1'
import {RPCError} from '@/engine/errors'
import {type ListenerApi, listenAction} from '@/util/listener'
import {isThreadLoaded, loadThread} from './load-thread'
import {findPost, withdraw} from './queue'
import {tellThread} from './thread-news'

/** They may have been sent all the same. If they arrive, they are deleted then. */
const cancelled = new Map<OutboxID, ConversationIDKey>()

/** For a message that has no id yet. */
export const cancelPost = async (
  api: ListenerApi,
  conversationIDKey: ConversationIDKey,
  outboxID: OutboxID
) => {
  if (withdraw(api, conversationIDKey, outboxID)) {
    // Noted before the call, because the message may arrive while the answer is awaited.
    cancelled.set(outboxID, conversationIDKey)
    try {
      await localCancelPostRpcPromise({outboxID: outboxIDToRpcOutboxID(outboxID)}, waitingKeyCancelPost)
    } catch (error) {
      // It has gone, or is yet to get there.
      if (!(error instanceof RPCError && error.code === StatusCode.scnotfound)) {
        // With any other error the message was not cancelled, so a later arrival must not be
        // deleted. Throwing also keeps it in the thread.
        cancelled.delete(outboxID)
        throw error
      }
    }
  }
  return tellThread(api.getState(), conversationIDKey, now => {
    const {id, ordinal} = findPost(now, conversationIDKey, outboxID) ?? {}
    // A message that has got its id by now was sent and is left to the listener below. One that is
    // no longer found has no ordinal, and nothing is to be removed.
    return !id && !!ordinal && createMessagesWereDeleted({conversationIDKey, ordinals: [ordinal]})
  })
}

export const initCancelling = () => {
  cancelled.clear()
  listenAction('common:resetStore', () => cancelled.clear())
  listenAction('chat2:messagesAdd', (state, {payload: {conversationIDKey}}) =>
    [...cancelled.keys()].flatMap(outboxID => {
      const message = findPost(state, conversationIDKey, outboxID)
      // Not in the thread yet, or still being sent: the entry stays for a later round.
      if (!message || isSending(message)) return []
      // Forgotten first, so that the next batch of messages does not ask for the same deletion
      // again.
      cancelled.delete(outboxID)
      return createMessageDelete({conversationIDKey, ordinal: message.ordinal})
    })
  )
  // News of them may have been lost with the connection.
  listenAction('config:bootstrapStatusLoaded', async (state, _action, api) => {
    // Several cancelled messages may share a conversation, and the set makes that one load. The
    // loads run one after another.
    for (const conversationIDKey of new Set(cancelled.values()))
      if (!isThreadLoaded(conversationIDKey))
        await loadThread(state, {conversationIDKey, reason: 'cancelled'}, api)
  })
}
