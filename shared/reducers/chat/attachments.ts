/*
 * Reducer handlers for the files in chats: one group follows downloads, saves and uploads, the
 * other fills the gallery lists by conversation and view type. Handlers write to draft and look
 * things up in stored, the state before the action. Changes to a transfer go through edit, which
 * needs an ordinal, so events that bring a message ID or an outbox ID are translated first. The
 * finished message of an upload goes through messageStore instead, as a whole.
 */
import {messageIDToOrdinal} from '@/constants/chat/find-message'
import {
  type ConversationIDKey,
  conversationIDToKey,
  type MessageID,
  numberToOrdinal,
  type Ordinal,
} from '@/constants/chat/ids'
import {upgradeMessage} from '@/constants/chat/merge'
import type {MessageAttachment} from '@/constants/chat/records/attachment'
import {type ChatState, makeAttachmentViewInfo} from '@/constants/chat/state'
import {GalleryItemTyp} from '@/constants/protocol/chat1/enums'
import logger from '@/engine/logger'
import type {Handlers} from '@/util/make-reducer'
import {mapGetEnsureValue} from '@/util/maps'
import {messageStore} from './store-messages'

/** Changes an attachment in the thread and, where it is listed, among the conversation's documents. */
const edit = (
  draft: ChatState,
  conversationIDKey: ConversationIDKey,
  ordinal: Ordinal | undefined,
  change: Partial<MessageAttachment>
) => {
  // An undefined ordinal, a message that isn't loaded or one of another type ends here without a
  // change, so callers may pass on a failed lookup.
  const message = ordinal && draft.messageMap.get(conversationIDKey)?.get(ordinal)
  if (message?.type !== 'attachment') return
  const documents = draft.attachmentViewMap.get(conversationIDKey)?.get(GalleryItemTyp.doc)?.messages
  // The list holds a copy of its own, matched by ID. Without the second assignment it would go on
  // showing the old progress.
  const document = documents?.find(({id}) => id === message.id)
  Object.assign(message, change)
  if (document) Object.assign(document, change)
}

/**
 * Finds where the message of a transfer event stands. The result is a pair to spread into edit;
 * when the message isn't found, that is logged, the ordinal is undefined and edit does nothing.
 */
const ordinalOfTransfer = (
  state: ChatState,
  transfer: string,
  {convID, msgID}: {convID: Uint8Array; msgID: MessageID}
) => {
  const conversationIDKey = conversationIDToKey(convID)
  const ordinal = messageIDToOrdinal(state, conversationIDKey, msgID)
  if (ordinal === undefined)
    logger.info(`${transfer}: no ordinal found: conversationIDKey: ${conversationIDKey} msgID: ${msgID}`)
  return [conversationIDKey, ordinal] as const
}

/**
 * Returns the list for a view type and creates missing levels in the draft on the way, so a status
 * can be set before any message is listed.
 */
const viewOf = (draft: ChatState, conversationIDKey: ConversationIDKey, viewType: GalleryItemTyp) => {
  const views = mapGetEnsureValue(draft.attachmentViewMap, conversationIDKey, new Map())
  return mapGetEnsureValue(views, viewType, makeAttachmentViewInfo())
}

/**
 * Progress goes back to 0 along with the state, so that the next transfer doesn't start from the
 * last one's ratio.
 */
const idle = {transferProgress: 0, transferState: null}

