import {keyToConversationID} from '@/constants/chat/ids'
import {localForwardMessageNonblockRpcPromise} from '@/constants/protocol/chat1'
import {TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'
import {listenToWish} from './failures'

/** The picker is gone when the answer comes, so that a failure shows in the destination. */
export const initForwarding = () => {
  listenToWish('chat2:forwardMessage', 'forward the message', async (_state, {payload}) => {
    await localForwardMessageNonblockRpcPromise({
      dstConvID: keyToConversationID(payload.conversationIDKey),
      identifyBehavior: TLFIdentifyBehavior.chatGui,
      msgID: payload.messageID,
      srcConvID: keyToConversationID(payload.srcConvID),
      title: payload.title.stringValue(),
    })
  })
}
