import deepEqual from 'fast-deep-equal/es6'
import type {ConversationIDKey} from '@/constants/chat/ids'
import {_getNavigator, getRouteParamsFromRoute, type NavRoute, type NavState} from './navigation'
import {resetRoot, showInTab} from './reset-root'

/** Leaves whatever is on view for the conversation, with the inbox below it. */
export const navToThread = (conversationIDKey: ConversationIDKey) => {
  const navigator = _getNavigator()
  const root: NavState | undefined = navigator?.getRootState()
  if (!navigator || !root) {
    console.log('Avoiding trying to nav to thread when missing nav state, bailing')
    return
  }
  const thread: NavRoute = {
    key: `chatConversation-${conversationIDKey}`,
    name: 'chatConversation',
    params: {conversationIDKey},
  }
  const shown = showInTab(root, 'tabs.chatTab', routes => {
    const top = routes.at(-1)
    const isOpen = getRouteParamsFromRoute(top, 'chatConversation')?.conversationIDKey === conversationIDKey
    return [...routes.slice(0, 1), top && isOpen ? top : thread]
  })
  if (shown === root) return
  const next = {...shown, index: 0, routes: shown.routes.slice(0, 1)}
  if (!deepEqual(next, root)) navigator.dispatch(resetRoot(root, next))
}
