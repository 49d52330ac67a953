/*
 * Fetches attachments and passes them on to the file system, to other apps or to the camera roll.
 * Sharing and saving first download to the cache through the same function as a plain download,
 * and go on only if it returns a path. The set underWay is shared by both and keeps a repeated tap
 * from starting the same work twice. The remaining listeners load the attachment gallery page by
 * page and open previews and folders.
 */
import {
  createAddAttachmentViewMessage,
  createAttachmentDownloaded,
  createAttachmentMobileSave,
  createAttachmentMobileSaved,
  createClearCommandStatusInfo,
  createSetAttachmentViewStatus,
} from '@/constants/actions/chat'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {
  getMessage,
  getMessageKey,
  getMeta,
  getParticipantInfo,
  type Message,
  type MessageAttachment,
  uiMessagesToMessages,
} from '@/constants/chat'
import {failedTo} from '@/constants/chat/failed-to'
import {keyToConversationID} from '@/constants/chat/ids'
import {privateFolderWithUsers, teamFolder} from '@/constants/fs/folders'
import {makeActionForOpenPathInFilesTab} from '@/constants/fs/open-path'
import {
  localDownloadFileAttachmentLocalRpcPromise,
  localLoadGalleryRpcListener,
} from '@/constants/protocol/chat1'
import {TLFIdentifyBehavior} from '@/constants/protocol/zarnith1'
import {convertToError} from '@/engine/errors'
import logger from '@/engine/logger'
import {dispatchAll, type ListenerApi, type ListenerResult, listenAction} from '@/util/listener'
import {
  requestPermissionsToWrite,
  saveAttachmentToCameraRoll,
  showShareActionSheet,
} from '@/util/share-and-save'
import {noteCachedCopies, removeCachedCopy} from '../platform/cached-copies'

/** Notes with the message that there is no file, and says why. */
const fail = ({dispatch}: ListenerApi, wish: string, message: MessageAttachment, error: unknown) => {
  const text = convertToError(error).message || 'Error downloading attachment'
  dispatch(createAttachmentDownloaded({error: text, message}))
  // The wish and the file name together form the text of the failure that the conversation shows.
  dispatchAll(dispatch, failedTo(message.conversationIDKey, `${wish} ${message.fileName}`, error))
}

/**
 * Returns the path of the file, or undefined if the download failed or the session has ended. The
 * failure has been told by then, so callers simply stop.
 */
const download = async (api: ListenerApi, message: MessageAttachment, downloadToCache: boolean) => {
  // What the conversation says of the last try no longer holds.
  if (message.transferErrMsg)
    api.dispatch(createClearCommandStatusInfo({conversationIDKey: message.conversationIDKey}))
  try {
    // Permission is needed just for files outside the cache. It is asked inside the try, so a
    // rejection is told like a failed download.
    if (!downloadToCache) await requestPermissionsToWrite()
    const {filePath: path} = await localDownloadFileAttachmentLocalRpcPromise({
      conversationID: keyToConversationID(message.conversationIDKey),
      downloadToCache,
      identifyBehavior: TLFIdentifyBehavior.chatGui,
      messageID: message.id,
      preview: false,
    })
    // This call returns even after a logout, or its file would stay behind.
    if (!api.isLive()) {
      // The session this copy belonged to is over, so it is removed here and neither noted nor
      // announced.
      if (downloadToCache) await removeCachedCopy(path)
      return undefined
    }
    // Noted before the path is made known, so the copy is on record from the moment others can use
    // it.
    if (downloadToCache) noteCachedCopies([path])
    api.dispatch(createAttachmentDownloaded({message, path}))
    return path
  } catch (error) {
    fail(api, 'download', message, error)
    return undefined
  }
}

/**
 * Narrows the type for the compiler and throws on anything else, including a message that is not
 * found.
 */
const asAttachment = (message: Message | null) => {
  if (message?.type !== 'attachment') throw new Error('Not an attachment')
  return message
}

/** What is being shared or saved. A second tap comes before the thread shows that. */
const underWay = new Set<string>()

