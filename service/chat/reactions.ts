/*
 * Adds and removes reactions and keeps each user's habits: how often they used which emoji, and
 * their skin tone. `react` first shows the reaction as pending to its sender, then asks the
 * server, changes the message, counts the use and reports the real state to the viewers. That last
 * report is sent after a refusal too, and so replaces the pending one. The habits live in
 * `world.reacjis` and feed the suggestions from `userReacjis`, which go along with reaction
 * updates.
 */
import {randomBytes} from 'node:crypto'
import {rpcOutboxIDToOutboxID} from '@/constants/chat/ids'
import {ChatActivityType, MessageType, MessageUnboxedState} from '@/constants/protocol/chat1/enums'
import {ReacjiSkinTone} from '@/constants/protocol/zarnith1/enums'
import {refusal, ServiceError} from '../error'
import type {Handlers} from '../handlers'
import {ensure, type World} from '../world'
import {post, report} from './activity'
import {decorateEmoji} from './decorate'
import {reacjiOf} from './emoji'
import {isExpired, toReactionMap} from './messages'
import {type Conversation, conversationOf, isVisible, type Message, messageOf} from './state'

/**
 * The length of this list is also the most suggestions that a user gets.
 */
const usual = [':+1:', ':-1:', ':tada:', ':joy:', ':sunglasses:']

/** The reactions that a user picks most, filled up with the usual ones. */
export const userReacjis = (world: World, username: string) => {
  // Read without creating a record: a user without habits gets the usual ones and no skin tone.
  const own = world.reacjis.get(username)
  const byUse = [...(own?.uses ?? [])].sort(([, a], [, b]) => b - a).map(([name]) => name)
  // Names that `reacjiOf` doesn't know drop out here, before the list is cut, so they take no
  // place from others. If :joy: was used 4 times and :tada: 2, these two come first and the usual
  // ones follow.
  const known = [...byUse, ...usual].flatMap(name => reacjiOf(world, username, name) ?? [])
  return {
    skinTone: own?.skinTone ?? ReacjiSkinTone.none,
    // An alias stands for the same emoji.
    topReacjis: [...new Map(known.map(reacji => [reacji.name, reacji])).values()].slice(0, usual.length),
  }
}

/** Adds a reaction, or takes it back. */
const toggle = (message: Message, emoji: string, username: string) => {
  const reactions = message.reactions ?? new Map<string, Map<string, number>>()
  message.reactions = reactions
  const users = ensure(reactions, emoji, () => new Map<string, number>())
  // `delete` tells whether the user was there. If so the reaction is now taken back, if not it is
  // added with its time.
  if (!users.delete(username)) users.set(username, Date.now())
  // An emoji without users is removed, so the map holds no empty entries.
  if (!users.size) reactions.delete(emoji)
}

/**
 * Creates the record at first use, so callers can write to what they get.
 */
const habitsOf = ({reacjis}: World, username: string) =>
  ensure(reacjis, username, () => ({skinTone: ReacjiSkinTone.none, uses: new Map()}))

const countUse = (world: World, emoji: string, username: string) => {
  const {uses} = habitsOf(world, username)
  uses.set(emoji, (uses.get(emoji) ?? 0) + 1)
}

/**
 * The reactions are those of the message, but the suggestions are worked out for the viewer who
 * gets the report.
 */
const reportReactions = (world: World, conversation: Conversation, message: Message) =>
  report(world, conversation, ({convID}, viewer) => ({
    activityType: ChatActivityType.reactionUpdate,
    reactionUpdate: {
      convID,
      reactionUpdates: [{reactions: toReactionMap(world, conversation, message), targetMsgID: message.id}],
      userReacjis: userReacjis(world, viewer),
    },
  }))

/** The user sees the reaction at once, and sees it go if it can't be sent. */
const react = async (
  world: World,
  conversation: Conversation,
  message: Message,
  emoji: string,
  username: string,
  outboxID: Uint8Array
) => {
  // Pending state matters just to the client of the user who reacted. Its ordinal lies a
  // thousandth above the number of messages, so it comes after the last one.
  if (username === world.username)
    report(world, conversation, place => ({
      activityType: ChatActivityType.incomingMessage,
      incomingMessage: {
        ...place,
        message: {
          outbox: {
            body: emoji,
            ctime: Date.now(),
            decoratedTextBody: decorateEmoji(emoji, world, conversation, {isBig: false, isReacji: true}),
            isEphemeral: false,
            messageType: MessageType.reaction,
            ordinal: conversation.messages.length + 0.001,
            outboxID: rpcOutboxIDToOutboxID(outboxID),
            supersedes: message.id,
          },
          state: MessageUnboxedState.outbox,
        },
      },
    }))
  try {
    // Nothing on the message changes before the server has agreed, so a refusal leaves nothing to
    // undo.
    await world.server('chat.1.remote.postRemote')
    // It may have exploded meanwhile.
    if (!isExpired(message)) toggle(message, emoji, username)
    countUse(world, emoji, username)
    post(world, conversation, username, {messageType: MessageType.reaction})
  } catch (error) {
    // A refusal by the server ends here without an error for the caller; anything else is passed
    // on and skips the report below.
    if (!(error instanceof ServiceError)) throw error
  }
  reportReactions(world, conversation, message)
}

export const reactions: Handlers = {
  'chat.1.local.postReactionNonblock': ({body, conversationID, outboxID, supersedes}, world, {me}) => {
    const conversation = conversationOf(world, conversationID, me)
    const message = messageOf(conversation, supersedes)
    // Checked before `react` starts, so the caller gets this refusal as the answer to the call.
    if (!isVisible(message)) throw refusal('scgeneric', 'Nobody can react to that.')
    // Runs on by itself, and the caller doesn't wait for the server. Without an outbox ID from the
    // client a random one is used.
    react(world, conversation, message, body, me, outboxID ?? randomBytes(8)).catch(console.error)
  },
  'chat.1.local.putReacjiSkinTone': ({skinTone}, world, {me}) => {
    habitsOf(world, me).skinTone = skinTone
    // Read after the change, so the answer carries the new skin tone.
    return userReacjis(world, me)
  },
}
