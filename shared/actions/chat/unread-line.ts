import {
  createClearMarkAsUnread,
  createMarkInitiallyLoadedThreadAsRead,
  createUpdateUnreadline,
} from '@/constants/actions/chat'
import {getMeta, getOpenThread, isValidConversationIDKey} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {localGetUnreadlineRpcPromise} from '@/constants/protocol/chat1'
import {TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {until} from '../until'
import {leaveIfKickedOut} from './kicked-out'

/** Where the unread messages of a thread begin is asked whenever the user comes to it, before they are read. */
export const initUnreadLine = () => {
  listenAction(['chat2:selectedConversation', 'config:changedFocus'], async (state, {type}, api) => {
    if (!state.config.appFocused) return
    const conversationIDKey = getOpenThread()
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
      // Whoever wakes the phone reads on where they were, if nothing has come.
      const isSame = type === 'config:changedFocus' && !unreadlineID
      const isMarked = api.getState().chat2.markedAsUnreadMap.has(conversationIDKey)
      if (isSame || isMarked) return
      const messageID = unreadlineID || 0
      logger.info(`marking unreadline ${conversationIDKey} ${messageID}`)
      return [
        createUpdateUnreadline({conversationIDKey, messageID}),
        // Until now nobody knew what there was to read.
        !wasKnown && createMarkInitiallyLoadedThreadAsRead({conversationIDKey}),
      ]
    } catch (error) {
      return leaveIfKickedOut(api, conversationIDKey, error)
    }
  })
  // What the user has marked as unread stays so until they open it anew.
  listenAction(
    'chat2:navigateToThread',
    ({chat2}, {payload: {conversationIDKey}}) =>
      chat2.markedAsUnreadMap.has(conversationIDKey) && createClearMarkAsUnread({conversationIDKey})
  )
}
