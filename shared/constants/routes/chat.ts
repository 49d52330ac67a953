import type {PathAndOutboxID} from '@/constants/actions/chat/attachments'
import type {OfConversation, OfMessage} from '@/constants/actions/chat/of-conversation'
import type {ConversationIDKey, Ordinal} from '@/constants/chat/ids'
import type {RenderableEmoji} from '@/constants/chat/reacjis'
import type {Message} from '@/constants/chat/records/message'
import type {TeamID} from '@/constants/teams/ids'
import type {TeamBuildingParams} from './team-building'

interface OfConversationOrTeam {
  conversationIDKey?: ConversationIDKey
  teamID?: TeamID
}

export interface ChatScreens {
  chatConversation: OfConversation
  chatEnterPaperkey: undefined
  chatPaymentsConfirm: undefined
  chatRoot: undefined
}

/** What the inbox opens. */
export interface ChatInboxModals {
  chatBlockingModal: {
    blockUserByDefault?: boolean
    context?: 'message-popup' | 'message-popup-single'
    convID?: ConversationIDKey
    filterUserByDefault?: boolean
    flagUserByDefault?: boolean
    others?: ReadonlyArray<string>
    reportUserByDefault?: boolean
    /** By its name: offer to leave it. */
    team?: string
    username?: string
  }
  chatNewChat: TeamBuildingParams
}

/** The info panel, bots and the emoji picker. */
export interface ChatInfoPanelModals {
  chatAddToChannel: OfConversation & {teamID: TeamID}
  chatChooseEmoji: {
    conversationIDKey: ConversationIDKey
    hideFrequentEmoji?: boolean
    onDidPick?: () => void
    /** Takes the choice, which else becomes a reaction. */
    onPickAction?: (emojiText: string, emoji: RenderableEmoji) => void
    onPickAddToMessageOrdinal?: Ordinal
    onlyTeamCustomEmoji?: boolean
    small?: boolean
  }
  chatConfirmRemoveBot: OfConversationOrTeam & {botUsername: string}
  chatInfoPanel: OfConversation & {tab?: 'attachments' | 'bots' | 'members' | 'settings'}
  chatInstallBot: OfConversationOrTeam & {botUsername: string}
  chatInstallBotPick: {botUsername: string}
  chatSearchBots: OfConversationOrTeam
}

/** Files and places in a conversation. */
export interface ChatAttachmentModals {
  chatAttachmentFullscreen: OfMessage
  chatAttachmentGetTitles: OfConversation & {
    /** Why the files have come back. */
    error?: string
    noDragDrop?: boolean
    pathAndOutboxIDs: ReadonlyArray<PathAndOutboxID>
    /** Opens the conversation when the files are on their way. */
    selectConversationWithReason?: 'extension' | 'files'
    /** The conversation's name where it isn't the one below. */
    sentTo?: string
    titles?: ReadonlyArray<string>
    tlfName?: string
  }
  chatLocationPreview: OfConversation
  chatPDF: {message: Message; url?: string}
  chatUnfurlMapPopup: OfConversation & {
    author?: string
    coord: {accuracy: number; lat: number; lon: number}
    isAuthor: boolean
    isLiveLocation: boolean
    url: string
  }
  sendToChat: {
    isFromShareExtension?: boolean
    sendPaths: ReadonlyArray<string>
    text?: string
  }
}

/** What a message and its menu open. */
export interface ChatMessageModals {
  chatConfirmNavigateExternal: {display: string; punycode: string; url: string}
  chatDeleteHistoryWarning: OfConversation
  chatForwardMsgPick: {ordinal: Ordinal; srcConvID: ConversationIDKey}
  chatMessagePopup: OfMessage
}

/** Teams and channels that are made from a conversation. */
export interface ChatTeamModals {
  chatCreateChannel: {navToChatOnSuccess?: boolean; teamID: TeamID}
  chatShowNewTeamDialog: OfConversation
}

export interface ChatModals
  extends ChatInboxModals,
    ChatInfoPanelModals,
    ChatAttachmentModals,
    ChatMessageModals,
    ChatTeamModals {}
