import {createSetCommandStatusInfo} from '@/constants/actions/chat'
import {createGlobalError} from '@/constants/actions/config'
import {UICommandStatusDisplayTyp} from '@/constants/protocol/chat1'
import {convertToError, niceError} from '@/engine/errors'
import logger from '@/engine/logger'
import {getRouteParamsFromRoute, getVisibleScreen} from '@/router-v2/navigation'
import type {ConversationIDKey} from './ids'
import {getSelectedConversation} from './selectors/selected'

const isOnView = (conversationIDKey: ConversationIDKey) =>
  getSelectedConversation() === conversationIDKey ||
  getRouteParamsFromRoute(getVisibleScreen(), 'chatInfoPanel')?.conversationIDKey === conversationIDKey

/** How the text of such a failure begins. */
export const failureToDo = (wish: string) => `Failed to ${wish}.`

export const whyFailed = (wish: string, error: unknown) =>
  `${failureToDo(wish)} ${niceError(convertToError(error))}`

/** Says what went wrong in the conversation and its info panel or, while neither is on view, above every screen. */
export const failedTo = (conversationIDKey: ConversationIDKey, wish: string, error: unknown) => {
  logger.error(`Failed to ${wish}:`, error)
  const displayText = whyFailed(wish, error)
  const info = {actions: [], displayText, displayType: UICommandStatusDisplayTyp.error}
  return [
    createSetCommandStatusInfo({conversationIDKey, info}),
    !isOnView(conversationIDKey) && createGlobalError({globalError: new Error(displayText)}),
  ]
}
