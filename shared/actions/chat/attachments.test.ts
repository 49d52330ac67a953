import {Asset} from 'expo-media-library'
import {openTalk, wait} from '@/actions/chat/testing'
import {
  createAttachmentDownload,
  createAttachmentPasted,
  createAttachmentsUpload,
  createAttachmentUploadCanceled,
  createClearMessages,
  createLoadAttachmentView,
  createMessageAttachmentNativeSave,
  createMessageAttachmentNativeShare,
  createMessageDelete,
  createMessageEdit,
  createNavigateToInbox,
  createSendAudioRecording,
  createToggleMessageCollapse,
  createUpdateConvExplodingModes,
} from '@/constants/actions/chat'
import {createGlobalError} from '@/constants/actions/config'
import {createClearModals} from '@/constants/actions/route-tree'
import {GalleryItemTyp} from '@/constants/protocol/chat1'
import {MemoryZn} from '@/engine/zn/memory-zn'
import * as photoLibrary from '@/platform/photo-library'
import {getRouteParamsFromRoute, getVisibleScreen} from '@/router-v2/navigation'
import {HiddenString} from '@/util/hidden-string'
import {deviceFiles} from '../../../service/device-files'

const postFile = 'chat.1.local.postFileAttachmentLocalNonblock'
const picked = (name: string) => ({outboxID: null, path: `/zarnith/picked/${name}`})

beforeEach(() => {
  jest.useFakeTimers()
  deviceFiles.clear()
  for (const name of ['harbour.png', 'pier.png'])
    deviceFiles.set(picked(name).path, {content: new Uint8Array([1, 2, 3]), type: 'image/png'})
})

/** The files that the user is asked to name. */
const asked = () => getRouteParamsFromRoute(getVisibleScreen(), 'chatAttachmentGetTitles')

test('files go out with their titles, and can be folded away', async () => {
  const {callsOf, conversationIDKey, go, last, messages} = await openTalk('bob')
  const clientPrev = messages.length
  const paths = [picked('harbour.png'), {...picked('pier.png'), outboxID: '0102030405060708'}]
  await go(createUpdateConvExplodingModes({modes: [{conversationIDKey, seconds: 300}]}))
  await go(createAttachmentsUpload({conversationIDKey, paths, titles: ['The harbour', 'The pier']}))
  const arg = {ephemeralLifetime: 300, tlfName: 'alice,bob'}
  expect(callsOf(postFile)).toMatchObject([
    {arg: {...arg, filename: picked('harbour.png').path, title: 'The harbour'}, clientPrev},
    {
      arg: {
        ...arg,
        filename: picked('pier.png').path,
        outboxID: new Uint8Array([1, 2, 3, 4, 5, 6, 7, 8]),
        title: 'The pier',
      },
      clientPrev,
    },
  ])
  const {id: messageID, ordinal} = last('attachment')
  expect(messageID).toBe(clientPrev + 2)
  await go(createToggleMessageCollapse({conversationIDKey, messageID, ordinal}))
  expect(callsOf('chat.1.local.toggleMessageCollapse')).toMatchObject([{collapse: true, msgID: messageID}])
  expect(last('attachment').isCollapsed).toBe(true)
})

test('files that are refused come back with their titles', async () => {
  const {conversationIDKey, error, fail, go, open, service, store} = await openTalk('bob')
  const paths = [picked('harbour.png'), picked('pier.png')]
  fail(postFile)
  await go(createAttachmentsUpload({conversationIDKey, paths, titles: ['The harbour', 'The pier']}))
  expect(asked()).toMatchObject({pathAndOutboxIDs: [picked('harbour.png')], titles: ['The harbour']})
  const message = 'Failed to send harbour.png. You are offline.'
  expect(asked()?.error).toBe(message)
  expect(store.getState().config.globalError).toBeUndefined()

  // Elsewhere the user hears of it, and finds them on coming back.
  service.rules.delays.set(postFile, 1000)
  fail(postFile)
  await go(createClearModals(), createAttachmentsUpload({conversationIDKey, paths, titles: ['1', '2']}))
  await go(createNavigateToInbox(), createGlobalError())
  await wait(1000)
  expect(asked()).toBeUndefined()
  expect(error()).toBe(message)
  await open(conversationIDKey)
  expect([asked()?.titles, error()]).toEqual([['1'], undefined])
})

test('a recording goes out with its picture, and comes back if that is refused', async () => {
  const {chat, conversationIDKey, error, fail, go, last, service} = await openTalk('bob')
  const {path} = picked('recording.m4a')
  deviceFiles.set(path, {content: new Uint8Array([1]), type: 'audio/mp4'})
  const record = () =>
    go(createSendAudioRecording({amps: [0.1, 0.5], conversationIDKey, duration: 1500, path}))
  await go(createUpdateConvExplodingModes({modes: [{conversationIDKey, seconds: 300}]}))
  await record()
  expect(last('attachment')).toMatchObject({
    attachmentType: 'audio',
    audioAmps: [0.1, 0.5],
    audioDuration: 1500,
    exploding: true,
    title: '',
  })
  const {id} = last('attachment')
  fail('chat.1.local.makeAudioPreview')
  service.rules.delays.set('chat.1.local.makeAudioPreview', 3000)
  await record()
  await wait(1000)
  expect(last('attachment')).toMatchObject({attachmentType: 'audio', id: 0, transferState: 'uploading'})
  service.rules.delays.clear()
  await wait(2000)
  await go(createUpdateConvExplodingModes({modes: []}))
  const [kept] = chat().recordingMap.get(conversationIDKey) ?? []
  if (!kept) throw new Error('The recording is lost')
  expect([last('attachment').id, error()]).toEqual([id, 'Failed to send the voice message. You are offline.'])
  await go(createSendAudioRecording({...kept, conversationIDKey}))
  expect(last('attachment')).toMatchObject({audioAmps: [0.1, 0.5], exploding: true, id: id + 1})
  expect([chat().recordingMap.size, error()]).toEqual([0, undefined])
})

