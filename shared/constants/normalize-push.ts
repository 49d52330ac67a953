/*
 * Turns the untyped data of a push notification into one of a few known shapes, or into undefined
 * if it is of no use. The fields are first read through helpers that put up with wrong types
 * instead of throwing; the switch on the type then decides which of them are required.
 */
import type {ConversationIDKey} from './chat/ids'
import {ConversationMembersType} from './protocol/chat1/enums'

interface MessagePush {
  conversationIDKey: ConversationIDKey
  membersType?: ConversationMembersType
  /** The message, which only the service can read. */
  unboxPayload: string
}

/** With `userInteraction` the user has tapped it. */
export type NormalizedPush =
  | {conversationIDKey: ConversationIDKey; type: 'chat.extension'}
  | (MessagePush & {type: 'chat.newmessage'; userInteraction: boolean})
  | (MessagePush & {type: 'chat.newmessageSilent_2'})
  | {badges: number; type: 'chat.readmessage'}
  | {type: 'follow'; userInteraction: boolean; username: string}
  | {type: 'settings.contacts'}

const textOf = (value: unknown) => (typeof value === 'string' ? value : '')
const numberOf = (value: unknown) => (typeof value === 'number' ? value : Number.parseInt(textOf(value), 10))

const {impteamnative, impteamupgrade, team, znfs} = ConversationMembersType
/**
 * The number 0 is falsy and gives undefined, while the string '0' gets through and gives the type
 * with the value 0. A number that is no known type, such as 9, finds nothing.
 */
const membersTypeOf = (value: unknown) =>
  value ? [znfs, team, impteamnative, impteamupgrade].find(type => type === numberOf(value)) : undefined

/** What a notification's data says, if it is of any use. */
export const normalizePush = (raw?: object | null): NormalizedPush | undefined => {
  // Spreading null or undefined gives an empty object, so without data the default case is reached
  // and returns undefined.
  const data: Record<string, unknown> = {...raw}
  const {b, c, convID, m, message, t, type} = data
  const userInteraction = !!data['userInteraction']
  const conversationIDKey = textOf(type === 'chat.newmessageSilent_2' ? c : convID)
  const sealed = {conversationIDKey, membersType: membersTypeOf(t), unboxPayload: textOf(m)}
  const username = textOf(data['username'])
  switch (type) {
    case 'chat.extension':
      return conversationIDKey ? {conversationIDKey, type} : undefined
    case 'chat.newmessage':
      return conversationIDKey ? {...sealed, type, userInteraction} : undefined
    case 'chat.newmessageSilent_2':
      // Unlike the loud message, this one needs a members type, and a type of 0 is refused too
      // because it is falsy.
      return conversationIDKey && sealed.membersType ? {...sealed, type} : undefined
    case 'chat.readmessage':
      return {badges: numberOf(b), type}
    case 'follow':
      return username ? {type, userInteraction, username} : undefined
    default:
      // This kind is recognised by how its text begins, not by its type, and it counts only once
      // tapped.
      return userInteraction && textOf(message).startsWith('Your contact')
        ? {type: 'settings.contacts'}
        : undefined
  }
}
