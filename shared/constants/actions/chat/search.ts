import type {ConversationIDKey} from '@/constants/chat/ids'
import type {Message} from '@/constants/chat/records/message'
import type {
  InboxSearchConvHit,
  InboxSearchOpenTeamHit,
  InboxSearchTextHit,
  ThreadSearchInfo,
} from '@/constants/chat/search'
import type {FeaturedBot} from '@/constants/protocol/calls/chat-records'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'
import type {OfConversation} from './of-conversation'

// In the inbox
export const createToggleInboxSearch = action('chat2:toggleInboxSearch').with<{enabled: boolean}>()
export const createInboxSearch = action('chat2:inboxSearch').with<{query: HiddenString}>()
export const createInboxSearchStarted = action('chat2:inboxSearchStarted')
export const createInboxSearchNameResults = action('chat2:inboxSearchNameResults').with<{
  results: InboxSearchConvHit[]
  /** They are the unread conversations, for want of a query. */
  unread: boolean
}>()
export const createInboxSearchOpenTeamsResults = action('chat2:inboxSearchOpenTeamsResults').with<{
  results: InboxSearchOpenTeamHit[]
  suggested: boolean
}>()
export const createInboxSearchBotsResults = action('chat2:inboxSearchBotsResults').with<{
  results: FeaturedBot[]
  suggested: boolean
}>()
export const createInboxSearchTextResult = action('chat2:inboxSearchTextResult').with<{
  result: InboxSearchTextHit
}>()
export const createInboxSearchSetTextStatus = action('chat2:inboxSearchSetTextStatus').with<{
  status: 'success' | 'error'
}>()
/** How much of the inbox is indexed. */
export const createInboxSearchSetIndexPercent = action('chat2:inboxSearchSetIndexPercent').with<{
  percent: number
}>()
export const createInboxSearchMoveSelectedIndex = action('chat2:inboxSearchMoveSelectedIndex').with<{
  /** Down, else up. */
  increment: boolean
}>()
/** Opens a result; without a payload, the one that is selected. */
export const createInboxSearchSelect = action('chat2:inboxSearchSelect').withOptional<{
  conversationIDKey: ConversationIDKey
  /** For a hit in the texts. */
  query: HiddenString
  selectedIndex: number
}>()

// In a thread
export const createToggleThreadSearch = action('chat2:toggleThreadSearch').with<
  OfConversation & {hide?: boolean}
>()
export const createSetThreadSearchQuery = action('chat2:setThreadSearchQuery').with<
  OfConversation & {query: HiddenString}
>()
export const createThreadSearch = action('chat2:threadSearch').with<OfConversation & {query: HiddenString}>()
export const createSetThreadSearchStatus = action('chat2:setThreadSearchStatus').with<
  OfConversation & Pick<ThreadSearchInfo, 'hasFailed' | 'status'>
>()
export const createThreadSearchResults = action('chat2:threadSearchResults').with<
  OfConversation & {
    /** They replace the earlier ones, else they come after them. */
    clear: boolean
    messages: Message[]
  }
>()
