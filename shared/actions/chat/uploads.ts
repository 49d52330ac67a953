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
import {listenToWish, takeBackFailure} from './failures'
import {hasArrived, leaveWith} from './leaving'
import {postToKnown} from './post-to'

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

export const postFile = async (
  state: RootState,
  {conversationIDKey, tlfName: folder}: Destination,
  {path, title}: Pick<Upload, 'path' | 'title'>,
  {lifetime, outboxID}: Attempt,
  callerPreview?: MakePreviewResult
) => {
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

const askForTitles = (destination: Destination, files: ReadonlyArray<Upload>, error?: string) =>
  createNavigateAppend({
    path: [
      {
        props: {
          ...destination,
          error,
          noDragDrop: true,
          pathAndOutboxIDs: files.map(({title: _title, ...file}) => file),
          titles: files.map(({title}) => title),
        },
        selected: 'chatAttachmentGetTitles',
      },
    ],
  })

/** Files that are refused come back with their titles, for the user to try again. */
const upload = async (
  api: ListenerApi,
  state: RootState,
  destination: Destination,
  uploads: ReadonlyArray<Upload>
) => {
  const {conversationIDKey} = destination
  const files = uploads.map(file => ({
    ...file,
    tried: file.tried ?? beginAttempt(state, conversationIDKey, file.outboxID),
  }))
  const errors = new Map<Upload, unknown>()
  const send = async (file: (typeof files)[number]) => {
    try {
      const look = {fileName: getLocalPathName(file.path), title: file.title}
      await leaveWith(api, conversationIDKey, file.tried, look, () =>
        postFile(state, destination, file, file.tried)
      )
    } catch (error) {
      if (!hasArrived(api.getState(), conversationIDKey, file.tried.outboxID)) errors.set(file, error)
    }
  }
  await Promise.all(files.map(send))
  const refused = files.filter(file => errors.has(file))
  const [first] = refused
  if (!first) return

  const wish = `send ${refused.map(({path}) => getLocalPathName(path)).join(', ')}`
  logger.error('Failed to send files:', errors.get(first))
  const isOnView = () => getSelectedConversation() === conversationIDKey
  if (!isOnView()) {
    dispatchAll(api.dispatch, failedTo(conversationIDKey, wish, errors.get(first)))
    await until(api, isOnView, 'route-tree:onNavChanged')
    takeBackFailure(api, conversationIDKey, wish)
  }
  api.place.moveOn()
  api.dispatch(askForTitles(destination, refused, whyFailed(wish, errors.get(first))))
}

export const initUploads = () => {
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
    const outboxID = generateOutboxID()
    const path = await localMakeUploadTempFileRpcPromise({data, filename: 'paste.png', outboxID})
    return askForTitles({conversationIDKey}, [{outboxID: rpcOutboxIDToOutboxID(outboxID), path, title: ''}])
  })
  listenAction('chat2:attachmentUploadCanceled', async (_state, {payload: {outboxIDs}}) => {
    for (const outboxID of outboxIDs)
      await localCancelUploadTempFileRpcPromise({outboxID: outboxIDToRpcOutboxID(outboxID)})
  })
}
