import type {ActionMap, ActionType} from '@/constants/actions'
import {createClearCommandStatusInfo} from '@/constants/actions/chat'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {failedTo, failureToDo} from '@/constants/chat/failed-to'
import {type ListenerHandler, listenAction, UserFailure} from '@/util/listener'

type InConversation = {
  [Type in ActionType]: ActionMap[Type]['payload'] extends OfConversation ? Type : never
}[ActionType]

/** For what the user wants done in a conversation, and has to know of if it fails: there, or in its dialog. */
export const listenToWish = <Type extends InConversation>(
  type: Type,
  wish: string,
  handler: ListenerHandler<Type>
) =>
  listenAction(type, async (state, action, api) => {
    const {conversationIDKey} = action.payload
    // Another try takes back what was said of the last.
    if (state.chat2.commandStatusMap.get(conversationIDKey)?.displayText.startsWith(failureToDo(wish)))
      api.dispatch(createClearCommandStatusInfo({conversationIDKey}))
    try {
      return await handler(state, action, api)
    } catch (error) {
      throw new UserFailure(error, () => failedTo(conversationIDKey, wish, error))
    }
  })
