import {createClearMarkAsUnread, createUpdateUnreadline} from '@/constants/actions/chat'
import {getMeta, isValidConversationIDKey} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {localGetUnreadlineRpcPromise} from '@/constants/protocol/chat1'
import {TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {leaveIfKickedOut} from './kicked-out'

/** Where the unread messages of a thread begin is asked once, before they are read. */
export const initUnreadLine = () => {
  listenAction('chat2:selectedConversation', async (state, {payload: {conversationIDKey}}) => {
    if (!isValidConversationIDKey(conversationIDKey)) {
      logger.info('Load unreadline bail: no conversationIDKey')
      return
    }
    try {
      const {unreadlineID} = await localGetUnreadlineRpcPromise({
        convID: keyToConversationID(conversationIDKey),
        identifyBehavior: TLFIdentifyBehavior.chatGui,
        readMsgID: Math.max(getMeta(state, conversationIDKey).readMsgID, 0),
      })
      const messageID = unreadlineID || 0
      logger.info(`marking unreadline ${conversationIDKey} ${messageID}`)
      return [
        createUpdateUnreadline({conversationIDKey, messageID}),
        state.chat2.markedAsUnreadMap.has(conversationIDKey) && createClearMarkAsUnread({conversationIDKey}),
      ]
    } catch (error) {
      return leaveIfKickedOut(error)
    }
  })
}
