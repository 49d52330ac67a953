/*
 * Turns a conversation into what one member sees of it in the inbox. There are two kinds of item,
 * a light one with the headline and last line as they are, and a full one that adds decorated
 * text, participants, bot commands and the pinned message. Both start from the same common fields
 * and the same snippet, so they agree with each other. Unread and badge counts are worked out
 * apart from the items, from the member's read position and notification settings. Nothing is
 * cached here: each call reads the conversation again.
 */
import {hiddenStatuses} from '@/constants/chat/hidden-statuses'
import type {
  ConversationNotificationInfo,
  InboxUIItem,
  UnverifiedInboxUIItem,
} from '@/constants/protocol/calls/chat-records'
import {
  ConversationBuiltinCommandTyp,
  ConversationCommandGroupsTyp,
  ConversationMemberStatus,
  ConversationMembersType,
  ConversationStatus,
  MessageType,
  NotificationKind,
  SnippetDecoration,
  TeamType,
} from '@/constants/protocol/chat1/enums'
import {DeviceType, TLFVisibility} from '@/constants/protocol/zarnith1/enums'
import {contactsOf} from '../contacts'
import {isAtLeast} from '../teams/state'
import type {World} from '../world'
import {botCommandsIn} from './bot-commands'
import {decorate} from './decorate'
import {isExpired, summaryOf, textOf, toUIMessage} from './messages'
import {
  type Conversation,
  isVisible,
  lastVisible,
  type Message,
  type Outgoing,
  peopleIn,
  viewOf,
} from './state'
import {successionOf} from './succession'

/**
 * The second channel makes a team big. With one channel it counts as small, and a conversation
 * without a team is never big.
 */
export const isBig = ({team}: Conversation) => !!team && team.channels.size > 1

/** The name of the folder: its team, or its people. */
export const nameOf = (conversation: Conversation) =>
  conversation.team?.name ?? peopleIn(conversation).join(',')

/**
 * With nothing visible in it, a conversation is placed by the moment it was created.
 */
export const timeOf = (conversation: Conversation) => lastVisible(conversation)?.time ?? conversation.created

/** Members of a big team hear of mentions only, until they choose otherwise. */
export const notificationsOf = (
  conversation: Conversation,
  username: string
): ConversationNotificationInfo => {
  // Desktop and mobile share this one object, so changing it in place for one device would change
  // it for the other too.
  const usual = {[NotificationKind.atmention]: true, [NotificationKind.generic]: !isBig(conversation)}
  return (
    conversation.views.get(username)?.notifications ?? {
      channelWide: true,
      settings: {[DeviceType.desktop]: usual, [DeviceType.mobile]: usual},
    }
  )
}

/**
 * The order of the checks decides: sending state first, then exploding, then the kind of message.
 */
const snippetDecoration = (message: Message | undefined, outgoing: Outgoing | undefined) => {
  if (outgoing)
    return outgoing.error ? SnippetDecoration.failedPendingMessage : SnippetDecoration.pendingMessage
  if (!message) return SnippetDecoration.none
  // Tested before the kind of body, so an exploding photo is marked as exploding and not as a
  // photo.
  if (message.explodes)
    return isExpired(message) ? SnippetDecoration.explodedMessage : SnippetDecoration.explodingMessage
  if (message.body.messageType === MessageType.pin) return SnippetDecoration.pinnedMessage
  if (message.body.messageType !== MessageType.attachment) return SnippetDecoration.none
  const {type = ''} = message.file ?? {}
  // Only the part before the slash counts: image/png and image/gif both give a photo, and a type
  // that fits none of the three prefixes is shown as a plain file.
  if (type.startsWith('image/')) return SnippetDecoration.photoAttachment
  if (type.startsWith('audio/')) return SnippetDecoration.audioAttachment
  return type.startsWith('video/') ? SnippetDecoration.videoAttachment : SnippetDecoration.fileAttachment
}

/** The end of a conversation in one line. Who said it is told where more than two take part. */
export const snippetOf = ({chat}: World, conversation: Conversation, viewer: string) => {
  // A Map keeps the order of insertion, so the last match is the message this viewer queued
  // latest. Messages queued by other senders are passed over.
  const outgoing = [...chat.outbox.values()].findLast(
    ({conversation: its, sender}) => its === conversation && sender === viewer
  )
  const message = lastVisible(conversation)
  // What is still being sent wins over the last message that arrived, and is taken as typed,
  // without the flattening of white space that summaryOf does.
  const summary = outgoing ? textOf(outgoing.body) : message ? summaryOf(message) : ''
  const sender = outgoing ? viewer : message?.sender
  // A team counts as a group even with two members in it.
  const isGroup = conversation.members.size > 2 || !!conversation.team
  return {
    decoration: snippetDecoration(message, outgoing),
    text: summary && sender && isGroup ? `${sender}: ${summary}` : summary,
  }
}

/**
 * In a team of one channel the channel's name plays no part. From two channels on, general gets a
 * set of its own.
 */
const commandsFor = ({channel, team}: Conversation) => {
  if (!team) return ConversationBuiltinCommandTyp.adhoc
  if (team.channels.size < 2) return ConversationBuiltinCommandTyp.smallteam
  return channel === 'general'
    ? ConversationBuiltinCommandTyp.bigteamgeneral
    : ConversationBuiltinCommandTyp.bigteam
}

/**
 * Reset is tested first, so a reset member counts as reset even while still listed in members.
 * Somebody outside gets a preview of a team channel, but counts as removed from a conversation
 * without a team.
 */