export const transfers: Handlers<ChatState> = {
  'chat2:attachmentDownload': (draft, {payload: {conversationIDKey, ordinal}}, stored) => {
    // A file that has a download path is left alone, so a second request can't turn a finished
    // download back to downloading.
    const message = stored.messageMap.get(conversationIDKey)?.get(ordinal)
    if (message?.type === 'attachment' && !message.downloadPath)
      edit(draft, conversationIDKey, ordinal, {transferErrMsg: null, transferState: 'downloading'})
  },
  'chat2:attachmentDownloaded': (draft, {payload}, stored) => {
    // A failure stores the error and an empty path, and leaves fileURLCached as it was. A success
    // sets that flag and clears the earlier error.
    const {error, message, path} = payload
    const {conversationIDKey, id} = message
    // It may stand elsewhere since its thread was loaded again.
    edit(draft, conversationIDKey, messageIDToOrdinal(stored, conversationIDKey, id), {
      ...idle,
      ...(error ? undefined : {fileURLCached: true}),
      downloadPath: (!error && path) || '',
      transferErrMsg: error ?? null,
    })
  },
  // Once it is in the photo library, the copy that was downloaded for it is gone.
  'chat2:attachmentMobileSaved': (draft, {payload: {conversationIDKey, ordinal}}) =>
    edit(draft, conversationIDKey, ordinal, {downloadPath: null, transferErrMsg: null, transferState: null}),
  'chat2:attachmentMobileSave': (draft, {payload: {conversationIDKey, ordinal}}) =>
    edit(draft, conversationIDKey, ordinal, {transferErrMsg: null, transferState: 'mobileSaving'}),
  'engine-gen:chat1NotifyChatChatAttachmentDownloadComplete': (draft, {payload: {params}}, stored) =>
    edit(draft, ...ordinalOfTransfer(stored, 'downloadComplete', params), idle),
  'engine-gen:chat1NotifyChatChatAttachmentDownloadProgress': (draft, {payload: {params}}, stored) =>
    edit(draft, ...ordinalOfTransfer(stored, 'downloadProgress', params), {
      transferErrMsg: null,
      transferProgress: params.bytesTotal ? params.bytesComplete / params.bytesTotal : 0,
      transferState: 'downloading',
    }),

  'chat2:attachmentUploaded': (draft, {payload: {conversationIDKey, ordinal}}) =>
    edit(draft, conversationIDKey, ordinal, idle),
  'chat2:attachmentUploading': (draft, {payload: {conversationIDKey, outboxID, ratio}}, stored) =>
    edit(draft, conversationIDKey, stored.pendingOutboxToOrdinal.get(conversationIDKey)?.get(outboxID), {
      transferProgress: ratio,
      transferState: 'uploading',
    }),
  'chat2:messageAttachmentUploaded': (draft, {payload}, stored) => {
    const {conversationIDKey, message, placeholderID} = payload
    // The placeholder's ID leads to its ordinal, and the finished message is merged into what
    // stands there. With placeholder 8 at ordinal 7.001, file 9 brings its file name while ID and
    // ordinal stay. If the placeholder isn't loaded, nothing is written.
    const ordinal = messageIDToOrdinal(stored, conversationIDKey, placeholderID)
    const announced = ordinal && stored.messageMap.get(conversationIDKey)?.get(ordinal)
    if (announced) messageStore(draft, conversationIDKey)(ordinal, upgradeMessage(announced, message))
  },
}

/** The lists of a conversation's media, links and documents. */
export const gallery: Handlers<ChatState> = {
  'chat2:addAttachmentViewMessage': (draft, {payload}, stored) => {
    const {conversationIDKey, message, viewType} = payload
    const view = viewOf(draft, conversationIDKey, viewType)
    // A message that is already held keeps its ordinal, such as 7.001 for ID 8; another gets one
    // made from its ID.
    const held = messageIDToOrdinal(stored, conversationIDKey, message.id)
    const ordinal = held ?? numberToOrdinal(message.id)
    // A known ID isn't listed twice. A new one is sorted in by falling ID: 10 added to 30 and 8
    // gives 30, 10, 8.
    if (!view.messages.some(({id}) => id === message.id))
      view.messages = [...view.messages, {...message, ordinal}].sort((a, b) => b.id - a.id)
    // What opens it looks among all messages, where the thread's version is the newer one.
    if (!held) messageStore(draft, conversationIDKey)(ordinal, message)
  },
  'chat2:clearAttachmentView': (draft, {payload: {conversationIDKey}}) => {
    draft.attachmentViewMap.delete(conversationIDKey)
  },
  'chat2:loadAttachmentView': (draft, {payload: {conversationIDKey, viewType}}) => {
    // The messages listed so far and the last flag stay while more are loading.
    viewOf(draft, conversationIDKey, viewType).status = 'loading'
  },
  'chat2:setAttachmentViewStatus': (
    draft,
    {payload: {conversationIDKey, last = false, status, viewType}}
  ) => {
    // Without last in the payload the flag becomes false, whatever it was before.
    Object.assign(viewOf(draft, conversationIDKey, viewType), {last, status})
  },
}
