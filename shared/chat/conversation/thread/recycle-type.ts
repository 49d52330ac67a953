import {
  type ConversationIDKey,
  getMessage,
  getMessageOrdinals,
  getMessageRenderType,
  type Ordinal,
} from '@/constants/chat'
import {previousOrdinal} from '@/constants/chat/ordinals'
import type {RootState} from '@/reducers'
import {getUsernameToShow} from './author'

/** The list hands a row on to a message that needs the same pieces: filling them costs less than building them. */
export const getRecycleType = (state: RootState, conversationIDKey: ConversationIDKey, ordinal: Ordinal) => {
  const message = getMessage(state, conversationIDKey, ordinal)
  if (message?.type !== 'text') return message ? getMessageRenderType(message) : 'text'
  const previous = previousOrdinal(getMessageOrdinals(state, conversationIDKey), ordinal)
  const you = state.config.username
  const author = getUsernameToShow(message, getMessage(state, conversationIDKey, previous ?? 0), you)
  // Between two people the picture and the name can then stay as they are.
  const head = author && (author === you ? 'you' : 'other')
  return ['text', head, !!message.replyTo, message.reactions.size > 0, message.exploding].join(':')
}