const memberStatus = ({members, reset, team}: Conversation, viewer: string) => {
  if (reset?.has(viewer)) return ConversationMemberStatus.reset
  if (members.has(viewer)) return ConversationMemberStatus.active
  return team ? ConversationMemberStatus.preview : ConversationMemberStatus.removed
}

const commonFields = (conversation: Conversation, viewer: string) => {
  const {draft, read, status} = viewOf(conversation, viewer)
  const {id, messages, retention, team, tlfID, version} = conversation
  // Message ids count from 1 along the messages array, so its length is the highest id: with 8
  // messages maxMsgID is 8. maxVisibleMsgID is lower when the last ones can't be shown, and 0 when
  // none can.
  return {
    ...successionOf(conversation),
    commands: {builtin: commandsFor(conversation), typ: ConversationCommandGroupsTyp.builtin},
    convID: id,
    convRetention: retention ?? null,
    draft,
    localVersion: version,
    maxMsgID: messages.length,
    maxVisibleMsgID: lastVisible(conversation)?.id ?? 0,
    membersType: team ? ConversationMembersType.team : ConversationMembersType.impteamnative,
    memberStatus: memberStatus(conversation, viewer),
    name: nameOf(conversation),
    notifications: notificationsOf(conversation, viewer),
    readMsgID: read,
    status,
    teamRetention: team?.retention ?? null,
    teamType: team ? (isBig(conversation) ? TeamType.complex : TeamType.simple) : TeamType.none,
    time: timeOf(conversation),
    tlfID,
    version,
    visibility: TLFVisibility.private,
  }
}

/**
 * The headline goes out undecorated in both fields; toInboxItem is where it passes through
 * decorate.
 */
export const toUnverifiedItem = (
  world: World,
  conversation: Conversation,
  viewer: string
): UnverifiedInboxUIItem => {
  const {decoration, text} = snippetOf(world, conversation, viewer)
  return {
    ...commonFields(conversation, viewer),
    localMetadata: {
      channelName: conversation.channel,
      headline: conversation.headline,
      headlineDecorated: conversation.headline,
      snippet: text,
      snippetDecoration: decoration,
    },
  }
}

/**
 * A contact is matched by username if it has one, otherwise by its assertion. inConvName is false
 * for bots, and for everybody in a team, since there the team gives the name.
 */
export const participantsOf = (world: World, {bots, members, team}: Conversation, viewer: string) => {
  const contacts = contactsOf(world, viewer)
  return [...members].map(assertion => ({
    assertion,
    contactName:
      contacts.find(contact => (contact.username || contact.assertion) === assertion)?.contactName ?? null,
    fullName: world.users.get(assertion)?.fullName ?? '',
    inConvName: !team && !bots.has(assertion),
  }))
}

export const toInboxItem = (world: World, conversation: Conversation, viewer: string): InboxUIItem => {
  const {channel, headline, messages, minWriterRole, pin, team} = conversation
  const {decoration, text} = snippetOf(world, conversation, viewer)
  // Ignoring is remembered by message id, so pinning another message shows the banner again. Ids
  // start at 1 and the array at 0, hence the subtraction.
  const pinned = pin && pin.id !== viewOf(conversation, viewer).ignoredPin ? messages[pin.id - 1] : undefined
  // cannotWrite can be true only in a team, for a viewer ranking below minWriterRole. Without such
  // a role convSettings is null as a whole.
  return {
    ...commonFields(conversation, viewer),
    botAliases: {},
    botCommands: botCommandsIn(conversation),
    channel,
    convSettings: minWriterRole
      ? {
          minWriterRoleInfo: {
            cannotWrite: !!team && !isAtLeast(team, viewer, minWriterRole),
            role: minWriterRole,
          },
        }
      : null,
    headline,
    headlineDecorated: decorate(headline, world, conversation).decorated,
    isEmpty: !lastVisible(conversation),
    participants: participantsOf(world, conversation, viewer),
    pinnedMsg:
      pin && pinned && !pinned.isDeleted && !isExpired(pinned)
        ? {message: toUIMessage(world, conversation, pinned, viewer), pinnerUsername: pin.by}
        : null,
    resetParticipants: [...(conversation.reset ?? [])],
    snippet: text,
    snippetDecorated: decorate(text, world, conversation).decorated,
    snippetDecoration: decoration,
  }
}

const mentions = ({body}: Message, username: string) =>
  new RegExp(`@(${username}|here|channel|everyone)\\b`, 'i').test(textOf(body))

/** How much a member has missed, and how much of it the member wants to be told about. */
export const unreadIn = (conversation: Conversation, username: string) => {
  const {messages, seeded, views} = conversation
  // A member without a view of their own is taken to have read as far as seeded.
  const {read, status = ConversationStatus.unfiled} = views.get(username) ?? {read: seeded}
  if (read >= messages.length) return {badges: 0, unread: 0}
  // The id last read is also the index of the next message: with read 5 of 8, slice(5) gives
  // messages 6 to 8. The member's own messages are not counted.
  const unread = messages.slice(read).filter(message => isVisible(message) && message.sender !== username)
  // Muting and hiding silence the badge but leave the unread count as it is.
  if (status === ConversationStatus.muted || hiddenStatuses.has(status))
    return {badges: 0, unread: unread.length}
  // Badges follow the mobile settings alone; the desktop ones have no say.
  const wanted = notificationsOf(conversation, username).settings?.[DeviceType.mobile]
  if (wanted?.[NotificationKind.generic]) return {badges: unread.length, unread: unread.length}
  const told = wanted?.[NotificationKind.atmention]
    ? unread.filter(message => mentions(message, username))
    : []
  return {badges: told.length, unread: unread.length}
}
