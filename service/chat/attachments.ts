/*
 * Moves files between the device, the shared folders and chat messages. To send, a file is looked
 * up by its path, described by its metadata, and handed to the outbox with its content; to
 * download, the content kept with the message is stored under a path on the device. Both report
 * progress to the client by pushes. Temporary uploads lie in a folder named after their outbox ID,
 * so that cancelling can find them.
 */
import {randomBytes} from 'node:crypto'
import {canChat} from '@/constants/fs/parse-path'
import type {AssetMetadata, MakePreviewResult, MessageBody} from '@/constants/protocol/calls/chat-records'
import {AssetMetadataType, MessageType} from '@/constants/protocol/chat1/enums'
import {deviceFiles} from '../device-files'
import {draw} from '../draw'
import {refusal} from '../error'
import {fileAt} from '../fs/tree'
import type {Handlers} from '../handlers'
import {toHex} from '../id'
import {send} from './outbox'
import {pictureSize} from './picture-size'
import {conversationOf, type File, messageOf} from './state'
import {videoFacts} from './video-facts'

const typeByEnding: Record<string, string> = {
  gif: 'image/gif',
  jpeg: 'image/jpeg',
  jpg: 'image/jpeg',
  m4a: 'audio/mp4',
  mov: 'video/quicktime',
  mp3: 'audio/mpeg',
  mp4: 'video/mp4',
  pdf: 'application/pdf',
  png: 'image/png',
  svg: 'image/svg+xml',
  txt: 'text/plain',
  wav: 'audio/wav',
  webm: 'video/webm',
}

const uploadFolder = (outboxID: Uint8Array) => `/zarnith/uploads/${toHex(outboxID)}/`

/**
 * The ending counts in any case, so `Photo.JPG` is `image/jpeg`. A name without a dot is looked up
 * whole, and what isn't in the table becomes plain bytes.
 */
export const typeOf = (name: string) =>
  typeByEnding[name.slice(name.lastIndexOf('.') + 1).toLowerCase()] ?? 'application/octet-stream'

/**
 * What the bytes show goes first: a readable picture size makes it an image, whatever the caller's
 * preview says. Videos are told by their type. Only for other files does the caller's preview
 * decide, which is how a voice recording gets its length.
 */
const metadataOf = ({content, type}: File, preview?: MakePreviewResult | null): AssetMetadata => {
  const size = pictureSize(content, type)
  if (size) return {assetType: AssetMetadataType.image, image: size}
  if (type.startsWith('video/'))
    return {assetType: AssetMetadataType.video, video: {...videoFacts(content), isAudio: false}}
  return preview?.baseMetadata ?? {assetType: AssetMetadataType.none}
}

/**
 * A file without known metadata gets no preview. Otherwise the preview repeats the object, with
 * the caller's own preview metadata if there is any, such as the amplitudes of a recording.
 */
export const attachment = (
  name: string,
  title: string,
  file: File,
  preview?: MakePreviewResult | null
): MessageBody => {
  const metadata = metadataOf(file, preview)
  const object = {filename: name, metadata, size: file.content.length, title}
  return {
    attachment: {
      object,
      preview:
        metadata.assetType === AssetMetadataType.none
          ? null
          : {...object, metadata: preview?.metadata ?? metadata},
      uploaded: true,
    },
    messageType: MessageType.attachment,
  }
}

/**
 * A recording is described as a video without a size, marked as audio, and its preview as an image
 * that carries the amplitudes for drawing the wave.
 */
export const audioPreview = (amps: number[], duration: number): MakePreviewResult => ({
  baseMetadata: {
    assetType: AssetMetadataType.video,
    video: {durationMs: duration, height: 0, isAudio: true, width: 0},
  },
  metadata: {assetType: AssetMetadataType.image, image: {audioAmps: amps, height: 0, width: 0}},
})

