import {ConversationMemberStatus, ConversationStatus, TopicType} from '@/constants/protocol/chat1/enums'
import {enumNumbers} from '@/constants/protocol/protocol-enum'
import {TLFVisibility} from '@/constants/protocol/zarnith1/enums'
import {HiddenString} from '@/util/hidden-string'
import {type ConversationIDKey, keyToConversationID} from './ids'
import type {InboxSearchInfo} from './search'

/** What the selected row opens. Open teams and bots stand between the names and the texts, and open nothing. */
export const getInboxSearchSelected = ({
  botsResults,
  nameResults,
  openTeamsResults,
  selectedIndex,
  textResults,
}: InboxSearchInfo): {conversationIDKey: ConversationIDKey; query?: HiddenString} | null => {
  const name = nameResults[selectedIndex]
  if (name) return {conversationIDKey: name.conversationIDKey}
  const text = textResults[selectedIndex - nameResults.length - openTeamsResults.length - botsResults.length]
  return text ? {conversationIDKey: text.conversationIDKey, query: new HiddenString(text.query)} : null
}

const formerMember: readonly ConversationMemberStatus[] = [
  ConversationMemberStatus.neverJoined,
  ConversationMemberStatus.left,
  ConversationMemberStatus.removed,
]
const unwanted: readonly ConversationStatus[] = [
  ConversationStatus.ignored,
  ConversationStatus.blocked,
  ConversationStatus.reported,
]

/** Asks the service for conversations; `allStatuses` includes those that the user is no member of. */
export const makeInboxQuery = (conversationIDKeys: readonly ConversationIDKey[], allStatuses = false) => ({
  computeActiveList: true,
  convIDs: conversationIDKeys.map(keyToConversationID),
  memberStatus: enumNumbers(ConversationMemberStatus).filter(
    status => allStatuses || !formerMember.includes(status)
  ),
  readOnly: false,
  status: enumNumbers(ConversationStatus).filter(status => !unwanted.includes(status)),
  tlfVisibility: TLFVisibility.private,
  topicType: TopicType.chat,
  unreadOnly: false,
})
