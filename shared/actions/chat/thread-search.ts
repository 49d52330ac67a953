/*
 * Searches a single thread and passes hits and status to the store as the service reports them.
 * The query last asked for is kept per conversation, and whatever belongs to another query is
 * dropped. Hiding the search forgets the query before it cancels the call, so late answers find
 * nothing to match.
 */
import {createSetThreadSearchStatus, createThreadSearchResults} from '@/constants/actions/chat'
import {type ConversationIDKey, getThreadSearchInfo, uiMessagesToMessages} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import type {ChatSearchHit} from '@/constants/protocol/calls/chat-inbox'
import type {List} from '@/constants/protocol/calls/chat-records'
import {localCancelActiveSearchRpcPromise} from '@/constants/protocol/chat1'
import type {Action} from '@/util/action'
import type {HiddenString} from '@/util/hidden-string'
import {listenAction} from '@/util/listener'
import {search} from './search'

export const initThreadSearch = () => {
  /** What each thread is searched for. */
  const queries = new Map<ConversationIDKey, HiddenString>()
  listenAction('common:resetStore', () => queries.clear())

  listenAction('chat2:threadSearch', async (_state, {payload: {conversationIDKey, query}}, api) => {
    // Set before the search starts, so an earlier one is cut off at once. Queries are compared by
    // identity, so the same text in a new object counts as a new search.
    queries.set(conversationIDKey, query)
    // What an earlier search still finds must not mix with this one's.
    const ifWanted = (action: Action) => queries.get(conversationIDKey) === query && action
    const setStatus = (status: 'inprogress' | 'done', hasFailed?: boolean) =>
      ifWanted(createSetThreadSearchStatus({conversationIDKey, hasFailed, status}))
    // Single hits are added to those found before, while an inbox hit brings a whole list that
    // replaces them. An empty list dispatches nothing, not even the clearing.
    const addHits = (clear: boolean, hits?: List<ChatSearchHit>) => {
      const found = hits?.map(({hitMessage}) => hitMessage)
      const messages = uiMessagesToMessages(api.getState(), conversationIDKey, found)
      return messages.length > 0 && ifWanted(createThreadSearchResults({clear, conversationIDKey, messages}))
    }

    const error = await search(
      api,
      query,
      {convID: keyToConversationID(conversationIDKey), maxHits: 1000},
      {
        'chat.1.chatUi.chatSearchDone': () => setStatus('done'),
        'chat.1.chatUi.chatSearchHit': ({searchHit}) => addHits(false, [searchHit]),
        'chat.1.chatUi.chatSearchInboxDone': () => setStatus('done'),
        'chat.1.chatUi.chatSearchInboxHit': ({searchHit: {hits}}) => addHits(true, hits),
        'chat.1.chatUi.chatSearchInboxStart': () => setStatus('inprogress'),
      }
    )
    // Ends the progress even if the service never said it was done. A failure arrives here as a
    // returned error, of which the store learns only that there was one.
    return setStatus('done', error && true)
  })

  listenAction('chat2:toggleThreadSearch', async (state, {payload: {conversationIDKey}}) => {
    // Goes on only when the search is hidden.
    if (getThreadSearchInfo(state, conversationIDKey).visible) return
    // Must precede the cancelling, since the cancelled search still ends with a status, which
    // would otherwise be stored.
    queries.delete(conversationIDKey)
    await localCancelActiveSearchRpcPromise()
  })
}
