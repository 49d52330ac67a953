import Constants from 'expo-constants'
import {File} from 'expo-file-system'
import {getResolvedSharedPayloadsAsync, getSharedPayloads} from 'expo-sharing'
import type {SharedItem} from '@/platform/types'
import {neverThrowPromiseFunc} from '@/util/promises'

const ownPackage = Constants.expoConfig?.android?.package ?? ''

/**
 * Only we may read what our own providers hold, so another app could have us send a private file. The system also
 * finds a provider behind the number of a user, or by an escaped name.
 */
const isForeignFile = (address: string) => {
  const [, authority] = /^content:\/\/([^/?#\\]*)/.exec(address) ?? []
  return authority !== undefined && !decodeURIComponent(authority).replace(/^.*@/, '').startsWith(ownPackage)
}

const read = async (): Promise<SharedItem> => {
  const [item] = getSharedPayloads()
  if (!item) return {}
  // Nothing else is resolved: a web address would be fetched, and a "file:" one could name a file of ours.
  if (!isForeignFile(item.value)) return ['text', 'url'].includes(item.shareType) ? {text: item.value} : {}
  // This copies the file to the cache, where the service can read it, and keeps quiet if that fails.
  const [copy] = await getResolvedSharedPayloadsAsync()
  // Another share may have come in between.
  if (!copy?.contentUri || !isForeignFile(copy.value)) return {}
  const path = copy.contentUri.replace(/^file:\/+/, '/')
  return new File(`file://${path}`).exists ? {localPath: decodeURIComponent(path)} : {}
}

/** What another app has shared last. It is empty where that can't be read. */
export const readSharedItem = async () => (await neverThrowPromiseFunc(read)) ?? {}
