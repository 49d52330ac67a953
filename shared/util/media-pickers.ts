import {requestCameraPermission} from '@/platform/camera'
import {openCamera, openPhotoLibrary, removePlaceFrom} from '@/platform/media-picker'
import {requestPhotoLibraryPermission} from '@/platform/photo-library'
import type {LibraryOptions, MediaKind, PickedItem, PickResult} from '@/platform/types'
import {neverThrowPromiseFunc} from './promises'

/** A phone refuses to open either without leave, so that is asked for when it has refused. */
const openWithLeave = async (
  open: () => Promise<PickResult>,
  permissions: ReadonlyArray<() => Promise<unknown>>
) => {
  try {
    return await open()
  } catch {
    for (const request of permissions) await neverThrowPromiseFunc(request)
    return open()
  }
}

export const launchCameraAsync = async (kind: MediaKind) => {
  const permissions = [requestCameraPermission, requestPhotoLibraryPermission]
  const result = await openWithLeave(() => openCamera(kind), permissions)
  // A failure here has nothing to do with leave, and must not open the camera anew.
  result.assets.forEach(removePlaceFrom)
  return result
}

/** Of videos only one can be chosen. */
export const launchImageLibraryAsync = (kind: MediaKind, options: LibraryOptions = {}) =>
  openWithLeave(() => openPhotoLibrary(kind, options), [requestPhotoLibraryPermission])

/** Where the service finds what was picked. */
export const parseUri = ({uri}: PickedItem) => uri.replace('file://', '')

/** The path of a chosen picture, which is left as it is; none if the user has thought better of it. */
export const pickImages = async () =>
  (await launchImageLibraryAsync('photo', {quality: 1})).assets.map(parseUri)
