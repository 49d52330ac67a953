import type {ActionMap, ActionType} from '@/constants/actions'
import {createClearCommandStatusInfo} from '@/constants/actions/chat'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {createGlobalError} from '@/constants/actions/config'
import type {ConversationIDKey} from '@/constants/chat'
import {FailureElsewhere, failedTo, failureToDo} from '@/constants/chat/failed-to'
import type {RootState} from '@/reducers'
import {type ListenerApi, type ListenerHandler, listenAction, UserFailure} from '@/util/listener'

type InConversation = {
  [Type in ActionType]: ActionMap[Type]['payload'] extends OfConversation ? Type : never
}[ActionType]

/** The conversation says so. */
export const hasFailedTo = ({chat2}: RootState, conversationIDKey: ConversationIDKey, wish: string) =>
  !!chat2.commandStatusMap.get(conversationIDKey)?.displayText.startsWith(failureToDo(wish))

/** Another try takes back what was said of the last, wherever that stands. */
export const takeBackFailure = (api: ListenerApi, conversationIDKey: ConversationIDKey, wish: string) => {
  if (hasFailedTo(api.getState(), conversationIDKey, wish))
    api.dispatch(createClearCommandStatusInfo({conversationIDKey}))
}

/** For what the user wants done in a conversation, and has to know of if it fails: there, or in its dialog. */
export const listenToWish = <Type extends InConversation>(
  type: Type,
  wish: string,
  handler: ListenerHandler<Type>
) =>
  listenAction(type, async (state, action, api) => {
    const {conversationIDKey} = action.payload
    takeBackFailure(api, conversationIDKey, wish)
    try {
      return await handler(state, action, api)
    } catch (error) {
      throw new UserFailure(error, () => failedTo(conversationIDKey, wish, error))
    }
  })

/** What stands above every screen goes with what the conversation says, or once the user reads it there. */
export const initFailures = () =>
  listenAction(
    ['chat2:clearCommandStatusInfo', 'chat2:selectedConversation'],
    ({config: {globalError}}, {payload: {conversationIDKey}}) =>
      globalError instanceof FailureElsewhere &&
      globalError.conversationIDKey === conversationIDKey &&
      createGlobalError()
  )
