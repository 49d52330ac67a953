/*
 * Holds the state of two searches. The inbox search is a single object that exists while it is
 * open: toggling creates or drops it, a start sets its four sources to inprogress, and each source
 * then takes results until its own status changes. Thread searches are kept by conversation and
 * are created on first use by threadSearchOf; hiding one keeps its record, and its query lives in
 * a separate map. In both, a new run clears what the last one found before new results come in.
 */
import type {ConversationIDKey} from '@/constants/chat/ids'
import {
  type InboxSearchInfo,
  makeInboxSearchInfo,
  makeThreadSearchInfo,
  type ThreadSearchInfo,
} from '@/constants/chat/search'
import type {ChatState} from '@/constants/chat/state'
import type {Handlers} from '@/util/make-reducer'
import {mapGetEnsureValue} from '@/util/maps'

/** What comes after the search was closed, or after a source is done, is too late. */
const isRunning = (
  search: InboxSearchInfo | undefined,
  status: 'botsStatus' | 'nameStatus' | 'openTeamsStatus' | 'textStatus'
): search is InboxSearchInfo => search?.[status] === 'inprogress'

export const inboxSearch: Handlers<ChatState> = {
  'chat2:inboxSearch': ({inboxSearch: search}, {payload: {query}}) => {
    // The query alone changes here; results and statuses wait for inboxSearchStarted.
    if (search) search.query = query
  },
  'chat2:inboxSearchBotsResults': ({inboxSearch: search}, {payload: {results, suggested}}) => {
    if (!isRunning(search, 'botsStatus')) return
    search.botsResults = results
    search.botsResultsSuggested = suggested
    // Leaving inprogress closes this source, so a second list is ignored until the next start.
    search.botsStatus = 'success'
  },
  'chat2:inboxSearchMoveSelectedIndex': ({inboxSearch: search}, {payload: {increment}}) => {
    if (!search) return
    // The selection runs through the names and then the text hits as one list; bots and open teams
    // aren't counted. With 2 names and 3 texts the last index is 4. With no results it is -1, so a
    // move forward does nothing.
    const last = search.nameResults.length + search.textResults.length - 1
    if (increment && search.selectedIndex < last) search.selectedIndex++
    if (!increment && search.selectedIndex > 0) search.selectedIndex--
  },
  'chat2:inboxSearchNameResults': ({inboxSearch: search}, {payload: {results, unread}}) => {
    if (!isRunning(search, 'nameStatus')) return
    search.nameResults = results
    search.nameResultsUnread = unread
    search.nameStatus = 'success'
  },
  'chat2:inboxSearchOpenTeamsResults': ({inboxSearch: search}, {payload: {results, suggested}}) => {
    if (!isRunning(search, 'openTeamsStatus')) return
    search.openTeamsResults = results
    search.openTeamsResultsSuggested = suggested
    search.openTeamsStatus = 'success'
  },
  'chat2:inboxSearchSelect': ({inboxSearch: search}, {payload: {selectedIndex}}) => {
    // Compared with undefined because 0 is a valid index, the first row.
    if (search && selectedIndex !== undefined) search.selectedIndex = selectedIndex
  },
  'chat2:inboxSearchSetIndexPercent': ({inboxSearch: search}, {payload: {percent}}) => {
    // Progress that arrives after the text search has ended is dropped.
    if (isRunning(search, 'textStatus')) search.indexPercent = percent
  },
  'chat2:inboxSearchSetTextStatus': (draft, {payload: {status}}) => {
    // Unlike the result handlers, this one opens a search if there is none, so that the status has
    // somewhere to go.
    draft.inboxSearch ??= makeInboxSearchInfo()
    const search = draft.inboxSearch
    // Text hits trickle in one by one and none of them ends the search, so its end has to be told
    // through this action.
    search.textStatus = status
    if (status !== 'error') return
    // It is one call, so that nothing more will come for the others either.
    for (const other of ['botsStatus', 'nameStatus', 'openTeamsStatus'] as const)
      if (search[other] === 'inprogress') search[other] = 'error'
  },
  'chat2:inboxSearchStarted': ({inboxSearch: search}) => {
    if (!search) return
    // The other results stay until there are new ones.
    search.textResults = []
    // The old index could point past the end once the text hits are gone.
    search.selectedIndex = 0
    // All four must be set together, since isRunning turns away results for any source that isn't
    // inprogress.
    search.botsStatus = search.nameStatus = search.openTeamsStatus = search.textStatus = 'inprogress'
  },
  'chat2:inboxSearchTextResult': ({inboxSearch: search}, {payload: {result}}) => {
    if (!isRunning(search, 'textStatus')) return
    // A conversation has one row at most: an earlier hit for it is taken out before the new one
    // goes in. The list is sorted anew each time because hits needn't arrive in order of time.
    const others = search.textResults.filter(hit => hit.conversationIDKey !== result.conversationIDKey)
    search.textResults = [...others, result].sort((a, b) => b.time - a.time)
  },
  'chat2:toggleInboxSearch': (draft, {payload: {enabled}}) => {
    // Opening a search that is already open keeps its query and results, whereas closing discards
    // everything.
    if (enabled) draft.inboxSearch ??= makeInboxSearchInfo()
    else draft.inboxSearch = undefined
  },
}

