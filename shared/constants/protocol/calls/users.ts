import type {TeamID} from '@/constants/teams/ids'
import type {Call, Incoming} from '../wire'
import type {UserBlockType, WotReactionType} from '../zarnith1'
import type {List} from './chat-records'

export interface UserBlock {
  chatBlocked: boolean
  /** They don't show among the user's followers. */
  followBlocked: boolean
  username: string
}

/** Changes what is given. */
export interface UserBlockChange {
  setChatBlock?: boolean
  setFollowBlock?: boolean
  username: string
}

export interface UserReport {
  comment: string
  /** The conversation in which it happened. */
  convID: string | null
  includeTranscript: boolean
  reason: string
  username: string
}

export interface UserCard {
  bioDecorated: string
}

export interface UsersCalls {
  'zarnith.1.revoke.revokeSigs': Call<{sigIDQueries: string[]}>
  /** The buttons to block whoever has added the user to a conversation aren't needed any more. */
  'zarnith.1.user.dismissBlockButtons': Call<{tlfID: TeamID}>
  'zarnith.1.user.getUserBlocks': Call<{usernames: ReadonlyArray<string>}, UserBlock[] | null | undefined>
  'zarnith.1.user.reportUser': Call<UserReport>
  'zarnith.1.user.setUserBlocks': Call<{blocks: ReadonlyArray<UserBlockChange>}>
  'zarnith.1.user.userCard': Call<{useSession: boolean; username: string}, UserCard | null>
  /** Accepts or rejects what somebody has vouched for the user. */
  'zarnith.1.wot.wotReact': Call<{
    allowEmptySigID: boolean
    reaction: WotReactionType
    sigID: string
    voucher: string
  }>
}

export interface UsersIncoming {
  'zarnith.1.NotifyUsers.identifyUpdate': Incoming<{
    brokenUsernames?: List<string>
    okUsernames?: List<string>
  }>
  'zarnith.1.NotifyTracking.notifyUserBlocked': Incoming<{
    b: {
      blocker: string
      blocks?: {[username: string]: List<{blocked: boolean; blockType: UserBlockType}>} | null
    }
  }>
}
