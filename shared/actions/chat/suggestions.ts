/*
 * Loads what the input can suggest or link while the user writes. A request for channel
 * suggestions outside a team leads to a refresh of the mutual teams, which asks the service and
 * puts the result in the store. Emoji are loaded the same way, each under a waiting key, while a
 * possible mention is only handed to the service.
 */
import {
  createLoadedMutualTeams,
  createLoadedUserEmoji,
  createRefreshMutualTeamsInConv,
} from '@/constants/actions/chat'
import {
  getMeta,
  getParticipantInfo,
  getRowParticipants,
  isValidConversationIDKey,
  waitingKeyLoadingEmoji,
  waitingKeyMutualTeams,
} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {
  localGetMutualTeamsLocalRpcPromise,
  localResolveMaybeMentionRpcPromise,
  localUserEmojisRpcPromise,
} from '@/constants/protocol/chat1'
import {listenAction} from '@/util/listener'

/** What a text may name: channels, people, teams and emoji. */
export const initSuggestions = () => {
  // A conversation with a teamname needs no mutual teams, so false is returned and nothing is
  // loaded.
  listenAction(
    'chat2:channelSuggestionsTriggered',
    (state, {payload: {conversationIDKey}}) =>
      !getMeta(state, conversationIDKey).teamname && createRefreshMutualTeamsInConv({conversationIDKey})
  )
  listenAction('chat2:refreshMutualTeamsInConv', async (state, {payload: {conversationIDKey}}) => {
    const participants = getParticipantInfo(state, conversationIDKey)
    const usernames = getRowParticipants(participants, state.config.username)
    const {teamIDs} = await localGetMutualTeamsLocalRpcPromise(
      {usernames},
      waitingKeyMutualTeams(conversationIDKey)
    )
    // The service may send null for no teams; the store gets an empty list.
    return createLoadedMutualTeams({conversationIDKey, teamIDs: teamIDs ?? []})
  })
  // The answer isn't used here, so nothing is dispatched after the call.
  listenAction('chat2:resolveMaybeMention', async (_state, {payload: {channel, name}}) => {
    await localResolveMaybeMentionRpcPromise({mention: {channel, name}})
  })

  listenAction('chat2:fetchUserEmoji', async (_state, {payload}) => {
    const {conversationIDKey, onlyInTeam = false} = payload
    // Without a valid conversation, null is sent in place of an ID, so emoji can also be fetched
    // where no thread is chosen. All such loads share one waiting key, unlike the mutual teams,
    // which have one for each conversation.
    const results = await localUserEmojisRpcPromise(
      {
        convID: isValidConversationIDKey(conversationIDKey) ? keyToConversationID(conversationIDKey) : null,
        opts: {getAliases: true, getCreationInfo: false, onlyInTeam},
      },
      waitingKeyLoadingEmoji
    )
    return createLoadedUserEmoji({results})
  })
}
