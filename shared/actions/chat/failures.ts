import type {ActionMap, ActionType} from '@/constants/actions'
import {createSetCommandStatusInfo} from '@/constants/actions/chat'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {createGlobalError} from '@/constants/actions/config'
import {type ConversationIDKey, getSelectedConversation} from '@/constants/chat'
import {UICommandStatusDisplayTyp} from '@/constants/protocol/chat1'
import {convertToError, niceError} from '@/engine/errors'
import logger from '@/engine/logger'
import {type ListenerHandler, listenAction} from '@/util/listener'

/** Says what went wrong above the conversation's input and, while that is out of sight, above every screen. */
export const failedTo = (conversationIDKey: ConversationIDKey, wish: string, error: unknown) => {
  logger.error(`Failed to ${wish}:`, error)
  const displayText = `Failed to ${wish}. ${niceError(convertToError(error))}`
  const info = {actions: [], displayText, displayType: UICommandStatusDisplayTyp.error}
  return [
    createSetCommandStatusInfo({conversationIDKey, info}),
    getSelectedConversation() !== conversationIDKey &&
      createGlobalError({globalError: new Error(displayText)}),
  ]
}

type InConversation = {
  [Type in ActionType]: ActionMap[Type]['payload'] extends OfConversation ? Type : never
}[ActionType]

/** For what the user wants done in a conversation, and has to know of if it fails. */
export const listenToWish = <Type extends InConversation>(
  type: Type,
  wish: string,
  handler: ListenerHandler<Type>
) =>
  listenAction(type, async (state, action, api) => {
    try {
      return await handler(state, action, api)
    } catch (error) {
      return failedTo(action.payload.conversationIDKey, wish, error)
    }
  })
