import {useEffect} from 'react'
import {createFindGeneralConvIDFromTeamID} from '@/constants/actions/chat'
import {type ConversationIDKey, keyToConversationID, noConversationIDKey} from '@/constants/chat/ids'
import {localUserEmojisRpcPromise} from '@/constants/protocol/chat1'
import type {TeamID} from '@/constants/teams/ids'
import {getCanPerformByID} from '@/constants/teams/permissions'
import {useDispatch, useSelector} from '@/util/container'
import {useLoad} from '@/util/use-load'
import {LoadingRow} from '../../common/loading-row'
import {makeSection, makeSingleRow} from '../../common/sections'
import {EmojiAddRow, EmojiItemRow} from './rows'

const loadEmojis = async (general: ConversationIDKey) => {
  const {emojis} = await localUserEmojisRpcPromise({
    convID: keyToConversationID(general),
    opts: {getAliases: true, getCreationInfo: true, onlyInTeam: true},
  })
  return emojis?.emojis?.flatMap(group => group.emojis ?? []) ?? []
}

/** A team's emoji belong to its #general. */
const useGeneralConversationIDKey = (teamID: TeamID, isNeeded: boolean) => {
  const dispatch = useDispatch()
  const general = useSelector(({chat2}) => chat2.teamIDToGeneralConvID.get(teamID))
  useEffect(() => {
    if (isNeeded && !general) dispatch(createFindGeneralConvIDFromTeamID({teamID}))
  }, [dispatch, general, isNeeded, teamID])
  return general ?? noConversationIDKey
}

export const useEmojiSections = (teamID: TeamID, isShown: boolean) => {
  const {manageEmojis} = useSelector(state => getCanPerformByID(state, teamID))
  const conversationIDKey = useGeneralConversationIDKey(teamID, isShown)
  const {data, error, loading, reload} = useLoad(() => loadEmojis(conversationIDKey), conversationIDKey, {
    onlyOnRequest: !isShown || conversationIDKey === noConversationIDKey,
  })
  const props = {conversationIDKey, onChange: reload, teamID}
  return [
    manageEmojis && makeSingleRow('add emoji', <EmojiAddRow {...props} />),
    (!!error || (loading && !data)) &&
      makeSingleRow('loading', <LoadingRow error={error} reload={reload} what="the emoji" />),
    makeSection({
      data: data ?? [],
      key: 'emoji',
      keyOf: ({alias}) => alias,
      renderItem: emoji => <EmojiItemRow {...props} emoji={emoji} />,
    }),
  ]
}
