/*
 * Decides which name, if any, stands above a message, from its type, the message before it and the
 * current user. An empty string means no name, so callers can test the result directly.
 */
import {isTextOrAttachment, type Message} from '@/constants/chat'
import {minute} from '@/util/time-units'

const longestPause = 15 * minute

/**
 * Expects the later message first. The test is strict, so a gap of exactly 15 minutes still
 * continues the run, and a missing or zero timestamp on either side never breaks it.
 */
const enoughTimeBetweenMessages = (a: Message, b: Message) =>
  !!a.timestamp && !!b.timestamp && a.timestamp - b.timestamp > longestPause

/** Says more in the breath of the message above. */
const continues = (message: Message, previous?: Message | null) =>
  !!previous &&
  isTextOrAttachment(previous) &&
  previous.author === message.author &&
  previous.botUsername === message.botUsername &&
  !enoughTimeBetweenMessages(message, previous)

/** Whom the line above a message names; nobody where there is no line. */
export const getUsernameToShow = (message: Message, previous: Message | null | undefined, you: string) => {
  switch (message.type) {
    case 'journeycard':
    case 'systemJoined':
      return ''
    case 'systemAddedToTeam':
      return message.adder
    case 'systemInviteAccepted':
      return message.invitee === you ? '' : message.invitee
    case 'systemSBSResolved':
      return message.prover
    case 'setChannelname':
      return message.newChannelname === 'general' ? '' : message.author
    case 'attachment':
    case 'text':
      return continues(message, previous) ? '' : message.author
    default:
      return message.author
  }
}
