/*
 * Applies what happens to messages that are already in the store: local requests to delete or
 * edit, failed and retried sends, explosions, deletions and new contents. Changes to fields of a
 * text or attachment go through editWritten, which works on the draft in place; handlers that swap
 * a whole record read the old one from stored and put the new one into the draft. Records are kept
 * by ordinal, so message ids are first translated by messageIDToOrdinal and outbox ids by
 * pendingOutboxToOrdinal. Several branches turn on the id being 0, which marks a message that is
 * not sent yet.
 */
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import type {ConversationIDKey, Ordinal, OutboxID} from '@/constants/chat/ids'
import {mergeMessage, upgradeMessage} from '@/constants/chat/merge'
import {isTextOrAttachment} from '@/constants/chat/message-queries'
import type {MessageAttachment} from '@/constants/chat/records/attachment'
import {explodeMessage} from '@/constants/chat/records/explode'
import type {Message} from '@/constants/chat/records/message'
import {makeMessageDeleted} from '@/constants/chat/records/stand-ins'
import type {MessageText} from '@/constants/chat/records/text'
import type {ChatState} from '@/constants/chat/state'
import {OutboxErrorType, SnippetDecoration} from '@/constants/protocol/chat1/enums'
import logger from '@/engine/logger'
import type {HiddenString} from '@/util/hidden-string'
import type {Handlers} from '@/util/make-reducer'
import {mapGetEnsureValue} from '@/util/maps'
import {dropCopies} from './copies'
import {messageStore} from './store-messages'

type Written = MessageText | MessageAttachment

/**
 * Runs edit on the draft's own record, so the callback changes fields and returns nothing. An
 * undefined ordinal, an unknown conversation or message, and a message that is neither text nor
 * attachment all end in no change, which is why callers can pass the result of a failed lookup
 * straight in.
 */
const editWritten = (
  draft: ChatState,
  conversationIDKey: ConversationIDKey,
  ordinal: Ordinal | undefined,
  edit: (message: Written) => void
) => {
  const message = ordinal === undefined ? undefined : draft.messageMap.get(conversationIDKey)?.get(ordinal)
  if (message && isTextOrAttachment(message)) edit(message)
}

const setText = (message: Written, text: HiddenString) => {
  // The decorated form was made from the old text and would contradict the new one if it stayed.
  message.decoratedText = null
  // A text keeps the HiddenString itself, while an attachment's title is a plain string and needs
  // the value taken out.
  if (message.type === 'text') message.text = text
  else message.title = text.stringValue()
}

/**
 * Gives undefined when the conversation has nothing pending or the outbox id is unknown;
 * editWritten then does nothing.
 */
const ordinalOfPending = (draft: ChatState, conversationIDKey: ConversationIDKey, outboxID: OutboxID) =>
  draft.pendingOutboxToOrdinal.get(conversationIDKey)?.get(outboxID)

