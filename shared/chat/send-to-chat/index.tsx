import {Modal, useModalHeaderTitleAndCancel} from '@/common-adapters'
import {createNavigateToThread, createSetUnsentText} from '@/constants/actions/chat'
import {createClearModals, createNavigateAppend} from '@/constants/actions/route-tree'
import type {ConversationIDKey} from '@/constants/chat'
import {getSharePathArrayDescription} from '@/constants/fs/local-path'
import type {NameSearchHit} from '@/constants/protocol/calls/chat-inbox'
import {localSimpleSearchInboxConvNamesRpcPromise} from '@/constants/protocol/chat1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useDispatch} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {ConversationSearch} from '../conversation-search'

export const MobileSendToChatRoutable = ({route: {params}}: ScreenProps<'sendToChat'>) => {
  const dispatch = useDispatch()
  const title = getSharePathArrayDescription(params.sendPaths)
  const header = useModalHeaderTitleAndCancel(title, () => dispatch(createClearModals()))
  return (
    <Modal noScrollView header={header}>
      <MobileSendToChat {...params} />
    </Modal>
  )
}

interface Props {
  /** Another app has shared them. */
  isFromShareExtension?: boolean
  sendPaths?: ReadonlyArray<string>
  text?: string
}

/** Lets the user choose a conversation: the text goes into its input, and the files on to their captions. */
export const MobileSendToChat = ({isFromShareExtension, sendPaths = [], text}: Props) => {
  const dispatch = useDispatch()
  const reason = isFromShareExtension ? 'extension' : 'files'
  const onSelect = (conversationIDKey: ConversationIDKey, {tlfName}: NameSearchHit) => {
    if (text) dispatch(createSetUnsentText({conversationIDKey, text: new HiddenString(text)}))
    const pathAndOutboxIDs = sendPaths.map(path => ({outboxID: null, path}))
    const props = {
      conversationIDKey,
      pathAndOutboxIDs,
      selectConversationWithReason: reason,
      tlfName,
    } as const
    dispatch(
      sendPaths.length > 0
        ? createNavigateAppend({path: [{props, selected: 'chatAttachmentGetTitles'}]})
        : createNavigateToThread({conversationIDKey, reason})
    )
  }
  return (
    <ConversationSearch
      find={query => localSimpleSearchInboxConvNamesRpcPromise({query})}
      placeholder="Search chats..."
      onSelect={onSelect}
    />
  )
}
