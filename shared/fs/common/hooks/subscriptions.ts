import {useEffect, useRef} from 'react'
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
import {carryOut} from '@/util/carry-out'
import {useDispatch, useSelector} from '@/util/container'
import {neverThrowPromiseFunc} from '@/util/promises'
import {useOnReconnect} from '@/util/use-in-view'
import {useLoad} from '@/util/use-load'
import {useLoadAction} from '@/util/use-load-action'

/** Which attachment of the file service this is; 0 without one. A screen that was frozen meanwhile sees it change. */
export const useConnection = () =>
  useSelector(({fs}) => (fs.znfsDaemonStatus.rpcStatus === 'connected' ? fs.connections : 0))

/** How a load has gone. Its failure makes no red bar: it is for the screen to show. */
export type FsLoad = Pick<ReturnType<typeof useLoadAction>, 'error' | 'reload'>

export interface FsPathLoad extends FsLoad {
  /** Until then the store may hold what an earlier visit has left. */
  hasLoaded: boolean
}

const usePathSubscription = (path: FsPath, topic: PathSubscriptionTopic) => {
  const dispatch = useDispatch()
  const connection = useConnection()
  const id = useRef('')
  const {data, error, reload} = useLoad(
    async () => {
      await carryOut(dispatch, () => createSubscribePath({path, subscriptionID: id.current, topic}))
      return true
    },
    `${path} ${topic} ${connection}`,
    {onlyOnRequest: true}
  )
  useEffect(() => {
    if (!connection || !isInTlf(path)) return undefined
    const subscriptionID = makeUUID()
    id.current = subscriptionID
    reload()
    return () => void dispatch(createUnsubscribe({subscriptionID}))
  }, [connection, dispatch, path, reload])
  // One that stands outlasts the network.
  useOnReconnect(() => {
    if (error) reload()
  })
  return {error, isStanding: !!data, reload}
}

/**
 * Loads at once, and again when the subscription stands, so that no change falls in between; and all of it again
 * whenever the file service has come back.
 */
const useFsPath = (path: FsPath, topic: PathSubscriptionTopic, recursive = false): FsPathLoad => {
  const connection = useConnection()
  const subscription = usePathSubscription(path, topic)
  const isStat = topic === PathSubscriptionTopic.stat
  const listingError = useSelector(({fs}) => (isStat ? undefined : fs.listingErrors.get(path)))
  const load = isStat ? createLoadPathMetadata({path}) : createFolderListLoad({path, recursive})
  const {error, hasLoaded, reload} = useLoadAction(
    !!connection && (isInTlf(path) || hasSpecialFileElement(path)) && load,
    `${path} ${connection}`
  )
  // Before the first has ended, the second would take its place, and the page count as loading for longer.
  const mayHaveMissed = hasLoaded && subscription.isStanding
  useEffect(() => {
    if (mayHaveMissed) reload()
  }, [mayHaveMissed, reload])
  return {
    error: error ?? listingError ?? subscription.error,
    hasLoaded,
    reload: () => {
      if (subscription.error) subscription.reload()
      return reload()
    },
  }
}

const useFsTopic = (topic: SubscriptionTopic, createLoad?: () => Action) => {
  const dispatch = useDispatch()
  const connection = useConnection()
  useEffect(() => {
    if (!connection) return undefined
    const subscriptionID = makeUUID()
    dispatch(createSubscribeNonPath({subscriptionID, topic}))
    if (createLoad) dispatch(createLoad())
    return () => void dispatch(createUnsubscribe({subscriptionID}))
  }, [connection, createLoad, dispatch, topic])
}

export const useFsPathMetadata = (path: FsPath) => useFsPath(path, PathSubscriptionTopic.stat)
export const useFsChildren = (path: FsPath, recursive?: boolean) =>
  useFsPath(path, PathSubscriptionTopic.children, recursive)

/** The lists of top-level folders. A failure counts until they are there, whichever screen has loaded them. */
export const useFsTlfs = (): FsLoad => {
  const connection = useConnection()
  const isLoaded = useSelector(({fs}) => fs.tlfs.loaded)
  useFsTopic(SubscriptionTopic.favorites)
  const {error, reload} = useLoadAction(!!connection && createFavoritesLoad(), `${connection}`)
  return {error: isLoaded ? undefined : error, reload}
}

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
    const load = () => createLoadAdditionalTlf({tlfPath})
    dispatch(load())
    // A failure is told once.
    const loadAgain = () => neverThrowPromiseFunc(() => carryOut(dispatch, load))
    const interval = setInterval(loadAgain, 10_000)
    return () => clearInterval(interval)
  }, [dispatch, tlfPath])
}
