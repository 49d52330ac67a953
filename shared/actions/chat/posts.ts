/*
 * Sends texts: takes them from the input, queues them per conversation and deals with refusals. A
 * send gets an attempt with an outbox ID, which links the waiting message, the call to the service
 * and a later retry. Sends to usernames and of GIFs are turned into messageSend, so they take the
 * same path. When a text is refused, the reason is shown and the text returns to the input.
 */
import {
  createClearCommandStatusInfo,
  createDismissBlockButtons,
  createJumpToRecent,
  createLoadMessagesCentered,
  createMessageDelete,
  createMessageErrored,
  createMessageSend,
  createSetCommandStatusInfo,
  createSetExplodingModeLock,
  createUnsentTextChanged,
} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getClientPrev,
  getMessage,
  getMeta,
  getReplyToMessageID,
  makeMessageText,
  waitingKeyPost,
  waitingKeyRetryPost,
} from '@/constants/chat'
import {failedTo, failureStatus} from '@/constants/chat/failed-to'
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import {outboxIDToRpcOutboxID} from '@/constants/chat/ids'
import {inputTextByConversation, replaceInputText} from '@/constants/chat/input-texts'
import {
  localPostTextNonblockRpcListener,
  localRetryPostRpcPromise,
  OutboxErrorType,
  UICommandStatusDisplayTyp,
} from '@/constants/protocol/chat1'
import {convertToError} from '@/engine/errors'
import {dispatchAll, type ListenerApi, listenAction} from '@/util/listener'
import {until} from '../until'
import {listenToWish} from '../wishes'
import {endShared, findShared, settle} from './edits'
import {conversationWith} from './new-conversation'
import {declinePayments, explainPayments} from './payments'
import {postTo} from './post-to'
import {enqueue, findPost} from './queue'
import {returnToInput} from './returned-texts'
import {beginAttempt} from './uploads'

/** A page of its own says so, unless the user has left before it could open. */
const noPayments = new Error('Payments can no longer be made in this app')

/** What has just been sent may still stand in the input, and in the draft that the service keeps. */
const endDraft = ({dispatch}: ListenerApi, conversationIDKey: ConversationIDKey, sent: string) => {
  // Whoever has gone on writing keeps the new text: if 'On my way' was sent and the input already
  // says 'On my way home', neither the input nor the exploding lock is touched.
  const written = inputTextByConversation.get(conversationIDKey)
  // Without an entry there is no input to clear for this conversation.
  if (written === undefined) return
  if (written === sent) replaceInputText(conversationIDKey, '')
  dispatch(createUnsentTextChanged({conversationIDKey}))
  if (written === sent) dispatch(createSetExplodingModeLock({conversationIDKey, unset: true}))
}

