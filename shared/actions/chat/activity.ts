import {
  createMarkConversationsStale,
  createMessageAttachmentUploaded,
  createMessageErrored,
  createMessagesAdd,
  createMessagesExploded,
  createMessagesWereDeleted,
  createMetaRequestTrusted,
  createMetasReceived,
  createNotificationSettingsUpdated,
  createToggleLocalReaction,
  createUpdateMessages,
  createUpdateReactions,
  createUpdateUserReacjis,
} from '@/constants/actions/chat'
import {createUpdateBrokenState, createUpdateFullnames} from '@/constants/actions/users'
import {
  type ConversationIDKey,
  getDeletableByDeleteHistory,
  getMessage,
  getMessageID,
  getMessageOrdinals,
  inboxUIItemToConversationMeta,
  isTextOrAttachment,
  type MessageAttachment,
  type MessageID,
  reactionMapToReactions,
  rpcErrorToString,
  uiMessagesToMessages,
} from '@/constants/chat'
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import {conversationIDToKey, rpcOutboxIDToOutboxID} from '@/constants/chat/ids'
import type {ChatActivity} from '@/constants/protocol/calls/chat-activity'
import type {InboxUIItem, UIMessageValid} from '@/constants/protocol/calls/chat-records'
import {
  ChatActivityType,
  MessageType,
  MessageUnboxedState,
  OutboxErrorType,
  OutboxStateType,
  StaleUpdateType,
} from '@/constants/protocol/chat1'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {readEach} from '@/util/read-each'
import {dropSentFile} from '../platform/cached-copies'
import {fullNamesIn} from './full-names'
import {tellThread} from './thread-news'

type Told<Kind extends string> = Extract<ChatActivity, Record<Kind, unknown>>[Kind]

/** The conversation as it is after the activity. */
const updateConversation = (state: RootState, conversation?: InboxUIItem | null) => {
  const meta = conversation && inboxUIItemToConversationMeta(state, conversation)
  if (!meta) return []
  return [
    createMetasReceived({metas: [meta]}),
    createUpdateFullnames({usernameToFullname: fullNamesIn([conversation])}),
  ]
}

const isExploding = (state: RootState, conversationIDKey: ConversationIDKey, id: MessageID) => {
  const ordinal = messageIDToOrdinal(state.chat2, conversationIDKey, id)
  const message = ordinal === undefined ? null : getMessage(state, conversationIDKey, ordinal)
  return !!message && isTextOrAttachment(message) && message.exploding
}

/** A message that only changes others. */
const applyChange = (
  state: RootState,
  conversationIDKey: ConversationIDKey,
  {messageBody: body, senderUsername}: UIMessageValid,
  modified: Told<'incomingMessage'>['modifiedMessage']
) => {
  logger.info(`Got chat incoming message of messageType: ${body.messageType}`)
  if (body.messageType === MessageType.edit && modified) {
    const [message] = uiMessagesToMessages(state, conversationIDKey, [modified])
    const ordinal = messageIDToOrdinal(state.chat2, conversationIDKey, message?.id)
    if (!message || ordinal === undefined) return
    // What only the gallery or the input holds would stand alone in the thread, far from its neighbours.
    return getMessageOrdinals(state, conversationIDKey).includes(ordinal)
      ? createMessagesAdd({context: {type: 'incoming'}, conversationIDKey, messages: [message]})
      : createUpdateMessages({conversationIDKey, messages: [{message, messageID: message.id}]})
  }
  if (body.messageType !== MessageType.delete) return
  const messageIDs = body.delete?.messageIDs
  if (!messageIDs) return
  return messageIDs.some(id => isExploding(state, conversationIDKey, id))
    ? createMessagesExploded({conversationIDKey, explodedBy: senderUsername, messageIDs})
    : createMessagesWereDeleted({conversationIDKey, messageIDs})
}

const wasSentFromHere = ({config}: RootState, {author, deviceName, id, transferState}: MessageAttachment) =>
  !!id && !transferState && author === config.username && deviceName === config.deviceName

const takeMessage = (state: RootState, {convID, message, modifiedMessage}: Told<'incomingMessage'>) => {
  const conversationIDKey = conversationIDToKey(convID)
  const isValid = message.state === MessageUnboxedState.valid

  if (message.state === MessageUnboxedState.outbox && message.outbox.messageType === MessageType.reaction) {
    const {body: emoji, decoratedTextBody, supersedes} = message.outbox
    const targetOrdinal = messageIDToOrdinal(state.chat2, conversationIDKey, supersedes)
    return (
      targetOrdinal !== undefined &&
      createToggleLocalReaction({
        conversationIDKey,
        decorated: decoratedTextBody ?? '',
        emoji,
        targetOrdinal,
        username: state.config.username,
      })
    )
  }

  const [converted] = uiMessagesToMessages(state, conversationIDKey, [message])
  if (!converted) return isValid && applyChange(state, conversationIDKey, message.valid, modifiedMessage)

  if (converted.type === 'attachment' && wasSentFromHere(state, converted)) dropSentFile(converted)

  const body = isValid ? message.valid.messageBody : undefined
  if (
    converted.type === 'attachment' &&
    body?.messageType === MessageType.attachmentuploaded &&
    body.attachmentuploaded
  )
    return createMessageAttachmentUploaded({
      conversationIDKey,
      message: converted,
      placeholderID: body.attachmentuploaded.messageID,
    })
  const {containsLatestMessageMap, pendingOutboxToOrdinal} = state.chat2
  const holdsEnd = containsLatestMessageMap.get(conversationIDKey)
  if (holdsEnd || (holdsEnd === false && !converted.id))
    return createMessagesAdd({context: {type: 'incoming'}, conversationIDKey, messages: [converted]})
  // What is sent would follow a gap where the thread shows an older part. There its unsent copy only has to go.
  const outboxID = ('outboxID' in converted && converted.outboxID) || ''
  const ordinal = pendingOutboxToOrdinal.get(conversationIDKey)?.get(outboxID) ?? 0
  const copy = getMessage(state, conversationIDKey, ordinal)
  return copy && !copy.id && createMessagesWereDeleted({conversationIDKey, ordinals: [ordinal]})
}

