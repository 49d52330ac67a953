/*
 * Works out how long a message sent by the service lives, and empties messages whose time is up. A
 * timer set for a message explodes it, ends lost sharings and only then reports the purge, so what
 * viewers are sent is built from the emptied message.
 */
import {shorter} from '@/constants/chat/exploding-choices'
import {explodingModeBrenikKey} from '@/constants/chat/pushed-state'
import {ChatActivityType, MessageType, RetentionPolicyType} from '@/constants/protocol/chat1/enums'
import type {World} from '../world'
import {report} from './activity'
import {toUIMessage} from './messages'
import {endLostSharings} from './places'
import type {Conversation, Message} from './state'

/** For what the service sends there by itself, in seconds. The client tells the lifetime of what it sends. */
export const lifetimeIn = ({id, retention, team}: Conversation, {pushed}: World, sender: string) => {
  // The last matching entry counts; without one the mode is 0.
  const mode = pushed.get(sender)?.findLast(({category}) => category === explodingModeBrenikKey(id))
  const policy = !retention || retention.typ === RetentionPolicyType.inherit ? team?.retention : retention
  const longest = policy?.typ === RetentionPolicyType.ephemeral && policy.ephemeral?.age
  return shorter(Number(mode?.body ?? 0), longest || 0)
}

/** What an exploded message has said is gone for everybody. */
export const explode = (message: Message, by?: string) => {
  // The planned time gives way to the moment it happened. A timer leaves "by" undefined.
  message.explodes = {at: Date.now(), by}
  message.body = {messageType: MessageType.text, text: {body: ''}}
  message.file = undefined
  message.reactions = undefined
}

/**
 * The message may be deleted or exploded by somebody while the timer waits, so both are checked
 * again when it fires.
 */
export const scheduleExplosion = (world: World, conversation: Conversation, message: Message) => {
  if (!message.explodes) return
  world.later(message.explodes.at - Date.now(), () => {
    if (message.isDeleted || message.explodes?.by) return
    explode(message)
    endLostSharings(world)
    report(world, conversation, ({convID}, viewer) => ({
      activityType: ChatActivityType.ephemeralPurge,
      ephemeralPurge: {convID, msgs: [toUIMessage(world, conversation, message, viewer)]},
    }))
  })
}
