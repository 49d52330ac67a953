/*
 * Looks up private chat conversations by kind of membership, name and topic, asking for one per
 * TLF.
 */
import {
  type ConversationMembersType,
  localFindConversationsLocalRpcPromise,
  TopicType,
} from '@/constants/protocol/chat1'
import {TLFIdentifyBehavior, TLFVisibility} from '@/constants/protocol/zarnith1'

/** Those of a team, or of people, that are there already. */
export const findConversations = async (
  membersType: ConversationMembersType,
  tlfName: string,
  topicName = ''
) => {
  const {uiConversations} = await localFindConversationsLocalRpcPromise({
    identifyBehavior: TLFIdentifyBehavior.chatGui,
    membersType,
    oneChatPerTLF: true,
    tlfName,
    topicName,
    topicType: TopicType.chat,
    visibility: TLFVisibility.private,
  })
  // The list may come back null, so an empty one stands in and callers can loop without a check.
  return uiConversations ?? []
}
