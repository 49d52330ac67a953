import {createMessageDelete, createMessagesWereDeleted} from '@/constants/actions/chat'
import type {OfMessage} from '@/constants/actions/chat/of-conversation'
import {isLeaving, waitingKeyCancelPost} from '@/constants/chat'
import {type OutboxID, outboxIDToRpcOutboxID} from '@/constants/chat/ids'
import {localCancelPostRpcPromise} from '@/constants/protocol/chat1'
import {isEOFError} from '@/engine/errors'
import {type ListenerApi, listenAction} from '@/util/listener'
import {findPost, hasLeft} from './leaving'
import {discardParcels} from './parcels'
import {tellThread} from './thread-news'

/** The service had nothing of them to cancel. Should they arrive all the same, they are deleted then. */
const missed = new Set<OutboxID>()

const cancel = (outboxID: OutboxID) =>
  localCancelPostRpcPromise({outboxID: outboxIDToRpcOutboxID(outboxID)}, waitingKeyCancelPost)

/** For a message that isn't sent yet, as far as is known here. */
export const takeBack = async (
  {getState}: ListenerApi,
  {conversationIDKey, ordinal}: OfMessage,
  outboxID: OutboxID
) => {
  const find = () => findPost(getState(), conversationIDKey, outboxID)
  const isUntold = () => {
    const message = find()
    return !!message && isLeaving(message)
  }
  const remove = () => createMessagesWereDeleted({conversationIDKey, ordinals: [ordinal]})
  const wasUntold = isUntold()
  // If the answer to the post is lost, it would be sent again, maybe after this call.
  discardParcels([outboxID])
  if (wasUntold && !hasLeft(conversationIDKey, outboxID)) return remove()
  try {
    await cancel(outboxID).catch(error => {
      if (!isEOFError(error)) throw error
      return cancel(outboxID)
    })
    return tellThread(getState(), conversationIDKey, remove)
  } catch (error) {
    const message = find()
    // It was sent at that very moment.
    if (message?.id) return createMessageDelete({conversationIDKey, ordinal: message.ordinal})
    if (!wasUntold || (message && !isUntold())) throw error
    missed.add(outboxID)
  }
}

export const initTakingBack = () => {
  missed.clear()
  listenAction('common:resetStore', () => missed.clear())
  listenAction('chat2:messagesAdd', (state, {payload: {conversationIDKey}}) =>
    [...missed].flatMap(outboxID => {
      const message = findPost(state, conversationIDKey, outboxID)
      if (!message || isLeaving(message)) return []
      missed.delete(outboxID)
      return createMessageDelete({conversationIDKey, ordinal: message.ordinal})
    })
  )
}
