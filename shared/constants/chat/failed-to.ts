import {createSetCommandStatusInfo} from '@/constants/actions/chat'
import {createGlobalError} from '@/constants/actions/config'
import {UICommandStatusDisplayTyp} from '@/constants/protocol/chat1'
import {isInDoubt, niceError, toRPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {getRouteParamsFromRoute, getVisibleScreen} from '@/router-v2/navigation'
import type {ConversationIDKey} from './ids'
import {getSelectedConversation, threadRouteName} from './selectors/selected'
import type {CommandStatus} from './state'

const isOnView = (conversationIDKey: ConversationIDKey) =>
  getSelectedConversation() === conversationIDKey ||
  getRouteParamsFromRoute(getVisibleScreen(), 'chatInfoPanel')?.conversationIDKey === conversationIDKey

/** Stands above every screen until its conversation is opened, or says something newer. */
export class FailureElsewhere extends Error {
  constructor(
    readonly conversationIDKey: ConversationIDKey,
    text: string
  ) {
    super(text)
  }
}

export const whyFailed = (wish: string, thrown: unknown) => {
  const error = toRPCError(thrown)
  const why = niceError(error)
  return isInDoubt(error) ? why : `Failed to ${wish}. ${why}`
}

/** The same, as the conversation shows it. */
export const failureStatus = (wish: string, error: unknown): CommandStatus => ({
  actions: [],
  displayText: whyFailed(wish, error),
  displayType: UICommandStatusDisplayTyp.error,
  wish,
})

/**
 * Says what went wrong in the conversation, else where chat is on view, and above every screen only if it isn't.
 */
export const failedTo = (conversationIDKey: ConversationIDKey, wish: string, error: unknown) => {
  // Behind the verb may stand a file's name.
  logger.error(`Failed to ${wish.replace(/ .*/s, '')}:`, error)
  const info = failureStatus(wish, error)
  const isHere = isOnView(conversationIDKey)
  const screen = getVisibleScreen()?.name
  const isElsewhere = !isHere && (screen === 'chatRoot' || screen === threadRouteName)
  return [
    createSetCommandStatusInfo({conversationIDKey, info, isElsewhere}),
    !isHere &&
      !isElsewhere &&
      createGlobalError({globalError: new FailureElsewhere(conversationIDKey, info.displayText)}),
  ]
}
