import type {CommandStatus} from '@/constants/chat/state'
import type {
  GiphySearchResults,
  UICommandMarkdown,
  UIMaybeMentionInfo,
} from '@/constants/protocol/calls/chat-records'
import type {Calls} from '@/constants/protocol/wire'
import type {TeamID} from '@/constants/teams/ids'
import {action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'
import type {OfConversation} from './of-conversation'

// Custom emoji
/** Without a conversation: those of all teams. */
export const createFetchUserEmoji = action('chat2:fetchUserEmoji').withOptional<
  OfConversation & {onlyInTeam: boolean}
>()
export const createLoadedUserEmoji = action('chat2:loadedUserEmoji').with<{
  results: Calls['chat.1.local.userEmojis']['result']
}>()

// Channels and mentions
export const createChannelSuggestionsTriggered = action(
  'chat2:channelSuggestionsTriggered'
).with<OfConversation>()
/** The teams that the user shares with everybody in the conversation. */
export const createRefreshMutualTeamsInConv = action('chat2:refreshMutualTeamsInConv').with<OfConversation>()
export const createLoadedMutualTeams = action('chat2:loadedMutualTeams').with<
  OfConversation & {teamIDs: TeamID[]}
>()
/** Finds out whether the name is a user's or a team's. */
export const createResolveMaybeMention = action('chat2:resolveMaybeMention').with<{
  channel: string
  name: string
}>()
export const createSetMaybeMentionInfo = action('chat2:setMaybeMentionInfo').with<{
  info: UIMaybeMentionInfo
  /** As `getTeamMentionName` writes it. */
  name: string
}>()

// Commands that start with a slash
/** Help for the one that is being typed; null takes it away. */
export const createSetCommandMarkdown = action('chat2:setCommandMarkdown').with<
  OfConversation & {md: UICommandMarkdown | null}
>()
export const createSetCommandStatusInfo = action('chat2:setCommandStatusInfo').with<
  OfConversation & {
    info: CommandStatus
    /** The user is in the inbox or in another conversation, and to be told there. */
    isElsewhere?: boolean
  }
>()
export const createClearCommandStatusInfo = action('chat2:clearCommandStatusInfo').with<OfConversation>()

// The search for animated pictures
export const createGiphyToggleWindow = action('chat2:giphyToggleWindow').with<
  OfConversation & {clearInput: boolean; show: boolean}
>()
export const createGiphyGotSearchResult = action('chat2:giphyGotSearchResult').with<
  OfConversation & {results: GiphySearchResults}
>()
export const createGiphySend = action('chat2:giphySend').with<OfConversation & {url: HiddenString}>()
export const createToggleGiphyPrefill = action('chat2:toggleGiphyPrefill').with<OfConversation>()
