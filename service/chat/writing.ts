import {keyToConversationID} from '@/constants/chat/ids'
import type {Handlers} from '../handlers'
import {ensure, type World} from '../world'
import {answerDraft} from './command-help'
import {tellOfMention} from './mentions'
import {type Conversation, conversationOf, viewOf} from './state'

/** A typing notice is good for this long, unless another one comes. */
const pause = 10_000

/** Begins to answer as soon as somebody writes to him alone. */
const eager = 'dave'

const pushTyping = (world: World) => {
  const {chat, username} = world
  const seen = [...chat.typing].filter(([{members}]) => members.has(username))
  world.push('chat.1.NotifyChat.chatTypingUpdate', {
    typingUpdates: seen.map(([{id}, typers]) => ({
      convID: keyToConversationID(id),
      typers: [...typers.keys()].filter(typer => typer !== username).map(typer => ({username: typer})),
    })),
  })
}

const setTyping = (world: World, conversation: Conversation, username: string, typing: boolean) => {
  const typers = ensure(world.chat.typing, conversation, () => new Map<string, number>())
  const since = Date.now()
  if (typing) {
    typers.set(username, since)
    world.later(pause, () => {
      if (typers.get(username) === since) setTyping(world, conversation, username, false)
    })
  } else if (!typers.delete(username)) return
  if (username !== world.username) pushTyping(world)
}

/** What happens while somebody writes. */
export const writing: Handlers = {
  'chat.1.local.resolveMaybeMention': ({mention: {channel, name}}, world) =>
    tellOfMention(world, name, channel, true),
  'chat.1.local.updateTyping': ({conversationID, typing}, world, {me}) => {
    const conversation = conversationOf(world, conversationID, me)
    setTyping(world, conversation, me, typing)
    const {members, team} = conversation
    if (me !== eager && !team && members.size === 2 && members.has(eager))
      setTyping(world, conversation, eager, typing)
  },
  'chat.1.local.updateUnsentText': ({conversationID, text}, world, {me}) => {
    const conversation = conversationOf(world, conversationID, me)
    const view = viewOf(conversation, me)
    if (me === world.username) answerDraft(world, conversation, view.draft, text)
    view.draft = text
    conversation.version = ++world.chat.version
  },
}
