import {type MessageAttachment, makeMessageAttachment} from './attachment'
import {type MessageText, makeMessageText} from './text'
import type {Written} from './written'

/** What outlives the explosion; all that isn't named here is content, and goes. */
const remains = (message: Written, explodedBy: string) => ({
  author: message.author,
  botUsername: message.botUsername,
  conversationIDKey: message.conversationIDKey,
  deviceName: message.deviceName,
  deviceRevokedAt: message.deviceRevokedAt,
  deviceType: message.deviceType,
  exploded: true,
  explodedBy,
  exploding: message.exploding,
  explodingTime: message.explodingTime,
  hasBeenEdited: message.hasBeenEdited,
  id: message.id,
  isDeleteable: message.isDeleteable,
  isEditable: false,
  ordinal: message.ordinal,
  outboxID: message.outboxID,
  timestamp: message.timestamp,
})

/** The message without its content. `explodedBy` names who exploded it before its time. */
export const explodeMessage = (message: MessageText | MessageAttachment, explodedBy = '') =>
  message.type === 'text'
    ? makeMessageText(remains(message, explodedBy))
    : makeMessageAttachment(remains(message, explodedBy))
