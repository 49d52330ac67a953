import {ChatActivityType, MessageType} from '@/constants/protocol/chat1/enums'
import type {World} from '../world'
import {report} from './activity'
import {toUIMessage} from './messages'
import {endLostSharings} from './places'
import type {Conversation, Message} from './state'

/** What an exploded message has said is gone for everybody. */
export const explode = (message: Message, by?: string) => {
  message.explodes = {at: Date.now(), by}
  message.body = {messageType: MessageType.text, text: {body: ''}}
  message.file = undefined
  message.reactions = undefined
}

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