/**
 * Gives the conversation's search from the draft, making one if needed, so callers can change its
 * fields directly.
 */
const threadSearchOf = (
  {threadSearchInfoMap}: ChatState,
  conversationIDKey: ConversationIDKey
): ThreadSearchInfo => mapGetEnsureValue(threadSearchInfoMap, conversationIDKey, makeThreadSearchInfo())

export const threadSearch: Handlers<ChatState> = {
  'chat2:navigateToThread': ({threadSearchInfoMap}, {payload: {conversationIDKey, reason}}) => {
    // Whoever comes from the inbox begins anew, whatever was looked for the last time.
    const search = threadSearchInfoMap.get(conversationIDKey)
    // Only looks the search up, so that visiting a thread doesn't create a record for it. The hits
    // stay and just the visibility changes.
    if (search && reason.startsWith('inbox')) search.visible = false
  },
  'chat2:setThreadSearchQuery': (draft, {payload: {conversationIDKey, query}}) => {
    // Kept outside the search record, so toggling the search doesn't erase the query.
    draft.threadSearchQueryMap.set(conversationIDKey, query)
  },
  'chat2:setThreadSearchStatus': (draft, {payload: {conversationIDKey, hasFailed, status}}) => {
    Object.assign(threadSearchOf(draft, conversationIDKey), {hasFailed, status})
  },
  'chat2:threadSearch': (draft, {payload: {conversationIDKey}}) => {
    // What the last search ended with says nothing of this one.
    Object.assign(threadSearchOf(draft, conversationIDKey), {
      hasFailed: undefined,
      hits: [],
      status: 'inprogress',
    })
  },
  'chat2:threadSearchResults': (draft, {payload: {clear, conversationIDKey, messages}}) => {
    const search = threadSearchOf(draft, conversationIDKey)
    // A clearing batch replaces the hits and any other is added at the end, in the order of
    // arrival.
    if (clear) search.hits = messages
    else search.hits.push(...messages)
  },
  'chat2:toggleThreadSearch': (draft, {payload: {conversationIDKey, hide}}) => {
    const search = threadSearchOf(draft, conversationIDKey)
    search.hasFailed = undefined
    search.hits = []
    search.status = 'initial'
    // An explicit hide decides: false shows and true hides. Without it the current state flips.
    // The reset above happens in either direction, so a reopened search starts empty.
    search.visible = hide === undefined ? !search.visible : !hide
    // The thread should no longer be centred on a message that the search had jumped to.
    draft.messageCenterOrdinals.delete(conversationIDKey)
  },
}