/** The service can't look into a video, so a dark picture stands for it. */
const withPoster = (file: File): File =>
  file.type.startsWith('video/')
    ? {
        ...file,
        poster: draw(
          '<svg xmlns="http://www.w3.org/2000/svg" width="16" height="9"><path d="M0 0h16v9H0z" fill="#27313b"/></svg>'
        ),
      }
    : file

export const attachments: Handlers = {
  'chat.1.local.cancelUploadTempFile': ({outboxID}) => {
    // A Map may lose entries while its keys are gone through, so no copy is needed.
    for (const path of deviceFiles.keys())
      if (path.startsWith(uploadFolder(outboxID))) deviceFiles.delete(path)
  },
  'chat.1.local.ConfigureFileAttachmentDownloadLocal': () => {},
  'chat.1.local.DownloadFileAttachmentLocal': async (
    {conversationID, downloadToCache, messageID},
    world,
    {me}
  ) => {
    const conversation = conversationOf(world, conversationID, me)
    const {body, file} = messageOf(conversation, messageID)
    // The message may exist and still hold no file, for example if it is plain text.
    if (!file || body.messageType !== MessageType.attachment)
      throw refusal('scnotfound', 'There is no file in this message.')
    const bytesTotal = file.content.length
    const place = {convID: conversationID, msgID: messageID}
    world.push('chat.1.NotifyChat.chatAttachmentDownloadProgress', {...place, bytesComplete: 0, bytesTotal})
    // The start is reported before this wait and the end after it, so the client can show a
    // download under way. If the wait fails, nothing is stored and no completion is pushed.
    await world.server('chat.1.remote.downloadAttachment')
    // A second file of the same name in the same folder takes the place of the first.
    const filePath = `/zarnith/${downloadToCache ? 'cache' : 'downloads'}/${body.attachment.object.filename}`
    deviceFiles.set(filePath, file)
    world.push('chat.1.NotifyChat.chatAttachmentDownloadProgress', {
      ...place,
      bytesComplete: bytesTotal,
      bytesTotal,
    })
    world.push('chat.1.NotifyChat.chatAttachmentDownloadComplete', place)
    return {filePath}
  },
  'chat.1.local.makeAudioPreview': ({amps, duration}) => audioPreview(amps ?? [], duration),
  'chat.1.local.makeUploadTempFile': ({data, filename, outboxID}) => {
    const path = `${uploadFolder(outboxID)}${filename}`
    deviceFiles.set(path, {content: data, type: typeOf(filename)})
    return path
  },
  'chat.1.local.postFileAttachmentLocalNonblock': ({arg}, world, {me}) => {
    const {callerPreview, conversationID, ephemeralLifetime, filename: path, title} = arg
    const name = path.slice(path.lastIndexOf('/') + 1)
    // Paths that can be chatted about are read from the shared folders as this user, all others
    // from the device.
    const file = canChat(path) ? fileAt(world, path, me) : deviceFiles.get(path)
    if (!file) throw refusal('scnotfound', `There is no file ${name}.`)
    // The client may choose the ID, to recognise its message in the pushes; otherwise a random one
    // is made.
    const outboxID = arg.outboxID ?? randomBytes(8)
    const isNew = send(world, conversationOf(world, conversationID, me), me, {
      body: attachment(name, title, file, callerPreview),
      file: withPoster(file),
      lifetime: ephemeralLifetime,
      outboxID,
      path,
    })
    // Upload pushes go to the signed-in client, so they are left out for other users, and for a
    // message that `send` doesn't report as new.
    if (!isNew || me !== world.username) return
    const transfer = {bytesTotal: file.content.length, convID: conversationID, outboxID}
    world.push('chat.1.NotifyChat.chatAttachmentUploadStart', transfer)
    // Two steps stand for the upload: 1001 bytes are reported as 501, then 1001.
    for (const share of [0.5, 1])
      world.push('chat.1.NotifyChat.chatAttachmentUploadProgress', {
        ...transfer,
        bytesComplete: Math.round(transfer.bytesTotal * share),
      })
  },
}
