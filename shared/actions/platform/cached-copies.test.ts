/*
 * Checks when local copies of files are removed: those fetched for sharing, those recorded or
 * picked for sending, and those pasted. A map stands for the files on the device, and the native
 * deletion is replaced by one that works on this map. The tests send, download and share, then log
 * out, switch accounts or start a new client, and compare what is left. Just as important is what
 * has to stay, such as the user's own downloads.
 */
import {Directory, File, Paths} from 'expo-file-system'
import {Image} from 'expo-image'
import {dismissAllNotificationsAsync} from 'expo-notifications'
import {clearSharedPayloads} from 'expo-sharing'
import {openTalk, wait} from '@/actions/chat/testing'
import {openClient} from '@/app/testing'
import {
  createAttachmentDownload,
  createAttachmentsUpload,
  createMessageAttachmentNativeShare,
  createMessageRetry,
  createSendAudioRecording,
} from '@/constants/actions/chat'
import {createLogout} from '@/constants/actions/config'
import {
  createDownload,
  createLoadDownloadStatus,
  createShareNative,
  createUpload,
} from '@/constants/actions/fs'
import {makeMessageAttachment} from '@/constants/chat/records/attachment'
import {MemoryZn} from '@/engine/zn/memory-zn'
import {switchAccount} from '@/util/switch-account'
import {day} from '@/util/time-units'
import {deviceFiles} from '../../../service/device-files'
import {dropSentFile} from './cached-copies'

jest.mock('expo-notifications', () => ({dismissAllNotificationsAsync: jest.fn()}))
jest.mock('expo-sharing', () => ({clearSharedPayloads: jest.fn()}))

beforeEach(() => {
  jest.useFakeTimers()
  // Deletes from the map, so that its keys show what would be left on the device. The calls are
  // recorded as well, for files that are not in the map.
  jest.spyOn(MemoryZn.prototype, 'androidUnlink').mockImplementation(async path => {
    deviceFiles.delete(path)
  })
})

const picked = '/zarnith/cache/picked/harbour.png'

/**
 * Sends a picture from a path outside the folders of the recorder and the picker, and returns the
 * message that came of it. The map is emptied first, because it is shared by the tests.
 */
const openPicture = async () => {
  deviceFiles.clear()
  deviceFiles.set(picked, {content: new Uint8Array(1), type: 'image/png'})
  const talk = await openTalk('bob')
  const {conversationIDKey, go, last} = talk
  await go(
    createAttachmentsUpload({conversationIDKey, paths: [{outboxID: null, path: picked}], titles: ['']})
  )
  return {...talk, message: last('attachment')}
}

test('a logout removes what was fetched for sharing, also before this start, and nothing else', async () => {
  const clearPictures = jest.spyOn(Image, 'clearDiskCache')
  const fullSize = new Directory(Paths.cache, 'image_cache')
  fullSize.create()
  const {conversationIDKey, go, message} = await openPicture()
  await go(createAttachmentDownload({conversationIDKey, ordinal: message.ordinal}))
  await go(createMessageAttachmentNativeShare({message}))
  const path = '/zarnith/private/alice/cat.png'
  await go(createDownload({path}))
  await go(createShareNative({path}))
  await wait(2000)
  await go(createLoadDownloadStatus())
  // The five are the picked file, two downloads and two copies made for sharing. Three are left
  // after the logout, so exactly the two copies have gone.
  expect(deviceFiles.size).toBe(5)

  // A second client stands for a new start of the app. It has not fetched the copies itself, so
  // the logout must also find those of an earlier run.
  const {store} = await openClient()
  store.dispatch(createLogout())
  await wait(2000)
  expect([...deviceFiles.keys()]).toEqual([
    picked,
    '/zarnith/downloads/harbour.png',
    '/zarnith/downloads/cat.png',
  ])
  expect(clearPictures).toHaveBeenCalled()
  expect(fullSize.exists).toBe(false)
  expect(dismissAllNotificationsAsync).toHaveBeenCalled()
})

test('what comes only after the logout is neither kept nor shared', async () => {
  const share = jest.spyOn(MemoryZn.prototype, 'androidShare')
  const {go, message, service} = await openPicture()
  // The download takes 3000 ms and the logout comes before that. The wait of 5000 ms lets the late
  // file arrive, so the test sees that it is removed or not stored.
  service.rules.delays.set('chat.1.remote.downloadAttachment', 3000)
  await go(createMessageAttachmentNativeShare({message}))
  await go(createShareNative({path: '/zarnith/private/alice/cat.png'}))
  await go(createLoadDownloadStatus())
  await go(createLogout())
  await wait(5000)
  expect([...deviceFiles.keys()]).toEqual([picked])
  expect(share).not.toHaveBeenCalled()
})

