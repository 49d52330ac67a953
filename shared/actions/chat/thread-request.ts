/*
 * Builds the parameters for loading part of a thread, either a page reached by cursors or the
 * messages around a pivot. The part's shape decides which, and the two exclude each other in the
 * result.
 */
import {type ConversationIDKey, type MessageID, numMessagesOnInitialLoad} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import type {Pagination} from '@/constants/protocol/calls/chat-threads'
import {
  GetThreadNonblockCbMode,
  GetThreadNonblockPgMode,
  GetThreadReason,
  MessageIDControlMode,
  MessageType,
} from '@/constants/protocol/chat1'
import {enumNumbers} from '@/constants/protocol/protocol-enum'
import {TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'

/** They only change other messages, or tell of the conversation itself. */
const hiddenTypes: ReadonlyArray<MessageType> = [
  MessageType.none,
  MessageType.edit,
  MessageType.delete,
  MessageType.tlfname,
  MessageType.attachmentuploaded,
  MessageType.reaction,
  MessageType.unfurl,
]
/**
 * Listing the hidden types means that a type newly added to the enum is requested unless it is put
 * there too.
 */
const messageTypes = enumNumbers(MessageType).filter(type => !hiddenTypes.includes(type))

/** A page of a thread, or what surrounds the pivot. */
export type ThreadPart = Partial<Pagination> | {num?: number; pivot: MessageID}

export const threadRequest = (
  conversationIDKey: ConversationIDKey,
  page: ThreadPart,
  {
    knownRemotes = [],
    reason = GetThreadReason.general,
  }: {knownRemotes?: string[]; reason?: GetThreadReason} = {}
) => {
  // Applies to both kinds of part, so {pivot: 7} asks for as many messages as a first page.
  const {num = numMessagesOnInitialLoad} = page
  const isCentered = 'pivot' in page
  // With {pivot: 7}, pagination is null and the control carries the pivot. With {next, num: 100},
  // the control is null and the page's own fields override the defaults spread before them.
  // Loading does not mark anything as read; that takes a call of its own.
  return {
    cbMode: GetThreadNonblockCbMode.incremental,
    conversationID: keyToConversationID(conversationIDKey),
    identifyBehavior: TLFIdentifyBehavior.chatGui,
    knownRemotes,
    pagination: isCentered ? null : {last: false, next: '', num, previous: '', ...page},
    pgmode: GetThreadNonblockPgMode.server,
    query: {
      disablePostProcessThread: false,
      disableResolveSupersedes: false,
      enableDeletePlaceholders: true,
      markAsRead: false,
      messageIDControl: isCentered ? {mode: MessageIDControlMode.centered, num, pivot: page.pivot} : null,
      messageTypes,
    },
    reason,
  }
}
