/*
 * Action creators for ticking team members, channel members and channels, one at a time or all off
 * at once.
 */
import type {ConversationIDKey} from '@/constants/chat/ids'
import {action} from '@/util/action'
import type {OfConversation} from '../chat/of-conversation'
import type {OfTeam} from './of-team'

// What is ticked in a list. `clearAll` unticks everything, whatever else is said.
interface Ticked {
  clearAll?: boolean
  /**
   * Required even beside `clearAll`, where its value makes no difference.
   */
  selected: boolean
}

export const createTeamSetMemberSelected = action('teams:teamSetMemberSelected').with<
  OfTeam & Ticked & {username: string}
>()
/**
 * Goes by conversation alone, without a team id.
 */
export const createChannelSetMemberSelected = action('teams:channelSetMemberSelected').with<
  OfConversation & Ticked & {username: string}
>()
export const createSetChannelSelected = action('teams:setChannelSelected').with<
  OfTeam & Ticked & {channel: ConversationIDKey}
>()
