import {Image} from 'expo-image'
import {openTalk, wait} from '@/actions/chat/testing'
import {openClient} from '@/app/testing'
import {
  createAttachmentDownload,
  createAttachmentsUpload,
  createMessageAttachmentNativeShare,
} from '@/constants/actions/chat'
import {createLogout} from '@/constants/actions/config'
import {createDownload, createLoadDownloadStatus, createShareNative} from '@/constants/actions/fs'
import {MemoryZn} from '@/engine/zn/memory-zn'
import {deviceFiles} from '../../../service/device-files'

test('a logout removes what was fetched for sharing, also before this start, and nothing else', async () => {
  jest.useFakeTimers()
  jest.spyOn(MemoryZn.prototype, 'androidUnlink').mockImplementation(async path => {
    deviceFiles.delete(path)
  })
  const clearPictures = jest.spyOn(Image, 'clearDiskCache')
  const picked = '/zarnith/cache/picked/harbour.png'
  deviceFiles.set(picked, {content: new Uint8Array(1), type: 'image/png'})
  const {conversationIDKey, go, last} = await openTalk('bob')
  await go(
    createAttachmentsUpload({conversationIDKey, paths: [{outboxID: null, path: picked}], titles: ['']})
  )
  const message = last('attachment')
  await go(createAttachmentDownload({conversationIDKey, ordinal: message.ordinal}))
  await go(createMessageAttachmentNativeShare({message}))
  const path = '/zarnith/private/alice/cat.png'
  await go(createDownload({path}))
  await go(createShareNative({path}))
  await wait(2000)
  await go(createLoadDownloadStatus())
  expect(deviceFiles.size).toBe(5)

  const {store} = await openClient()
  store.dispatch(createLogout())
  await wait(2000)
  expect([...deviceFiles.keys()]).toEqual([
    picked,
    '/zarnith/downloads/harbour.png',
    '/zarnith/downloads/cat.png',
  ])
  expect(clearPictures).toHaveBeenCalled()
})
