import {useStore} from 'react-redux'
import {createFindGeneralConvIDFromTeamID, createMetaRequestTrusted} from '@/constants/actions/chat'
import {type ConversationIDKey, getMeta} from '@/constants/chat'
import type {TeamID} from '@/constants/teams/ids'
import {getCanPerformByID} from '@/constants/teams/permissions'
import type {RootState} from '@/reducers'
import type {Action} from '@/util/action'
import {carryOut} from '@/util/carry-out'
import {useSelector} from '@/util/container'
import {storeComesTo} from '@/util/store-comes-to'
import {useLoad} from '@/util/use-load'

/**
 * A team gets its bots through its general channel, which may have to be found first. So may a conversation that
 * the inbox doesn't hold: until then it looks like one without channels, where nothing could be limited.
 */
export const useBotConversationIDKey = (given?: ConversationIDKey, teamID?: TeamID) => {
  const store = useStore<RootState, Action>()
  const select = ({chat2}: RootState) => {
    const wanted = given || (teamID && chat2.teamIDToGeneralConvID.get(teamID))
    return wanted && chat2.metaMap.has(wanted) ? wanted : undefined
  }
  const conversationIDKey = useSelector(select)
  const find = async () => {
    if (given)
      store.dispatch(
        createMetaRequestTrusted({conversationIDKeys: [given], force: true, reason: 'ensureChannelMeta'})
      )
    else if (teamID) await carryOut(store.dispatch, () => createFindGeneralConvIDFromTeamID({teamID}))
    await storeComesTo(store, state => !!select(state), 'The service has not told of it.')
  }
  const {error, reload} = useLoad(find, given || teamID, {onlyOnRequest: !!conversationIDKey})
  return {conversationIDKey, error, reload}
}

export const useMayManageBots = (conversationIDKey: ConversationIDKey) =>
  useSelector(state => {
    const {teamID, teamname} = getMeta(state, conversationIDKey)
    return !teamname || getCanPerformByID(state, teamID).manageBots
  })