const reportFailures = (now: RootState, {outboxRecords}: Told<'failedMessage'>) =>
  readEach(
    outboxRecords,
    ({convID, outboxID, state}) => {
      if (state.state !== OutboxStateType.error) return []
      const {error} = state
      const conversationIDKey = conversationIDToKey(convID)
      const errored = tellThread(now, conversationIDKey, () =>
        createMessageErrored({
          conversationIDKey,
          errorTyp: error.typ,
          outboxID: rpcOutboxIDToOutboxID(outboxID),
          reason: rpcErrorToString(error),
        })
      )
      // The service names whose proofs have failed between quotes.
      const user = error.typ === OutboxErrorType.identify && error.message?.match(/"(.+)"/)?.[1]
      return user ? [errored, createUpdateBrokenState({newlyBroken: [user], newlyFixed: []})] : [errored]
    },
    'a failure'
  ).flat()

const updateReactions = ({convID, reactionUpdates, userReacjis}: Told<'reactionUpdate'>) => {
  const conversationIDKey = conversationIDToKey(convID)
  if (!reactionUpdates?.length) {
    logger.warn(`Got ReactionUpdateNotif with no reactionUpdates for convID=${conversationIDKey}`)
    return
  }
  logger.info(`Got ${reactionUpdates.length} reaction updates for convID=${conversationIDKey}`)
  const updates = readEach(
    reactionUpdates,
    ({reactions, targetMsgID}) => ({reactions: reactionMapToReactions(reactions), targetMsgID}),
    'a reaction'
  )
  return [createUpdateReactions({conversationIDKey, updates}), createUpdateUserReacjis({userReacjis})]
}

/** What has happened in a conversation, here or elsewhere. */
export const onNewChatActivity = (state: RootState, activity: ChatActivity) => {
  logger.info(`Got new chat activity of type: ${activity.activityType}`)
  switch (activity.activityType) {
    case ChatActivityType.incomingMessage: {
      const {incomingMessage} = activity
      const {conv, convID, message} = incomingMessage
      return [
        ...(convID && message
          ? tellThread(state, conversationIDToKey(convID), now =>
              readEach([incomingMessage], told => takeMessage(now, told), 'a message')
            )
          : []),
        ...updateConversation(state, conv),
      ]
    }
    case ChatActivityType.readMessage:
      return updateConversation(state, activity.readMessage.conv)
    case ChatActivityType.newConversation: {
      const {conv} = activity.newConversation
      if (!conv) return
      // The user may have looked at it before, when nobody told what was written there.
      const conversationIDKeys = [conv.convID]
      return [
        ...updateConversation(state, conv),
        createMarkConversationsStale({conversationIDKeys, updateType: StaleUpdateType.newactivity}),
      ]
    }
    case ChatActivityType.setStatus:
      return updateConversation(state, activity.setStatus.conv)
    case ChatActivityType.failedMessage: {
      const {failedMessage} = activity
      if (!failedMessage.outboxRecords) return
      return [...reportFailures(state, failedMessage), ...updateConversation(state, failedMessage.conv)]
    }
    case ChatActivityType.membersUpdate: {
      const conversationIDKeys = [conversationIDToKey(activity.membersUpdate.convID)]
      return createMetaRequestTrusted({conversationIDKeys, force: true, reason: 'membersUpdate'})
    }
    case ChatActivityType.setAppNotificationSettings: {
      const {convID, settings} = activity.setAppNotificationSettings
      return createNotificationSettingsUpdated({conversationIDKey: conversationIDToKey(convID), settings})
    }
    case ChatActivityType.expunge: {
      const {convID, expunge} = activity.expunge
      const conversationIDKey = conversationIDToKey(convID)
      return [
        tellThread(state, conversationIDKey, now =>
          createMessagesWereDeleted({
            conversationIDKey,
            deletableMessageTypes: getDeletableByDeleteHistory(now),
            upToMessageID: expunge.upto,
          })
        ),
        // The inbox shows the last message.
        createMetaRequestTrusted({conversationIDKeys: [conversationIDKey], force: true, reason: 'expunge'}),
      ]
    }
    case ChatActivityType.ephemeralPurge: {
      const {convID, msgs} = activity.ephemeralPurge
      if (!msgs) return
      const conversationIDKey = conversationIDToKey(convID)
      const messageIDs = msgs.flatMap(message => getMessageID(message) ?? [])
      return tellThread(state, conversationIDKey, () =>
        createMessagesExploded({conversationIDKey, messageIDs})
      )
    }
    case ChatActivityType.reactionUpdate: {
      const {reactionUpdate} = activity
      return tellThread(state, conversationIDToKey(reactionUpdate.convID), () =>
        updateReactions(reactionUpdate)
      )
    }
    case ChatActivityType.messagesUpdated: {
      const {convID, updates} = activity.messagesUpdated
      const conversationIDKey = conversationIDToKey(convID)
      return tellThread(state, conversationIDKey, now => {
        const messages = uiMessagesToMessages(now, conversationIDKey, updates)
          .filter(({id}) => id)
          .map(message => ({message, messageID: message.id}))
        return createUpdateMessages({conversationIDKey, messages})
      })
    }
  }
}
