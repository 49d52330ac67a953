/*
 * Turns requests to open or leave a thread into route changes. Most listeners return the route
 * actions to be dispatched, in order; a notification navigates directly instead. Opening from the
 * widget goes through the same action as other ways in, so the rules about modals and replaced
 * screens are kept in one place.
 */
import {createNavigateToThread} from '@/constants/actions/chat'
import {
  createClearModals,
  createNavigateAppend,
  createNavigateUp,
  createNavUpToScreen,
  createSwitchTab,
} from '@/constants/actions/route-tree'
import {
  getOpenThread,
  getSelectedConversation,
  isValidConversationIDKey,
  noConversationIDKey,
  threadRouteName,
} from '@/constants/chat'
import {navToThread} from '@/router-v2/nav-to-thread'
import {getModalStack, getRoute, getRouteParamsFromRoute, getVisibleScreen} from '@/router-v2/navigation'
import {listenAction} from '@/util/listener'

const toInbox = () => [createSwitchTab({tab: 'tabs.chatTab'}), createNavUpToScreen({name: 'chatRoot'})]

/** How other areas and screens get the user to a thread, and away from it. */
export const initThreadNavigation = () => {
  // Leaving a conversation also triggers the listener below that goes to the inbox. Modals are
  // closed even if the user is not to be taken there.
  listenAction(['chat2:leaveConversation', 'teams:deleteMultiChannelsConfirmed'], () => createClearModals())
  listenAction('chat2:navigateToInbox', toInbox)
  listenAction('chat2:leaveConversation', (_state, {payload}) =>
    payload.dontNavigateToInbox ? undefined : toInbox()
  )

  listenAction('chat2:navigateToThread', (_state, {payload: {conversationIDKey, reason}}, {place}) => {
    const isOnThread = getVisibleScreen()?.name === threadRouteName
    // A change that navigation itself reports already has its screen. The newest conversation is
    // followed only while a thread is on view, so that nobody is pulled out of the inbox.
    if (reason === 'navChanged' || (reason === 'findNewestConversation' && !isOnThread)) return
    if (reason === 'push') {
      navToThread(conversationIDKey)
      place.arrive()
      return
    }
    const open = place.isOnView()
      ? getOpenThread()
      : getRouteParamsFromRoute(getRoute(place.getPage()), threadRouteName)?.conversationIDKey
    // Modals are cleared first, so that the thread does not land on top of them.
    return [
      getModalStack().length > 0 && createClearModals(),
      createNavigateAppend({
        path: [{props: {conversationIDKey}, selected: threadRouteName}],
        // The real conversation takes the place of the one that was being made.
        replace: open !== undefined && !isValidConversationIDKey(open),
      }),
    ]
  })
  listenAction('chat2:openChatFromWidget', (_state, {payload: {conversationIDKey = noConversationIDKey}}) =>
    createNavigateToThread({conversationIDKey, reason: 'inboxSmall'})
  )
  listenAction('chat2:showInfoPanel', (_state, {payload}) => {
    const {conversationIDKey = getSelectedConversation(), show, tab} = payload
    // Does nothing if the panel is already as wanted. Otherwise a second request to hide it would
    // navigate up from some other screen.
    if (show === (getVisibleScreen()?.name === 'chatInfoPanel')) return
    if (show)
      return createNavigateAppend({path: [{props: {conversationIDKey, tab}, selected: 'chatInfoPanel'}]})
    return createNavigateUp()
  })
}
