import {createMessageDelete, createMessagesWereDeleted} from '@/constants/actions/chat'
import {type ConversationIDKey, isLeaving, waitingKeyCancelPost} from '@/constants/chat'
import {type OutboxID, outboxIDToRpcOutboxID} from '@/constants/chat/ids'
import {localCancelPostRpcPromise} from '@/constants/protocol/chat1'
import type {RootState} from '@/reducers'
import {untilGone} from '@/util/despite-cut'
import {dispatchAll, type ListenerApi, listenAction} from '@/util/listener'
import {findPost, hasArrived, hasLeft} from './leaving'
import {isThreadLoaded, isThreadWhole, loadThread} from './load-thread'
import {discardParcels} from './parcels'
import {tellThread} from './thread-news'
import {allUnsent, changeUnsent, saveUnsent, unsentOf} from './unsent'

/** Taken back, but maybe not canceled. Should they arrive all the same, they are deleted then. */
const missed = new Set<OutboxID>()

const changeTakenBack = (
  conversationIDKey: ConversationIDKey,
  change: (takenBack: ReadonlyArray<OutboxID>) => ReadonlyArray<OutboxID>
) => {
  const {takenBack = []} = unsentOf(conversationIDKey)
  changeUnsent(conversationIDKey, {takenBack: change(takenBack)})
  saveUnsent()
}

/** It is gone, or the user has been told that it isn't. */
export const endTakingBack = (conversationIDKey: ConversationIDKey, outboxID: OutboxID) =>
  changeTakenBack(conversationIDKey, takenBack => takenBack.filter(id => id !== outboxID))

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
  // The app may end before anything is known of it.
  changeTakenBack(conversationIDKey, takenBack => [...new Set([...takenBack, outboxID])])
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
  const isRefused = !!failure && (wasTold || isTold())
  // After a cut, nobody knows whether it was canceled or sent.
  if (!isRefused && (failure || wasCut)) missed.add(outboxID)
  else endTakingBack(conversationIDKey, outboxID)
  if (failure && isRefused) throw failure.error
  return !failure && tellThread(getState(), conversationIDKey, remove)
}

const deleteArrived = (state: RootState, conversationIDKey: ConversationIDKey) =>
  [...missed].flatMap(outboxID => {
    const message = findPost(state, conversationIDKey, outboxID)
    if (!message || isLeaving(message)) return []
    missed.delete(outboxID)
    return createMessageDelete({conversationIDKey, ordinal: message.ordinal})
  })

/** Its thread tells what has arrived, also later in this run of the app. */
const lookForArrived = async (api: ListenerApi, conversationIDKey: ConversationIDKey) => {
  // What the load returns is for a thread that the user has opened.
  if (!isThreadLoaded(conversationIDKey))
    await loadThread(api.getState(), {conversationIDKey, reason: 'taken back'}, api)
  dispatchAll(api.dispatch, deleteArrived(api.getState(), conversationIDKey))
  if (isThreadWhole(conversationIDKey))
    changeTakenBack(conversationIDKey, takenBack => takenBack.filter(id => !missed.has(id)))
}

/** Goes on with what the last run of the app has left. Its conversation has to be known. */
export const resumeTakingBack = (
  api: ListenerApi,
  conversationIDKey: ConversationIDKey,
  takenBack: ReadonlyArray<OutboxID>
) => {
  for (const outboxID of takenBack) missed.add(outboxID)
  return lookForArrived(api, conversationIDKey)
}

export const initTakingBack = () => {
  missed.clear()
  listenAction('common:resetStore', () => missed.clear())
  listenAction('chat2:messagesAdd', (state, {payload: {conversationIDKey}}) =>
    deleteArrived(state, conversationIDKey)
  )
  // News of them may have been lost with the connection.
  listenAction('config:bootstrapStatusLoaded', (_state, _action, api) => {
    for (const [conversationIDKey, {takenBack = []}] of allUnsent())
      if (takenBack.some(outboxID => missed.has(outboxID)))
        api.fork(fork => lookForArrived(fork, conversationIDKey))
  })
}
