import {File} from 'expo-file-system'
import {getResolvedSharedPayloadsAsync, getSharedPayloads} from 'expo-sharing'
import type {SharedItem} from '@/platform/types'
import {neverThrowPromiseFunc} from '@/util/promises'

const read = async (): Promise<SharedItem> => {
  const [item] = getSharedPayloads()
  if (!item) return {}
  // Nothing else is resolved: a web address would be fetched, and a "file:" one could name a file of ours.
  if (!item.value.startsWith('content://'))
    return ['text', 'url'].includes(item.shareType) ? {text: item.value} : {}
  // This copies the file to the cache, where the service can read it, and keeps quiet if that fails.
  const [copy] = await getResolvedSharedPayloadsAsync()
  const path = copy?.contentUri?.replace(/^file:\/+/, '/')
  return path && new File(`file://${path}`).exists ? {localPath: decodeURIComponent(path)} : {}
}

/** What another app has shared last. It is empty where that can't be read. */
export const readSharedItem = async () => (await neverThrowPromiseFunc(read)) ?? {}
