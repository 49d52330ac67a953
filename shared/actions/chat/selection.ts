/*
 * Turns changes of the route into selected and deselected conversations, and loads what the open
 * one needs. Other listeners answer those actions, arriving metas and news about teams with
 * requests for members or trusted metas. Which thread is open is read from the navigation through
 * getOpenThread, not from the chat state.
 */
import {
  createDeselectedConversation,
  createMetaRequestTrusted,
  createSelectedConversation,
  createTabSelected,
} from '@/constants/actions/chat'
import {createGetMembers} from '@/constants/actions/teams'
import {
  type ChatState,
  type ConversationIDKey,
  getOpenThread,
  getParticipantInfo,
  isValidConversationIDKey,
  noConversationIDKey,
} from '@/constants/chat'
import {isNewer} from '@/constants/teams/versions'
import logger from '@/engine/logger'
import {getTab, type NavState} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'
import {initReadMarks} from './read-marks'
import {initThreadNavigation} from './thread-navigation'

/** Modals hide a thread, but it stays the selected one. */
const changeSelection = (chat2: ChatState, prev: NavState | undefined, next: NavState) => {
  // The first navigation has no previous state, so nothing can be deselected then.
  const wasID = prev && getOpenThread(prev)
  const isID = getOpenThread(next)
  if (wasID === undefined && isID === undefined) return
  logger.info('maybeChangeChatSelection ', {isID, wasID})
  // An invalid key, such as that of a conversation still being made, changes nothing, and the
  // thread before it is not deselected either.
  if (isID !== undefined && !isValidConversationIDKey(isID)) return
  // The same thread needs nothing new once it has an entry in this map, whatever its value.
  // Without an entry it is deselected and selected again.
  if (isID === wasID && isID && chat2.containsLatestMessageMap.has(isID)) return
  return [
    isValidConversationIDKey(wasID) && createDeselectedConversation({conversationIDKey: wasID}),
    createSelectedConversation({conversationIDKey: isID ?? noConversationIDKey}),
  ]
}

/**
 * An empty list gives false, so that no request without conversations goes out.
 */
const requestMetas = (
  conversationIDKeys: ReadonlyArray<ConversationIDKey>,
  reason: 'ensureSelectedMeta' | 'ensureWidgetMetas' | 'refreshPreviousSelected'
) => conversationIDKeys.length > 0 && createMetaRequestTrusted({conversationIDKeys, force: true, reason})

/** The conversation on view is the selected one, for which more is loaded than the inbox needs. */
export const initSelection = () => {
  initReadMarks()
  initThreadNavigation()

  listenAction('route-tree:onNavChanged', ({chat2}, {payload: {next, prev}}) =>
    changeSelection(chat2, prev, next)
  )
  // Counts only the arrival from another tab, not moves within the chat tab or the first
  // navigation.
  listenAction(
    'route-tree:onNavChanged',
    (_state, {payload: {next, prev}}) =>
      prev && getTab(prev) !== 'tabs.chatTab' && getTab(next) === 'tabs.chatTab' && createTabSelected()
  )

  listenAction(['chat2:selectedConversation', 'chat2:metasReceived'], ({chat2, teams}, {type}) => {
    const {teamID, teamname} = chat2.metaMap.get(getOpenThread() ?? noConversationIDKey) ?? {}
    // A selection asks for the members each time, but metas only while none are known for the
    // team. Metas can arrive often, and each batch would otherwise fetch the same members again.
    const isWanted = type === 'chat2:selectedConversation' || (teamID && !teams.teamIDToMembers.has(teamID))
    return teamID && teamname && isWanted ? createGetMembers({teamID}) : undefined
  })
  // Its thread shows who leads the team, and whom a text can mention.
  listenAction('engine-gen:zarnith1NotifyTeamTeamChangedByID', ({chat2, teams}, {payload: {params}}) => {
    const {teamID, ...version} = params
    const open = chat2.metaMap.get(getOpenThread() ?? noConversationIDKey)
    const isWanted = !!open?.teamname && open.teamID === teamID
    // A notice that is no newer than the version already held asks for nothing.
    return isWanted && isNewer(version, teams.teamVersion.get(teamID)) && createGetMembers({teamID})
  })
  listenAction('chat2:selectedConversation', (state, {payload: {conversationIDKey: key}}) => {
    // A meta alone is not enough; without any participants the conversation is requested, too.
    const isKnown = state.chat2.metaMap.has(key) && getParticipantInfo(state, key).all.length > 0
    return isValidConversationIDKey(key) && !isKnown && requestMetas([key], 'ensureSelectedMeta')
  })
  // An inbox leaves out who may write and what is pinned, and all conversations that the user is no member of.
  listenAction('chat2:metasReceived', ({chat2}, {payload: {initialTrustedLoad}}) => {
    const open = getOpenThread() ?? noConversationIDKey
    const meta = chat2.metaMap.get(open)
    const isOutdated = initialTrustedLoad || meta?.trustedState === 'untrusted'
    return meta && isOutdated && requestMetas([open], 'ensureSelectedMeta')
  })
  // Its draft was taken out when it was opened.
  listenAction('chat2:deselectedConversation', (_state, {payload}) =>
    requestMetas([payload.conversationIDKey], 'refreshPreviousSelected')
  )
  // Requests only the conversations of the widget that have no meta yet: of a, b and c with a meta
  // for b, these are a and c. Without a layout the list is empty and nothing is requested.
  listenAction('engine-gen:chat1ChatUiChatInboxLayout', ({chat2: {inboxLayout, metaMap}}) => {
    const shown = inboxLayout?.widgetList?.map(({convID}) => convID) ?? []
    return requestMetas(
      shown.filter(key => !metaMap.has(key)),
      'ensureWidgetMetas'
    )
  })
}