export const messages: Handlers<ChatState> = {
  // A message that has no id yet is changed in the outbox, which tells of its state itself.
  'chat2:messageDelete': (draft, {payload: {conversationIDKey, ordinal}}) =>
    editWritten(draft, conversationIDKey, ordinal, message => {
      // An attachment passes through unchanged here, as does a text whose id is still 0.
      if (message.id && message.type === 'text') message.submitState = 'deleting'
    }),
  'chat2:messageEdit': (draft, {payload: {conversationIDKey, ordinal, text}}) =>
    editWritten(draft, conversationIDKey, ordinal, message => {
      if (!message.id) return
      // This state lasts until messageWasEdited resets it to undefined.
      message.submitState = 'editing'
      // The new text is kept aside under the ordinal while the message still shows the old one.
      // The conversation's inner map is made on its first edit.
      mapGetEnsureValue(draft.unsavedEditMap, conversationIDKey, new Map()).set(ordinal, text)
    }),

  'chat2:messageErrored': (draft, {payload: {conversationIDKey, errorTyp, outboxID, reason}}) =>
    editWritten(draft, conversationIDKey, ordinalOfPending(draft, conversationIDKey, outboxID), message => {
      // It is a second copy that has been refused.
      if (message.id && errorTyp === OutboxErrorType.duplicate) return
      // The three fields belong together: messageRetry clears the reason and moves the state back
      // to pending.
      message.errorReason = reason
      // An error type of 0 is stored as undefined too, because the test is for falsy values.
      message.errorTyp = errorTyp || undefined
      message.submitState = 'failed'
      // A failed upload is no longer in progress, so its transfer state goes; a retry sets it to
      // uploading again.
      if (message.type === 'attachment') message.transferState = null
    }),
  'chat2:messageRetry': (draft, {payload: {conversationIDKey, outboxID}}) =>
    editWritten(draft, conversationIDKey, ordinalOfPending(draft, conversationIDKey, outboxID), message => {
      message.errorReason = undefined
      message.submitState = 'pending'
      if (message.type === 'attachment') message.transferState = 'uploading'
    }),

  'chat2:messagesExploded': (draft, {payload: {conversationIDKey, explodedBy, messageIDs}}, stored) => {
    logger.info(`messagesExploded: exploding ${messageIDs.length} messages`)
    for (const id of messageIDs) {
      // An id that isn't loaded gives no ordinal, and the loop passes on to the next one.
      const ordinal = messageIDToOrdinal(stored, conversationIDKey, id)
      const message = ordinal && stored.messageMap.get(conversationIDKey)?.get(ordinal)
      // Its time can come after somebody has exploded it.
      if (message && isTextOrAttachment(message) && (explodedBy || !message.exploded))
        draft.messageMap.get(conversationIDKey)?.set(ordinal, explodeMessage(message, explodedBy))
    }
    dropCopies(draft, stored, conversationIDKey, ({id}) => messageIDs.includes(id))
    // The inbox line is changed only if it was announcing an exploding message and the newest
    // visible message is among those that went. With maxVisibleMsgID 9 and messageIDs [7, 8] the
    // snippet stays as it is.
    const meta = draft.metaMap.get(conversationIDKey)
    if (
      meta?.snippetDecoration === SnippetDecoration.explodingMessage &&
      messageIDs.includes(meta.maxVisibleMsgID)
    )
      Object.assign(meta, {
        snippet: '',
        snippetDecorated: '',
        snippetDecoration: SnippetDecoration.explodedMessage,
      })
  },

  'chat2:messagesWereDeleted': (draft, {payload}, stored) => {
    const {conversationIDKey, deletableMessageTypes, messageIDs = [], upToMessageID = 0} = payload
    const messages = stored.messageMap.get(conversationIDKey)
    // Collects ordinals from three sources: those named outright, those found for messageIDs, and
    // the history below upToMessageID. Being a set, it handles a message named twice just once. It
    // has to be complete before the loop over it and the filtering of messageOrdinals further
    // down.
    const gone = new Set(payload.ordinals)
    for (const id of messageIDs) {
      const ordinal = messageIDToOrdinal(stored, conversationIDKey, id)
      if (ordinal) gone.add(ordinal)
    }
    // What isn't sent yet has the id 0 and stays.
    const isHistory = ({id, type}: Message) =>
      !!id && id < upToMessageID && deletableMessageTypes?.has(type) !== false
    // The bound itself is excluded: with upToMessageID 10, id 9 goes and id 10 stays. Without
    // deletableMessageTypes every type counts as deletable, since undefined differs from false.
    // The default of 0 means that no history is deleted.
    if (upToMessageID)
      for (const message of messages?.values() ?? []) if (isHistory(message)) gone.add(message.ordinal)

    for (const ordinal of gone) {
      // An ordinal without a stored message needs no placeholder, though it is still filtered out
      // of messageOrdinals below.
      const message = messages?.get(ordinal)
      if (!message) continue
      const {author, id, timestamp} = message
      // A message still in the outbox is removed outright, while one with an id is replaced by a
      // deleted placeholder that keeps its author, id, ordinal and timestamp.
      if (!id && 'outboxID' in message && message.outboxID) {
        // Nothing can refer to it, and the same text may come to be sent once more.
        messageStore(draft, conversationIDKey)(ordinal, null)
        // The outbox index has to go along with the record, or a later error or retry for this
        // outbox id would look up an ordinal that holds nothing.
        draft.pendingOutboxToOrdinal.get(conversationIDKey)?.delete(message.outboxID)
        continue
      }
      draft.messageMap
        .get(conversationIDKey)
        ?.set(ordinal, makeMessageDeleted({author, conversationIDKey, id, ordinal, timestamp}))
    }
    dropCopies(draft, stored, conversationIDKey, copy => messageIDs.includes(copy.id) || isHistory(copy))
    const ordinals = stored.messageOrdinals.get(conversationIDKey)
    // The list is rebuilt only if it loses something; otherwise the same array stays and nothing
    // that depends on it sees a change.
    if (ordinals?.some(ordinal => gone.has(ordinal)))
      draft.messageOrdinals.set(
        conversationIDKey,
        ordinals.filter(ordinal => !gone.has(ordinal))
      )
    // Both maps hold at most one card for a conversation, so comparing its ordinal is enough to
    // tell whether it went with the rest.
    for (const cards of [draft.hasZzzJourneycard, draft.shouldDeleteZzzJourneycard]) {
      const card = cards.get(conversationIDKey)
      if (card && gone.has(card.ordinal)) cards.delete(conversationIDKey)
    }
  },

  'chat2:messageWasEdited': (draft, {payload}, stored) => {
    const {conversationIDKey, messageID, text} = payload
    const ordinal = messageIDToOrdinal(stored, conversationIDKey, messageID)
    editWritten(draft, conversationIDKey, ordinal, message => {
      setText(message, text)
      message.hasBeenEdited = true
      // Ends the editing state that messageEdit set when the user asked for the change.
      message.submitState = undefined
      // Mentions are taken over from the edit as a whole, so a name that was dropped from the text
      // is no longer mentioned.
      message.mentionsAt = payload.mentionsAt
      message.mentionsChannel = payload.mentionsChannel
      message.mentionsChannelName = payload.mentionsChannelName
    })
  },
  'chat2:pendingMessageWasEdited': (draft, {payload: {conversationIDKey, ordinal, text}}) =>
    editWritten(draft, conversationIDKey, ordinal, message => setText(message, text)),

  'chat2:updateMessages': (draft, {payload: {conversationIDKey, messages}}, stored) => {
    for (const {message, messageID} of messages) {
      const ordinal = messageIDToOrdinal(stored, conversationIDKey, messageID)
      // Updates for messages that aren't loaded are skipped; this handler never adds a message.
      if (ordinal === undefined) continue
      // The old record is needed twice: upgradeMessage sees it beside the incoming one, and
      // mergeMessage then combines it with that result. Going through messageStore keeps the
      // render type in step with the new record.
      const old = stored.messageMap.get(conversationIDKey)?.get(ordinal)
      if (old)
        messageStore(draft, conversationIDKey)(ordinal, mergeMessage(old, upgradeMessage(old, message)))
    }
  },
}
