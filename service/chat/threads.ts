/*
 * Serves threads page by page, fills galleries and moves the mark of what a member has read. A
 * page request first settles on a range of ids, then sends that range twice: at once, with
 * placeholders for what only the servers have, and in full when the server has answered. The range
 * given so far is kept as `window` in the member's view, and later requests go on from its edges.
 * All of this relies on message n standing at index n − 1.
 */
import type {MessageID} from '@/constants/chat/ids'
import type {UIMessages} from '@/constants/protocol/calls/chat-records'
import type {Pagination, ThreadQuery} from '@/constants/protocol/calls/chat-threads'
import {
  ChatActivityType,
  GalleryItemTyp,
  MessageType,
  MessageUnboxedState,
  UIChatThreadStatusTyp,
} from '@/constants/protocol/chat1/enums'
import {ServiceError} from '../error'
import type {Handlers} from '../handlers'
import {toHex} from '../id'
import type {World} from '../world'
import {report} from './activity'
import {cardsAfter} from './journey-cards'
import {textOf, toOutboxMessage, toUIMessage} from './messages'
import {tellOfPage} from './page-news'
import {type Conversation, conversationOf, isVisible, type Message, viewOf} from './state'

/** Up to `count` messages that a query asks for, from an id on in steps of 1 or −1. */
const walk = (
  {messages}: Conversation,
  types: ReadonlySet<MessageType>,
  from: MessageID,
  step: 1 | -1,
  count: number
) => {
  const found: Message[] = []
  // Messages of other types are passed over without counting, so the walk may cover many more ids
  // than `count`. It ends by itself at either end of the thread, where no message stands: at id 0,
  // or one past the last.
  for (let id = from; found.length < count; id += step) {
    const message = messages[id - 1]
    if (!message) break
    if (types.has(message.body.messageType)) found.push(message)
  }
  return found
}

/** A part of a thread by the ids of its first and last message. */
interface Part {
  /**
   * Both ends belong to the part.
   */
  from: MessageID
  to: MessageID
}

/** The next page in either direction from what the client has, or a new beginning. */
const choosePart = (
  conversation: Conversation,
  username: string,
  types: ReadonlySet<MessageType>,
  {messageIDControl}: ThreadQuery,
  {next, num, previous}: Pick<Pagination, 'next' | 'num' | 'previous'>
): Part => {
  const view = viewOf(conversation, username)
  // `next` and `previous` only tell the direction; the position comes from the stored window. With
  // neither of them, the old window is ignored and replaced below.
  const window = next || previous ? view.window : undefined
  const pivot = messageIDControl?.pivot
  const older = (from: MessageID, count: number) => walk(conversation, types, from, -1, count)
  const newer = (from: MessageID, count: number) => walk(conversation, types, from, 1, count)

  // `next` leads to older messages. If all types are wanted and the window is 41 to 60, a page of
  // 20 is 21 to 40 for `next`, and starts at 61 for `previous`. Around pivot 50 it is 51 to 60 and
  // 41 to 50, the pivot counting with the older half.
  const page =
    window && next
      ? older(window.from - 1, num)
      : window
        ? newer(window.to + 1, num)
        : pivot
          ? [...newer(pivot + 1, num / 2), ...older(pivot, num / 2)]
          : older(conversation.messages.length, num)
  // A page without messages gives a `from` of Infinity and, when paging, a `to` of −Infinity, so
  // joining it leaves the window as it was.
  const ids = page.map(({id}) => id)
  // The newest page goes on to the end, whatever is written before it is sent.
  const part = {from: Math.min(...ids), to: window || pivot ? Math.max(...ids) : Number.POSITIVE_INFINITY}
  // 41 to 60 joined with 21 to 40 becomes 21 to 60. Once `to` is infinite it stays so, and a walk
  // to newer messages finds nothing.
  view.window = window ? {from: Math.min(window.from, part.from), to: Math.max(window.to, part.to)} : part
  return part
}

/**
 * Ids start at 1 and the end of a slice is exclusive, so the part 41 to 60 is `slice(40, 60)`.
 */
const messagesIn = ({messages}: Conversation, types: ReadonlySet<MessageType>, {from, to}: Part) =>
  messages.slice(from - 1, Math.max(to, 0)).filter(({body}) => types.has(body.messageType))

/** A part as the client reads it, newest first. What is still on its way comes with the newest page alone. */
const toThread = (
  world: World,
  conversation: Conversation,
  username: string,
  types: ReadonlySet<MessageType>,
  part: Part
): UIMessages => {
  // Reverses the copy that `messagesIn` made, not the conversation's own list. As the newest comes
  // first, the cards that follow a message are put before it.
  const page = messagesIn(conversation, types, part).reverse()
  const isNewest = part.to === Number.POSITIVE_INFINITY
  const outgoing = isNewest
    ? [...world.chat.outbox.values()].filter(
        ({conversation: its, sender}) => its === conversation && sender === username
      )
    : []
  // `last` depends on the whole window, not on this page: with `from` at 41, one message of a
  // wanted type at 40 or below means there is more.
  const {window} = viewOf(conversation, username)
  return {
    messages: [
      ...outgoing.reverse().map(message => toOutboxMessage(world, message)),
      ...page.flatMap(message => [
        ...cardsAfter(conversation, message, username),
        toUIMessage(world, conversation, message, username),
      ]),
    ],
    // The client asks this before it scrolls back, whichever way the page was.
    pagination: {
      last: walk(conversation, types, (window?.from ?? 1) - 1, -1, 1).length === 0,
      num: page.length,
    },
  }
}

