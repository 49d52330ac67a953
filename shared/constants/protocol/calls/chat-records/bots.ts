import type {ConversationIDKey} from '@/constants/chat/ids'
import type {List} from './list'

/** What a restricted bot may see in a conversation. */
export interface TeamBotSettings {
  cmds: boolean
  /** The conversations it is let into; none named means all. */
  convs?: List<ConversationIDKey>
  mentions: boolean
}

export interface FeaturedBot {
  botAlias: string
  botUsername: string
  description: string
  extendedDescription: string
  extendedDescriptionRaw: string
  isPromoted: boolean
  ownerTeam?: string | null
  ownerUser?: string | null
  rank: number
}
