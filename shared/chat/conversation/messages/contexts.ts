import {createContext, use} from 'react'
import {
  type ConversationIDKey,
  getMessage,
  type Message,
  type MessageType,
  noConversationIDKey,
  type Ordinal,
} from '@/constants/chat'
import {useSelector} from '@/util/container'

/** The conversation on view, for every piece of its thread. */
export const ConvoIDContext = createContext<ConversationIDKey>(noConversationIDKey)

/** The message on whose row a piece is drawn. */
export const OrdinalContext = createContext<Ordinal>(0)

/** Whoever unfolds the last message reads on in it, and doesn't follow the thread to its end. */
export const LeaveEndContext = createContext(() => {})

/** Names the row's message, as actions and routes want it. */
export const useMessageIds = () => ({conversationIDKey: use(ConvoIDContext), ordinal: use(OrdinalContext)})

type MessageOf<Type extends MessageType> = Extract<Message, {type: Type}>

const isOfType = <Type extends MessageType>(
  message: Message | null,
  type: Type
): message is MessageOf<Type> => message?.type === type

/** The row's message; nothing in the moment in which it goes or turns into another kind. */
export const useMessage = <Type extends MessageType>(type: Type) => {
  const {conversationIDKey, ordinal} = useMessageIds()
  const message = useSelector(state => getMessage(state, conversationIDKey, ordinal))
  return isOfType(message, type) ? message : undefined
}
