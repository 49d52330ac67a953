import {
  createClearCommandStatusInfo,
  createDismissBlockButtons,
  createLoadMessagesCentered,
  createMessageErrored,
  createMessageSend,
} from '@/constants/actions/chat'
import {
  getClientPrev,
  getConversationExplodingMode,
  getMessage,
  getMeta,
  getReplyToMessageID,
  waitingKeyPost,
  waitingKeyRetryPost,
} from '@/constants/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {outboxIDToRpcOutboxID} from '@/constants/chat/ids'
import {
  localPostTextNonblockRpcListener,
  localRetryPostRpcPromise,
  OutboxErrorType,
  UICommandStatusDisplayTyp,
} from '@/constants/protocol/chat1'
import {convertToError} from '@/engine/errors'
import {dispatchAll, listenAction} from '@/util/listener'
import {orGlobalError} from '../or-global-error'
import {settle} from './edits'
import {conversationWith} from './new-conversation'
import {declinePayments, showPayments} from './payments'
import {postTo} from './post-to'
import {hasArrived, makePost, returnToInput} from './returned-texts'

export const initPosts = () => {
  listenAction('chat2:messageSend', async (state, {payload}, api) => {
    const {conversationIDKey, replyTo, text, waitingKey} = payload
    const status = state.chat2.commandStatusMap.get(conversationIDKey)
    // Whoever goes on writing has read it.
    if (status?.displayType === UICommandStatusDisplayTyp.error)
      api.dispatch(createClearCommandStatusInfo({conversationIDKey}))
    const post = makePost(conversationIDKey, text.stringValue(), replyTo)
    const params = {
      ...postTo(state, conversationIDKey),
      body: post.text,
      clientPrev: getClientPrev(state, conversationIDKey),
      ephemeralLifetime: getConversationExplodingMode(state, conversationIDKey) || undefined,
      outboxID: outboxIDToRpcOutboxID(post.outboxID),
      replyTo,
    }
    let isCanceled = false
    const incomingCallMap = showPayments(canceled => {
      isCanceled = canceled
    })
    try {
      await localPostTextNonblockRpcListener(
        {
          customResponseIncomingCallMap: declinePayments,
          incomingCallMap,
          params,
          waitingKey: waitingKey?.length ? waitingKey : waitingKeyPost,
        },
        api
      )
      const {teamID} = getMeta(state, conversationIDKey)
      if (!isCanceled)
        return api.getState().chat2.blockButtonsMap.has(teamID) && createDismissBlockButtons({teamID})
    } catch (error) {
      if (hasArrived(api.getState(), conversationIDKey, post)) return
      dispatchAll(api.dispatch, failedTo(conversationIDKey, 'send the message', error))
    }
    return returnToInput(api, conversationIDKey, post)
  })

  listenAction('chat2:messageSendByUsernames', (state, {payload: {text, usernames, waitingKey}}) =>
    orGlobalError(async () => {
      const {conversationIDKey} = await conversationWith(state, usernames.split(','), waitingKey)
      return createMessageSend({conversationIDKey, text, waitingKey})
    })
  )

  listenAction('chat2:giphySend', (state, {payload: {conversationIDKey, url}}) =>
    createMessageSend({
      conversationIDKey,
      replyTo: getReplyToMessageID(state, conversationIDKey) || undefined,
      text: url,
    })
  )

  listenAction('chat2:messageRetry', async (_state, {payload: {conversationIDKey, outboxID}}, api) => {
    try {
      await localRetryPostRpcPromise({outboxID: outboxIDToRpcOutboxID(outboxID)}, waitingKeyRetryPost)
    } catch (error) {
      const state = api.getState()
      const ordinal = state.chat2.pendingOutboxToOrdinal.get(conversationIDKey)?.get(outboxID) ?? 0
      // If it has been sent after all, the service refuses to try again.
      if (getMessage(state, conversationIDKey, ordinal)?.id)
        return settle(state, {conversationIDKey, ordinal})
      const {message: reason} = convertToError(error)
      return createMessageErrored({conversationIDKey, errorTyp: OutboxErrorType.misc, outboxID, reason})
    }
  })

  listenAction('chat2:replyJump', (_state, {payload: {conversationIDKey, messageID}}) =>
    createLoadMessagesCentered({conversationIDKey, highlightMode: 'flash', messageID})
  )
}
