/*
 * Turns a message as the service reports it into the record that the app keeps, choosing a
 * converter by the message's state. Before converting, it checks the numbers that give the record
 * its place and time, and a failed check throws. The exported entry point catches whatever is
 * thrown, logs it and returns null, so one broken message can't stop the rest of a list.
 * Replied-to messages go through the same entry point again.
 */
import {stringToDeviceType} from '@/constants/devices'
import type {
  UIMessage,
  UIMessageJourneycard,
  UIMessagePlaceholder,
  UIMessageUnreadable,
  UIMessageValid,
} from '@/constants/protocol/calls/chat-records'
import {JourneycardType, MessageUnboxedState} from '@/constants/protocol/chat1/enums'
import logger from '@/engine/logger'
import {type ConversationIDKey, type MessageID, numberToOrdinal, type Ordinal} from '../ids'
import type {Message} from '../records/message'
import {makeMessageDeleted, makeMessageJourneycard, makeMessagePlaceholder} from '../records/stand-ins'
import {makeMessageText} from '../records/text'
import {checkNumber, checkText} from './checks'
import {outboxUIMessagetoMessage} from './outbox'
import {skipUnknown} from './unknown'
import {validUIMessagetoMessage} from './valid'

/**
 * Also throws when the variant itself is missing, since undefined can't be destructured; the
 * caller's catch handles both cases alike.
 */
const checkPlace = ({ctime, messageID}: UIMessageValid | UIMessageUnreadable) => {
  checkNumber('messageID', messageID)
  checkNumber('ctime', ctime)
}

/**
 * Makes a text record that carries the reason in place of the content, so the message keeps its
 * place in the conversation. Whether it has exploded is worked out against the clock at
 * conversion: the record doesn't change by itself when etime passes later.
 */
const errorUIMessagetoMessage = (conversationIDKey: ConversationIDKey, error: UIMessageUnreadable) => {
  const {etime, explodedBy, isEphemeral} = error
  return makeMessageText({
    author: error.senderUsername,
    botUsername: error.botUsername || undefined,
    conversationIDKey,
    deviceName: error.senderDeviceName,
    deviceType: stringToDeviceType(error.senderDeviceType),
    errorReason: error.errMsg,
    exploded: isEphemeral && (etime < Date.now() || !!explodedBy),
    explodedBy: explodedBy ?? '',
    exploding: isEphemeral,
    explodingTime: etime,
    id: error.messageID,
    isEditable: false,
    ordinal: numberToOrdinal(error.messageID),
    timestamp: error.ctime,
  })
}

const placeholderUIMessageToMessage = (
  conversationIDKey: ConversationIDKey,
  {hidden: isHidden, messageID}: UIMessagePlaceholder
) => {
  // Both makers take the same fields, so a hidden placeholder differs from a plain one only in the
  // kind of record it becomes.
  const make = isHidden ? makeMessageDeleted : makeMessagePlaceholder
  return make({conversationIDKey, id: messageID, ordinal: numberToOrdinal(messageID)})
}

const journeycardUIMessageToMessage = (
  conversationIDKey: ConversationIDKey,
  {cardType, highlightMsgID, openTeam, ordinal}: UIMessageJourneycard
) => {
  // Has to come before the comparison below: an unknown card type is reported, while a known one
  // that isn't shown gives null without a word.
  if (!(cardType in JourneycardType)) return skipUnknown('journey card', cardType)
  return cardType === JourneycardType.welcome || cardType === JourneycardType.popularChannels
    ? makeMessageJourneycard({cardType, conversationIDKey, highlightMsgID, openTeam, ordinal})
    : null
}

const convert = (
  conversationIDKey: ConversationIDKey,
  uiMessage: UIMessage,
  username: string,
  getLastOrdinal: () => Ordinal,
  devicename: string
): Message | null => {
  const {state} = uiMessage
  switch (state) {
    case MessageUnboxedState.valid: {
      const {valid} = uiMessage
      // The checks come first, so that no record is built with a missing ID or time.
      checkPlace(valid)
      checkText('senderUsername', valid.senderUsername)
      const {replyTo} = valid
      // The replied-to message goes through uiMessageToMessage and not convert. If it is broken,
      // it is logged and becomes null, and the reply itself still gets its record.
      return validUIMessagetoMessage(
        conversationIDKey,
        valid,
        replyTo ? uiMessageToMessage(conversationIDKey, replyTo, username, getLastOrdinal, devicename) : null
      )
    }
    case MessageUnboxedState.error:
      checkPlace(uiMessage.error)
      return errorUIMessagetoMessage(conversationIDKey, uiMessage.error)
    case MessageUnboxedState.outbox:
      // Only the time is checked: a message in the outbox has no ID yet, and an ordinal of 0 is
      // replaced by a place after the last message.
      checkNumber('ctime', uiMessage.outbox.ctime)
      return outboxUIMessagetoMessage(
        conversationIDKey,
        uiMessage.outbox,
        username,
        getLastOrdinal,
        devicename
      )
    case MessageUnboxedState.placeholder:
      checkNumber('messageID', uiMessage.placeholder.messageID)
      return placeholderUIMessageToMessage(conversationIDKey, uiMessage.placeholder)
    case MessageUnboxedState.journeycard:
      // This ordinal goes into the record unchanged and is the card's only place, as it has no
      // message ID to derive one from.
      checkNumber('ordinal', uiMessage.journeycard.ordinal)
      return journeycardUIMessageToMessage(conversationIDKey, uiMessage.journeycard)
    // Reached when the data holds a state that the enum doesn't have, which the types rule out but
    // a newer service can send.
    default:
      return skipUnknown('state', state)
  }
}

/** The record of a message, or null when it has none: an edit, say, or one that lacks fields. */
export const uiMessageToMessage: typeof convert = (conversationIDKey, ...rest) => {
  // The try also covers mistakes inside the converters, not just failed checks, so callers see
  // null for both and find the cause only in the log.
  try {
    return convert(conversationIDKey, ...rest)
  } catch (error) {
    logger.error(`Skipped a message in ${conversationIDKey}:`, error)
    return null
  }
}

/** The id of a message that the service has numbered. */
export const getMessageID = (uiMessage: UIMessage): MessageID | null => {
  // Works on the raw message without the checks above, so the variant may be missing despite its
  // state; the optional chaining then gives null where a plain access would throw.
  switch (uiMessage.state) {
    case MessageUnboxedState.valid:
      return uiMessage.valid?.messageID ?? null
    case MessageUnboxedState.error:
      return uiMessage.error?.messageID ?? null
    case MessageUnboxedState.placeholder:
      return uiMessage.placeholder?.messageID ?? null
    // Messages in the outbox and journey cards end here, as they have an ordinal but no ID from
    // the service.
    default:
      return null
  }
}
