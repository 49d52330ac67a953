/*
 * Opens the camera or the library through Expo's picker and brings both results into one shape,
 * with an empty list where the picker gives none. Camera files are rewritten in place before they
 * are handed on. Library files are left alone, except that those asked for at full quality may be
 * renamed after their type.
 */
import {File} from 'expo-file-system'
import {
  type ImagePickerAsset,
  type ImagePickerOptions,
  launchCameraAsync,
  launchImageLibraryAsync,
  type MediaType,
  UIImagePickerControllerQualityType,
} from 'expo-image-picker'
import {apiLevel} from './api-level'
import {removePlace} from './remove-place'
import {removeVideoPlace} from './remove-video-place'
import type {LibraryOptions, MediaKind, PickedItem, PickResult} from './types'

const mediaTypes: Record<MediaKind, MediaType[]> = {
  mixed: ['images', 'videos'],
  photo: ['images'],
  video: ['videos'],
}

/**
 * The camera names no quality and gets 0.4, as does a library call that leaves it undefined.
 */
const optionsFor = (kind: MediaKind, quality = 0.4): ImagePickerOptions => ({
  allowsEditing: false,
  exif: false,
  mediaTypes: mediaTypes[kind],
  quality,
  videoQuality: UIImagePickerControllerQualityType.Medium,
})

/** The camera's place is copied with the picture, although `exif` is off. There it stands near the beginning. */
const removePlaceFrom = ({uri}: PickedItem) => {
  const file = new File(uri).open()
  try {
    if (uri.endsWith('.mp4')) return removeVideoPlace(file)
    // `removePlace` changes these 131072 bytes in place and keeps their number, so they fit back
    // over the same stretch.
    const beginning = file.readBytes(2 ** 17)
    if (!removePlace(beginning)) return
    // Reading has moved the offset on, and writing from there would overwrite what follows.
    file.offset = 0
    file.writeBytes(beginning)
  } finally {
    file.close()
  }
}

/** The picker has asked for leave by itself. Whoever has refused it twice isn't asked again. */
const tellWhereToAllow = (error: unknown): never => {
  const isRefusal =
    error instanceof Error && 'code' in error && error.code === 'ERR_USER_REJECTED_PERMISSIONS'
  if (!isRefusal) throw error
  const needed = apiLevel < 29 ? 'the camera and the storage' : 'the camera'
  throw new Error(`Please allow Zarnith to access ${needed} in the phone settings.`)
}

export const openCamera = async (kind: MediaKind): Promise<PickResult> => {
  const {assets, canceled} = await launchCameraAsync(optionsFor(kind)).catch(tellWhereToAllow)
  // This runs to its end before the result is returned, and an error in it rejects the whole pick.
  assets?.forEach(removePlaceFrom)
  return {assets: assets ?? [], canceled}
}

/** The picker copies these as they are, too, but calls them ".jpeg". */
const nameByType = (item: ImagePickerAsset) => {
  // "image/heic" gives "heic", while "image/jpeg" gives nothing and keeps its name.
  const ending = /avif|dng|hei[cf]/.exec(item.mimeType ?? '')?.[0]
  if (!ending) return item
  const file = new File(item.uri)
  file.rename(file.name.replace(/\w+$/, ending))
  // Read after the renaming, as the old address no longer leads to the file.
  return {...item, uri: file.uri}
}

export const openPhotoLibrary = async (
  kind: MediaKind,
  {quality, several = false}: LibraryOptions
): Promise<PickResult> => {
  const editing = kind === 'video'
  const {assets, canceled} = await launchImageLibraryAsync({
    ...optionsFor(kind, quality),
    allowsEditing: editing,
    allowsMultipleSelection: several && !editing,
    orderedSelection: true,
  })
  // Only at quality 1 are the files copied as they are. Otherwise a picture is drawn anew, and
  // ".jpeg" is true.
  return {assets: (quality === 1 ? assets?.map(nameByType) : assets) ?? [], canceled}
}
