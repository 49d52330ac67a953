/*
 * Follows a download by its ID and dispatches one finishing action when it has ended. useFinalType
 * boils info, state and file type down to one string, in which empty means "keep waiting". The
 * watcher acts as soon as that string and an intent are both there, and the intent chooses the
 * action.
 */
import {useEffect, useState} from 'react'
import {useInterval} from '@/common-adapters'
import {
  createFinishedDownloadWithIntent,
  createFinishedRegularDownload,
  createLoadDownloadInfo,
} from '@/constants/actions/fs'
import {type DownloadIntent, emptyDownloadInfo, emptyDownloadState} from '@/constants/fs/transfers'
import {useDispatch, useSelector} from '@/util/container'
import {useFsFileType} from './paths'
import {useFsPathMetadata} from './subscriptions'

/**
 * An empty ID loads nothing. The fallback is one shared object, so useFinalType can tell by
 * identity that no info has arrived.
 */
export const useFsDownloadInfo = (downloadID: string) => {
  const dispatch = useDispatch()
  useEffect(() => {
    if (downloadID) dispatch(createLoadDownloadInfo({downloadID}))
  }, [dispatch, downloadID])
  return useSelector(state => state.fs.downloads.info.get(downloadID) ?? emptyDownloadInfo)
}

export const useDownloadState = (downloadID: string) =>
  useSelector(state => state.fs.downloads.state.get(downloadID) ?? emptyDownloadState)

const anyContent = 'application/octet-stream'
/**
 * Counts only for a download that is done but has no content type. After it the general type is
 * used.
 */
const contentTypePatienceMs = 3000

/** What the ended download is handed on as; empty until then. Neither a failure nor the user waits for it long. */
const useFinalType = (downloadID: string, needsName: boolean) => {
  // With needsName a finished download also waits for its info, and running out of patience
  // doesn't shorten that wait. A cancel or error skips both waits.
  const info = useFsDownloadInfo(downloadID)
  const {path} = info
  const {canceled, done, error} = useDownloadState(downloadID)
  useFsPathMetadata(path)
  const {contentType} = useFsFileType(path)
  const [overdueID, setOverdueID] = useState<string>()
  useInterval(() => setOverdueID(downloadID), done && !contentType ? contentTypePatienceMs : undefined)
  if (canceled || error) return anyContent
  if (!done || (needsName && info === emptyDownloadInfo)) return ''
  return contentType || (overdueID === downloadID ? anyContent : '')
}

/** Hands a download on once, when it has ended. Tells whether that has happened to this very download. */
export const useFsWatchDownloadForMobile = (downloadID: string, downloadIntent?: DownloadIntent | null) => {
  const dispatch = useDispatch()
  const mimeType = useFinalType(downloadID, downloadIntent === 'none')
  // Holds an ID rather than a flag, so a new downloadID counts as not handed on without any reset.
  const [handedOnID, setHandedOnID] = useState<string>()
  const isHandedOn = handedOnID === downloadID
  // Handing on changes isHandedOn, which runs this effect again; the first test then stops a
  // second dispatch. Without an intent nothing is marked, so one that arrives later still works.
  useEffect(() => {
    if (isHandedOn || !downloadIntent || !mimeType) return
    setHandedOnID(downloadID)
    dispatch(
      downloadIntent === 'none'
        ? createFinishedRegularDownload({downloadID, mimeType})
        : createFinishedDownloadWithIntent({downloadID, downloadIntent, mimeType})
    )
  }, [dispatch, downloadID, downloadIntent, isHandedOn, mimeType])
  return isHandedOn
}
