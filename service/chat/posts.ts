/*
 * Handles what users do with messages: post, edit, forward, retry, cancel and delete. New messages
 * go through `send` and its outbox; edits and deletions change the stored message in place and
 * then post a message of their own that tells of the change. A message not yet delivered is found
 * by its outbox ID through `waiting`, a delivered one by its message ID. Whatever deletes messages
 * must call `endLostSharings` afterwards, so that no live location goes on without its message.
 */
import {shorter} from '@/constants/chat/exploding-choices'
import {rpcOutboxIDToOutboxID} from '@/constants/chat/ids'
import {ChatActivityType, MessageType} from '@/constants/protocol/chat1/enums'
import {refusal} from '../error'
import type {Handlers} from '../handlers'
import type {World} from '../world'
import {post, report, reportConversation, reportUpdated} from './activity'
import {applyCommand} from './commands'
import {explode, lifetimeIn} from './exploding'
import {flipBody} from './flips'
import {sendFoundGif} from './gifs'
import {linksIn} from './link-previews'
import {mayDelete} from './messages'
import {deliver, send} from './outbox'
import {confirmPayments} from './payments'
import {endLostSharings} from './places'
import {type Conversation, conversationOf, type Message, messageOf} from './state'

/** What goes when the history of a conversation is deleted. */
export const historyTypes: readonly MessageType[] = [
  MessageType.text,
  MessageType.attachment,
  MessageType.edit,
  MessageType.headline,
  MessageType.attachmentuploaded,
  MessageType.system,
  MessageType.reaction,
  MessageType.sendpayment,
  MessageType.requestpayment,
  MessageType.unfurl,
  MessageType.flip,
  MessageType.pin,
]

const waiting = ({chat}: World, outboxID: Uint8Array) => {
  const outgoing = chat.outbox.get(rpcOutboxIDToOutboxID(outboxID))
  // An entry leaves the outbox when it is delivered or canceled, so its ID then finds nothing.
  if (!outgoing) throw refusal('scnotfound', 'That message has been sent already.')
  return outgoing
}

/**
 * Changes the body in place. Callers that need the old text must read it before, and a forwarded
 * message must be cloned first.
 */
const rewrite = ({body}: Pick<Message, 'body'>, text: string) => {
  if (body.messageType === MessageType.text) body.text.body = text
  else if (body.messageType === MessageType.attachment) body.attachment.object.title = text
  else throw refusal('scgeneric', 'Only texts and titles can be edited.')
}

const remove = (world: World, conversation: Conversation, message: Message, by: string) => {
  if (!mayDelete(conversation, message, by))
    throw refusal('scgeneric', 'Only its author can delete this message.')
  // The client tells an explosion from a deletion by the message.
  if (message.explodes) explode(message, by)
  else message.isDeleted = true
  // Comes after the message is marked, since it looks at that mark to find sharings to end.
  endLostSharings(world)
  // A deleted message can't stay pinned.
  if (conversation.pin?.id === message.id) conversation.pin = undefined
  post(world, conversation, by, {delete: {messageIDs: [message.id]}, messageType: MessageType.delete})
}

