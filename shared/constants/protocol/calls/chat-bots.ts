/*
 * Types the traffic about bots, custom emoji and the help shown while writing. `ChatBotsCalls`
 * holds what the client asks of the service, with the parameters first and the result second;
 * `ChatBotsIncoming` holds what the service sends by itself. The calls take a conversation's id as
 * bytes, but the notifications name it by `ConversationIDKey`, so the two forms have to be
 * converted before they are compared.
 */
import type {ConversationIDKey} from '@/constants/chat/ids'
import type {
  UIBotCommandsUpdateStatusTyp,
  UICommandStatusActionTyp,
  UICommandStatusDisplayTyp,
} from '../chat1'
import type {Call, Incoming} from '../wire'
import type {ReacjiSkinTone, TeamRole} from '../zarnith1'
import type {
  ConversationCommand,
  EmojiGroup,
  FeaturedBot,
  GiphySearchResults,
  List,
  TeamBotSettings,
  UICoinFlipStatus,
  UICommandMarkdown,
  UIMaybeMentionInfo,
  UserReacjis,
} from './chat-records'

/**
 * A bot's role and settings are asked for by conversation and username together, so neither is
 * enough alone.
 */
interface BotInConversation {
  convID: Uint8Array
  username: string
}

/**
 * Shared with the inbox, where the search by name extends it and the search for a place to forward
 * to gives it as it is.
 */
export interface ConvSearchHit {
  convID: Uint8Array
  isTeam: boolean
  name: string
  /** Who else takes part, outside a team. */
  parts?: List<string>
}

export interface ChatBotsCalls {
  'zarnith.1.featuredBot.featuredBots': Call<
    {limit: number; offset: number; skipCache: boolean},
    {bots?: List<FeaturedBot>}
  >
  'zarnith.1.featuredBot.search': Call<
    {limit: number; offset: number; query: string},
    {bots?: List<FeaturedBot>}
  >
  /** The teams and conversations that a bot could be added to. */
  'chat.1.local.addBotConvSearch': Call<{term: string}, List<ConvSearchHit>>
  /** Settings are for restricted bots. */
  'chat.1.local.addBotMember': Call<
    BotInConversation & {botSettings?: TeamBotSettings | null; role: TeamRole}
  >
  'chat.1.local.getBotMemberSettings': Call<BotInConversation, TeamBotSettings>
  'chat.1.local.getTeamRoleInConversation': Call<BotInConversation, TeamRole>
  'chat.1.local.listPublicBotCommandsLocal': Call<{username: string}, {commands?: List<ConversationCommand>}>
  'chat.1.local.putReacjiSkinTone': Call<{skinTone: ReacjiSkinTone}, UserReacjis>
  'chat.1.local.removeBotMember': Call<BotInConversation>
  'chat.1.local.setBotMemberSettings': Call<BotInConversation & {botSettings: TeamBotSettings}>
  /** Custom emoji; without a conversation, those of all teams. */
  'chat.1.local.addEmojiAlias': Call<
    {convID: Uint8Array; existingAlias: string; newAlias: string},
    {error?: {uidisplay: string} | null}
  >
  'chat.1.local.addEmojis': Call<
    {aliases: string[]; allowOverwrite: boolean[]; convID: Uint8Array; filenames: string[]},
    {failedFilenames?: Record<string, {uidisplay: string}> | null; successFilenames?: List<string>}
  >
  'chat.1.local.removeEmoji': Call<{alias: string; convID: Uint8Array}>
  'chat.1.local.userEmojis': Call<
    {
      convID?: Uint8Array | null
      /**
       * None of the flags is optional, so a caller has to state all three.
       */
      opts: {getAliases: boolean; getCreationInfo: boolean; onlyInTeam: boolean}
    },
    {emojis?: {emojis?: List<EmojiGroup>} | null}
  >
}

/** Help while the user writes. */
export interface ChatBotsIncoming {
  'zarnith.1.NotifyFeaturedBots.featuredBotsUpdate': Incoming<{
    bots?: List<FeaturedBot>
    limit?: number
    offset: number
  }>
  'chat.1.chatUi.chatBotCommandsUpdateStatus': Incoming<{
    convID: ConversationIDKey
    /**
     * Settings come only with `uptodate`, so `typ` has to be checked before they are read.
     */
    status:
      | {
          typ: typeof UIBotCommandsUpdateStatusTyp.uptodate
          /**
           * Keyed by the bot's username. The map may be missing or null even in this case, so a
           * reader needs a fallback.
           */
          uptodate: {settings?: {[username: string]: TeamBotSettings} | null}
        }
      | {
          typ:
            | typeof UIBotCommandsUpdateStatusTyp.blank
            | typeof UIBotCommandsUpdateStatusTyp.failed
            | typeof UIBotCommandsUpdateStatusTyp.updating
        }
  }>
  'chat.1.chatUi.chatCoinFlipStatus': Incoming<{statuses?: List<UICoinFlipStatus>}>
  'chat.1.chatUi.chatCommandMarkdown': Incoming<{convID: ConversationIDKey; md?: UICommandMarkdown | null}>
  'chat.1.chatUi.chatCommandStatus': Incoming<{
    /**
     * May be missing, and then there is only the text to show.
     */
    actions?: List<UICommandStatusActionTyp>
    convID: ConversationIDKey
    displayText: string
    typ: UICommandStatusDisplayTyp
  }>
  'chat.1.chatUi.chatGiphySearchResults': Incoming<{convID: ConversationIDKey; results: GiphySearchResults}>
  'chat.1.chatUi.chatGiphyToggleResultWindow': Incoming<{
    /**
     * Independent of `show`: the results can be closed while the user's text stays.
     */
    clearInput: boolean
    convID: ConversationIDKey
    show: boolean
  }>
  'chat.1.chatUi.chatMaybeMentionUpdate': Incoming<{
    /**
     * There is no conversation id here. The mention is identified by the names of the team and the
     * channel.
     */
    channel: string
    info: UIMaybeMentionInfo
    teamName: string
  }>
  'chat.1.chatUi.chatShowManageChannels': Incoming<{teamname: string}>
}
