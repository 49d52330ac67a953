/*
 * Offers channels for the text after the marker, through the shared list. The candidates come from
 * the inbox layout in the store and are narrowed to the allowed teams and then by the filter.
 * Mounting, or a change of conversation, dispatches a request for suggestions, and until the store
 * changes the rows show what it already holds.
 */
import {useEffect} from 'react'
import {shallowEqual} from 'react-redux'
import {Text} from '@/common-adapters'
import {createChannelSuggestionsTriggered} from '@/constants/actions/chat'
import {getMeta, waitingKeyMutualTeams} from '@/constants/chat'
import {getTeamNameFromID} from '@/constants/teams/selectors'
import {getChannelsWaitingKey} from '@/constants/teams/waiting-keys'
import {useAnyWaiting, useDispatch, useSelector} from '@/util/container'
import {matches} from '@/util/words'
import {getTeams} from './layout-teams'
import {type ListProps, SuggestionList, TeamSuggestion} from './list'

/** In a big team its own channels, elsewhere those of the teams that all participants are in. */
export const ChannelsList = (props: ListProps) => {
  const {conversationIDKey, filter} = props
  const dispatch = useDispatch()
  const {teamID, teamname, teamType} = useSelector(state => getMeta(state, conversationIDKey))
  const isOwn = teamType === 'big'
  const {channels} = useSelector(state => getTeams(state.chat2.inboxLayout))
  // The map call makes a new array at each run, so the names are compared one by one to avoid
  // needless renders.
  const mutual = useSelector(
    state => state.chat2.mutualTeamMap.get(conversationIDKey)?.map(id => getTeamNameFromID(state, id)),
    shallowEqual
  )
  const loading = useAnyWaiting(getChannelsWaitingKey(teamID), waitingKeyMutualTeams(conversationIDKey))
  useEffect(() => {
    dispatch(createChannelSuggestionsTriggered({conversationIDKey}))
  }, [conversationIDKey, dispatch])

  // While the mutual teams are unknown, no channel passes the filter.
  const teams = isOwn ? [teamname] : (mutual ?? [])
  return (
    <SuggestionList
      {...props}
      items={channels.filter(
        channel => teams.includes(channel.teamname) && matches(filter, channel.channelname)
      )}
      loading={loading}
      renderItem={({item}) =>
        isOwn ? <Text type="BodySemibold">#{item.channelname}</Text> : <TeamSuggestion {...item} />
      }
      transformer={channel => `${isOwn ? '' : `@${channel.teamname}`}#${channel.channelname}`}
    />
  )
}
