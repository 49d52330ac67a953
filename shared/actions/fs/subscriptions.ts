/*
 * Subscribes this client to changes of paths and topics, and turns the notices that come back into
 * load actions. The standing topics are renewed whenever the daemon is reported as connected,
 * while other subscriptions come and go with their own actions. Notices carry a client ID, and
 * those for another client are skipped. The service is also told when the user enters or leaves
 * the screens of Files.
 */
import {
  createFavoritesLoad,
  createFolderListLoad,
  createLoadDownloadStatus,
  createLoadedFilesTabBadge,
  createLoadFilesTabBadge,
  createLoadPathMetadata,
  createLoadSettings,
  createLoadUploadStatus,
  createPollJournalStatus,
  createSubscribeNonPath,
  createUnsubscribe,
  createUserIn,
  createUserOut,
} from '@/constants/actions/fs'
import {clientID, makeUUID} from '@/constants/fs/ids'
import {stringToPath} from '@/constants/fs/paths'
import {
  PathSubscriptionTopic,
  SimpleFSSimpleFSGetFilesTabBadgeRpcPromise,
  SimpleFSSimpleFSSubscribeNonPathRpcPromise,
  SimpleFSSimpleFSSubscribePathRpcPromise,
  SimpleFSSimpleFSUnsubscribeRpcPromise,
  SimpleFSSimpleFSUserInRpcPromise,
  SimpleFSSimpleFSUserOutRpcPromise,
  StatusCode,
  SubscriptionTopic,
  TLFIdentifyBehavior,
} from '@/constants/protocol/zarnith1'
import {toRPCError} from '@/engine/errors'
import {getVisibleScreen, type NavState} from '@/router-v2/navigation'
import type {Action} from '@/util/action'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'
import {orFsError} from './errors'
import {checkIfWeReConnectedToMDServerUpToNTimes} from './status'

const subscriber = {clientID, identifyBehavior: TLFIdentifyBehavior.fsGui}
/**
 * The interval belongs to subscribing alone, which is why unsubscribing uses the smaller object.
 */
const subscription = {...subscriber, deduplicateIntervalSecond: 1}

/** A notice only names what has changed. */
const loads: Partial<Record<SubscriptionTopic, () => Action>> = {
  [SubscriptionTopic.downloadStatus]: createLoadDownloadStatus,
  [SubscriptionTopic.favorites]: createFavoritesLoad,
  [SubscriptionTopic.filesTabBadge]: createLoadFilesTabBadge,
  [SubscriptionTopic.journalStatus]: createPollJournalStatus,
  [SubscriptionTopic.settings]: createLoadSettings,
  [SubscriptionTopic.uploadStatus]: createLoadUploadStatus,
}

const standingTopics = [
  SubscriptionTopic.filesTabBadge,
  SubscriptionTopic.settings,
  SubscriptionTopic.uploadStatus,
  SubscriptionTopic.journalStatus,
]

/** These are followed whether or not a screen of Files is open. */
const initStandingSubscriptions = () => {
  // Holds the ID under which each topic was last subscribed, so that a renewal can end that
  // subscription.
  const ids = new Map<SubscriptionTopic, string>()
  const renew = (topic: SubscriptionTopic) => {
    // The old ID has to be read before the new one overwrites it. On the first connection there is
    // none, and nothing is unsubscribed. The load at the end fetches the present state, since
    // notices tell only of later changes.
    const [previous, subscriptionID] = [ids.get(topic), makeUUID()]
    ids.set(topic, subscriptionID)
    return [
      !!previous && createUnsubscribe({subscriptionID: previous}),
      createSubscribeNonPath({subscriptionID, topic}),
      loads[topic]?.(),
    ]
  }
  listenAction(
    'fs:znfsDaemonRpcStatusChanged',
    (_state, {payload}) => payload.rpcStatus === 'connected' && standingTopics.flatMap(renew)
  )
}

/**
 * No navigation state counts as being outside Files.
 */
const showsFiles = (state?: NavState) =>
  !!state && ['fsRoot', 'barePreview'].includes(getVisibleScreen(state)?.name ?? '')

export const initSubscriptions = () => {
  initStandingSubscriptions()
  listenAction('fs:subscribePath', (_state, {payload: {path, ...rest}}) =>
    orFsError(async () => {
      try {
        await SimpleFSSimpleFSSubscribePathRpcPromise({...subscription, ...rest, znfsPath: path})
      } catch (error) {
        // Loading the folder itself tells of a refused contact.
        if (toRPCError(error).code !== StatusCode.scteamcontactsettingsblock) throw error
      }
    }, path)
  )
  listenAction('fs:subscribeNonPath', (_state, {payload}) =>
    orFsError(() => SimpleFSSimpleFSSubscribeNonPathRpcPromise({...subscription, ...payload}))
  )
  listenAction('fs:unsubscribe', (_state, {payload}) =>
    neverThrowPromiseFunc(() => SimpleFSSimpleFSUnsubscribeRpcPromise({...subscriber, ...payload}))
  )

  listenAction('engine-gen:zarnith1NotifyFSFSSubscriptionNotifyPath', (_state, {payload: {params}}) => {
    const path = stringToPath(params.path)
    // A path that stringToPath can't convert is dropped, just like a notice for another client.
    if (params.clientID !== clientID || !path) return
    // Only the children topic asks for a listing; other topics concern the item itself. A notice
    // that names children and one other topic gives two loads.
    return params.topics?.map(topic =>
      topic === PathSubscriptionTopic.children
        ? createFolderListLoad({path, recursive: false})
        : createLoadPathMetadata({path})
    )
  })
  listenAction('engine-gen:zarnith1NotifyFSFSSubscriptionNotify', (_state, {payload: {params}}, api) => {
    if (params.clientID !== clientID) return
    // The online status has no entry in loads because it is fetched with a retry: n = 1 allows two
    // calls. A topic without an entry loads nothing.
    return params.topic === SubscriptionTopic.onlineStatus
      ? checkIfWeReConnectedToMDServerUpToNTimes(api, 1)
      : loads[params.topic]?.()
  })
  listenAction('fs:loadFilesTabBadge', async () => {
    const ask = () => SimpleFSSimpleFSGetFilesTabBadgeRpcPromise()
    // A failed call is repeated once, without a pause. If that fails too, the listener rejects and
    // the old badge stays.
    const badge = await ask().catch(ask)
    return createLoadedFilesTabBadge({badge})
  })

  listenAction('route-tree:onNavChanged', (_state, {payload: {next, prev}}) => {
    const isIn = showsFiles(next)
    // Going from fsRoot to barePreview stays within Files and sends nothing. A missing prev counts
    // as outside, so an app that opens straight into Files still sends userIn.
    return isIn !== showsFiles(prev) && (isIn ? createUserIn() : createUserOut())
  })
  listenAction('fs:userIn', () => neverThrowPromiseFunc(() => SimpleFSSimpleFSUserInRpcPromise({clientID})))
  listenAction('fs:userOut', () => neverThrowPromiseFunc(() => SimpleFSSimpleFSUserOutRpcPromise({clientID})))
}
