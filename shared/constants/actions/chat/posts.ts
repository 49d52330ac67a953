import type {ConversationIDKey, MessageID, OutboxID} from '@/constants/chat/ids'
import type {ChatState} from '@/constants/chat/state'
import type {UnfurlPromptResult} from '@/constants/protocol/calls/chat-posts'
import type {Coordinate, UserReacjis} from '@/constants/protocol/calls/chat-records'
import type {JourneycardType, OutboxErrorType} from '@/constants/protocol/chat1/enums'
import type {WaitingKey} from '@/constants/waiting'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'
import type {Attempt} from './attachments'
import type {OfConversation, OfMessage, OfMessageID} from './of-conversation'

interface Text {
  text: HiddenString
}

// Writing
/** What the input is to take; without a text, it has taken it. One that `isNew` must not land in an edit. */
export const createSetUnsentText = action('chat2:setUnsentText').with<
  OfConversation & Partial<Text> & {isNew?: true}
>()
/** The text itself stands in `inputTextByConversation`. */
export const createUnsentTextChanged = action('chat2:unsentTextChanged').with<OfConversation>()
export const createSendTyping = action('chat2:sendTyping').with<OfConversation & {typing: boolean}>()
/** Without an ordinal it ends the reply. */
export const createToggleReplyToMessage = action('chat2:toggleReplyToMessage').with<
  OfConversation & Partial<OfMessage>
>()
export const createMessageReplyPrivately = action('chat2:messageReplyPrivately').with<
  Omit<OfMessage, 'conversationIDKey'> & {sourceConversationIDKey: OfMessage['conversationIDKey']}
>()
/** Keeps the exploding time while something is being written: as it is, or at so many seconds. */
export const createSetExplodingModeLock = action('chat2:setExplodingModeLock').with<
  OfConversation & {seconds?: number; unset?: boolean}
>()

// Sending
export const createMessageSend = action('chat2:messageSend').with<
  OfConversation & Text & {replyTo?: MessageID; tried?: Attempt; waitingKey?: WaitingKey}
>()
/** The service has heard of something that was written, or has yet to. */
export const createUntoldChanged = action('chat2:untoldChanged')
export const createMessageSendByUsernames = action('chat2:messageSendByUsernames').with<
  Text & {
    /** With commas between them. */
    usernames: string
    waitingKey?: WaitingKey
  }
>()
export const createMessageErrored = action('chat2:messageErrored').with<
  OfConversation & {errorTyp: OutboxErrorType; outboxID: OutboxID; reason: string}
>()
export const createMessageRetry = action('chat2:messageRetry').with<OfConversation & {outboxID: OutboxID}>()

// Editing and deleting
/** null ends it. Without an ordinal it is the newest message of `editLastUser`. */
export const createMessageSetEditing = action('chat2:messageSetEditing').with<
  OfConversation & {editLastUser?: string; ordinal: OfMessage['ordinal'] | null}
>()
/** The words of an edit that has failed. They wait for the next edit of the message; without any, they are given up. */
export const createSetUnsavedEdit = action('chat2:setUnsavedEdit').with<OfMessage & Partial<Text>>()
export const createMessageEdit = action('chat2:messageEdit').with<OfMessage & Text>()
export const createPendingMessageWasEdited = action('chat2:pendingMessageWasEdited').with<OfMessage & Text>()
export const createMessageDelete = action('chat2:messageDelete').with<OfMessage>()
export const createMessageDeleteHistory = action('chat2:messageDeleteHistory').with<OfConversation>()

// Payments
export const createSetPaymentConfirmInfo = action('chat2:setPaymentConfirmInfo').withOptional<
  NonNullable<ChatState['paymentConfirmInfo']>
>()
export const createClearPaymentConfirmInfo = action('chat2:clearPaymentConfirmInfo')
export const createPrepareFulfillRequestForm = action('chat2:prepareFulfillRequestForm').with<OfMessage>()

// What is done to a message in the thread
export const createToggleMessageReaction = action('chat2:toggleMessageReaction').with<
  OfMessage & {emoji: string}
>()
export const createUpdateUserReacjis = action('chat2:updateUserReacjis').with<{userReacjis: UserReacjis}>()
export const createUnfurlResolvePrompt = action('chat2:unfurlResolvePrompt').with<
  OfMessageID & {domain: string; result: UnfurlPromptResult}
>()
/** The id is that of the link preview. */
export const createUnfurlRemove = action('chat2:unfurlRemove').with<OfMessageID>()
/** The id is that of the attachment itself, or of a link preview in the message. */
export const createToggleMessageCollapse = action('chat2:toggleMessageCollapse').with<
  OfMessage & OfMessageID
>()
export const createPinMessage = action('chat2:pinMessage').with<OfMessageID>()
export const createUnpinMessage = action('chat2:unpinMessage').with<OfConversation>()
export const createIgnorePinnedMessage = action('chat2:ignorePinnedMessage').with<OfConversation>()
export const createDismissJourneycard = action('chat2:dismissJourneycard').with<
  OfMessage & {cardType: JourneycardType}
>()

/** Where the user is, while the location is shown or shared. */
export const createUpdateLastCoord = action('chat2:updateLastCoord').with<{coord: Coordinate}>()
/** Posts a copy of a message of `srcConvID`. The title is for an attachment. */
export const createForwardMessage = action('chat2:forwardMessage').with<
  OfConversation & {messageID: MessageID; srcConvID: ConversationIDKey; title: HiddenString}
>()
