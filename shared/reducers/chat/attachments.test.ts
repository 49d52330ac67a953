/*
 * Checks how attachments move through the chat reducer: listed among a conversation's documents,
 * downloaded, saved on a phone and uploaded. The tests fold actions into a state with reduce, then
 * look at what the thread shows and at the documents list, which holds copies of its own. The
 * constants pending and sent are one file before and after it has an ID, joined by the outbox ID
 * a1.
 */
import {
  createAddAttachmentViewMessage,
  createAttachmentDownload,
  createAttachmentDownloaded,
  createAttachmentMobileSave,
  createAttachmentMobileSaved,
  createAttachmentUploading,
  createLoadAttachmentView,
  createMessageAttachmentUploaded,
  createMessagesExploded,
  createSetAttachmentViewStatus,
} from '@/constants/actions/chat'
import {engineGenAction} from '@/constants/actions/engine-gen'
import {keyToConversationID} from '@/constants/chat/ids'
import {type MessageAttachment, makeMessageAttachment} from '@/constants/chat/records/attachment'
import {makeMessageDeleted} from '@/constants/chat/records/stand-ins'
import {GalleryItemTyp} from '@/constants/protocol/chat1/enums'
import {add, conversationIDKey, reduce, shown, text} from './testing'

/**
 * The ID doubles as ordinal and file name unless the fields say otherwise, so file(10) is 10.pdf
 * at ordinal 10.
 */
const file = (id: number, fields: Partial<MessageAttachment> = {}) =>
  makeMessageAttachment({conversationIDKey, fileName: `${id}.pdf`, id, ordinal: id, ...fields})
const view = {conversationIDKey, viewType: GalleryItemTyp.doc}
const list = (message: MessageAttachment) => createAddAttachmentViewMessage({...view, message})
const documents = ({attachmentViewMap}: ReturnType<typeof reduce>) =>
  attachmentViewMap.get(conversationIDKey)?.get(GalleryItemTyp.doc)

/**
 * It waits at the fractional ordinal 7.001, which the sent message takes over because their outbox
 * IDs match.
 */
const pending = file(0, {ordinal: 7.001, outboxID: 'a1', submitState: 'pending'})
const sent = file(8, {outboxID: 'a1', transferState: 'remoteUploading'})

test('the list of documents is sorted, and never takes the place of what the thread has', () => {
  const state = reduce(undefined, add([file(10, {title: 'Secret'}), pending]), add([sent]))
  const exploded = reduce(state, createMessagesExploded({conversationIDKey, messageIDs: [10]}))
  // ID 20 comes twice and the order is mixed, to show that the list drops the repeat and sorts by
  // falling ID. Message 10 has exploded by now, so listing it must not bring its content back into
  // the thread.
  const listed = [30, 10, 20, 8, 20].map(id => list(file(id, {title: 'Secret'})))
  const after = reduce(exploded, createLoadAttachmentView(view), ...listed)
  expect(documents(after)).toMatchObject({
    messages: [{id: 30}, {id: 20}, {id: 10}, {id: 8}],
    status: 'loading',
  })
  expect(shown(after)).toEqual(shown(exploded))
  const messages = after.messageMap.get(conversationIDKey)
  // Files 30 and 20 were unknown, so they enter the message map at their own IDs. File 8 is
  // already held at ordinal 7.001, so nothing may appear at 8.
  expect([30, 20, 8].map(ordinal => messages?.get(ordinal)?.id)).toEqual([30, 20, undefined])

  const loaded = reduce(after, createSetAttachmentViewStatus({...view, last: true, status: 'success'}))
  // Loading again changes only the status; the messages and the last flag stay.
  expect(documents(reduce(loaded, createLoadAttachmentView(view)))).toEqual({
    ...documents(loaded),
    status: 'loading',
  })
})

test('what has gone while nobody told leaves the list with the next page', () => {
  const listed = [30, 20, 10].map(id => list(file(id)))
  // No action of its own announced either loss: the page itself brings 20 as deleted and 30 as
  // exploded.
  const page = [makeMessageDeleted({conversationIDKey, id: 20, ordinal: 20}), text(30, {exploded: true})]
  // The reply still carries a live copy of 20, and comes again in the same batch as the deletion.
  const reply = text(31, {replyTo: file(20)})
  for (const shouldClearOthers of [true, false]) {
    const state = reduce(undefined, add([reply]), ...listed, add([...page, reply], {shouldClearOthers}))
    expect(documents(state)?.messages.map(({id}) => id)).toEqual([10])
    expect(shown(state).at(-1)).toMatchObject({id: 31, replyTo: {id: 20, type: 'deleted'}})
  }
})

test('a file comes, shows how far it is, and is saved or fails', () => {
  const place = {conversationIDKey, ordinal: 7.001}
  const message = {...sent, ordinal: 7.001}
  const transfer = {convID: keyToConversationID(conversationIDKey), msgID: 8}
  // The file is listed before the download starts, so that there is a second copy for the progress
  // to reach.
  const start = reduce(undefined, add([pending]), add([sent]), list(sent), createAttachmentDownload(place))
  const running = reduce(
    start,
    engineGenAction('chat.1.NotifyChat.chatAttachmentDownloadProgress', {
      ...transfer,
      bytesComplete: 1,
      bytesTotal: 4,
    })
  )
  // 1 of 4 bytes gives 0.25, in the thread and in the list alike.
  for (const copy of [shown(running)[0], documents(running)?.messages[0]])
    expect(copy).toMatchObject({id: 8, transferProgress: 0.25, transferState: 'downloading'})

  const failed = reduce(running, createAttachmentDownloaded({error: 'No space left', message}))
  expect(shown(failed)).toMatchObject([
    {downloadPath: '', fileURLCached: false, transferErrMsg: 'No space left', transferState: null},
  ])

  const path = '/downloads/8.pdf'
  const done = reduce(failed, createAttachmentDownload(place), createAttachmentDownloaded({message, path}))
  expect(shown(done)).toMatchObject([
    {downloadPath: path, fileURLCached: true, transferErrMsg: null, transferState: null},
  ])
  // With a download path already set, another request returns the very same state.
  expect(reduce(done, createAttachmentDownload(place))).toBe(done)

  const saving = reduce(done, createAttachmentMobileSave(place))
  expect(shown(saving)).toMatchObject([{transferState: 'mobileSaving'}])
  expect(shown(reduce(saving, createAttachmentMobileSaved(place)))).toMatchObject([
    {downloadPath: null, transferState: null},
  ])
})

test('a file that is sent shows how far it is until the finished one takes its place', () => {
  const uploading = createAttachmentUploading({conversationIDKey, outboxID: 'a1', ratio: 0.5})
  const state = reduce(undefined, add([pending]), uploading)
  expect(shown(state)).toMatchObject([{transferProgress: 0.5, transferState: 'uploading'}])

  const finished = {conversationIDKey, message: file(9, {inlineVideoPlayable: true}), placeholderID: 8}
  // ID 8 isn't in the thread until the sent message arrives, so the finished one finds no place
  // and the state stays the same object.
  expect(reduce(state, createMessageAttachmentUploaded(finished))).toBe(state)
  const after = reduce(state, add([sent]), createMessageAttachmentUploaded(finished))
  // The file name comes from file 9, but ID 8 and ordinal 7.001 stay, so the message keeps its
  // place.
  expect(shown(after)).toMatchObject([{fileName: '9.pdf', id: 8, ordinal: 7.001, transferState: null}])
  expect(after.messageTypeMap.get(conversationIDKey)?.get(7.001)).toBe('attachment:video')
})