export const posts: Handlers = {
  'chat.1.local.CancelPost': ({outboxID}, world) => {
    const outgoing = waiting(world, outboxID)
    // A delivery under way finds its entry gone when the server answers, and posts nothing.
    world.chat.outbox.delete(outgoing.outboxID)
    reportConversation(world, outgoing.conversation)
  },
  'chat.1.local.forwardMessageNonblock': ({dstConvID, msgID, srcConvID, title}, world, {me}) => {
    const message = messageOf(conversationOf(world, srcConvID, me), msgID)
    // Without a copy, the new title would also change the original.
    const body = structuredClone(message.body)
    const isAttachment = body.messageType === MessageType.attachment
    if (message.isDeleted || !(isAttachment || body.messageType === MessageType.text))
      throw refusal('scgeneric', 'This message can’t be forwarded.')
    if (isAttachment) rewrite({body}, title)
    const destination = conversationOf(world, dstConvID, me)
    // The copy doesn't outlast an exploding message.
    const left = message.explodes ? Math.max(1, Math.round((message.explodes.at - Date.now()) / 1000)) : 0
    // `left` is 0 for a message that doesn't explode, else at least 1 second: with 400 ms to go,
    // rounding gives 0, which `deliver` would take for no lifetime at all.
    const lifetime = shorter(left, lifetimeIn(destination, world, me))
    // Without an outbox ID a random one is drawn, so forwarding twice gives two messages.
    send(world, destination, me, {body, file: message.file, lifetime})
  },
  'chat.1.local.postDeleteHistoryByAge': ({age, conversationID}, world, {me}) => {
    const conversation = conversationOf(world, conversationID, me)
    // The age is in seconds, message times in milliseconds.
    const latest = Date.now() - age * 1000
    const gone = conversation.messages.filter(
      ({body, time}) => time <= latest && historyTypes.includes(body.messageType)
    )
    // The messages are emptied but stay in the list, so the positions of the others don't shift.
    for (const message of gone) {
      message.isDeleted = true
      message.body = {messageType: MessageType.none}
    }
    endLostSharings(world)
    // If the last old message is at index 4, the fifth, this gives 6, one past it when counting
    // from 1. With no old message it gives 1.
    const upto = conversation.messages.findLastIndex(({time}) => time <= latest) + 2
    report(world, conversation, ({convID}) => ({
      activityType: ChatActivityType.expunge,
      expunge: {convID, expunge: {upto}},
    }))
  },
  'chat.1.local.postDeleteNonblock': ({conversationID, supersedes}, world, {me}) => {
    const conversation = conversationOf(world, conversationID, me)
    // The ID may be that of a preview. Then the preview goes and its message stays.
    const preview = conversation.messages.find(({unfurls}) =>
      unfurls?.some(({unfurlMessageID}) => unfurlMessageID === supersedes)
    )
    if (!preview) return remove(world, conversation, messageOf(conversation, supersedes), me)
    preview.unfurls = preview.unfurls?.filter(({unfurlMessageID}) => unfurlMessageID !== supersedes)
    reportUpdated(world, conversation, [preview])
  },
  'chat.1.local.postEditNonblock': ({body, conversationID, target}, world, {me}) => {
    // A message still in the outbox has no message ID, so the client names it by its outbox ID.
    if (!target.messageID && target.outboxID) {
      const outgoing = waiting(world, target.outboxID)
      // `deliver` posts this same body object, so an edit made while the server is being asked
      // still gets into the thread.
      rewrite(outgoing, body)
      reportConversation(world, outgoing.conversation)
      // What could not be sent as it was gets another chance.
      if (outgoing.error) deliver(world, outgoing).catch(console.error)
      return
    }
    const conversation = conversationOf(world, conversationID, me)
    const message = messageOf(conversation, target.messageID)
    if (message.sender !== me) throw refusal('scgeneric', 'Only its author can edit this message.')
    // Must be read before `rewrite`, which overwrites the text.
    const before = linksIn(message)
    rewrite(message, body)
    message.isEdited = true
    // Else it would stand below the address of another page.
    const links = linksIn(message)
    // A preview goes only if its address was in the old text and isn't in the new one. One whose
    // address never stood there, such as a map, stays.
    message.unfurls = message.unfurls?.filter(({url}) => !before.includes(url) || links.includes(url))
    const edit = {edit: {body, messageID: message.id}, messageType: MessageType.edit}
    post(world, conversation, me, edit, {}, message)
  },
  'chat.1.local.postTextNonblock': async (
    {body, conversationID, ephemeralLifetime, outboxID, replyTo},
    world,
    caller
  ) => {
    const {me} = caller
    const conversation = conversationOf(world, conversationID, me)
    // "/giphy cats" searches for " cats"; "/giphycats" is an ordinary text, as no word ends after
    // the command.
    if (/^\/giphy\b/.test(body))
      return sendFoundGif(world, conversation, me, body.slice('/giphy'.length), {
        lifetime: ephemeralLifetime,
        outboxID,
      })
    // Throws if the sender declines, so nothing reaches the outbox.
    await confirmPayments(body, caller)
    send(world, conversation, me, {
      body: flipBody(body) ?? {messageType: MessageType.text, text: {body: applyCommand(body)}},
      lifetime: ephemeralLifetime,
      outboxID,
      replyTo: replyTo ?? undefined,
    })
  },
  'chat.1.local.RetryPost': ({outboxID}, world) => {
    // An unknown ID is refused to the caller at once; a failure of the delivery itself is reported
    // later through the entry.
    deliver(world, waiting(world, outboxID)).catch(console.error)
  },
}