/** What the phone has of a page by itself. */
const asCached = ({messages}: Conversation, thread: UIMessages): UIMessages => ({
  ...thread,
  messages: thread.messages?.map(message => {
    // Anything that isn't a valid message gets 0, for which no message is found, and so passes
    // unchanged.
    const messageID = message.state === MessageUnboxedState.valid ? message.valid.messageID : 0
    return messages[messageID - 1]?.isRemote
      ? {placeholder: {hidden: false, messageID}, state: MessageUnboxedState.placeholder}
      : message
  }),
})

const markRead = (
  world: World,
  conversation: Conversation,
  username: string,
  msgID: MessageID | null,
  forceUnread: boolean
) => {
  const view = viewOf(conversation, username)
  // With 30 messages and 20 read, a `msgID` of 99 counts as 30, and null means the whole thread. A
  // `msgID` of 15 changes nothing unless `forceUnread` is set, which alone can move the mark back.
  const latest = Math.min(msgID ?? conversation.messages.length, conversation.messages.length)
  const read = forceUnread ? latest : Math.max(view.read, latest)
  if (read === view.read) return
  view.read = read
  report(world, conversation, place => ({
    activityType: ChatActivityType.readMessage,
    readMessage: {...place, msgID: read},
  }))
}

/**
 * Without the g flag, `test` keeps no position between calls, so one expression can serve all
 * messages.
 */
const link = /\bhttps?:\/\//

/** Of sounds only voice messages, which have a waveform for a preview. */
const isMedia = ({body, file}: Message) =>
  /^(image|video)\//.test(file?.type ?? '') ||
  (body.messageType === MessageType.attachment && !!body.attachment.preview)

const galleries: Record<GalleryItemTyp, (message: Message) => boolean> = {
  // Documents and media divide the messages with a file between them; the link gallery looks at
  // the text alone.
  [GalleryItemTyp.doc]: message => !!message.file && !isMedia(message),
  [GalleryItemTyp.link]: ({body}) => link.test(textOf(body)),
  [GalleryItemTyp.media]: message => !!message.file && isMedia(message),
}

export const threads: Handlers = {
  'chat.1.local.getThreadNonblock': async ({conversationID, pagination, query}, world, {me, tell}) => {
    const conversation = conversationOf(world, conversationID, me)
    const status = (typ: UIChatThreadStatusTyp) => tell('chat.1.chatUi.chatThreadStatus', {status: {typ}})
    const types = new Set(query.messageTypes)
    const {next = '', num = query.messageIDControl?.num ?? 20, previous = ''} = pagination ?? {}
    // Called once, because it also moves the window. `thread` reads the part afresh each time, so
    // the full page includes changes made during the wait.
    const part = choosePart(conversation, me, types, query, {next, num, previous})
    const thread = () => toThread(world, conversation, me, types, part)
    tellOfPage(world, conversation, messagesIn(conversation, types, part))
    tell('chat.1.chatUi.chatThreadCached', {thread: JSON.stringify(asCached(conversation, thread()))})
    status(UIChatThreadStatusTyp.server)
    try {
      await world.server('chat.1.remote.getThreadRemote')
    } catch (error) {
      // The client keeps the cached page, and the remote messages stay marked, so they are
      // placeholders again next time. Other errors are passed on.
      if (error instanceof ServiceError) return {offline: true}
      throw error
    }
    status(UIChatThreadStatusTyp.validating)
    // Has to wait for the server's answer, and covers the whole thread, not just this page.
    for (const message of conversation.messages) message.isRemote &&= false
    tell('chat.1.chatUi.chatThreadFull', {thread: JSON.stringify(thread())})
    status(UIChatThreadStatusTyp.validated)
    return {offline: false}
  },
  'chat.1.local.getUnreadline': ({convID, readMsgID}, world, {me}) => {
    const {messages} = conversationOf(world, convID, me)
    // The caller's own messages never start the unread line; if nothing else follows `readMsgID`,
    // the answer is null.
    const unread = messages.find(
      message => message.id > readMsgID && isVisible(message) && message.sender !== me
    )
    return {unreadlineID: unread?.id ?? null}
  },
  'chat.1.local.loadGallery': ({convID, fromMsgID, num, typ}, world, {me, tell}) => {
    const conversation = conversationOf(world, convID, me)
    const before = fromMsgID ?? Number.POSITIVE_INFINITY
    const items = conversation.messages
      .filter(message => message.id < before && isVisible(message) && galleries[typ](message))
      .reverse()
    // Of 25 matches and a `num` of 20, the newest 20 are sent and `last` is false; from the oldest
    // of those on, 5 remain and `last` is true.
    for (const item of items.slice(0, num))
      tell('chat.1.chatUi.chatLoadGalleryHit', {message: toUIMessage(world, conversation, item, me)})
    return {last: items.length <= num}
  },
  'chat.1.local.markAsReadLocal': ({conversationID, forceUnread, msgID}, world, {me}) =>
    markRead(world, conversationOf(world, conversationID, me), me, msgID, forceUnread),
  'chat.1.local.markTLFAsReadLocal': ({tlfID}, world, {me}) => {
    // Several conversations can share a folder, such as a team's channels; each that the caller
    // takes part in is read to its end.
    for (const conversation of world.chat.conversations.values())
      if (conversation.tlfID === toHex(tlfID) && conversation.members.has(me))
        markRead(world, conversation, me, null, false)
  },
}
