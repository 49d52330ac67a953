import type {ActionMap, ActionType} from '@/constants/actions'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {failedTo} from '@/constants/chat/failed-to'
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
    try {
      return await handler(state, action, api)
    } catch (error) {
      throw new UserFailure(error, () => failedTo(action.payload.conversationIDKey, wish, error))
    }
  })
