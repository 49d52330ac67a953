import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  type MediaType,
  UIImagePickerControllerQualityType,
} from 'expo-image-picker'
import type {MediaKind, PickResult} from './types'

const mediaTypes: Record<MediaKind, MediaType[]> = {
  mixed: ['images', 'videos'],
  photo: ['images'],
  video: ['videos'],
}

const optionsFor = (kind: MediaKind): ImagePickerOptions => ({
  allowsEditing: false,
  exif: false,
  mediaTypes: mediaTypes[kind],
  quality: 0.4,
  videoQuality: UIImagePickerControllerQualityType.Medium,
})

const resultOf = ({assets, canceled}: ImagePickerResult): PickResult => ({assets: assets ?? [], canceled})

export const openCamera = async (kind: MediaKind) => resultOf(await launchCameraAsync(optionsFor(kind)))

export const openPhotoLibrary = async (kind: MediaKind, several: boolean) => {
  const editing = kind === 'video'
  return resultOf(
    await launchImageLibraryAsync({
      ...optionsFor(kind),
      allowsEditing: editing,
      allowsMultipleSelection: several && !editing,
    })
  )
}
