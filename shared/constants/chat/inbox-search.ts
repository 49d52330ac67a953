import {HiddenString} from '@/util/hidden-string'
import type {ConversationIDKey} from './ids'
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
