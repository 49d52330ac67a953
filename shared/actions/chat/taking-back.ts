import {createMessageDelete, createMessagesWereDeleted} from '@/constants/actions/chat'
import type {OfMessage} from '@/constants/actions/chat/of-conversation'
import {type ConversationIDKey, getMessageOrdinals, isLeaving, waitingKeyCancelPost} from '@/constants/chat'
import {type OutboxID, outboxIDToRpcOutboxID} from '@/constants/chat/ids'
import type {TakenBack} from '@/constants/chat/unsent'
import {localCancelPostRpcPromise} from '@/constants/protocol/chat1'
import type {RootState} from '@/reducers'
import {untilGone} from '@/util/despite-cut'
import {dispatchAll, type ListenerApi, listenAction} from '@/util/listener'
import {findPost, hasArrived, hasLeft} from './leaving'
import {isThreadLoaded, loadThread, untilReloaded} from './load-thread'
import {discardParcels} from './parcels'
import {tellThread} from './thread-news'
import {allUnsent, changeUnsent, saveUnsent, unsentOf} from './unsent'

/** Taken back, but maybe not canceled. Should they arrive all the same, they are deleted then. */
const missed = new Set<OutboxID>()

const changeTakenBack = (
  conversationIDKey: ConversationIDKey,
  change: (takenBack: ReadonlyArray<TakenBack>) => ReadonlyArray<TakenBack>
) => {
  const {takenBack = []} = unsentOf(conversationIDKey)
  changeUnsent(conversationIDKey, {takenBack: change(takenBack)})
  saveUnsent()
}

/** The app may end before anything is known of it. */
export const beginTakingBack = ({conversationIDKey, ordinal: place}: OfMessage, outboxID: OutboxID) => {
  changeTakenBack(conversationIDKey, takenBack =>
    takenBack.some(item => item.outboxID === outboxID) ? takenBack : [...takenBack, {outboxID, place}]
  )
  // If the answer to the post is lost, it would be sent again, maybe after the deletion.
  discardParcels([outboxID])
}

/** It is gone, or the user has been told that it isn't. */
export const endTakingBack = (conversationIDKey: ConversationIDKey, outboxID: OutboxID) =>
  changeTakenBack(conversationIDKey, takenBack => takenBack.filter(item => item.outboxID !== outboxID))

const deleteArrived = (state: RootState, conversationIDKey: ConversationIDKey) =>
  [...missed].flatMap(outboxID => {
    const message = findPost(state, conversationIDKey, outboxID)
    if (!message || isLeaving(message)) return []
    missed.delete(outboxID)
    return createMessageDelete({conversationIDKey, ordinal: message.ordinal})
  })

const missedIn = (conversationIDKey: ConversationIDKey) =>
  (unsentOf(conversationIDKey).takenBack ?? []).filter(({outboxID}) => missed.has(outboxID))

/** Others may have written a lot since. Tells whether the thread is loaded as far up as a missed message can be. */
const reachMissed = async (api: ListenerApi, conversationIDKey: ConversationIDKey): Promise<boolean> => {
  const oldest = () => getMessageOrdinals(api.getState(), conversationIDKey)[0] ?? 0
  const before = oldest()
  const isReached = missedIn(conversationIDKey).every(({place}) => before <= place)
  if (isReached || !api.getState().chat2.moreToLoadMap.get(conversationIDKey)) return true
  await loadThread(api.getState(), {conversationIDKey, direction: 'back', reason: 'taken back'}, api)
  return oldest() < before && reachMissed(api, conversationIDKey)
}

/** Its thread tells what has arrived, also later in this run of the app. */
const lookForArrived = async (api: ListenerApi, conversationIDKey: ConversationIDKey) => {
  // What the load returns is for a thread that the user has opened.
  if (!isThreadLoaded(conversationIDKey))
    await loadThread(api.getState(), {conversationIDKey, reason: 'taken back'}, api)
  await untilReloaded(api, conversationIDKey)
  dispatchAll(api.dispatch, deleteArrived(api.getState(), conversationIDKey))
  return reachMissed(api, conversationIDKey)
}

/** Within a run, they stay saved: the service may still be at work on what it was sent. */
const lookAgain = (api: ListenerApi, conversationIDKey: ConversationIDKey) =>
  api.fork(async fork => {
    await lookForArrived(fork, conversationIDKey)
  })

/** For a message that isn't sent yet, as far as is known here. */
export const takeBack = async (
  api: ListenerApi,
  conversationIDKey: ConversationIDKey,
  outboxID: OutboxID
) => {
  const {getState} = api
  // A new page of the thread may put it elsewhere.
  const find = () => findPost(getState(), conversationIDKey, outboxID)
  const remove = () => {
    const {id, ordinal} = find() ?? {}
    return !id && !!ordinal && createMessagesWereDeleted({conversationIDKey, ordinals: [ordinal]})
  }
  const isTold = () => hasArrived(getState(), conversationIDKey, outboxID)
  const wasTold = isTold()
  if (!wasTold && !hasLeft(conversationIDKey, outboxID)) {
    // An earlier try may have got there, with only its answer lost.
    missed.add(outboxID)
    return remove()
  }
  const deleteSent = () => {
    const {id, ordinal} = find() ?? {}
    return !!id && !!ordinal && createMessageDelete({conversationIDKey, ordinal})
  }
  try {
    const wasCut = await untilGone(() =>
      localCancelPostRpcPromise({outboxID: outboxIDToRpcOutboxID(outboxID)}, waitingKeyCancelPost)
    )
    // It was sent at that very moment.
    const deletion = deleteSent()
    if (deletion) return deletion
    if (wasCut) {
      // Nobody knows whether it was canceled or sent, and its thread may have been loaded again before.
      missed.add(outboxID)
      lookAgain(api, conversationIDKey)
    } else endTakingBack(conversationIDKey, outboxID)
    return tellThread(getState(), conversationIDKey, remove)
  } catch (error) {
    const deletion = deleteSent()
    if (deletion) return deletion
    if (wasTold || isTold()) {
      endTakingBack(conversationIDKey, outboxID)
      throw error
    }
    // The service may have yet to tell of it.
    missed.add(outboxID)
  }
}

/** Goes on with what the last run of the app has left. Its conversation has to be known. */
export const resumeTakingBack = async (
  api: ListenerApi,
  conversationIDKey: ConversationIDKey,
  takenBack: ReadonlyArray<TakenBack>
) => {
  for (const {outboxID} of takenBack) missed.add(outboxID)
  if (await lookForArrived(api, conversationIDKey))
    changeTakenBack(conversationIDKey, items => items.filter(({outboxID}) => !missed.has(outboxID)))
}

export const initTakingBack = () => {
  missed.clear()
  listenAction('common:resetStore', () => missed.clear())
  listenAction('chat2:messagesAdd', (state, {payload: {conversationIDKey}}) =>
    deleteArrived(state, conversationIDKey)
  )
  // News of them may have been lost with the connection.
  listenAction('config:bootstrapStatusLoaded', (_state, _action, api) => {
    for (const [conversationIDKey] of allUnsent())
      if (missedIn(conversationIDKey).length > 0) lookAgain(api, conversationIDKey)
  })
}
