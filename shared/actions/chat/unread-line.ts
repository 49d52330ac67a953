import {
  createClearMarkAsUnread,
  createMarkInitiallyLoadedThreadAsRead,
  createUpdateUnreadline,
} from '@/constants/actions/chat'
import {getMeta, isValidConversationIDKey} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {localGetUnreadlineRpcPromise} from '@/constants/protocol/chat1'
import {TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {until} from '../until'
import {leaveIfKickedOut} from './kicked-out'

/** Where the unread messages of a thread begin is asked once, before they are read. */
export const initUnreadLine = () => {
  listenAction('chat2:selectedConversation', async (state, {payload: {conversationIDKey}}, api) => {
    if (!isValidConversationIDKey(conversationIDKey)) {
      logger.info('Load unreadline bail: no conversationIDKey')
      return
    }
    const isKnown = () => api.getState().chat2.metaMap.has(conversationIDKey)
    const wasKnown = isKnown()
    if (!wasKnown) await until(api, isKnown, 'chat2:metasReceived')
    try {
      const {unreadlineID} = await localGetUnreadlineRpcPromise({
        convID: keyToConversationID(conversationIDKey),
        identifyBehavior: TLFIdentifyBehavior.chatGui,
        readMsgID: Math.max(getMeta(wasKnown ? state : api.getState(), conversationIDKey).readMsgID, 0),
      })
      const messageID = unreadlineID || 0
      logger.info(`marking unreadline ${conversationIDKey} ${messageID}`)
      return [
        createUpdateUnreadline({conversationIDKey, messageID}),
        state.chat2.markedAsUnreadMap.has(conversationIDKey) && createClearMarkAsUnread({conversationIDKey}),
        // Until now nobody knew what there was to read.
        !wasKnown && createMarkInitiallyLoadedThreadAsRead({conversationIDKey}),
      ]
    } catch (error) {
      return leaveIfKickedOut(api, conversationIDKey, error)
    }
  })
}