test('a pasted picture gets a title, or is given up', async () => {
  const {conversationIDKey, go} = await openTalk('bob')
  const before = deviceFiles.size
  await go(createAttachmentPasted({conversationIDKey, data: new Uint8Array([9])}))
  const [file] = asked()?.pathAndOutboxIDs ?? []
  expect(deviceFiles.get(file?.path ?? '')?.content).toEqual(new Uint8Array([9]))
  expect(asked()?.noDragDrop).toBe(true)
  await go(createAttachmentUploadCanceled({outboxIDs: [file?.outboxID ?? '']}))
  expect(deviceFiles.size).toBe(before)
})

const openPicture = async () => {
  const client = await openTalk('bob')
  const {conversationIDKey, go, last} = client
  await go(createAttachmentsUpload({conversationIDKey, paths: [picked('harbour.png')], titles: ['']}))
  return {...client, ordinal: last('attachment').ordinal, picture: () => last('attachment')}
}

test('an attachment is downloaded once, and shows why it could not be', async () => {
  const {callsOf, conversationIDKey, error, fail, go, ordinal, picture} = await openPicture()
  const method = 'chat.1.local.DownloadFileAttachmentLocal'
  const download = () => go(createAttachmentDownload({conversationIDKey, ordinal}))
  fail(method)
  await download()
  expect(picture()).toMatchObject({downloadPath: '', transferErrMsg: 'No network', transferState: null})
  expect(error()).toBe('Failed to download harbour.png. You are offline.')
  jest.spyOn(photoLibrary, 'requestPhotoLibraryPermission').mockResolvedValueOnce(false)
  await download()
  expect(error()).toBe('Failed to download harbour.png. Unable to acquire storage permissions.')
  await download()
  await download()
  expect(picture()).toMatchObject({
    downloadPath: '/zarnith/downloads/harbour.png',
    transferErrMsg: null,
    transferState: null,
  })
  expect(callsOf(method)).toHaveLength(2)
})

test('an attachment can be saved among the photos and shared with other apps', async () => {
  const {error, go, picture} = await openPicture()
  const save = () => go(createMessageAttachmentNativeSave({message: picture()}))
  await save()
  expect(Asset.create).toHaveBeenCalledWith('file:///zarnith/cache/harbour.png')
  expect(picture()).toMatchObject({downloadPath: null, transferErrMsg: null, transferState: null})

  jest.mocked(Asset.create).mockRejectedValueOnce(new Error('No space'))
  await save()
  expect(picture()).toMatchObject({downloadPath: '', transferErrMsg: 'No space', transferState: null})
  expect(error()).toBe('Failed to save harbour.png. No space.')

  const share = jest.spyOn(MemoryZn.prototype, 'androidShare')
  const tap = createMessageAttachmentNativeShare({message: picture()})
  await go(tap, tap)
  expect(share.mock.calls).toEqual([['/zarnith/cache/harbour.png', 'image/png']])
})

test('the gallery lists what the conversation has shown', async () => {
  const {chat, conversationIDKey, fail, go, picture} = await openPicture()
  const viewType = GalleryItemTyp.media
  const view = () => chat().attachmentViewMap.get(conversationIDKey)?.get(viewType)
  await go(createLoadAttachmentView({conversationIDKey, viewType}))
  expect(view()).toMatchObject({last: true, messages: [{ordinal: picture().ordinal}], status: 'success'})
  fail('chat.1.local.loadGallery')
  await go(createLoadAttachmentView({conversationIDKey, fromMsgID: picture().id, viewType}))
  expect(view()).toMatchObject({messages: [{id: picture().id}], status: 'error'})
  await go(createClearMessages())
  expect(view()?.messages).toMatchObject([{ordinal: picture().id}])
  await go(createMessageDelete({conversationIDKey, ordinal: picture().ordinal}))
  expect(view()?.messages).toEqual([])
})

test('the edit of a picture that only the gallery holds stays out of the thread', async () => {
  const {chat, conversationIDKey, go, picture, send} = await openPicture()
  const ordinal: number = picture().id
  for (let count = 0; count < 20; count++) await send('And another thing')
  await go(createClearMessages())
  await go(createLoadAttachmentView({conversationIDKey, viewType: GalleryItemTyp.media}))
  await go(createMessageEdit({conversationIDKey, ordinal, text: new HiddenString('At dawn')}))
  expect(chat().messageMap.get(conversationIDKey)?.get(ordinal)).toMatchObject({title: 'At dawn'})
  expect(chat().messageOrdinals.get(conversationIDKey)).not.toContain(ordinal)
})
