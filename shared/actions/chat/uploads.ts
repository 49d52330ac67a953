/*
 * Sends files to a conversation, whether they are chosen, dropped or pasted. Dropped files become
 * an ordinary upload, while a pasted picture is first written to a temporary file and then needs a
 * title. An upload gives each file an attempt, with a lifetime and an outbox ID, and queues the
 * files together. Those that are refused return to the screen that asks for titles and carry their
 * attempt along, so that another try is made with the same values.
 */
import {createAttachmentsUpload} from '@/constants/actions/chat'
import type {Attempt, PathAndOutboxID} from '@/constants/actions/chat/attachments'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {
  type ConversationIDKey,
  getClientPrev,
  getConversationExplodingMode,
  getMeta,
  getSelectedConversation,
} from '@/constants/chat'
import {failedTo, whyFailed} from '@/constants/chat/failed-to'
import {
  generateOutboxID,
  type OutboxID,
  outboxIDToRpcOutboxID,
  rpcOutboxIDToOutboxID,
} from '@/constants/chat/ids'
import {makeMessageAttachment} from '@/constants/chat/records/attachment'
import {getLocalPathName} from '@/constants/fs/local-path'
import type {MakePreviewResult} from '@/constants/protocol/calls/chat-records'
import {
  localCancelUploadTempFileRpcPromise,
  localMakeUploadTempFileRpcPromise,
  localPostFileAttachmentLocalNonblockRpcPromise,
} from '@/constants/protocol/chat1'
import {TLFVisibility} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {dispatchAll, type ListenerApi, listenAction} from '@/util/listener'
import {until} from '../until'
import {listenToWish, takeBackFailure} from '../wishes'
import {postToKnown} from './post-to'
import {enqueue} from './queue'

/**
 * The title travels beside the path only in here. The action and the screen for titles have them
 * in separate lists, matched by index.
 */
interface Upload extends PathAndOutboxID {
  title: string
}

interface Destination {
  conversationIDKey: ConversationIDKey
  tlfName?: string
}

/** A temporary file has its id already. */
export const beginAttempt = (
  state: RootState,
  conversationIDKey: ConversationIDKey,
  outboxID: OutboxID | null = null
): Attempt => ({
  lifetime: getConversationExplodingMode(state, conversationIDKey),
  outboxID: outboxID ?? rpcOutboxIDToOutboxID(generateOutboxID()),
})

/**
 * Takes the lifetime and the outbox ID from the attempt and never from the state, so a file that
 * is tried again goes out as it first would have. A lifetime of 0 means that the file doesn't
 * explode and is left out of the call.
 */
export const postFile = async (
  state: RootState,
  {conversationIDKey, tlfName: folder}: Destination,
  {path, title}: Pick<Upload, 'path' | 'title'>,
  {lifetime, outboxID}: Attempt,
  callerPreview?: MakePreviewResult
) => {
  // Only leaves a trace in the log; the post is still made.
  if (!folder && !getMeta(state, conversationIDKey).tlfname)
    logger.warn('attachmentsUpload: missing meta for attachment upload')
  const {conversationID, identifyBehavior, tlfName} = postToKnown(state, conversationIDKey, folder)
  await localPostFileAttachmentLocalNonblockRpcPromise({
    arg: {
      callerPreview,
      conversationID,
      ephemeralLifetime: lifetime || undefined,
      filename: path,
      identifyBehavior,
      metadata: new Uint8Array(),
      outboxID: outboxIDToRpcOutboxID(outboxID),
      title,
      tlfName,
      visibility: TLFVisibility.private,
    },
    clientPrev: getClientPrev(state, conversationIDKey),
  })
}

/**
 * Paths and titles are taken from the same files in the same order, which has to stay so: the
 * upload that follows pairs them by index. The attempt goes along with each path, or another try
 * would begin a new one.
 */
const askForTitles = (destination: Destination, files: ReadonlyArray<Upload>, error?: string) =>
  createNavigateAppend({
    path: [
      {
        props: {
          ...destination,
          error,
          noDragDrop: true,
          pathAndOutboxIDs: files.map(({outboxID, path, tried}) => ({outboxID, path, tried})),
          titles: files.map(({title}) => title),
        },
        selected: 'chatAttachmentGetTitles',
      },
    ],
  })

