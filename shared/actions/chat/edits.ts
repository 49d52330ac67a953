import {
  createMessageSetEditing,
  createMessagesWereDeleted,
  createPendingMessageWasEdited,
  createSetUnsavedEdit,
  createUpdateMessages,
} from '@/constants/actions/chat'
import type {OfMessage} from '@/constants/actions/chat/of-conversation'
import {
  type ConversationIDKey,
  getClientPrev,
  getMapUnfurl,
  getMessage,
  isLivePlace,
  isTextOrAttachment,
  type Message,
  type MessageID,
  waitingKeyCancelPost,
  waitingKeyDeletePost,
  waitingKeyEditPost,
} from '@/constants/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import {generateOutboxID, keyToConversationID, outboxIDToRpcOutboxID} from '@/constants/chat/ids'
import {inputTextByConversation} from '@/constants/chat/input-texts'
import {
  localCancelPostRpcPromise,
  localPostDeleteHistoryByAgeRpcPromise,
  localPostDeleteNonblockRpcPromise,
  localPostEditNonblockRpcPromise,
  localToggleMessageCollapseRpcPromise,
} from '@/constants/protocol/chat1'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import type {HiddenString} from '@/util/hidden-string'
import {dispatchAll, listenAction} from '@/util/listener'
import {endSharing} from '../platform/location'
import {listenToWish, takeBackFailure} from './failures'
import {postTo, postToKnown} from './post-to'
import {tellThread} from './thread-news'

/** The message shows that it is being changed. This ends that where no answer will. */
export const settle = (state: RootState, {conversationIDKey, ordinal}: OfMessage) => {
  const message = getMessage(state, conversationIDKey, ordinal)
  if (!message?.id || !isTextOrAttachment(message)) return
  const settled = {...message, submitState: undefined}
  return createUpdateMessages({conversationIDKey, messages: [{message: settled, messageID: message.id}]})
}

export const postDelete = (state: RootState, conversationIDKey: ConversationIDKey, supersedes: MessageID) =>
  localPostDeleteNonblockRpcPromise(
    {...postToKnown(state, conversationIDKey), clientPrev: 0, outboxID: null, supersedes},
    waitingKeyDeletePost
  )

const writtenIn = (message: Message | null) => {
  if (message?.type === 'text') return message.text.stringValue()
  return message?.type === 'attachment' ? message.title : undefined
}

/** The edit goes on at once, or waits above the input for a user who is writing something else. */
const returnEdit = ({chat2}: RootState, edit: OfMessage & {text: HiddenString}) => {
  const {conversationIDKey, ordinal} = edit
  const isBusy = chat2.editingMap.has(conversationIDKey) || inputTextByConversation.get(conversationIDKey)
  return [createSetUnsavedEdit(edit), !isBusy && createMessageSetEditing({conversationIDKey, ordinal})]
}

/** With the message goes the map that offers to stop. Returns what takes the sharing up again. */
const endSharingOf = ({config}: RootState, messages: Iterable<Message>) => {
  const isShared = (message: Message) => {
    const map = message.author === config.username && getMapUnfurl(message)?.mapInfo
    return !!map && isLivePlace(map)
  }
  const resume = [...messages].filter(isShared).map(endSharing)
  return () => {
    for (const one of resume) one()
  }
}

export const initEdits = () => {
  listenAction('chat2:messageEdit', async (state, {payload}, api) => {
    const {conversationIDKey, ordinal, text} = payload
    const body = text.stringValue()
    const message = getMessage(state, conversationIDKey, ordinal)
    takeBackFailure(api, conversationIDKey, 'edit the message')
    api.dispatch(createMessageSetEditing({conversationIDKey, ordinal: null}))
    try {
      if (!message || !isTextOrAttachment(message)) throw new Error('It is not there any more')
      if (body === writtenIn(message)) return settle(state, payload)
      const {id: messageID, outboxID} = message
      await localPostEditNonblockRpcPromise(
        {
          ...postTo(state, conversationIDKey),
          body,
          clientPrev: getClientPrev(state, conversationIDKey),
          outboxID: generateOutboxID(),
          target: {messageID, outboxID: outboxID ? outboxIDToRpcOutboxID(outboxID) : null},
        },
        waitingKeyEditPost
      )
      // A sent message comes back changed.
      return !messageID && createPendingMessageWasEdited({conversationIDKey, ordinal, text})
    } catch (error) {
      const now = api.getState()
      // Its thread may have been loaded again meanwhile.
      const place = messageIDToOrdinal(now.chat2, conversationIDKey, message?.id) ?? ordinal
      const undo = settle(now, {conversationIDKey, ordinal: place})
      // Only the answer may have been lost.
      if (writtenIn(getMessage(now, conversationIDKey, place)) === body) return undo
      dispatchAll(api.dispatch, [undo, ...failedTo(conversationIDKey, 'edit the message', error)])
      return returnEdit(api.getState(), {conversationIDKey, ordinal: place, text})
    }
  })

  listenToWish('chat2:messageDelete', 'delete the message', async (state, {payload}, api) => {
    const {conversationIDKey, ordinal} = payload
    const message = getMessage(state, conversationIDKey, ordinal)
    if (!message) return logger.warn('Deleting invalid message:', ordinal)
    const share = endSharingOf(state, [message])
    try {
      if (message.id) {
        await postDelete(state, conversationIDKey, message.id)
      } else if ('outboxID' in message && message.outboxID) {
        await localCancelPostRpcPromise(
          {outboxID: outboxIDToRpcOutboxID(message.outboxID)},
          waitingKeyCancelPost
        )
        return tellThread(api.getState(), conversationIDKey, () =>
          createMessagesWereDeleted({conversationIDKey, ordinals: [ordinal]})
        )
      } else logger.warn('Delete of no message id and no outboxid')
    } catch (error) {
      const left = getMessage(api.getState(), conversationIDKey, ordinal)
      if (!left || left.type === 'deleted') return
      share()
      dispatchAll(api.dispatch, settle(api.getState(), payload))
      throw error
    }
  })

  listenToWish('chat2:messageDeleteHistory', 'delete the history', async (state, {payload}) => {
    const {conversationIDKey} = payload
    const share = endSharingOf(state, state.chat2.messageMap.get(conversationIDKey)?.values() ?? [])
    try {
      await localPostDeleteHistoryByAgeRpcPromise({...postToKnown(state, conversationIDKey), age: 0})
    } catch (error) {
      share()
      throw error
    }
  })

  listenToWish('chat2:toggleMessageCollapse', 'toggle the preview', async (state, {payload}) => {
    const {conversationIDKey, messageID, ordinal} = payload
    const message = getMessage(state, conversationIDKey, ordinal)
    const links = message?.type === 'text' ? [...message.unfurls.values()] : []
    const attachment = message?.type === 'attachment' ? message : undefined
    const isCollapsed =
      attachment?.isCollapsed ?? links.find(link => link.unfurlMessageID === messageID)?.isCollapsed
    await localToggleMessageCollapseRpcPromise({
      collapse: !isCollapsed,
      convID: keyToConversationID(conversationIDKey),
      msgID: attachment?.id ?? messageID,
    })
  })
}
