/*
 * Picks files through a file input that is made for each call and never put into the page. Each
 * chosen file is measured and handed to `keepFile` at the same time, and the pick resolves once
 * all are done.
 */
import {keepFile} from './files'
import type {LibraryOptions, MediaKind, PickedItem, PickResult} from './types'

const accepted: Record<MediaKind, string> = {mixed: 'image/*,video/*', photo: 'image/*', video: 'video/*'}

const sizeOf = async (file: File) => {
  // A picture that the browser can't draw can still be sent.
  const picture = file.type.startsWith('image/') && (await createImageBitmap(file).catch(() => undefined))
  if (!picture) return {height: 0, width: 0}
  const {height, width} = picture
  // Closing sets both sides to 0, so they are read before.
  picture.close()
  return {height, width}
}

const keep = async (file: File): Promise<PickedItem> => {
  const [size, uri] = await Promise.all([sizeOf(file), keepFile(file)])
  return {...size, uri}
}

const pick = async (kind: MediaKind, {camera = false, several = false}): Promise<PickResult> => {
  const input = document.createElement('input')
  input.type = 'file'
  input.accept = accepted[kind]
  input.multiple = several
  if (camera) input.capture = 'environment'
  // Without `oncancel` a dismissed dialog would leave the caller waiting. Either way the number of
  // files then tells whether anything was chosen.
  await new Promise(resolve => {
    input.onchange = resolve
    input.oncancel = resolve
    input.click()
  })
  const files = [...(input.files ?? [])]
  return {assets: await Promise.all(files.map(keep)), canceled: files.length === 0}
}

export const openCamera = (kind: MediaKind) => pick(kind, {camera: true})

/**
 * Videos come one at a time, as on the phone.
 */
export const openPhotoLibrary = (kind: MediaKind, {several}: LibraryOptions) =>
  pick(kind, {several: several && kind !== 'video'})
