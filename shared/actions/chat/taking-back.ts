import {createMessageDelete, createMessagesWereDeleted} from '@/constants/actions/chat'
import {type ConversationIDKey, isLeaving, waitingKeyCancelPost} from '@/constants/chat'
import {type OutboxID, outboxIDToRpcOutboxID} from '@/constants/chat/ids'
import {localCancelPostRpcPromise} from '@/constants/protocol/chat1'
import {untilGone} from '@/util/despite-cut'
import {type ListenerApi, listenAction} from '@/util/listener'
import {findPost, hasArrived, hasLeft} from './leaving'
import {discardParcels} from './parcels'
import {tellThread} from './thread-news'

/** Taken back, but maybe not canceled. Should they arrive all the same, they are deleted then. */
const missed = new Set<OutboxID>()

/** For a message that isn't sent yet, as far as is known here. */
export const takeBack = async (
  {getState}: ListenerApi,
  conversationIDKey: ConversationIDKey,
  outboxID: OutboxID
) => {
  // A new page of the thread may put it elsewhere.
  const find = () => findPost(getState(), conversationIDKey, outboxID)
  const remove = () => {
    const {id, ordinal} = find() ?? {}
    return !id && !!ordinal && createMessagesWereDeleted({conversationIDKey, ordinals: [ordinal]})
  }
  const isTold = () => hasArrived(getState(), conversationIDKey, outboxID)
  const wasTold = isTold()
  // If the answer to the post is lost, it would be sent again, maybe after this call.
  discardParcels([outboxID])
  if (!wasTold && !hasLeft(conversationIDKey, outboxID)) {
    // An earlier try may have got there, with only its answer lost.
    missed.add(outboxID)
    return remove()
  }
  let failure: {error: unknown} | undefined
  let wasCut = false
  try {
    wasCut = await untilGone(() =>
      localCancelPostRpcPromise({outboxID: outboxIDToRpcOutboxID(outboxID)}, waitingKeyCancelPost)
    )
  } catch (error) {
    failure = {error}
  }
  const message = find()
  // It was sent at that very moment.
  if (message?.id) return createMessageDelete({conversationIDKey, ordinal: message.ordinal})
  if (failure && (wasTold || isTold())) throw failure.error
  // After a cut, nobody knows whether it was canceled or sent.
  if (failure || wasCut) missed.add(outboxID)
  return !failure && tellThread(getState(), conversationIDKey, remove)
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