const once = async (
  wish: string,
  message: Message,
  work: (message: MessageAttachment) => Promise<ListenerResult>
) => {
  // The wish is part of the key, so the same message can be shared and saved at once, but not
  // shared twice.
  const key = `${wish} ${getMessageKey(message)}`
  if (underWay.has(key)) return
  underWay.add(key)
  try {
    // The await is essential: without it the finally block would free the key while the work is
    // still running. A wrong message type throws in here as well, and the key is freed.
    return await work(asAttachment(message))
  } finally {
    underWay.delete(key)
  }
}

export const initDownloads = () => {
  // Entries left from an earlier run would block their messages for good.
  underWay.clear()
  listenAction('common:resetStore', () => underWay.clear())

  listenAction('chat2:attachmentDownload', async (state, {payload: {conversationIDKey, ordinal}}, api) => {
    const message = asAttachment(getMessage(state, conversationIDKey, ordinal))
    // A message that has a path is not fetched again. This checks the store, so it holds once the
    // earlier download has been filed.
    if (message.downloadPath) logger.warn('Attachment already downloaded')
    else await download(api, message, false)
  })
  listenAction('chat2:messageAttachmentNativeShare', (_state, {payload}, api) =>
    once('share', payload.message, async message => {
      const {conversationIDKey, fileName, fileType: mimeType} = message
      const filePath = await download(api, message, true)
      // The reason has already been shown by download.
      if (!filePath) return
      const {completed} = await showShareActionSheet({filePath, mimeType})
      // Closing the sheet without choosing an app counts as a failure and is told in the
      // conversation.
      if (!completed)
        return failedTo(conversationIDKey, `share ${fileName}`, new Error('No app has taken it'))
    })
  )
  listenAction('chat2:messageAttachmentNativeSave', (_state, {payload}, api) =>
    once('save', payload.message, async message => {
      const {conversationIDKey, fileType, ordinal} = message
      const path = await download(api, message, true)
      if (!path) return
      // Marks the saving as begun once the file is there. Either the saved action or the failure
      // below follows it.
      api.dispatch(createAttachmentMobileSave({conversationIDKey, ordinal}))
      try {
        await saveAttachmentToCameraRoll(path, fileType)
        return createAttachmentMobileSaved({conversationIDKey, ordinal})
      } catch (error) {
        // The file is gone as well.
        fail(api, 'save', message, error)
      }
    })
  )

  listenAction('chat2:loadAttachmentView', async (_state, {payload}, api) => {
    const {conversationIDKey, fromMsgID, viewType} = payload
    const view = {conversationIDKey, viewType}
    try {
      const {last} = await localLoadGalleryRpcListener(
        {
          incomingCallMap: {
            'chat.1.chatUi.chatLoadGalleryHit': ({message: hit}) =>
              uiMessagesToMessages(api.getState(), conversationIDKey, [hit]).map(message =>
                createAddAttachmentViewMessage({...view, message})
              ),
          },
          params: {convID: keyToConversationID(conversationIDKey), fromMsgID, num: 50, typ: viewType},
        },
        api
      )
      // Reached after the whole page has come in. The service's word on whether this was the last
      // page is stored with the status.
      return createSetAttachmentViewStatus({...view, last, status: 'success'})
    } catch (error) {
      logger.error('failed to load attachment view:', error)
      // Hits that arrived before the error stay in the view, as this changes the status alone.
      return createSetAttachmentViewStatus({...view, status: 'error'})
    }
  })
  listenAction('chat2:attachmentPreviewSelect', (_state, {payload}) =>
    createNavigateAppend({path: [{props: payload, selected: 'chatAttachmentFullscreen'}]})
  )
  listenAction('chat2:openFolder', (state, {payload: {conversationIDKey}}) => {
    const {teamname, teamType} = getMeta(state, conversationIDKey)
    const {name} = getParticipantInfo(state, conversationIDKey)
    // A conversation outside a team has its files in the private folder of its participants, and a
    // channel has them in the folder of its team.
    return makeActionForOpenPathInFilesTab(
      teamType === 'adhoc' ? privateFolderWithUsers(name) : teamFolder(teamname)
    )
  })
}
