import type {FeaturedBot} from '@/constants/protocol/calls/chat-records'
import {type HiddenString, noText} from '@/util/hidden-string'
import type {ConversationIDKey} from './ids'
import type {Message} from './records/message'

type SearchStatus = 'initial' | 'inprogress' | 'success' | 'error'

export interface InboxSearchConvHit {
  conversationIDKey: ConversationIDKey
  name: string
  teamType: 'small' | 'big'
}

export interface InboxSearchTextHit extends InboxSearchConvHit {
  numHits: number
  query: string
  time: number
}

export interface InboxSearchOpenTeamHit {
  description: string
  inTeam: boolean
  memberCount: number
  name: string
  publicAdmins: string[]
}

export interface InboxSearchInfo {
  botsResults: FeaturedBot[]
  botsResultsSuggested: boolean
  botsStatus: SearchStatus
  /** How much of the search index is built. */
  indexPercent: number
  nameResults: InboxSearchConvHit[]
  /** They are the unread conversations, shown before anything is typed. */
  nameResultsUnread: boolean
  nameStatus: SearchStatus
  openTeamsResults: InboxSearchOpenTeamHit[]
  openTeamsResultsSuggested: boolean
  openTeamsStatus: SearchStatus
  query: HiddenString
  selectedIndex: number
  /** Newest first, one for each conversation. */
  textResults: InboxSearchTextHit[]
  textStatus: SearchStatus
}

export const makeInboxSearchInfo = (): InboxSearchInfo => ({
  botsResults: [],
  botsResultsSuggested: false,
  botsStatus: 'initial',
  indexPercent: 0,
  nameResults: [],
  nameResultsUnread: false,
  nameStatus: 'initial',
  openTeamsResults: [],
  openTeamsResultsSuggested: false,
  openTeamsStatus: 'initial',
  query: noText,
  selectedIndex: 0,
  textResults: [],
  textStatus: 'initial',
})

export interface ThreadSearchInfo {
  /** The search is done, but there may be more than these hits. */
  hasFailed?: boolean
  hits: Message[]
  status: 'initial' | 'inprogress' | 'done'
  visible: boolean
}

export const makeThreadSearchInfo = (): ThreadSearchInfo => ({hits: [], status: 'initial', visible: false})
