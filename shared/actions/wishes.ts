import type {ActionMap, ActionType} from '@/constants/actions'
import {createClearCommandStatusInfo} from '@/constants/actions/chat'
import type {OfConversation} from '@/constants/actions/chat/of-conversation'
import {createGlobalError} from '@/constants/actions/config'
import type {ConversationIDKey} from '@/constants/chat'
import {FailureElsewhere, failedTo} from '@/constants/chat/failed-to'
import {globalFailure} from '@/util/global-failure'
import {type ListenerApi, type ListenerHandler, listenAction, UserFailure} from '@/util/listener'

/** Another try takes back what was said of the last, wherever that stands. */
export const takeBackFailure = (
  {dispatch, getState}: ListenerApi,
  conversationIDKey: ConversationIDKey,
  wish: string
) => {
  if (getState().chat2.commandStatusMap.get(conversationIDKey)?.wish === wish)
    dispatch(createClearCommandStatusInfo({conversationIDKey}))
}

const conversationOf = (payload: unknown) => {
  const isOfConversation = (value: object): value is OfConversation => 'conversationIDKey' in value
  return typeof payload === 'object' && payload && isOfConversation(payload)
    ? payload.conversationIDKey
    : undefined
}

type WishIn<Type extends ActionType> = ActionMap[Type]['payload'] extends OfConversation ? string : never

/**
 * For what the user has asked for, and has to know of if it fails: from the dialog that waits for it, else from its
 * conversation, if the wish has words such as "pin the message", or above every screen.
 */
export const listenToWish = <Type extends ActionType>(
  type: Type,
  ...rest: [handler: ListenerHandler<Type>] | [wish: WishIn<Type>, handler: ListenerHandler<Type>]
) => {
  const [wish, handler] = rest.length === 2 ? rest : [undefined, rest[0]]
  listenAction(type, async (state, action, api) => {
    const conversationIDKey = wish && conversationOf(action.payload)
    if (conversationIDKey) takeBackFailure(api, conversationIDKey, wish)
    try {
      return await handler(state, action, api)
    } catch (error) {
      throw new UserFailure(error, () =>
        conversationIDKey ? failedTo(conversationIDKey, wish, error) : globalFailure(error)
      )
    }
  })
}

/** What stands above every screen goes with what the conversation says, or once the user reads it there. */
export const initWishes = () =>
  listenAction(
    ['chat2:clearCommandStatusInfo', 'chat2:selectedConversation'],
    ({config: {globalError}}, {payload: {conversationIDKey}}) =>
      globalError instanceof FailureElsewhere &&
      globalError.conversationIDKey === conversationIDKey &&
      createGlobalError()
  )
