import {
  createSetExplodingModeLock,
  createToggleReplyToMessage,
  createUnsentTextChanged,
} from '@/constants/actions/chat'
import type {Attempt} from '@/constants/actions/chat/attachments'
import {
  type ConversationIDKey,
  getConversationExplodingMode,
  getDraft,
  type MessageID,
} from '@/constants/chat'
import {shorter} from '@/constants/chat/exploding-choices'
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import {inputTextByConversation, joinTexts, replaceInputText} from '@/constants/chat/input-texts'
import type {RootState} from '@/reducers'
import {type ListenerApi, listenAction} from '@/util/listener'

/** A text that has left the input. */
interface Post {
  replyTo?: MessageID
  text: string
  tried: Pick<Attempt, 'lifetime'>
}

/** What has come back to the beginning of each input, in the order written. */
const returned = new Map<ConversationIDKey, ReadonlyArray<Post>>()

/** What stands in the input, or will once that is on view. */
export const getWritten = (state: RootState, conversationIDKey: ConversationIDKey) =>
  inputTextByConversation.get(conversationIDKey) ?? getDraft(state, conversationIDKey)

/** The posts that stand in the input untouched, and what follows them. */
const readInput = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const written = getWritten(state, conversationIDKey)
  const posts = returned.get(conversationIDKey) ?? []
  const head = joinTexts(...posts.map(({text}) => text))
  const rest = written.slice(head.length).replace(/^\n/, '')
  return joinTexts(head, rest) === written ? {posts, rest} : {posts: [], rest: written}
}

/**
 * Gives back what could not be sent, above whatever the user has written since. What was to explode must not stay for
 * that, so that all of it lasts as long as the shortest.
 */
export const returnToInput = ({getState}: ListenerApi, conversationIDKey: ConversationIDKey, post: Post) => {
  const state = getState()
  const {posts, rest} = readInput(state, conversationIDKey)
  const ordinal = messageIDToOrdinal(state.chat2, conversationIDKey, post.replyTo)
  const inOrder = [...posts, post]
  const text = joinTexts(...inOrder.map(each => each.text), rest)
  const isAlone = !rest && posts.length === 0
  const written = isAlone ? 0 : getConversationExplodingMode(state, conversationIDKey)
  returned.set(conversationIDKey, inOrder)
  replaceInputText(conversationIDKey, text)
  return [
    createSetExplodingModeLock({conversationIDKey, seconds: shorter(written, post.tried.lifetime)}),
    createUnsentTextChanged({conversationIDKey}),
    !!ordinal &&
      !state.chat2.replyToMap.has(conversationIDKey) &&
      createToggleReplyToMessage({conversationIDKey, ordinal}),
  ]
}

export const initReturnedTexts = () => {
  returned.clear()
  listenAction('common:resetStore', () => returned.clear())
}
