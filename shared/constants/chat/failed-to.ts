import {createSetCommandStatusInfo} from '@/constants/actions/chat'
import {createGlobalError} from '@/constants/actions/config'
import {UICommandStatusDisplayTyp} from '@/constants/protocol/chat1'
import {convertToError, niceError} from '@/engine/errors'
import logger from '@/engine/logger'
import type {ConversationIDKey} from './ids'
import {getSelectedConversation} from './selectors/selected'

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
