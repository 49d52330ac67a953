import {File} from 'expo-file-system'
import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  type MediaType,
  UIImagePickerControllerQualityType,
} from 'expo-image-picker'
import {removePlace} from './remove-place'
import type {LibraryOptions, MediaKind, PickedItem, PickResult} from './types'

const mediaTypes: Record<MediaKind, MediaType[]> = {
  mixed: ['images', 'videos'],
  photo: ['images'],
  video: ['videos'],
}

const optionsFor = (kind: MediaKind, quality = 0.4): ImagePickerOptions => ({
  allowsEditing: false,
  exif: false,
  mediaTypes: mediaTypes[kind],
  quality,
  videoQuality: UIImagePickerControllerQualityType.Medium,
})

const resultOf = ({assets, canceled}: ImagePickerResult): PickResult => ({assets: assets ?? [], canceled})

/** The camera's place is copied into the picture, although `exif` is off. It stands near the beginning. */
export const removePlaceFrom = ({uri}: PickedItem) => {
  const file = new File(uri).open()
  try {
    const beginning = file.readBytes(2 ** 17)
    if (!removePlace(beginning)) return
    file.offset = 0
    file.writeBytes(beginning)
  } finally {
    file.close()
  }
}

export const openCamera = async (kind: MediaKind) => resultOf(await launchCameraAsync(optionsFor(kind)))

export const openPhotoLibrary = async (kind: MediaKind, {quality, several = false}: LibraryOptions) => {
  const editing = kind === 'video'
  return resultOf(
    await launchImageLibraryAsync({
      ...optionsFor(kind, quality),
      allowsEditing: editing,
      allowsMultipleSelection: several && !editing,
    })
  )
}
