import {getConversationExplodingMode, getMessage, getMeta, type Message} from '@/constants/chat'
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import {keyToConversationID} from '@/constants/chat/ids'
import {localForwardMessageNonblockRpcPromise} from '@/constants/protocol/chat1'
import {TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'
import {dispatchAll} from '@/util/listener'
import {lookingFirst} from '../looking-first'
import {listenToWish} from '../wishes'
import {writtenIn} from './edits'
import {untilReloaded} from './load-thread'
import {returnToInput} from './returned-texts'

/** The picker is gone when the answer comes, so that a failure shows in the destination. */
export const initForwarding = () => {
  const unlessThere = lookingFirst<boolean>()
  listenToWish('chat2:forwardMessage', 'forward the message', async (state, {payload}, api) => {
    const {conversationIDKey, messageID, srcConvID} = payload
    const title = payload.title.stringValue()
    const original = getMessage(state, srcConvID, messageIDToOrdinal(state.chat2, srcConvID, messageID) ?? 0)
    const written = original?.type === 'attachment' ? title : writtenIn(original)
    const {maxMsgID} = getMeta(state, conversationIDKey)
    const begun = Date.now()
    /** Of a conversation that the inbox hasn't read yet, and of what waits in the outbox, only the time tells. */
    const isNew = ({id, timestamp}: Message) => (maxMsgID < 0 || !id ? timestamp >= begun : id > maxMsgID)
    /** The service gives the copy an id of its own, so it is known by what it says. */
    const findCopy = async () => {
      await untilReloaded(api, conversationIDKey)
      const {chat2, config} = api.getState()
      const isThere = [...(chat2.messageMap.get(conversationIDKey)?.values() ?? [])].some(
        message =>
          isNew(message) &&
          message.author === config.username &&
          message.type === original?.type &&
          writtenIn(message) === written
      )
      return isThere || undefined
    }
    const forward = async () => {
      await localForwardMessageNonblockRpcPromise({
        dstConvID: keyToConversationID(conversationIDKey),
        identifyBehavior: TLFIdentifyBehavior.chatGui,
        msgID: messageID,
        srcConvID: keyToConversationID(srcConvID),
        title,
      })
      return true
    }
    try {
      await unlessThere({conversationIDKey, messageID, srcConvID, title}, findCopy, forward)
    } catch (error) {
      // The page on which the caption was written has gone.
      if (title) {
        const lifetime = getConversationExplodingMode(state, conversationIDKey)
        const post = {text: title, tried: {lifetime}}
        dispatchAll(api.dispatch, returnToInput(api, conversationIDKey, post))
      }
      throw error
    }
  })
}
