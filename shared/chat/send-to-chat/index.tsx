/*
 * Lets the user pick a conversation for text or files, either as a modal of its own or as the bare
 * search inside it. The pick takes one of two ways: without files it opens the thread, with files
 * it opens the page for their titles. In both cases any text is first stored as the unsent text of
 * that conversation.
 */
import {Modal, useModalHeaderTitleAndCancel} from '@/common-adapters'
import {createNavigateToThread, createSetUnsentText} from '@/constants/actions/chat'
import {createClearModals} from '@/constants/actions/route-tree'
import type {ConversationIDKey} from '@/constants/chat'
import {getSharePathArrayDescription} from '@/constants/fs/local-path'
import type {NameSearchHit} from '@/constants/protocol/calls/chat-inbox'
import {localSimpleSearchInboxConvNamesRpcPromise} from '@/constants/protocol/chat1'
import type {ScreenProps} from '@/constants/routes/route-table'
import {useDispatch} from '@/util/container'
import {HiddenString} from '@/util/hidden-string'
import {useSafeCallback} from '@/util/hooks'
import {useNavigate} from '@/util/use-navigate'
import {ConversationSearch} from '../conversation-search'

export const MobileSendToChatRoutable = ({route: {params}}: ScreenProps<'sendToChat'>) => {
  const dispatch = useDispatch()
  const title = getSharePathArrayDescription(params.sendPaths)
  // Cancelling clears the modals altogether instead of going back one page.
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
  const {open} = useNavigate()
  // Travels along either way, as the reason for the thread or as a prop of the titles page.
  const reason = isFromShareExtension ? 'extension' : 'files'
  const giveText = (conversationIDKey: ConversationIDKey) => {
    // Missing or empty text dispatches nothing, so what the conversation's input already holds
    // isn't replaced.
    if (text) dispatch(createSetUnsentText({conversationIDKey, isNew: true, text: new HiddenString(text)}))
  }
  // A second tap would put the text into the input again.
  const toThread = useSafeCallback(
    (conversationIDKey: ConversationIDKey) => {
      // The text is dispatched before the navigation, so it is in the store by the time the thread
      // is asked for.
      giveText(conversationIDKey)
      dispatch(createNavigateToThread({conversationIDKey, reason}))
    },
    {onlyOnce: true}
  )
  const toCaptions = (conversationIDKey: ConversationIDKey, {name, tlfName}: NameSearchHit) => {
    giveText(conversationIDKey)
    // One entry for each path, in the order given: two paths become two entries, both with a null
    // `outboxID`.
    const pathAndOutboxIDs = sendPaths.map(path => ({outboxID: null, path}))
    open({
      props: {
        conversationIDKey,
        pathAndOutboxIDs,
        selectConversationWithReason: reason,
        sentTo: name,
        tlfName,
      },
      selected: 'chatAttachmentGetTitles',
    })
  }
  // The number of paths alone decides the way. An empty `sendPaths` counts as no files, just like
  // a missing one, and leads to the thread.
  return (
    <ConversationSearch
      find={query => localSimpleSearchInboxConvNamesRpcPromise({query})}
      placeholder="Search chats..."
      onSelect={sendPaths.length > 0 ? toCaptions : toThread}
    />
  )
}
