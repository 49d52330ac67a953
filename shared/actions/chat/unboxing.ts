/*
 * Has the service verify conversations, in batches for rows that scroll into view and at once for
 * the selected one. Rows enter a queue, and a handler takes a batch, requests it and dispatches
 * itself again until the queue is empty. The queue and the set of failed conversations live
 * outside the store and are shared by all the functions here. A failed conversation counts as
 * unverified whatever its meta says, which is what lets it be requested again.
 */
import {
  createMetaHandleQueue,
  createMetaRequestingTrusted,
  createMetaRequestTrusted,
} from '@/constants/actions/chat'
import {
  type ConversationIDKey,
  getConversationIDKeyMetasToLoad,
  getMeta,
  isValidConversationIDKey,
} from '@/constants/chat'
import {keyToConversationID} from '@/constants/chat/ids'
import {localRequestInboxUnboxRpcPromise} from '@/constants/protocol/chat1'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {listenAction} from '@/util/listener'

/**
 * With 25 rows queued, batches of 10, 10 and 5 go out, with a pause after the first two.
 */
const batchSize = 10
const pauseBetweenBatches = 100

const makeRequests = () => ({
  /** The store has them as being verified, but nothing will come of it. */
  failed: new Set<ConversationIDKey>(),
  /** Their rows came into view, in this order. */
  queue: new Set<ConversationIDKey>(),
})

/** Of one account. */
let requests = makeRequests()

/**
 * Without this mark the conversation would stay as being verified in the store and be passed over
 * from then on.
 */
export const unboxingFailed = (conversationIDKey: ConversationIDKey) => {
  requests.failed.add(conversationIDKey)
}

const isUntrusted = (state: RootState, key: ConversationIDKey) =>
  requests.failed.has(key) || getMeta(state, key).trustedState === 'untrusted'

const takeBatch = () => {
  // A set keeps the order of insertion, so the rows that have waited longest go first. Adding a
  // queued row again does not move it.
  const batch = [...requests.queue].slice(0, batchSize)
  for (const key of batch) requests.queue.delete(key)
  return batch
}

/**
 * Leaves out what is already verified or under way, unless it has failed.
 */
const toLoad = ({chat2}: RootState, keys: ReadonlyArray<ConversationIDKey>) => {
  const untouched = new Set(getConversationIDKeyMetasToLoad(keys, chat2.metaMap))
  return keys.filter(key => untouched.has(key) || requests.failed.has(key))
}

/** Has the service verify the conversations, whose metas come when they are ready. */
const unbox = ({config}: RootState, keys: ReadonlyArray<ConversationIDKey>) => {
  if (!config.loggedIn || keys.length === 0) return
  logger.info(`unboxRows: unboxing len: ${keys.length} convs: ${keys.join(',')}`)
  const {failed} = requests
  // Cleared before the call, so that only a new failure marks them again. The set is held in a
  // variable: a call that fails after a reset then writes to the old account's set, not to the new
  // one's.
  for (const key of keys) failed.delete(key)
  localRequestInboxUnboxRpcPromise({convIDs: keys.map(keyToConversationID)}).catch(error => {
    logger.info('unboxRows: failed:', error)
    for (const key of keys) failed.add(key)
  })
  // Returned without waiting for the call, so the store shows the conversations as being verified
  // meanwhile.
  return createMetaRequestingTrusted({conversationIDKeys: keys})
}

/** What was asked for on the last connection will never be answered. */
export const retryUnboxing = ({chat2}: RootState) => {
  const {failed, queue} = requests
  // Requests still open in the store count as failed, which gets them past the checks on the way
  // to a new request.
  for (const [key, {trustedState}] of chat2.metaMap) if (trustedState === 'requesting') failed.add(key)
  for (const key of failed) queue.add(key)
  return queue.size > 0 && createMetaHandleQueue()
}

export const initUnboxing = () => {
  listenAction('chat2:metaNeedsUpdating', (state, {payload}) => {
    const {queue} = requests
    const before = queue.size
    for (const key of payload.conversationIDKeys) if (isUntrusted(state, key)) queue.add(key)
    // Rows that were already queued do not make the set grow and need no further run.
    if (queue.size > before) return createMetaHandleQueue()
    logger.info('skipping meta queue run, queue unchanged')
  })

  listenAction('chat2:metaHandleQueue', async (state, _action, {delay, dispatch}) => {
    // Checked again, as a row may have been verified while it was waiting.
    const conversationIDKeys = takeBatch().filter(key => isUntrusted(state, key))
    if (conversationIDKeys.length > 0) {
      dispatch(createMetaRequestTrusted({conversationIDKeys, reason: 'scroll'}))
      if (requests.queue.size > 0) await delay(pauseBetweenBatches)
    }
    // Also reached when the whole batch was dropped, in which case the next one follows without a
    // pause.
    if (requests.queue.size > 0) dispatch(createMetaHandleQueue())
  })

  listenAction('chat2:metaRequestTrusted', (state, {payload: {conversationIDKeys, force, reason}}) => {
    logger.info(`unboxRows: metaRequestTrusted: reason: ${reason}`)
    // Forcing skips the check of what is already verified or requested, and leaves out only
    // invalid keys.
    return unbox(
      state,
      force ? conversationIDKeys.filter(isValidConversationIDKey) : toLoad(state, conversationIDKeys)
    )
  })
  listenAction('chat2:selectedConversation', (state, {payload}) =>
    unbox(state, toLoad(state, [payload.conversationIDKey]))
  )

  listenAction('common:resetStore', () => {
    // New sets rather than emptied ones, since calls still under way hold on to the old.
    requests = makeRequests()
  })
}
