/*
 * Runs the search of the inbox and turns what the service finds into actions that fill
 * chat2.inboxSearch. Each query starts one search, whose events arrive through a table of handlers
 * and count only while that query is the current one. Results then pass through listeners that
 * request the metas still lacking for their conversations. Choosing a result leads to its thread,
 * and opening or closing the search starts an empty query or cancels the one in the service.
 */
import {
  createInboxSearch,
  createInboxSearchBotsResults,
  createInboxSearchNameResults,
  createInboxSearchOpenTeamsResults,
  createInboxSearchSetIndexPercent,
  createInboxSearchSetTextStatus,
  createInboxSearchStarted,
  createInboxSearchTextResult,
  createMetaRequestTrusted,
  createNavigateToThread,
  createSetThreadSearchQuery,
  createThreadSearch,
  createToggleInboxSearch,
  createToggleThreadSearch,
} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getInboxSearchSelected,
  inboxSearchMaxNameResults,
  inboxSearchMaxTextMessages,
  inboxSearchMaxTextResults,
  inboxSearchMaxUnreadNameResults,
} from '@/constants/chat'
import {conversationIDToKey} from '@/constants/chat/ids'
import {localCancelActiveInboxSearchRpcPromise, TeamType} from '@/constants/protocol/chat1'
import type {RootState} from '@/reducers'
import type {Action} from '@/util/action'
import {noText} from '@/util/hidden-string'
import {listenAction} from '@/util/listener'
import {search} from './search'

const sizeOf = (teamType: TeamType) => (teamType === TeamType.complex ? 'big' : 'small')

/**
 * Asks only for conversations that metaMap lacks: of three results with one known, two are
 * requested. With none lacking it gives false, and the listener has nothing to dispatch.
 */
const requestMissingMetas = (
  {chat2: {metaMap}}: RootState,
  results: ReadonlyArray<{conversationIDKey: ConversationIDKey}>
) => {
  const conversationIDKeys = results
    .map(({conversationIDKey}) => conversationIDKey)
    .filter(key => !metaMap.has(key))
  return (
    conversationIDKeys.length > 0 &&
    createMetaRequestTrusted({conversationIDKeys, force: true, reason: 'inboxSearchResults'})
  )
}

export const initInboxSearch = () => {
  // The handlers run long after the search began, so ifWanted reads the state anew through api. It
  // compares the query objects themselves, not their text, so the state has to keep the very
  // object that the action carried. Once the search is closed there is no query to match, and late
  // events are dropped.
  listenAction('chat2:inboxSearch', async (_state, {payload: {query}}, api) => {
    // What an earlier search still finds must not mix with this one's, nor open the search again.
    const ifWanted = (action: Action) => api.getState().chat2.inboxSearch?.query === query && action
    // An empty query has a limit of its own for names, the one for unread conversations. Name hits
    // bring a convID that serves as a key already, while that of a text hit has to be converted
    // first.
    const error = await search(
      api,
      query,
      {
        maxBots: 10,
        maxConvsHit: inboxSearchMaxTextResults,
        maxHits: inboxSearchMaxTextMessages,
        maxNameConvs: query.stringValue() ? inboxSearchMaxNameResults : inboxSearchMaxUnreadNameResults,
        maxTeams: 10,
      },
      {
        'chat.1.chatUi.chatSearchBotHits': ({hits: {hits, suggestedMatches}}) =>
          ifWanted(createInboxSearchBotsResults({results: hits ?? [], suggested: suggestedMatches})),
        'chat.1.chatUi.chatSearchConvHits': ({hits: {hits, unreadMatches}}) =>
          ifWanted(
            createInboxSearchNameResults({
              results: (hits ?? []).map(({convID, name, teamType}) => ({
                conversationIDKey: convID,
                name,
                teamType: sizeOf(teamType),
              })),
              unread: unreadMatches,
            })
          ),
        'chat.1.chatUi.chatSearchInboxDone': () =>
          ifWanted(createInboxSearchSetTextStatus({status: 'success'})),
        'chat.1.chatUi.chatSearchInboxHit': ({searchHit: {convID, convName, hits, teamType, ...hit}}) =>
          ifWanted(
            createInboxSearchTextResult({
              result: {
                conversationIDKey: conversationIDToKey(convID),
                name: convName,
                numHits: hits?.length ?? 0,
                query: hit.query,
                teamType: sizeOf(teamType),
                time: hit.time,
              },
            })
          ),
        'chat.1.chatUi.chatSearchInboxStart': () => ifWanted(createInboxSearchStarted()),
        'chat.1.chatUi.chatSearchIndexStatus': ({status: {percentIndexed}}) =>
          ifWanted(createInboxSearchSetIndexPercent({percent: percentIndexed})),
        'chat.1.chatUi.chatSearchTeamHits': ({hits: {hits, suggestedMatches}}) =>
          ifWanted(
            createInboxSearchOpenTeamsResults({
              results: (hits ?? []).map(({description, inTeam, memberCount, name}) => ({
                description: description ?? '',
                inTeam,
                memberCount,
                name,
                publicAdmins: [],
              })),
              suggested: suggestedMatches,
            })
          ),
      }
    )
    // The error comes back as a value. Without one nothing is left to do here, because the handler
    // for chatSearchInboxDone has set the status to 'success'.
    return error && ifWanted(createInboxSearchSetTextStatus({status: 'error'}))
  })

  // The state tells which way the toggle went. Without inboxSearch the search was closed, and the
  // service is told to stop; with a nameStatus of 'initial' it has just been opened, and an empty
  // query gives it its first results.
  listenAction('chat2:toggleInboxSearch', async ({chat2: {inboxSearch}}) => {
    if (!inboxSearch) await localCancelActiveInboxSearchRpcPromise()
    else if (inboxSearch.nameStatus === 'initial') return createInboxSearch({query: noText})
  })
  // Closing goes through the toggle action, so that the listener above can also cancel the search
  // in the service.
  listenAction(
    'config:mobileAppState',
    ({chat2}, {payload: {nextAppState}}) =>
      nextAppState === 'background' && chat2.inboxSearch && createToggleInboxSearch({enabled: false})
  )

  listenAction('chat2:inboxSearchNameResults', (state, {payload: {results}}) =>
    requestMissingMetas(state, results)
  )
  // Text hits come one conversation at a time, so each is wrapped in a list of its own.
  listenAction('chat2:inboxSearchTextResult', (state, {payload: {result}}) =>
    requestMissingMetas(state, [result])
  )

  // What the payload names goes before what is selected in the results, field by field. With
  // neither giving a conversation, as when nothing was found, nothing happens.
  listenAction('chat2:inboxSearchSelect', (state, {payload}) => {
    const {inboxSearch} = state.chat2
    if (!inboxSearch) return
    const selected = getInboxSearchSelected(inboxSearch)
    const conversationIDKey = payload.conversationIDKey ?? selected?.conversationIDKey
    const query = payload.query ?? selected?.query
    if (!conversationIDKey) return
    const open = createNavigateToThread({conversationIDKey, reason: 'inboxSearch'})
    // No query means that the conversation itself was found, by its name, so the inbox search is
    // finished and closes.
    if (!query) return [open, createToggleInboxSearch({enabled: false})]
    // A text hit goes on as a search inside the thread: its query is filled in, the search bar
    // shown and the search run. The inbox search is not closed here.
    return [
      open,
      createSetThreadSearchQuery({conversationIDKey, query}),
      createToggleThreadSearch({conversationIDKey, hide: false}),
      createThreadSearch({conversationIDKey, query}),
    ]
  })
}
