/*
 * Creates the actions that deal with bots: their membership and permissions in a conversation,
 * their public commands, and the paging of a bot list. The payloads are built up from `OfBot` and
 * `OfConversation`, so what concerns a single conversation names both, while public commands
 * belong to the bot alone.
 */
import type {ConversationIDKey} from '@/constants/chat/ids'
import type {BotPublicCommands} from '@/constants/chat/state'
import type {TeamBotSettings} from '@/constants/protocol/calls/chat-records'
import type {TeamRoleType} from '@/constants/teams/roles'
import {action} from '@/util/action'
import type {OfConversation} from './of-conversation'

interface OfBot {
  username: string
}
type InConversation = OfBot & OfConversation
type Permissions = InConversation & {
  allowCommands: boolean
  allowMentions: boolean
  /** The channels that it may act in. */
  convs: ReadonlyArray<ConversationIDKey>
}

export const createAddBotMember = action('chat2:addBotMember').with<Permissions & {restricted: boolean}>()
/**
 * Takes the same permissions as adding a bot, but without `restricted`, so an edit cannot carry a
 * change of that.
 */
export const createEditBotSettings = action('chat2:editBotSettings').with<Permissions>()
export const createRemoveBotMember = action('chat2:removeBotMember').with<InConversation>()

export const createRefreshBotSettings = action('chat2:refreshBotSettings').with<InConversation>()
export const createSetBotSettings = action('chat2:setBotSettings').with<
  InConversation & {settings: TeamBotSettings}
>()
export const createRefreshBotRoleInConv = action('chat2:refreshBotRoleInConv').with<InConversation>()
/** null: it is no member. Left out: that is not known any more. */
export const createSetBotRoleInConv = action('chat2:setBotRoleInConv').with<
  InConversation & {role?: TeamRoleType | null}
>()

export const createRefreshBotPublicCommands = action('chat2:refreshBotPublicCommands').with<OfBot>()
export const createSetBotPublicCommands = action('chat2:setBotPublicCommands').with<
  OfBot & {commands: BotPublicCommands}
>()

/**
 * The request gives only the size of a page, not its number; the number is carried by the action
 * below.
 */
export const createLoadNextBotPage = action('chat2:loadNextBotPage').with<{pageSize: number}>()
export const createSetLoadedBotPage = action('chat2:setLoadedBotPage').with<{page: number}>()
