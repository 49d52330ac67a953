import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  type MediaType,
  UIImagePickerControllerQualityType,
} from 'expo-image-picker'
import type {LibraryOptions, MediaKind, PickResult} from './types'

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
