/*
 * Carries out what the user asks about membership of a conversation: joining, leaving, adding
 * people and letting a reset member back in. Each such handler turns the conversation key into the
 * service's ID and awaits one call; those that add people then return an action that moves the
 * interface on. Selecting a conversation is handled apart from these, and may ask for the
 * biography of its single participant.
 */
import {createNavigateToThread} from '@/constants/actions/chat'
import {createClearModals} from '@/constants/actions/route-tree'
import {createGetBio} from '@/constants/actions/users'
import {
  getParticipantInfo,
  getRowParticipants,
  isAssertion,
  waitingKeyAddUsersToChannel,
  waitingKeyAddUserToChannel,
  waitingKeyJoinConversation,
  waitingKeyLeaveConversation,
} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {
  localAddTeamMemberAfterResetRpcPromise,
  localBulkAddToConvRpcPromise,
  localJoinConversationByIDLocalRpcPromise,
  localLeaveConversationLocalRpcPromise,
} from '@/constants/protocol/chat1'
import {listenAction} from '@/util/listener'
import {listenToWish} from '../wishes'

export const initMembers = () => {
  listenToWish('chat2:joinConversation', 'join', async (_state, {payload: {conversationIDKey}}) => {
    const convID = keyToConversationID(conversationIDKey)
    await localJoinConversationByIDLocalRpcPromise({convID}, waitingKeyJoinConversation)
  })
  listenToWish('chat2:leaveConversation', 'leave', async (_state, {payload: {conversationIDKey}}) => {
    const convID = keyToConversationID(conversationIDKey)
    await localLeaveConversationLocalRpcPromise({convID}, waitingKeyLeaveConversation)
  })

  listenToWish('chat2:addUsersToChannel', 'add them', async (_state, {payload}) => {
    const {conversationIDKey, usernames} = payload
    // The names are spread into a new array for the call, so the payload's own collection isn't
    // handed over.
    await localBulkAddToConvRpcPromise(
      {convID: keyToConversationID(conversationIDKey), usernames: [...usernames]},
      waitingKeyAddUsersToChannel
    )
    // Reached only when the call has succeeded. If it rejects, the modals are not cleared.
    return createClearModals()
  })
  listenToWish('chat2:addUserToChannel', 'add them', async (_state, {payload}) => {
    const {conversationIDKey, username} = payload
    // The same bulk call with a list of one. Its waiting key is made from the name and the
    // conversation, so that adding one person can be told apart from adding another.
    await localBulkAddToConvRpcPromise(
      {convID: keyToConversationID(conversationIDKey), usernames: [username]},
      waitingKeyAddUserToChannel(username, conversationIDKey)
    )
    return createNavigateToThread({conversationIDKey, reason: 'addedToChannel'})
  })
  listenToWish('chat2:resetLetThemIn', 'let them in', async (_state, {payload}) => {
    const {conversationIDKey, username} = payload
    const convID = keyToConversationID(conversationIDKey)
    await localAddTeamMemberAfterResetRpcPromise({convID, username})
  })

  // Whoever has not joined yet has written no biography.
  listenAction('chat2:selectedConversation', (state, {payload: {conversationIDKey}}) => {
    const participants = getParticipantInfo(state, conversationIDKey)
    // With one name, others is empty and the biography can be asked for. With two, others.length
    // is 1 and the handler returns false; with none, username is undefined and it returns false as
    // well.
    const [username, ...others] = getRowParticipants(participants, state.config.username)
    return !!username && !others.length && !isAssertion(username) && createGetBio({username})
  })
}