export const initPosts = () => {
  listenAction('chat2:messageSend', async (state, {payload}, api) => {
    const {conversationIDKey, replyTo, text, waitingKey} = payload
    const messages =
      text.stringValue() === '/location stop' && state.chat2.messageMap.get(conversationIDKey)?.values()
    const shared = messages ? findShared(state, messages) : []
    // Whoever may no longer write can still take the map away, which ends it as well.
    if (shared.length > 0 && getMeta(state, conversationIDKey).cannotWrite)
      return shared.map(({ordinal}) => createMessageDelete({conversationIDKey, ordinal}))
    // This is the state from when the action came, so an error that appears during the send is not
    // cleared.
    const status = state.chat2.commandStatusMap.get(conversationIDKey)
    // Whoever goes on writing has read it.
    if (status?.displayType === UICommandStatusDisplayTyp.error)
      api.dispatch(createClearCommandStatusInfo({conversationIDKey}))
    // A repeated send brings its earlier attempt along and so keeps its outbox ID. Any other
    // begins a new one.
    const tried = payload.tried ?? beginAttempt(state, conversationIDKey)
    const post = {replyTo, text: text.stringValue(), tried}
    // The thread is keyed by ordinals, but replyTo is a message ID, so it is translated here, with
    // 0 if the message isn't found.
    const quoted = messageIDToOrdinal(state.chat2, conversationIDKey, replyTo) ?? 0
    let isCanceled = false
    const incomingCallMap = explainPayments(() => {
      isCanceled = true
    })
    // The queue may run this much later, so the state is read anew. The previous message and the
    // folder name could have changed since the action came.
    const send = async () => {
      const now = api.getState()
      const params = {
        ...postTo(now, conversationIDKey),
        body: post.text,
        clientPrev: getClientPrev(now, conversationIDKey),
        ephemeralLifetime: tried.lifetime || undefined,
        outboxID: outboxIDToRpcOutboxID(tried.outboxID),
        replyTo,
      }
      await localPostTextNonblockRpcListener(
        {
          customResponseIncomingCallMap: declinePayments,
          incomingCallMap,
          params,
          waitingKey: waitingKey?.length ? waitingKey : waitingKeyPost,
        },
        api
      ).catch(error => {
        // After a cancellation the error of the call tells nothing useful. It is dropped here, and
        // the line below throws the reason that the user can understand, also when the call ended
        // without an error.
        if (!isCanceled) throw error
      })
      if (isCanceled) throw noPayments
    }
    // The input is emptied before the text joins the queue, so the user can write on while it
    // waits. A refusal brings it back at the end.
    endDraft(api, conversationIDKey, post.text)
    // The text may have to wait for others, and nobody is followed meanwhile.
    const ended = endShared(shared)
    // One post goes in, so the answer holds one entry, which is empty if the text was sent.
    const answer = enqueue(api, conversationIDKey, [
      {
        make: fields =>
          makeMessageText({...fields, replyTo: getMessage(state, conversationIDKey, quoted), text}),
        post: send,
        text: post.text,
        tried,
      },
    ])
    // A stop that is refused or taken back leaves the thread, and the map as live as it was.
    const isGone = () => !findPost(api.getState(), conversationIDKey, tried.outboxID)
    // This is not awaited, so the outcome of the send is dealt with at once. The live maps resume
    // when the post can no longer be found.
    if (ended.length > 0)
      until(api, isGone, 'chat2:messagesWereDeleted').then(() => {
        for (const {resume} of ended) resume()
      })
    const [refusal] = await answer
    if (!refusal) {
      // Answering a stranger makes the offer to block them pointless, so the buttons go once the
      // text is sent, not before.
      const {teamID} = getMeta(state, conversationIDKey)
      return api.getState().chat2.blockButtonsMap.has(teamID) && createDismissBlockButtons({teamID})
    }
    // A declined payment is told of in the conversation if that is still open. If the user has
    // left, or for another failure, failedTo picks the action.
    const wish = 'send the message'
    dispatchAll(
      api.dispatch,
      isCanceled && api.place.isOpen()
        ? createSetCommandStatusInfo({conversationIDKey, info: failureStatus(wish, refusal)})
        : failedTo(conversationIDKey, wish, refusal)
    )
    // This comes last, after the reason is shown, and gives back the text, its reply and its
    // attempt together.
    return returnToInput(api, conversationIDKey, post)
  })

  listenToWish('chat2:messageSendByUsernames', async (state, {payload: {text, usernames, waitingKey}}) => {
    // 'dave,bob' becomes two names, and of the result just the key is used. The text then goes out
    // as an ordinary send.
    const {conversationIDKey} = await conversationWith(state, usernames.split(','), waitingKey)
    return createMessageSend({conversationIDKey, text, waitingKey})
  })

  listenAction('chat2:giphySend', (state, {payload: {conversationIDKey, url}}) =>
    createMessageSend({
      conversationIDKey,
      replyTo: getReplyToMessageID(state, conversationIDKey) || undefined,
      text: url,
    })
  )

  // The jump is made on an explicit false. If it isn't known whether the latest message is loaded,
  // the thread stays where it is.
  listenAction('chat2:messageRetry', async (before, {payload: {conversationIDKey, outboxID}}, api) => {
    // Once it is sent, it stands there.
    if (before.chat2.containsLatestMessageMap.get(conversationIDKey) === false)
      api.dispatch(createJumpToRecent({conversationIDKey}))
    try {
      await localRetryPostRpcPromise({outboxID: outboxIDToRpcOutboxID(outboxID)}, waitingKeyRetryPost)
    } catch (error) {
      // The state is read again, since the message may have been sent during the call. One that is
      // still waiting has the ID 0 and falls through to the error, with the refusal's own words as
      // reason.
      const state = api.getState()
      const ordinal = state.chat2.pendingOutboxToOrdinal.get(conversationIDKey)?.get(outboxID) ?? 0
      // If it has been sent after all, the service refuses to try again.
      if (getMessage(state, conversationIDKey, ordinal)?.id)
        return settle(state, {conversationIDKey, ordinal})
      const {message: reason} = convertToError(error)
      return createMessageErrored({conversationIDKey, errorTyp: OutboxErrorType.misc, outboxID, reason})
    }
  })

  // The quoted message may lie far outside the loaded part, so messages are loaded around it and
  // it flashes.
  listenAction('chat2:replyJump', (_state, {payload: {conversationIDKey, messageID}}) =>
    createLoadMessagesCentered({conversationIDKey, highlightMode: 'flash', messageID})
  )
}
