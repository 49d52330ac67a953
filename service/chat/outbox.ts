/*
 * Holds a message in `world.chat.outbox` from the moment it is accepted until it stands in its
 * thread. `send` stores and reports the entry, then starts `deliver` without waiting for it.
 * `deliver` asks the server and `objection`, and either writes an error on the entry, which then
 * stays for a retry or an edit, or swaps the entry for a posted message and starts what hangs on
 * it: explosion, previews, location, flip. Taking the entry out of the map is what cancels a
 * delivery under way.
 */
import {randomBytes} from 'node:crypto'
import {outboxIDToRpcOutboxID, rpcOutboxIDToOutboxID} from '@/constants/chat/ids'
import type {OutboxStateError} from '@/constants/protocol/calls/chat-records'
import {ChatActivityType, OutboxErrorType, OutboxStateType} from '@/constants/protocol/chat1/enums'
import {StatusCode} from '@/constants/protocol/zarnith1/status-code'
import {hasBlocked} from '../blocks'
import {ServiceError} from '../error'
import {isAtLeast} from '../teams/state'
import type {World} from '../world'
import {post, report, reportOutgoing} from './activity'
import {scheduleExplosion} from './exploding'
import {playFlip} from './flips'
import {offerPreviews} from './link-previews'
import {textOf} from './messages'
import {sharePlace} from './places'
import {type Conversation, type Outgoing, peopleIn} from './state'

const longestText = 20_000

const offline: ReadonlySet<number> = new Set([
  StatusCode.scapinetworkerror,
  StatusCode.scgenericapierror,
  StatusCode.sctimeout,
])

/** What the servers would say. */
const objection = (
  world: World,
  {body, conversation, file, path, sender}: Outgoing
): OutboxStateError | undefined => {
  // The first objection found wins, so the order of the checks decides which error the sender
  // sees.
  const {minWriterRole, team} = conversation
  if (team && minWriterRole && !isAtLeast(team, sender, minWriterRole))
    return {typ: OutboxErrorType.minwriter}
  // With alice, bob and carol, alice gets `other` bob and `more` [carol], so blocks don't count.
  // They matter just between two people outside a team.
  const [other = '', ...more] = peopleIn(conversation).filter(username => username !== sender)
  if (!team && !more.length && hasBlocked(world, other, sender))
    return {message: `you can’t write to ${other}`, typ: OutboxErrorType.misc}
  if (path && !file) return {message: 'The file is gone', typ: OutboxErrorType.uploadfailed}
  if (textOf(body).length > longestText) return {typ: OutboxErrorType.toolong}
  return undefined
}

const upload = async (world: World, outgoing: Outgoing): Promise<OutboxStateError | undefined> => {
  try {
    await world.server('chat.1.remote.postRemote')
    // Judged after the server's answer, so a block or a role changed during the wait still counts.
    return objection(world, outgoing)
  } catch (error) {
    if (!(error instanceof ServiceError)) throw error
    const {code, desc} = error.wire
    return {message: desc, typ: offline.has(code) ? OutboxErrorType.offline : OutboxErrorType.misc}
  }
}

/** Takes a message from the outbox to its thread, or says why it has to stay. */
export const deliver = async (world: World, outgoing: Outgoing) => {
  const {conversation, lifetime, outboxID, sender} = outgoing
  // A retry starts without the failure of the attempt before it.
  outgoing.error = undefined
  const error = await upload(world, outgoing)
  // It may have been taken back meanwhile.
  if (world.chat.outbox.get(outboxID) !== outgoing) return
  if (error) {
    outgoing.error = error
    if (sender !== world.username) return
    report(world, conversation, ({conv, convID}) => ({
      activityType: ChatActivityType.failedMessage,
      failedMessage: {
        conv,
        outboxRecords: [
          {convID, outboxID: outboxIDToRpcOutboxID(outboxID), state: {error, state: OutboxStateType.error}},
        ],
      },
    }))
    return
  }
  // Nothing is awaited between the check above and this, so of two attempts running at once the
  // second finds the entry gone and posts nothing.
  world.chat.outbox.delete(outboxID)
  // The lifetime is in seconds and runs from delivery, not from sending; 0 means that the message
  // doesn't explode.
  const explodes = lifetime ? {at: Date.now() + lifetime * 1000} : undefined
  const message = post(world, conversation, sender, outgoing.body, {
    explodes,
    file: outgoing.file,
    outboxID,
    replyTo: outgoing.replyTo,
  })
  scheduleExplosion(world, conversation, message)
  offerPreviews(world, conversation, message)
  sharePlace(world, conversation, message)
  await playFlip(world, conversation, message)
}

/** Accepts a message, shows it to its sender and sends it. Returns whether it is a new one. */
export const send = (
  world: World,
  conversation: Conversation,
  sender: string,
  message: Pick<Outgoing, 'body' | 'file' | 'lifetime' | 'path' | 'replyTo'> & {outboxID?: Uint8Array | null}
) => {
  const {outbox} = world.chat
  const outboxID = rpcOutboxIDToOutboxID(message.outboxID ?? randomBytes(8))
  // A client that has missed the answer sends it again.
  if (outbox.has(outboxID) || conversation.messages.some(sent => sent.outboxID === outboxID)) return false
  const waiting = [...outbox.values()].filter(outgoing => outgoing.conversation === conversation)
  // With 7 messages and nothing waiting, the new ordinal is 7.001, and the next one 7.002.
  // Rounding to thousandths keeps floating-point remainders from adding up.
  const last = Math.max(conversation.messages.length, ...waiting.map(({ordinal}) => ordinal))
  const outgoing: Outgoing = {
    ...message,
    conversation,
    // Between the last message and the next, so that neither takes the other's place.
    ordinal: Math.round(last * 1000 + 1) / 1000,
    outboxID,
    sender,
    time: Date.now(),
  }
  outbox.set(outgoing.outboxID, outgoing)
  reportOutgoing(world, outgoing)
  // Not awaited: the caller has its answer before the server has spoken.
  deliver(world, outgoing).catch(console.error)
  return true
}
