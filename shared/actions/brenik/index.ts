import {createPushOOBM, createPushState, createUpdateReachable} from '@/constants/actions/brenik'
import type {BrenikEntry} from '@/constants/protocol/calls/brenik'
import {
  brenikUpdateCategoryRpcPromise,
  delegateUiCtlRegisterBrenikFirehoseFilteredRpcPromise,
  reachabilityCheckReachabilityRpcPromise,
  reachabilityStartReachabilityRpcPromise,
} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {neverThrowPromiseFunc} from '@/util/promises'

/** Readers look at every item's category, and may decode its body. */
const readable = (entry: Partial<BrenikEntry> | null): ReadonlyArray<BrenikEntry> =>
  entry?.item?.category && entry.md
    ? [{item: {...entry.item, body: entry.item.body ?? new Uint8Array()}, md: entry.md}]
    : []

/** What the service keeps for the user on all devices, and whether it reaches its servers. */
export const initBrenik = () => {
  listenAction('engine-gen:connected', async () => {
    try {
      await delegateUiCtlRegisterBrenikFirehoseFilteredRpcPromise({systems: []})
      logger.info('Registered brenik listener')
    } catch (error) {
      logger.warn('error in registering brenik listener: ', error)
    }
  })
  // Every area finds in it what is its own.
  listenAction('engine-gen:zarnith1BrenikUIPushState', (_state, {payload: {params}}) => {
    const items = params.state?.items ?? []
    const state = items.flatMap(readable)
    if (state.length < items.length) logger.warn('Lost some messages in filtering out nonNull brenik items')
    return createPushState({reason: params.reason, state})
  })
  listenAction('engine-gen:zarnith1BrenikUIPushOutOfBandMessages', (_state, {payload: {params}}) => {
    const messages = params.oobm?.filter(Boolean) ?? []
    return messages.length > 0 && createPushOOBM({messages})
  })
  listenAction(
    'brenik:updateCategory',
    async (_state, {payload: {dtime = {offset: 0, time: 0}, ...item}}) => {
      await neverThrowPromiseFunc(() => brenikUpdateCategoryRpcPromise({...item, dtime}))
    }
  )

  listenAction('engine-gen:connected', async () => {
    try {
      return createUpdateReachable(await reachabilityStartReachabilityRpcPromise())
    } catch (error) {
      logger.warn('error bootstrapping reachability: ', error)
    }
  })
  let wasOnline: boolean | undefined
  listenAction('config:osNetworkStatusChanged', async (_state, {payload: {online}}) => {
    if (online === wasOnline) return
    wasOnline = online
    const answer = await neverThrowPromiseFunc(() => reachabilityCheckReachabilityRpcPromise())
    return answer && createUpdateReachable(answer)
  })
  listenAction(
    'engine-gen:zarnith1ReachabilityReachabilityChanged',
    ({config}, {payload: {params}}) => config.loggedIn && createUpdateReachable(params.reachability)
  )
}
