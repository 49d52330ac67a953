/*
 * Keeps a fixed table of commands under each bot's username, which can be asked for one bot or for
 * all members of a conversation.
 */
import type {ConversationCommand, ConversationCommandGroups} from '@/constants/protocol/calls/chat-records'
import {ConversationCommandGroupsTyp} from '@/constants/protocol/chat1/enums'
import type {Conversation} from './state'

/** What each bot answers to. */
const commands: Record<string, ConversationCommand[]> = {
  pollbot: [
    {
      description: 'Ask a question and count the hands',
      name: 'poll',
      usage: '<question>',
      username: 'pollbot',
    },
  ],
  remindbot: [
    {description: 'Be told again, later', name: 'remind me', usage: '<when> <what>', username: 'remindbot'},
  ],
}

export const commandsOf = (bot: string) => commands[bot]

export const botCommandsIn = ({members}: Conversation): ConversationCommandGroups => {
  // Bots sit in the same member set as people, and a name without an entry adds nothing to the
  // list.
  const offered = [...members].flatMap(member => commands[member] ?? [])
  if (!offered.length) return {typ: ConversationCommandGroupsTyp.none}
  return {custom: {commands: offered}, typ: ConversationCommandGroupsTyp.custom}
}
