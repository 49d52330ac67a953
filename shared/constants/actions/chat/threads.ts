/*
 * Declares the actions for loading a conversation's messages and for keeping track of what is read
 * in it. A creator here only ties a type string to the shape of its payload; the work is left to
 * whatever listens for that string. Requests to load and reports about the load are separate
 * actions, so a report names its conversation again to be matched with it. Two actions reach
 * beyond a single conversation: one takes a list of them, the other a team.
 */
import type {ConversationIDKey, MessageID} from '@/constants/chat/ids'
import type {MessageCenterOrdinal} from '@/constants/chat/state'
import type {UIChatThreadStatus} from '@/constants/protocol/calls/chat-records'
import type {StaleUpdateType} from '@/constants/protocol/chat1/enums'
import type {TeamID} from '@/constants/teams/ids'
import {action} from '@/util/action'
import type {OfConversation} from './of-conversation'

// Loading them
export const createJumpToRecent = action('chat2:jumpToRecent').with<OfConversation>()
export const createLoadOlderMessagesDueToScroll = action(
  'chat2:loadOlderMessagesDueToScroll'
).with<OfConversation>()
export const createLoadNewerMessagesDueToScroll = action(
  'chat2:loadNewerMessagesDueToScroll'
).with<OfConversation>()
/**
 * The mode has the type that the state's `MessageCenterOrdinal` gives it, so a mode added there is
 * accepted here too.
 */
export const createLoadMessagesCentered = action('chat2:loadMessagesCentered').with<
  OfConversation & {highlightMode: MessageCenterOrdinal['highlightMode']; messageID: MessageID}
>()
/** To the message that another one answers or pins. */
export const createReplyJump = action('chat2:replyJump').with<OfConversation & {messageID: MessageID}>()
export const createSetThreadLoadStatus = action('chat2:setThreadLoadStatus').with<
  OfConversation & {status: UIChatThreadStatus}
>()
/** Whether there are older ones. */
export const createUpdateMoreToLoad = action('chat2:updateMoreToLoad').with<
  OfConversation & {moreToLoad: boolean}
>()
/** What was loaded is only what this device had. */
export const createSetConversationOffline = action('chat2:setConversationOffline').with<
  OfConversation & {offline: boolean}
>()
export const createSetContainsLastMessage = action('chat2:setContainsLastMessage').with<
  OfConversation & {contains: boolean}
>()
/**
 * One `updateType` holds for the whole list, so conversations that are stale in different ways
 * need an action for each type.
 */
export const createMarkConversationsStale = action('chat2:markConversationsStale').with<{
  conversationIDKeys: ReadonlyArray<ConversationIDKey>
  updateType: StaleUpdateType
}>()

// What is read of them
/** The first unread message; 0 when there is none. */
export const createUpdateUnreadline = action('chat2:updateUnreadline').with<
  OfConversation & {messageID: MessageID}
>()
/**
 * The key must be present even when its value is null, so a caller can't get the null case by
 * forgetting the id.
 */
export const createMarkAsUnread = action('chat2:markAsUnread').with<
  OfConversation & {
    /** null: only the newest message becomes unread. */
    readMsgID: MessageID | null
  }
>()
export const createClearMarkAsUnread = action('chat2:clearMarkAsUnread').with<OfConversation>()
export const createMarkInitiallyLoadedThreadAsRead = action(
  'chat2:markInitiallyLoadedThreadAsRead'
).with<OfConversation>()
export const createMarkTeamAsRead = action('chat2:markTeamAsRead').with<{teamID: TeamID}>()
