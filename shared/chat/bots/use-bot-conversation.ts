import {createFindGeneralConvIDFromTeamID} from '@/constants/actions/chat'
import {type ConversationIDKey, getMeta} from '@/constants/chat'
import type {TeamID} from '@/constants/teams/ids'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {useSelector} from '@/util/container'
import {useLoadAction} from '@/util/use-load-action'

/** A team gets its bots through its general channel, which may have to be found first. */
export const useBotConversationIDKey = (given?: ConversationIDKey, teamID?: TeamID) => {
  const conversationIDKey = useSelector(
    ({chat2}) => given || (teamID && chat2.teamIDToGeneralConvID.get(teamID))
  )
  const {error, reload} = useLoadAction(
    !conversationIDKey && !!teamID && createFindGeneralConvIDFromTeamID({teamID}),
    teamID
  )
  return {conversationIDKey, error, reload}
}

export const useMayManageBots = (conversationIDKey: ConversationIDKey) =>
  useSelector(state => {
    const {teamID, teamname} = getMeta(state, conversationIDKey)
    return !teamname || getCanPerformByID(state, teamID).manageBots
  })
