import type {ConversationIDKey} from '@/constants/chat/ids'
import type {UIChatThreadStatusTyp, UIMaybeMentionStatus} from '../../chat1'
import type {List} from './list'

/** How far the service is with a thread that is being loaded. */
export interface UIChatThreadStatus {
  typ: UIChatThreadStatusTyp
}

/** What a name in a text turned out to be. */
export type UIMaybeMentionInfo =
  | {status: typeof UIMaybeMentionStatus.team; team: UITeamMention}
  | {
      status:
        | typeof UIMaybeMentionStatus.unknown
        | typeof UIMaybeMentionStatus.user
        | typeof UIMaybeMentionStatus.nothing
    }

export interface UITeamMention {
  convID?: ConversationIDKey | null
  description?: string | null
  inTeam: boolean
  numMembers?: number | null
  open: boolean
  publicAdmins?: List<string>
}

export interface GiphySearchResults {
  /** A page that shows the results. */
  galleryUrl: string
  results?: List<object>
}
