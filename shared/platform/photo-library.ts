import {Asset, requestPermissionsAsync} from 'expo-media-library'
import {uriOf} from './files'

/** For writing alone: who picks a picture shows it to the app by that. */
export const requestPhotoLibraryPermission = async () => (await requestPermissionsAsync(true)).granted

/** Takes a picture or a video, and copies it. */
export const saveToPhotoLibrary = async (path: string) => {
  await Asset.create(uriOf(path))
}
