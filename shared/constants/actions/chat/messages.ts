import type {MessageID, Ordinal} from '@/constants/chat/ids'
import type {Reactions} from '@/constants/chat/records/common'
import type {Message, MessageType} from '@/constants/chat/records/message'
import type {ChatPaymentInfo, ChatRequestInfo} from '@/constants/chat/records/payments'
import type {Mentions} from '@/constants/chat/records/written'
import type {MessageCenterOrdinal} from '@/constants/chat/state'
import type {UICoinFlipStatus} from '@/constants/protocol/calls/chat-records'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'
import type {OfConversation, OfMessageID} from './of-conversation'

export const createMessagesAdd = action('chat2:messagesAdd').with<
  OfConversation & {
    /** The thread is to be shown around these. */
    centeredMessageIDs?: ReadonlyArray<OfMessageID & {highlightMode: MessageCenterOrdinal['highlightMode']}>
    /** Why they come, for the log. */
    context: {type: 'incoming'} | ({type: 'threadLoad'} & OfConversation)
    /** The loaded messages may no longer reach the newest one. */
    forceContainsLatestCalc?: boolean
    /** They were asked for as the end of the thread. */
    isNewest?: boolean
    /** They hold all that waits to be sent, as those of the newest page do. */
    tellsUnsent?: boolean
    messages: ReadonlyArray<Message>
    /** They replace all that the conversation had. */
    shouldClearOthers?: boolean
  }
>()
export const createClearMessages = action('chat2:clearMessages')
/** Puts a new record in the place of each. */
export const createUpdateMessages = action('chat2:updateMessages').with<
  OfConversation & {messages: ReadonlyArray<{message: Message; messageID: MessageID}>}
>()
export const createMessagesWereDeleted = action('chat2:messagesWereDeleted').with<
  OfConversation & {
    /** Of those up to the id, only these go. */
    deletableMessageTypes?: ReadonlySet<MessageType>
    messageIDs?: ReadonlyArray<MessageID>
    ordinals?: ReadonlyArray<Ordinal>
    /** All that are older than this one. */
    upToMessageID?: MessageID
  }
>()
export const createMessagesExploded = action('chat2:messagesExploded').with<
  OfConversation & {
    /** Who exploded them before their time. */
    explodedBy?: string
    messageIDs: ReadonlyArray<MessageID>
  }
>()
export const createMessageWasEdited = action('chat2:messageWasEdited').with<
  OfMessageID & Mentions & {text: HiddenString}
>()
export const createMessageAttachmentUploaded = action('chat2:messageAttachmentUploaded').with<
  OfConversation & {
    message: Message
    /** The message that the upload was announced with. */
    placeholderID: MessageID
  }
>()

// What comes later and belongs to one of them
/** The user's own reaction, before the service confirms it. */
export const createToggleLocalReaction = action('chat2:toggleLocalReaction').with<
  OfConversation & {decorated: string; emoji: string; targetOrdinal: Ordinal; username: string}
>()
export const createUpdateReactions = action('chat2:updateReactions').with<
  OfConversation & {updates: ReadonlyArray<{reactions: Reactions; targetMsgID: MessageID}>}
>()
export const createPaymentInfoReceived = action('chat2:paymentInfoReceived').with<
  OfMessageID & {paymentInfo: ChatPaymentInfo}
>()
export const createRequestInfoReceived = action('chat2:requestInfoReceived').with<
  OfMessageID & {requestInfo: ChatRequestInfo}
>()
export const createUpdateCoinFlipStatus = action('chat2:updateCoinFlipStatus').with<{
  statuses: ReadonlyArray<UICoinFlipStatus>
}>()
/** Whether to ask the user about previews of this domain's links. */
export const createUnfurlTogglePrompt = action('chat2:unfurlTogglePrompt').with<
  OfMessageID & {domain: string; show: boolean}
>()
