import {useState} from 'react'
import {Modal, useModalHeaderTitleAndCancel} from '@/common-adapters'
import {createForwardMessage, createPreviewConversation} from '@/constants/actions/chat'
import {createClearModals} from '@/constants/actions/route-tree'
import {type ConversationIDKey, getMessage} from '@/constants/chat'
import {localForwardMessageConvSearchRpcPromise} from '@/constants/protocol/chat1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useDispatch, useSelector} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {useSafeCallback} from '@/util/hooks'
import {ConversationSearch} from '../conversation-search'
import {Caption} from './caption'

/** Forwards one message: asks where to, and for an attachment with which caption. */
export const TeamPicker = ({route}: ScreenProps<'chatForwardMsgPick'>) => {
  const {ordinal, srcConvID} = route.params
  const dispatch = useDispatch()
  const message = useSelector(state => getMessage(state, srcConvID, ordinal))
  const [destination, setDestination] = useState<{conversationIDKey: ConversationIDKey; name: string}>()
  const close = () => dispatch(createClearModals())
  const forward = useSafeCallback(
    (conversationIDKey: ConversationIDKey, title?: string) => {
      if (!message) return
      dispatch(
        createForwardMessage({
          conversationIDKey,
          messageID: message.id,
          srcConvID,
          title: new HiddenString(title ?? ''),
        })
      )
      close()
      dispatch(createPreviewConversation({conversationIDKey, reason: 'forward'}))
    },
    {onlyOnce: true}
  )
  const isAttachment = message?.type === 'attachment'
  const asksForCaption = isAttachment && !!destination
  const header = useModalHeaderTitleAndCancel(
    asksForCaption ? 'Add a caption' : 'Forward to team or chat',
    close
  )
  return (
    <Modal noScrollView header={header}>
      {asksForCaption ? (
        <Caption
          destination={destination.name}
          message={message}
          onSend={title => forward(destination.conversationIDKey, title)}
        />
      ) : (
        <ConversationSearch
          find={term => localForwardMessageConvSearchRpcPromise({term})}
          hasFailed={!message && !!destination}
          onSelect={(conversationIDKey, {name}) =>
            message && !isAttachment ? forward(conversationIDKey) : setDestination({conversationIDKey, name})
          }
        />
      )}
    </Modal>
  )
}
