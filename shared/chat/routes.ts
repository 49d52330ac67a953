/*
 * Names the chat screens and modals, types the params each one takes, and maps each name to an
 * entry for the router. The two interfaces hold the param types, and the two tables are typed by
 * them. The conversation and the inbox get components of their own here; the remaining names are
 * given comingScreen.
 */
import type {OfConversation, OfMessage} from '@/constants/actions/chat/of-conversation'
import type {ConversationIDKey, Ordinal, OutboxID} from '@/constants/chat/ids'
import type {Message} from '@/constants/chat/records/message'
import type {TeamID} from '@/constants/teams/ids'
import {comingScreen} from '@/router-v2/coming-screen'
import type {RouteTable} from '@/router-v2/route-table'
import type {TeamBuildingParams} from '@/team-building/route-params'
import {Conversation} from './conversation'
import {DeferedInner} from './inbox'

/**
 * Both fields are optional, so the type also admits neither or both, and a screen that takes it
 * can't count on either one.
 */
interface OfConversationOrTeam {
  conversationIDKey?: ConversationIDKey
  teamID?: TeamID
}

/**
 * A type of undefined marks a route that takes no params.
 */
export interface ChatScreens {
  chatConversation: OfConversation
  chatEnterPaperkey: undefined
  chatPaymentsConfirm: undefined
  chatRoot: undefined
}

/**
 * Fields with a question mark may be left out by whoever opens the modal, so a screen has to
 * manage without them.
 */
export interface ChatModals {
  chatAddToChannel: OfConversation & {teamID: TeamID}
  chatAttachmentFullscreen: OfMessage
  chatAttachmentGetTitles: OfConversation & {
    noDragDrop?: boolean
    /**
     * Paths and outbox IDs travel in pairs, so they can't get out of step. An ID may be null and
     * has to be checked before use.
     */
    pathAndOutboxIDs: ReadonlyArray<{outboxID: OutboxID | null; path: string}>
    /** Opens the conversation when the files are on their way. */
    selectConversationWithReason?: 'extension' | 'files'
    titles?: ReadonlyArray<string>
    tlfName?: string
  }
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
  /**
   * onDidPick and onPickAction are functions, which JSON can't hold, so they would be lost if
   * these params were written to a URL or to saved text.
   */
  chatChooseEmoji: {
    conversationIDKey: ConversationIDKey
    hideFrequentEmoji?: boolean
    onDidPick?: () => void
    /** Takes the choice, which else becomes a reaction. */
    onPickAction?: (emoji: string) => void
    onPickAddToMessageOrdinal?: Ordinal
    onlyTeamCustomEmoji?: boolean
    small?: boolean
  }
  /**
   * The warning shows display and punycode and opens url, so the three have to describe the same
   * link.
   */
  chatConfirmNavigateExternal: {display: string; punycode: string; url: string}
  chatConfirmRemoveBot: OfConversationOrTeam & {botUsername: string}
  chatCreateChannel: {navToChatOnSuccess?: boolean; teamID: TeamID}
  chatDeleteHistoryWarning: OfConversation
  chatForwardMsgPick: {ordinal: Ordinal; srcConvID: ConversationIDKey}
  chatInfoPanel: OfConversation & {tab?: 'attachments' | 'bots' | 'members' | 'settings'}
  chatInstallBot: OfConversationOrTeam & {botUsername: string}
  chatInstallBotPick: {botUsername: string}
  chatLocationPreview: OfConversation
  chatMessagePopup: OfMessage
  chatNewChat: TeamBuildingParams
  chatPDF: {message: Message; url?: string}
  chatSearchBots: OfConversationOrTeam
  chatShowNewTeamDialog: OfConversation
  chatUnfurlMapPopup: OfConversation & {
    author?: string
    coord: {accuracy: number; lat: number; lon: number}
    isAuthor: boolean
    isLiveLocation: boolean
    url: string
  }
  sendToChat: {
    canBack?: boolean
    isFromShareExtension?: boolean
    sendPaths: ReadonlyArray<string>
    text?: string
  }
}

/**
 * getScreen is a function, so the component is read when it is called and not while this module
 * loads, which matters if a screen's own imports lead back here.
 */
export const newRoutes: RouteTable<ChatScreens> = {
  chatConversation: {getScreen: () => Conversation},
  chatEnterPaperkey: comingScreen,
  chatPaymentsConfirm: comingScreen,
  chatRoot: {getScreen: () => DeferedInner},
}

/**
 * Has one entry for each key of ChatModals, each of them comingScreen. A new modal needs its
 * params above and its entry here.
 */
export const newModalRoutes: RouteTable<ChatModals> = {
  chatAddToChannel: comingScreen,
  chatAttachmentFullscreen: comingScreen,
  chatAttachmentGetTitles: comingScreen,
  chatBlockingModal: comingScreen,
  chatChooseEmoji: comingScreen,
  chatConfirmNavigateExternal: comingScreen,
  chatConfirmRemoveBot: comingScreen,
  chatCreateChannel: comingScreen,
  chatDeleteHistoryWarning: comingScreen,
  chatForwardMsgPick: comingScreen,
  chatInfoPanel: comingScreen,
  chatInstallBot: comingScreen,
  chatInstallBotPick: comingScreen,
  chatLocationPreview: comingScreen,
  chatMessagePopup: comingScreen,
  chatNewChat: comingScreen,
  chatPDF: comingScreen,
  chatSearchBots: comingScreen,
  chatShowNewTeamDialog: comingScreen,
  chatUnfurlMapPopup: comingScreen,
  sendToChat: comingScreen,
}
