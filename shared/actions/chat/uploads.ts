import {createAttachmentsUpload} from '@/constants/actions/chat'
import type {PathAndOutboxID} from '@/constants/actions/chat/attachments'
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
import {
  localCancelUploadTempFileRpcPromise,
  localMakeAudioPreviewRpcPromise,
  localMakeUploadTempFileRpcPromise,
  localPostFileAttachmentLocalNonblockRpcPromise,
} from '@/constants/protocol/chat1'
import {TLFVisibility} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {dispatchAll, type ListenerApi, listenAction} from '@/util/listener'
import {until} from '../until'
import {listenToWish, takeBackFailure} from './failures'
import {postToKnown} from './post-to'
import {hasArrived} from './returned-texts'

interface Upload extends PathAndOutboxID {
  title: string
}

interface Destination {
  conversationIDKey: ConversationIDKey
  tlfName?: string
}

const post = async (
  state: RootState,
  {conversationIDKey, tlfName: folder}: Destination,
  {path, sound, title, triedAs}: Upload & {triedAs: OutboxID}
) => {
  if (!folder && !getMeta(state, conversationIDKey).tlfname)
    logger.warn('attachmentsUpload: missing meta for attachment upload')
  const {conversationID, identifyBehavior, tlfName} = postToKnown(state, conversationIDKey, folder)
  const callerPreview = sound && (await localMakeAudioPreviewRpcPromise(sound))
  await localPostFileAttachmentLocalNonblockRpcPromise({
    arg: {
      callerPreview,
      conversationID,
      ephemeralLifetime: getConversationExplodingMode(state, conversationIDKey) || undefined,
      filename: path,
      identifyBehavior,
      metadata: new Uint8Array(),
      outboxID: outboxIDToRpcOutboxID(triedAs),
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
  const files = uploads.map(file => ({
    ...file,
    triedAs: file.triedAs ?? file.outboxID ?? rpcOutboxIDToOutboxID(generateOutboxID()),
  }))
  const errors = new Map<Upload, unknown>()
  const send = async (file: (typeof files)[number]) => {
    try {
      await post(state, destination, file)
    } catch (error) {
      if (!hasArrived(api.getState(), destination.conversationIDKey, {outboxID: file.triedAs}))
        errors.set(file, error)
    }
  }
  await Promise.all(files.map(send))
  const refused = files.filter(file => errors.has(file))
  const [first] = refused
  if (!first) return

  const names = refused.map(({path, sound}) => (sound ? 'the voice message' : getLocalPathName(path)))
  const wish = `send ${names.join(', ')}`
  logger.error('Failed to send files:', errors.get(first))
  const {conversationIDKey} = destination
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
  listenAction('chat2:sendAudioRecording', (state, {payload}, api) => {
    const {amps, conversationIDKey, duration, path} = payload
    const sound = amps.length ? {amps, duration} : undefined
    return upload(api, state, {conversationIDKey}, [{outboxID: null, path, sound, title: ''}])
  })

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
