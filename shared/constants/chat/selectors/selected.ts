import type {RootState} from '@/reducers'
import {getRouteParamsFromRoute, getVisibleScreen} from '@/router-v2/navigation'
import {type ConversationIDKey, noConversationIDKey} from '../ids'
import {threadRouteName} from '../limits'
import {getMeta} from '../metas/queries'

/** The conversation on view. Navigation knows it, not the store. */
export const getSelectedConversation = (): ConversationIDKey =>
  getRouteParamsFromRoute(getVisibleScreen(), threadRouteName)?.conversationIDKey || noConversationIDKey

export const isUserActivelyLookingAtThisThread = (state: RootState, conversationIDKey: ConversationIDKey) =>
  state.config.appFocused && getSelectedConversation() === conversationIDKey

export const isTeamConversationSelected = (state: RootState, teamname: string) =>
  getMeta(state, getSelectedConversation()).teamname === teamname
