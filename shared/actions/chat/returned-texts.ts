import {
  createClearCommandStatusInfo,
  createMarkConversationsStale,
  createSetExplodingModeLock,
  createToggleReplyToMessage,
  createUnsentTextChanged,
} from '@/constants/actions/chat'
import type {Attempt} from '@/constants/actions/chat/attachments'
import {
  type ConversationIDKey,
  getConversationExplodingMode,
  getDraft,
  getReplyToMessageID,
  type MessageID,
} from '@/constants/chat'
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import {generateOutboxID, rpcOutboxIDToOutboxID} from '@/constants/chat/ids'
import {inputTextByConversation, joinTexts, replaceInputText} from '@/constants/chat/input-texts'
import {StaleUpdateType} from '@/constants/protocol/chat1'
import type {RootState} from '@/reducers'
import {HiddenString} from '@/util/hidden-string'
import {type ListenerApi, listenAction} from '@/util/listener'
import {hasArrived} from './leaving'

/** A text that has left the input. */
interface Post extends Attempt {
  /** Rises from one to the next. */
  number: number
  replyTo?: MessageID
  text: string
}

/** What has come back to the beginning of each input, in the order written. */
const returned = new Map<ConversationIDKey, ReadonlyArray<Post>>()
let count = 0

const textOf = (posts: ReadonlyArray<Post>) => joinTexts(...posts.map(({text}) => text))

/** The posts that stand in the input untouched, and what follows them. */
const readInput = (state: RootState, conversationIDKey: ConversationIDKey) => {
  const written = inputTextByConversation.get(conversationIDKey) ?? getDraft(state, conversationIDKey)
  const posts = returned.get(conversationIDKey) ?? []
  const head = textOf(posts)
  const rest = written.slice(head.length).replace(/^\n/, '')
  return joinTexts(head, rest) === written ? {posts, rest} : {posts: [], rest: written}
}

const writeInput = (
  conversationIDKey: ConversationIDKey,
  posts: ReadonlyArray<Post>,
  rest: string,
  seconds?: number
) => {
  const text = joinTexts(textOf(posts), rest)
  returned.set(conversationIDKey, posts)
  replaceInputText(conversationIDKey, text)
  return [
    createSetExplodingModeLock({conversationIDKey, seconds, unset: !text}),
    createUnsentTextChanged({conversationIDKey, text: new HiddenString(text)}),
  ]
}

/** A text that is sent again as it came back keeps its id, which the service takes only once. */
export const makePost = (
  state: RootState,
  conversationIDKey: ConversationIDKey,
  text: string,
  replyTo?: MessageID
): Post => {
  const posts = returned.get(conversationIDKey) ?? []
  const again = posts.find(post => post.text === text)
  if (again)
    returned.set(
      conversationIDKey,
      posts.filter(post => post !== again)
    )
  const outboxID = again?.outboxID ?? rpcOutboxIDToOutboxID(generateOutboxID())
  const lifetime = getConversationExplodingMode(state, conversationIDKey)
  return {lifetime, number: count++, outboxID, replyTo, text}
}

const shorter = (a: number, b: number) => (a && b ? Math.min(a, b) : a || b)

/**
 * Gives back what could not be sent, above whatever the user has written since. What was to explode must not stay for
 * that, so that all of it lasts as long as the shortest.
 */
export const returnToInput = (api: ListenerApi, conversationIDKey: ConversationIDKey, post: Post) => {
  const state = api.getState()
  const {posts, rest} = readInput(state, conversationIDKey)
  const ordinal = messageIDToOrdinal(state.chat2, conversationIDKey, post.replyTo)
  const inOrder = [...posts, post].sort((a, b) => a.number - b.number)
  const isAlone = !rest && posts.length === 0
  const written = isAlone ? 0 : getConversationExplodingMode(state, conversationIDKey)
  return [
    ...writeInput(conversationIDKey, inOrder, rest, shorter(written, post.lifetime)),
    !!ordinal &&
      !state.chat2.replyToMap.has(conversationIDKey) &&
      createToggleReplyToMessage({conversationIDKey, ordinal}),
  ]
}

export const initReturnedTexts = () => {
  returned.clear()
  listenAction('common:resetStore', () => returned.clear())

  // The thread tells which of them have arrived after all.
  listenAction('engine-gen:connected', () => {
    const conversationIDKeys = [...returned].flatMap(([key, posts]) => (posts.length > 0 ? [key] : []))
    return (
      conversationIDKeys.length > 0 &&
      createMarkConversationsStale({conversationIDKeys, updateType: StaleUpdateType.newactivity})
    )
  })
  listenAction('chat2:messagesAdd', (state, {payload: {conversationIDKey}}) => {
    const arrived = returned
      .get(conversationIDKey)
      ?.filter(({outboxID}) => hasArrived(state, conversationIDKey, outboxID))
    if (!arrived?.length) return
    const {posts, rest} = readInput(state, conversationIDKey)
    const left = posts.filter(post => !arrived.includes(post))
    const written = writeInput(conversationIDKey, left, rest)
    if (left.length > 0) return written
    const replyTo = getReplyToMessageID(state, conversationIDKey)
    return [
      ...written,
      createClearCommandStatusInfo({conversationIDKey}),
      !rest &&
        arrived.some(post => post.replyTo === replyTo) &&
        createToggleReplyToMessage({conversationIDKey}),
    ]
  })
}
