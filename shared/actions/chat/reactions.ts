/*
 * Turns what the user does with single messages into calls of the chat service: reactions, pins,
 * link previews, journeycards, payment requests, and also the last known location. initReactions
 * registers all the listeners, some directly and the rest through the three smaller init
 * functions, so none of them acts before it has run. The words given to listenToWish, such as
 * 'react', end up in the report of a failure: "Failed to react." The handlers for pins and
 * reactions only send their call and leave the store alone.
 */
import {createMessagesWereDeleted, createUnfurlTogglePrompt} from '@/constants/actions/chat'
import {createOpenSendRequestForm} from '@/constants/actions/wallets'
import {getClientPrev, getMessage, getRequestMessageInfo, waitingKeyUnpin} from '@/constants/chat'
import {generateOutboxID, keyToConversationID} from '@/constants/chat/ids'
import {
  localDismissJourneycardRpcPromise,
  localIgnorePinnedMessageRpcPromise,
  localLocationUpdateRpcPromise,
  localPinMessageRpcPromise,
  localPostReactionNonblockRpcPromise,
  localResolveUnfurlPromptRpcPromise,
  localUnpinMessageRpcPromise,
} from '@/constants/protocol/chat1'
import {TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'
import {noAccountID} from '@/constants/wallets/ids'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {listenToWish} from '../wishes'
import {postDelete} from './edits'
import {postTo} from './post-to'
import {tellThread} from './thread-news'

const initPins = () => {
  listenToWish('chat2:pinMessage', 'pin the message', async (_state, {payload}) => {
    const {conversationIDKey, messageID: msgID} = payload
    await localPinMessageRpcPromise({convID: keyToConversationID(conversationIDKey), msgID})
  })
  listenToWish('chat2:unpinMessage', 'unpin the message', async (_state, {payload: {conversationIDKey}}) => {
    const convID = keyToConversationID(conversationIDKey)
    // The waiting key is made from the conversation, so waiting for this call is tied to that
    // conversation.
    await localUnpinMessageRpcPromise({convID}, waitingKeyUnpin(conversationIDKey))
  })
  listenToWish('chat2:ignorePinnedMessage', 'hide the pinned message', async (_state, {payload}) => {
    await localIgnorePinnedMessageRpcPromise({convID: keyToConversationID(payload.conversationIDKey)})
  })
}

const initLinkPreviews = () => {
  listenToWish('chat2:unfurlResolvePrompt', 'set link previews', async (_state, {payload}, {dispatch}) => {
    const {conversationIDKey, domain, messageID, result} = payload
    // The prompt for this domain and message is taken down before the call, so it doesn't linger
    // while the service works.
    dispatch(createUnfurlTogglePrompt({conversationIDKey, domain, messageID, show: false}))
    await localResolveUnfurlPromptRpcPromise({
      convID: keyToConversationID(conversationIDKey),
      identifyBehavior: TLFIdentifyBehavior.chatGui,
      msgID: messageID,
      result,
    })
  })
  listenToWish('chat2:unfurlRemove', 'remove the link preview', async (state, {payload}) => {
    // A preview is a message of its own, so removing it means deleting the message with that ID.
    // The text with the link stays.
    await postDelete(state, payload.conversationIDKey, payload.messageID)
  })
}

const initJourneycards = () => {
  listenAction('chat2:dismissJourneycard', async (state, {payload}, {dispatch}) => {
    const {cardType, conversationIDKey, ordinal} = payload
    // The card is taken out of the thread before the service is told, so the user needn't wait for
    // the answer.
    const dismissed = createMessagesWereDeleted({conversationIDKey, ordinals: [ordinal]})
    dispatch(tellThread(state, conversationIDKey, () => dismissed))
    await localDismissJourneycardRpcPromise({cardType, convID: keyToConversationID(conversationIDKey)})
  })
  // Whenever messages are added, this goes through the whole map and not just the conversation
  // that they belong to. It returns one action for each entry, to be dispatched.
  listenAction('chat2:messagesAdd', ({chat2, config}) =>
    config.loggedIn
      ? [...chat2.shouldDeleteZzzJourneycard].map(([conversationIDKey, {ordinal}]) =>
          createMessagesWereDeleted({conversationIDKey, ordinals: [ordinal]})
        )
      : undefined
  )
}

export const initReactions = () => {
  listenToWish('chat2:toggleMessageReaction', 'react', async (state, {payload}) => {
    const {conversationIDKey, emoji, ordinal} = payload
    const message = getMessage(state, conversationIDKey, ordinal)
    if (!emoji) return
    // This covers an unknown ordinal as well as a message that is still being sent. Without an ID
    // there is nothing that supersedes could name.
    if (!message?.id) return logger.warn('toggleMessageReaction: no message found')
    // Not every type of message has the field, so its presence is checked first.
    if ('exploded' in message && message.exploded)
      return logger.warn('toggleMessageReaction: message is exploded')
    // The same call adds a reaction and takes it back; nothing here looks at which reactions are
    // already there. The reaction is posted under a new outbox ID and points to its message by
    // supersedes.
    await localPostReactionNonblockRpcPromise({
      ...postTo(state, conversationIDKey),
      body: emoji,
      clientPrev: getClientPrev(state, conversationIDKey),
      outboxID: generateOutboxID(),
      supersedes: message.id,
    })
  })
  initLinkPreviews()
  initPins()
  initJourneycards()

  listenToWish('chat2:prepareFulfillRequestForm', 'open the request', (state, {payload}) => {
    const message = getMessage(state, payload.conversationIDKey, payload.ordinal)
    // A missing message, one of another type and a request without details all leave info falsy,
    // and so end in the error below.
    const info = message?.type === 'requestPayment' && getRequestMessageInfo(state, message)
    if (!info) throw new Error('This message asks for no payment')
    return createOpenSendRequestForm({
      amount: info.amount,
      currency: info.currencyCode || 'XLM',
      from: noAccountID,
      recipientType: 'zarnithUser',
      secretNote: message.note,
      to: message.author,
    })
  })
  listenAction('chat2:updateLastCoord', async (_state, {payload: {coord}}) => {
    // Only these three fields are passed on, whatever else coord may hold.
    const {accuracy, lat, lon} = coord
    await localLocationUpdateRpcPromise({coord: {accuracy, lat, lon}})
  })
}
