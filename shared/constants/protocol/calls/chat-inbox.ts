import type {ConversationIDKey} from '@/constants/chat/ids'
import type {ConversationErrorType, InboxLayoutReselectMode, ReIndexingMode, TeamType} from '../chat1'
import type {Call, Incoming} from '../wire'
import type {TLFIdentifyBehavior} from '../zarnith1'
import type {ConvSearchHit} from './chat-bots'
import type {FeaturedBot, List, UIMessage, UnverifiedInboxUIItem} from './chat-records'

/** Why the service can't read a conversation. */
export interface ConversationErrorLocal {
  message: string
  rekeyInfo?: {
    readerNames?: List<string>
    rekeyers?: List<string>
    writerNames?: List<string>
  } | null
  remoteConv?: UnverifiedInboxUIItem | null
  typ: ConversationErrorType
  unverifiedTLFName?: string | null
}

interface SearchOptions {
  afterContext: number
  beforeContext: number
  /** Only this conversation. */
  convID?: Uint8Array | null
  isRegex: boolean
  matchMentions: boolean
  maxBots: number
  maxConvsHit: number
  maxConvsSearched: number
  maxHits: number
  maxMessages: number
  maxNameConvs: number
  maxTeams: number
  reindexMode: ReIndexingMode
  sentAfter: number
  sentBefore: number
  sentBy: string
  sentTo: string
  skipBotCache: boolean
}

export interface ChatSearchHit {
  hitMessage: UIMessage
}

/** A conversation that was found by its name. */
export interface NameSearchHit extends ConvSearchHit {
  tlfName: string
}

export interface ChatInboxCalls {
  /** All of them for an empty query. */
  'chat.1.local.simpleSearchInboxConvNames': Call<{query: string}, List<NameSearchHit>>
  'chat.1.local.cancelActiveInboxSearch': Call
  'chat.1.local.cancelActiveSearch': Call
  /** The inbox comes as `chatInboxLayout` and `chatInboxUnverified`. */
  'chat.1.local.requestInboxLayout': Call<{reselectMode: InboxLayoutReselectMode}>
  'chat.1.local.requestInboxSmallIncrease': Call
  'chat.1.local.requestInboxSmallReset': Call
  /** Each conversation comes as `chatInboxConversation`, or as `chatInboxFailed`. */
  'chat.1.local.requestInboxUnbox': Call<{convIDs: Uint8Array[]}>
  'chat.1.local.forwardMessageConvSearch': Call<{term: string}, List<ConvSearchHit>>
  /** The findings come while the call runs. Fails with `sccanceled` when the user has had enough. */
  'chat.1.local.searchInbox': Call<{
    identifyBehavior: TLFIdentifyBehavior
    namesOnly: boolean
    opts: SearchOptions
    query: string
  }>
}

/** What is JSON here is so for speed: the client reads it in one go. */
export interface ChatInboxIncoming {
  /** A list of `InboxUIItem`. */
  'chat.1.chatUi.chatInboxConversation': Incoming<{convs: string}>
  'chat.1.chatUi.chatInboxFailed': Incoming<{convID: Uint8Array; error: ConversationErrorLocal}>
  /** A `UIInboxLayout`. */
  'chat.1.chatUi.chatInboxLayout': Incoming<{layout: string}>
  /** An `UnverifiedInboxUIItems`. */
  'chat.1.chatUi.chatInboxUnverified': Incoming<{inbox: string}>
  'chat.1.chatUi.chatSearchBotHits': Incoming<{hits: {hits?: List<FeaturedBot>; suggestedMatches: boolean}}>
  'chat.1.chatUi.chatSearchConvHits': Incoming<{
    hits: {
      hits?: List<{convID: ConversationIDKey; name: string; teamType: TeamType}>
      /** They are the unread conversations, for want of a query. */
      unreadMatches: boolean
    }
  }>
  'chat.1.chatUi.chatSearchDone': Incoming<{numHits: number}>
  'chat.1.chatUi.chatSearchHit': Incoming<{searchHit: ChatSearchHit}>
  'chat.1.chatUi.chatSearchInboxDone': Incoming<{res: {numConvs: number; numHits: number}}>
  'chat.1.chatUi.chatSearchInboxHit': Incoming<{
    searchHit: {
      convID: Uint8Array
      convName: string
      hits?: List<ChatSearchHit>
      query: string
      teamType: TeamType
      time: number
    }
  }>
  'chat.1.chatUi.chatSearchInboxStart': Incoming
  'chat.1.chatUi.chatSearchIndexStatus': Incoming<{status: {percentIndexed: number}}>
  'chat.1.chatUi.chatSearchTeamHits': Incoming<{
    hits: {
      hits?: List<{description?: string | null; inTeam: boolean; memberCount: number; name: string}>
      suggestedMatches: boolean
    }
  }>
}
