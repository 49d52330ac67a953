import type {Recording} from '@/constants/actions/chat/attachments'
import type {Parcel} from '@/constants/chat/unsent'
import {deleteFile} from '@/platform/files'
import {neverThrowPromiseFunc} from '@/util/promises'

export const deleteRecordings = (recordings: ReadonlyArray<Recording>) =>
  Promise.all(recordings.map(({path}) => neverThrowPromiseFunc(() => deleteFile(path))))

/** For parcels that are given up. Their other files are the user's own. */
export const deleteRecordingsIn = (parcels: ReadonlyArray<Parcel> = []) =>
  deleteRecordings(parcels.flatMap(parcel => (parcel.kind === 'recording' ? parcel : [])))
