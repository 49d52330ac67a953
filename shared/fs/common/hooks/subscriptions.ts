import {useEffect} from 'react'
import {
  createFavoritesLoad,
  createFolderListLoad,
  createGetOnlineStatus,
  createLoadAdditionalTlf,
  createLoadDownloadStatus,
  createLoadPathMetadata,
  createSubscribeNonPath,
  createSubscribePath,
  createUnsubscribe,
} from '@/constants/actions/fs'
import {makeUUID} from '@/constants/fs/ids'
import {type FsPath, getTlfPath, hasSpecialFileElement, isInTlf} from '@/constants/fs/paths'
import {getTlfFromPathInFavoritesOnly, unknownTlf} from '@/constants/fs/tlfs'
import {PathSubscriptionTopic, SubscriptionTopic} from '@/constants/protocol/zarnith1/enums'
import type {Action} from '@/util/action'
import {useDispatch, useSelector} from '@/util/container'

const useConnected = () => useSelector(state => state.fs.znfsDaemonStatus.rpcStatus === 'connected')

/** Subscribes, then loads; and does both again whenever the file service has come back. */
const useFsPath = (path: FsPath, topic: PathSubscriptionTopic, recursive = false) => {
  const dispatch = useDispatch()
  const connected = useConnected()
  useEffect(() => {
    if (!connected || !isInTlf(path)) return undefined
    const subscriptionID = makeUUID()
    dispatch(createSubscribePath({path, subscriptionID, topic}))
    return () => void dispatch(createUnsubscribe({subscriptionID}))
  }, [connected, dispatch, path, topic])
  useEffect(() => {
    if (!connected || !(isInTlf(path) || hasSpecialFileElement(path))) return
    dispatch(
      topic === PathSubscriptionTopic.stat
        ? createLoadPathMetadata({path})
        : createFolderListLoad({path, recursive})
    )
  }, [connected, dispatch, path, recursive, topic])
}

const useFsTopic = (topic: SubscriptionTopic, createLoad: () => Action) => {
  const dispatch = useDispatch()
  const connected = useConnected()
  useEffect(() => {
    if (!connected) return undefined
    const subscriptionID = makeUUID()
    dispatch(createSubscribeNonPath({subscriptionID, topic}))
    dispatch(createLoad())
    return () => void dispatch(createUnsubscribe({subscriptionID}))
  }, [connected, createLoad, dispatch, topic])
}

export const useFsPathMetadata = (path: FsPath) => useFsPath(path, PathSubscriptionTopic.stat)
export const useFsChildren = (path: FsPath, recursive?: boolean) =>
  useFsPath(path, PathSubscriptionTopic.children, recursive)
export const useFsTlfs = () => useFsTopic(SubscriptionTopic.favorites, createFavoritesLoad)
export const useFsOnlineStatus = () => useFsTopic(SubscriptionTopic.onlineStatus, createGetOnlineStatus)
export const useFsDownloadStatus = () =>
  useFsTopic(SubscriptionTopic.downloadStatus, createLoadDownloadStatus)

/** The service tells of favorites only, so any other top-level folder is asked for again and again. */
export const useFsTlf = (path: FsPath) => {
  const dispatch = useDispatch()
  const isMissing = useSelector(
    ({fs}) => fs.tlfs.loaded && getTlfFromPathInFavoritesOnly(fs.tlfs, path) === unknownTlf
  )
  const tlfPath = isMissing ? getTlfPath(path) : undefined
  useEffect(() => {
    if (!tlfPath) return undefined
    const load = () => dispatch(createLoadAdditionalTlf({tlfPath}))
    load()
    const interval = setInterval(load, 10_000)
    return () => clearInterval(interval)
  }, [dispatch, tlfPath])
}
