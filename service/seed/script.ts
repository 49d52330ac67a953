import type {MessageBody, SystemBody} from '@/constants/protocol/calls/chat-records'
import {MessageType} from '@/constants/protocol/chat1/enums'
import {minute} from '@/util/time-units'
import type {Conversation, Message} from '../chat/state'
import {fill} from './chat'
import {readTalk} from './talks'

/** Writes the past of a conversation in which more happens than talk. */
export const scriptOf = (conversation: Conversation) => {
  const last = () => {
    const message = conversation.messages.at(-1)
    if (!message) throw new Error('Nothing has been said yet.')
    return message
  }
  /** Without an age it comes a minute after the message before. */
  const does = (sender: string, body: MessageBody, more: Partial<Message> = {}) => {
    const {messages} = conversation
    messages.push({...more, body, id: messages.length + 1, sender, time: more.time ?? last().time + minute})
    fill(conversation, [], 0)
  }
  return {
    does,
    last,
    /** In the notation of people.txt. */
    talk: (...lines: string[]) => fill(conversation, readTalk(lines), 0),
    tells: (sender: string, system: SystemBody, more?: Partial<Message>) =>
      does(sender, {messageType: MessageType.system, system}, more),
  }
}

export const daysAgo = (days: number) => ({time: Date.now() - days * 24 * 60 * minute})