/**
 * Two files give 'send' followed by both names with a comma between them. The same words report
 * the failure and later take it back, so they must not change in between.
 */
const nameFiles = (files: ReadonlyArray<Upload>) =>
  `send ${files.map(({path}) => getLocalPathName(path)).join(', ')}`

/** Asks for them again once their conversation is on view. */
const returnFiles = async (
  api: ListenerApi,
  destination: Destination,
  files: ReadonlyArray<Upload>,
  error: unknown
) => {
  const {conversationIDKey} = destination
  const wish = nameFiles(files)
  const isOnView = () => getSelectedConversation() === conversationIDKey
  // The screen for titles would otherwise open over whatever else the user is looking at. The
  // failure is reported meanwhile, and taken back when the screen can show the reason itself.
  if (!isOnView()) {
    dispatchAll(api.dispatch, failedTo(conversationIDKey, wish, error))
    await until(api, isOnView, 'route-tree:onNavChanged')
    takeBackFailure(api, conversationIDKey, wish)
  }
  api.place.moveOn()
  api.dispatch(askForTitles(destination, files, whyFailed(wish, error)))
}

/** Files that are refused come back with their titles, for the user to try again. */
const upload = async (
  api: ListenerApi,
  state: RootState,
  destination: Destination,
  uploads: ReadonlyArray<Upload>
) => {
  const {conversationIDKey} = destination
  // The attempt is settled before the file is queued, so a change of the exploding mode while it
  // waits doesn't reach it. A file that comes back keeps the attempt it has, and a pasted one
  // keeps the ID of its temporary file.
  const files = uploads.map(file => ({
    ...file,
    tried: file.tried ?? beginAttempt(state, conversationIDKey, file.outboxID),
  }))
  // The result has one place for each file, in the order given, and is empty where the file was
  // accepted.
  const refusals = await enqueue(
    api,
    conversationIDKey,
    files.map(file => ({
      make: fields =>
        makeMessageAttachment({
          ...fields,
          fileName: getLocalPathName(file.path),
          title: file.title,
          transferState: 'uploading',
        }),
      // Reads the state only when its turn comes, since it may have changed while the file was
      // waiting.
      post: () => postFile(api.getState(), destination, file, file.tried),
      tried: file.tried,
    }))
  )
  // The first refusal gives the reason shown for all the files that come back.
  const refusal = refusals.find(Boolean)
  if (!refusal) return
  logger.error('Failed to send files:', refusal)
  // If only the second of three files is refused, the refusals are empty at 0 and 2, and that file
  // alone returns.
  const refused = files.filter((_file, index) => refusals[index])
  return returnFiles(api, destination, refused, refusal)
}

export const initUploads = () => {
  // Whatever is neither paths nor titles says where the files go. A file without a title at its
  // index gets an empty one.
  listenAction('chat2:attachmentsUpload', (state, {payload: {paths, titles, ...destination}}, api) =>
    upload(
      api,
      state,
      destination,
      paths.map((file, index) => ({...file, title: titles[index] ?? ''}))
    )
  )
  listenAction('chat2:attachFromDragAndDrop', (_state, {payload}) => createAttachmentsUpload(payload))
  listenToWish('chat2:attachmentPasted', 'paste the picture', async (_state, {payload}) => {
    const {conversationIDKey, data} = payload
    // The ID comes before the file because the temporary file is made under it. The post has to
    // use the same one, so it is handed on with the path.
    const outboxID = generateOutboxID()
    const path = await localMakeUploadTempFileRpcPromise({data, filename: 'paste.png', outboxID})
    return askForTitles({conversationIDKey}, [{outboxID: rpcOutboxIDToOutboxID(outboxID), path, title: ''}])
  })
  listenAction('chat2:attachmentUploadCanceled', async (_state, {payload: {outboxIDs}}) => {
    // Each call takes a single ID, so the temporary files are given up one after the other.
    for (const outboxID of outboxIDs)
      await localCancelUploadTempFileRpcPromise({outboxID: outboxIDToRpcOutboxID(outboxID)})
  })
}
