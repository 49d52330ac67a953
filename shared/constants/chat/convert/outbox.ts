/*
 * Converts an outbox entry into the record that the thread shows for it. The entry's state is read
 * first, so that the attachment branch and the text branch carry the same error and reason. Texts
 * and flips share one kind of record; other types give null, and the caller leaves them out.
 */
import {getLocalPathName} from '@/constants/fs/local-path'
import type {UIMessageOutbox} from '@/constants/protocol/calls/chat-records'
import {MessageType, OutboxStateType, PreviewLocationTyp} from '@/constants/protocol/chat1/enums'
import type {ConversationIDKey, Ordinal} from '../ids'
import {makePendingAttachmentMessage, nextFractionalOrdinal} from '../pending'
import type {Message} from '../records/message'
import {makeMessageText} from '../records/text'
import {hidden, hiddenOrNull} from './hidden'
import {rpcErrorToString} from './outbox-errors'
import {previewSpecs} from './previews'
import {skipUnknown} from './unknown'

/** A message of the user's own that is still on its way. */
export const outboxUIMessagetoMessage = (
  conversationIDKey: ConversationIDKey,
  outbox: UIMessageOutbox,
  username: string,
  getLastOrdinal: () => Ordinal,
  devicename: string
): Message | null => {
  // Stays undefined unless the state is the error one, so the code below can tell failed from
  // pending by this value alone.
  const error = outbox.state?.state === OutboxStateType.error ? outbox.state.error : undefined
  const errorReason = error && rpcErrorToString(error)
  switch (outbox.messageType) {
    case MessageType.attachment: {
      const {preview} = outbox
      // `getLastOrdinal` is handed over uncalled, together with the entry's own ordinal.
      const message = makePendingAttachmentMessage(
        conversationIDKey,
        username,
        getLastOrdinal,
        outbox.title ?? '',
        getLocalPathName(outbox.filename ?? ''),
        preview?.location?.ltyp === PreviewLocationTyp.url ? preview.location.url : '',
        previewSpecs(preview?.metadata, preview?.baseMetadata),
        outbox.outboxID,
        outbox.ordinal,
        errorReason,
        error?.typ,
        outbox.isEphemeral
      )
      return {...message, deviceName: devicename}
    }
    case MessageType.text:
    case MessageType.flip:
      // An ordinal of 0 means that the service gave no place. Only then is `getLastOrdinal`
      // called: if it returns 57, the message gets 57.001. An ordinal that is already set is kept
      // as it is.
      return makeMessageText({
        author: username,
        conversationIDKey,
        decoratedText: hiddenOrNull(outbox.decoratedTextBody),
        deviceName: devicename,
        errorReason,
        errorTyp: error?.typ,
        exploding: outbox.isEphemeral,
        flipGameID: outbox.flipGameID ?? null,
        ordinal: outbox.ordinal || nextFractionalOrdinal(getLastOrdinal()),
        outboxID: outbox.outboxID,
        submitState: error ? 'failed' : 'pending',
        text: hidden(outbox.body),
        timestamp: outbox.ctime,
      })
    default:
      // A numeric enum also has its values as keys, so `in` tells whether the number is known.
      // Known types without a record here are dropped silently; only unknown ones are logged.
      return outbox.messageType in MessageType ? null : skipUnknown('message type', outbox.messageType)
  }
}
