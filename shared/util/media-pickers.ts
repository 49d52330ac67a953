import {openCamera, openPhotoLibrary} from '@/platform/media-picker'
import type {LibraryOptions, MediaKind, PickedItem} from '@/platform/types'

export const launchCameraAsync = (kind: MediaKind) => openCamera(kind)

/** Of videos only one can be chosen. */
export const launchImageLibraryAsync = (kind: MediaKind, options: LibraryOptions = {}) =>
  openPhotoLibrary(kind, options)

/** Where the service finds what was picked. */
export const parseUri = ({uri}: PickedItem) => uri.replace('file://', '')

/** The path of a chosen picture, which is left as it is; none if the user has thought better of it. */
export const pickImages = async () =>
  (await launchImageLibraryAsync('photo', {quality: 1})).assets.map(parseUri)
