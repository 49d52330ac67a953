import type {TeamID} from '@/constants/teams/ids'
import type {Call, Incoming} from '../wire'
import type {UserBlockType} from '../zarnith1'
import type {List} from './chat-records'

export interface UserBlock {
  chatBlocked: boolean
  /** They don't show among the user's followers. */
  followBlocked: boolean
  username: string
}

export interface UsersCalls {
  /** The buttons to block whoever has added the user to a conversation aren't needed any more. */
  'zarnith.1.user.dismissBlockButtons': Call<{tlfID: TeamID}>
  'zarnith.1.user.getUserBlocks': Call<{usernames: string[]}, UserBlock[] | null | undefined>
  /** Changes what is given. */
  'zarnith.1.user.setUserBlocks': Call<{
    blocks: Array<{setChatBlock?: boolean; setFollowBlock?: boolean; username: string}>
  }>
}

export interface UsersIncoming {
  'zarnith.1.NotifyTracking.notifyUserBlocked': Incoming<{
    b: {
      blocker: string
      blocks?: {[username: string]: List<{blocked: boolean; blockType: UserBlockType}>} | null
    }
  }>
}
