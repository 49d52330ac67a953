import type {RootState} from '@/reducers'
import {
  getModalStack,
  getRouteParamsFromRoute,
  getVisiblePath,
  getVisibleScreen,
  type NavState,
} from '@/router-v2/navigation'
import {type ConversationIDKey, noConversationIDKey} from '../ids'

/** The screen that shows a thread. */
export const threadRouteName = 'chatConversation'

/** The conversation on view. Navigation knows it, not the store. */
export const getSelectedConversation = (): ConversationIDKey =>
  getRouteParamsFromRoute(getVisibleScreen(), threadRouteName)?.conversationIDKey || noConversationIDKey

/** The screen on view, or covered by modals only. */
export const getOpenScreen = (root?: NavState) => getVisiblePath(root).at(-1 - getModalStack(root).length)

/** The conversation whose thread is on view or covered by modals only; nothing while another screen is open. */
export const getOpenThread = (root?: NavState): ConversationIDKey | undefined =>
  getRouteParamsFromRoute(getOpenScreen(root), threadRouteName)?.conversationIDKey

export const isUserActivelyLookingAtThisThread = (state: RootState, conversationIDKey: ConversationIDKey) =>
  state.config.appFocused && getSelectedConversation() === conversationIDKey