test('what was recorded or picked goes once it has been sent, pictures with their user', async () => {
  const voice = '/zarnith/cache/Audio/voice.m4a'
  const photo = '/zarnith/cache/ImagePicker/photo.png'
  const upload = '/zarnith/cache/ImagePicker/upload.png'
  const {conversationIDKey, go, last, service} = await openTalk('bob')
  // Emptied after the conversation has opened, so that the map holds just the three files of this
  // test.
  deviceFiles.clear()
  for (const path of [voice, photo, upload])
    deviceFiles.set(path, {content: new Uint8Array(1), type: 'image/png'})

  service.rules.fail('chat.1.remote.postRemote', 'sctimeout', 'Too slow', 1)
  await go(createSendAudioRecording({amps: [1], conversationIDKey, duration: 1000, path: voice}))
  await wait(2000)
  const {outboxID = '', submitState} = last('attachment')
  // The recording has to outlast a failed sending, since the retry below needs the file again.
  expect([submitState, ...deviceFiles.keys()]).toEqual(['failed', voice, photo, upload])

  // One that is refused stays no longer.
  service.rules.fail('zarnith.1.SimpleFS.simpleFSStartUpload', 'scgeneric', 'Not now', 1)
  await go(
    createMessageRetry({conversationIDKey, outboxID}),
    createAttachmentsUpload({conversationIDKey, paths: [{outboxID: null, path: photo}], titles: ['']}),
    createUpload({localPath: upload, parentPath: '/zarnith/private/alice'})
  )
  await wait(2000)
  // The retry has sent the recording, so its file has gone. The photo, though sent, and the
  // refused upload both stay until the logout.
  expect([...deviceFiles.keys()]).toEqual([photo, upload])
  await go(createLogout())
  await wait(2000)
  expect([...deviceFiles.keys()]).toEqual([])
})

test('a forwarded file, whose name a stranger has chosen, deletes nothing elsewhere', () => {
  // Only the last part of the name may count. The path '../../files/zn.json' is thus reduced to
  // 'zn.json' inside the folder for recordings, and a file outside that folder can't be reached.
  dropSentFile(makeMessageAttachment({attachmentType: 'audio', fileName: '../../files/zn.json'}))
  expect(MemoryZn.prototype.androidUnlink).toHaveBeenCalledWith('/zarnith/cache/Audio/zn.json')
})

test('a pasted picture goes with its user, or after a week, and what lies beside it stays', async () => {
  // The first name has the form of a pasted picture and the second has not. Both lie in the same
  // folder, so the cleanup has to tell them apart by name.
  for (const name of ['1700000000000_0.png', 'zn.log']) new File(Paths.cache, name).write('')
  const removals = jest.mocked(MemoryZn.prototype.androidUnlink).mockClear().mock.calls
  const pasted = [expect.stringMatching(/1700000000000_0.png$/)]
  // Six days are just short of the week after which a pasted picture goes, so this start must
  // leave it alone. The eight days set further down are past it.
  jest.setSystemTime(6 * day)
  const {store} = await openClient()
  await wait(2000)
  expect(removals).toEqual([])
  // Back from another account, its user may still have to send it, as well as what other apps have shared.
  jest.mocked(clearSharedPayloads).mockClear()
  // The actions are dispatched in the order in which they are given, as the logout has to come
  // before the login of the next account.
  for (const action of switchAccount({hasStoredSecret: true, username: 'bob'})) store.dispatch(action)
  await wait(2000)
  expect(store.getState().config.username).toBe('bob')
  expect(removals).toEqual([])
  expect(clearSharedPayloads).not.toHaveBeenCalled()
  store.dispatch(createLogout())
  await wait(2000)
  expect(removals).toEqual([pasted])
  expect(clearSharedPayloads).toHaveBeenCalledTimes(1)
  jest.setSystemTime(8 * day)
  await openClient()
  await wait(2000)
  // The replaced deletion does not touch this file, so it is still found at the next start. The
  // first entry comes from the logout, the second from the age of the file.
  expect(removals).toEqual([pasted, pasted])
})
