import {shallowEqual} from 'react-redux'
import type {ConversationIDKey} from '@/constants/chat/ids'
import {getMeta} from '@/constants/chat/metas/queries'
import type {TeamID} from '@/constants/teams/ids'
import {useSelector} from '@/util/container'

/** From the team's list of channels, or else from the chat. The name is empty while neither knows the channel. */
export const useChannelInfo = (teamID: TeamID, conversationIDKey: ConversationIDKey) =>
  useSelector(state => {
    const {channelname, description} =
      state.teams.channelInfo.get(teamID)?.get(conversationIDKey) ?? getMeta(state, conversationIDKey)
    return {channelname, description}
  }, shallowEqual)
