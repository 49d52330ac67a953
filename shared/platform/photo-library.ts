import {Asset, requestPermissionsAsync} from 'expo-media-library'
import {uriOf} from './files'

/** For reading as well as for writing. */
export const requestPhotoLibraryPermission = async () => (await requestPermissionsAsync()).granted

/** Takes a picture or a video, and copies it. */
export const saveToPhotoLibrary = async (path: string) => {
  await Asset.create(uriOf(path))
}
