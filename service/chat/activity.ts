import {keyToConversationID} from '@/constants/chat/ids'
import type {ChatActivity} from '@/constants/protocol/calls/chat-activity'
import type {InboxUIItem, MessageBody, UIMessage} from '@/constants/protocol/calls/chat-records'
import {ChatActivityType, ConversationStatus} from '@/constants/protocol/chat1/enums'
import type {World} from '../world'
import {inboxChanged} from './inbox'
import {toInboxItem} from './inbox-items'
import {toOutboxMessage, toUIMessage} from './messages'
import {type Conversation, isVisible, type Message, type Outgoing, setStatus, viewOf} from './state'

interface Place {
  conv: InboxUIItem
  convID: Uint8Array
}

/** Raises the conversation's version, and tells the signed-in user what has happened in it, if it is theirs. */
export const report = (
  world: World,
  conversation: Conversation,
  activity: (place: Place, viewer: string) => ChatActivity
) => {
  const {chat, username} = world
  conversation.version = ++chat.version
  if (!conversation.members.has(username)) return
  const place = {
    conv: toInboxItem(world, conversation, username),
    convID: keyToConversationID(conversation.id),
  }
  const isHeard = world.push('chat.1.NotifyChat.newChatActivity', {activity: activity(place, username)})
  if (!isHeard) chat.missed.add(conversation)
  inboxChanged(world)
}

const reportMessage = (
  world: World,
  conversation: Conversation,
  message: (viewer: string) => UIMessage,
  modified?: Message
) =>
  report(world, conversation, (place, viewer) => ({
    activityType: ChatActivityType.incomingMessage,
    incomingMessage: {
      ...place,
      message: message(viewer),
      modifiedMessage: modified ? toUIMessage(world, conversation, modified, viewer) : null,
    },
  }))

/** A message of the user's own that waits to be sent. */
export const reportOutgoing = (world: World, outgoing: Outgoing) => {
  if (outgoing.sender === world.username)
    reportMessage(world, outgoing.conversation, () => toOutboxMessage(world, outgoing))
}

/** Puts a message at the end of a thread, where all members find it. */
export const post = (
  world: World,
  conversation: Conversation,
  sender: string,
  body: MessageBody,
  more: Partial<Message> = {},
  modified?: Message
) => {
  const message: Message = {time: Date.now(), ...more, body, id: conversation.messages.length + 1, sender}
  conversation.messages.push(message)
  const view = viewOf(conversation, sender)
  // Whoever writes has read what is above.
  if (view.read === message.id - 1) view.read = message.id
  // It was hidden until the next message.
  if (isVisible(message))
    for (const its of conversation.views.values())
      if (its.status === ConversationStatus.ignored) setStatus(its, ConversationStatus.unfiled)
  reportMessage(world, conversation, viewer => toUIMessage(world, conversation, message, viewer), modified)
  return message
}

/** Messages that look different now. */
export const reportUpdated = (world: World, conversation: Conversation, messages: readonly Message[]) =>
  report(world, conversation, ({convID}, viewer) => ({
    activityType: ChatActivityType.messagesUpdated,
    messagesUpdated: {
      convID,
      updates: messages.map(message => toUIMessage(world, conversation, message, viewer)),
    },
  }))

/** For what isn't an activity: the signed-in user gets the conversation as it is now. */
export const reportConversation = (
  world: World,
  conversation: Conversation,
  tell = (conv: InboxUIItem) => world.push('chat.1.NotifyChat.chatConvUpdate', {conv})
) => {
  conversation.version = ++world.chat.version
  if (conversation.members.has(world.username)) tell(toInboxItem(world, conversation, world.username))
  inboxChanged(world)
}
