import {keyToConversationID} from '@/constants/chat/ids'
import type {UIMaybeMentionInfo} from '@/constants/protocol/calls/chat-records'
import {UIMaybeMentionStatus} from '@/constants/protocol/chat1/enums'
import type {Handlers} from '../handlers'
import {teamNamed} from '../teams/state'
import {ensure, type World} from '../world'
import {channelOf} from './conversations'
import {type Conversation, conversationOf, viewOf} from './state'

/** A typing notice is good for this long, unless another one comes. */
const pause = 10_000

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

/** What a name in a text may stand for. */
const resolve = (world: World, name: string, channel: string): UIMaybeMentionInfo => {
  if (world.users.has(name)) return {status: UIMaybeMentionStatus.user}
  const team = teamNamed(world, name)
  if (!team) return {status: UIMaybeMentionStatus.nothing}
  return {
    status: UIMaybeMentionStatus.team,
    team: {
      convID: channelOf(team, channel || 'general')?.id,
      description: team.description,
      inTeam: team.members.has(world.username),
      numMembers: team.members.size,
      open: team.isOpen,
      publicAdmins: [],
    },
  }
}

/** What happens while somebody writes. */
export const writing: Handlers = {
  'chat.1.local.resolveMaybeMention': ({mention: {channel, name}}, world) => {
    const info = resolve(world, name, channel)
    world.push('chat.1.chatUi.chatMaybeMentionUpdate', {channel, info, teamName: name})
  },
  'chat.1.local.updateTyping': ({conversationID, typing}, world, {me}) =>
    setTyping(world, conversationOf(world, conversationID, me), me, typing),
  'chat.1.local.updateUnsentText': ({conversationID, text}, world, {me}) => {
    const conversation = conversationOf(world, conversationID, me)
    viewOf(conversation, me).draft = text
    conversation.version = ++world.chat.version
  },
}
