/*
 * Asks the simulated phone for leave, and saves by downloading.
 */
import {downloadFile} from './files'
import {requestPermission} from './simulated-phone'

export const requestPhotoLibraryPermission = async () =>
  (await requestPermission('photoLibrary')) === 'granted'

export const saveToPhotoLibrary = downloadFile
