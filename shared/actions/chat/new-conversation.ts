/*
 * Asks the service for the private chat of the logged-in user with the given people and turns the
 * answer into store data. Nothing is dispatched here: the caller gets the key and, under filing,
 * the actions that would put names, meta and participants into the store.
 */
import {createMetasReceived, createSetParticipants} from '@/constants/actions/chat'
import {createUpdateFullnames} from '@/constants/actions/users'
import {inboxUIItemToConversationMeta, uiParticipantsToParticipantInfo} from '@/constants/chat'
import {conversationIDToKey} from '@/constants/chat/ids'
import {
  ConversationMembersType,
  localNewConversationLocalRpcPromise,
  TopicType,
} from '@/constants/protocol/chat1'
import {TLFIdentifyBehavior, TLFVisibility} from '@/constants/protocol/zarnith1'
import type {WaitingKey} from '@/constants/waiting'
import type {RootState} from '@/reducers'
import {fullNamesIn} from './full-names'

/** The user's conversation with exactly these people, which is made if there is none, and what files it. */
export const conversationWith = async (
  state: RootState,
  people: ReadonlyArray<string>,
  waitingKey?: WaitingKey
) => {
  const {username} = state.config
  if (!username) throw new Error('Making a convo while logged out?')
  // The user's own name comes first and the Set drops repeats, so alice asking for ['bob',
  // 'alice'] sends 'alice,bob'.
  const {conv, uiConv} = await localNewConversationLocalRpcPromise(
    {
      identifyBehavior: TLFIdentifyBehavior.chatGui,
      membersType: ConversationMembersType.impteamnative,
      tlfName: [...new Set([username, ...people])].join(','),
      tlfVisibility: TLFVisibility.private,
      topicType: TopicType.chat,
    },
    waitingKey
  )
  // An empty key would make every later action point at no conversation, so it ends here as an
  // error.
  const conversationIDKey = conversationIDToKey(conv.info.id)
  if (!conversationIDKey) throw new Error("Couldn't make a new conversation?")
  const meta = inboxUIItemToConversationMeta(state, uiConv)
  const participants = uiParticipantsToParticipantInfo(uiConv.participants ?? [])
  // Entries of filing can be falsy, when there is no meta or the participant list is empty, so
  // whoever dispatches them has to skip those.
  return {
    conversationIDKey,
    filing: [
      createUpdateFullnames({usernameToFullname: fullNamesIn([uiConv])}),
      meta && createMetasReceived({metas: [meta]}),
      participants.all.length > 0 &&
        createSetParticipants({participants: [{conversationIDKey, participants}]}),
    ],
  }
}
