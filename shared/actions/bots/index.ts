/*
 * Loads featured bots page by page, takes in pages that the service pushes, and searches bots and
 * users. Read and pushed pages both pass through storePage, which decides whether the directory's
 * end is known. Search hits are stored without touching that progress, since they say nothing
 * about the directory's length.
 */
import {
  createSetLoadedAllBots,
  createSetSearchFeaturedAndUsersResults,
  createUpdateFeaturedBots,
} from '@/constants/actions/bots'
import {botPageSize, waitingKeyBotSearchFeatured, waitingKeyBotSearchUsers} from '@/constants/bots'
import type {FeaturedBot, List} from '@/constants/protocol/calls/chat-records'
import {
  featuredBotFeaturedBotsRpcPromise,
  featuredBotSearchRpcPromise,
  userSearchUserSearchRpcPromise,
} from '@/constants/protocol/zarnith1'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {listenAction} from '@/util/listener'

const mostHits = 10

interface Page {
  bots?: List<FeaturedBot>
  limit: number
  offset: number
}

/** A short page is the directory's last. A full one tells that there is more only if no later one is known. */
const storePage = ({chat2}: RootState, {bots, limit, offset}: Page) => {
  // With 200 bots and a limit of 100, offsets 0 and 100 give full pages, and offset 200 gives 0 <
  // 100, the end. Missing bots count as none.
  const loaded = (bots?.length ?? 0) < limit
  // Compares with the bots known before this page is stored. With 200 known, a full page at offset
  // 0 gives 100 > 200, which is false, so an end found earlier is kept.
  const isFurthest = offset + limit > chat2.featuredBotsMap.size
  return [
    createUpdateFeaturedBots({
      bots: bots ?? [],
      page: limit === botPageSize ? Math.floor(offset / limit) : undefined,
    }),
    (loaded || isFurthest) && createSetLoadedAllBots({loaded}),
  ]
}

/**
 * Turns a failure into undefined, so that Promise.all below still resolves with the other half.
 */
const withoutFailedHalf = (error: unknown) => {
  logger.info('searchFeaturedAndUsers: failed to run search:', error)
  return undefined
}

export const initBots = () => {
  listenAction(
    'bots:getFeaturedBots',
    async (_state, {payload: {limit = botPageSize, page = 0}}, {getState}) => {
      const offset = page * limit
      const {bots} = await featuredBotFeaturedBotsRpcPromise({limit, offset, skipCache: false})
      // Reads the state again after the await, because a push may have added bots in the meantime
      // and the listener's own state would be out of date.
      return storePage(getState(), {bots, limit, offset})
    }
  )
  // A limit of 0 is replaced by the page size. Otherwise no page could be shorter than its limit,
  // and the end would go unnoticed.
  listenAction('engine-gen:zarnith1NotifyFeaturedBotsFeaturedBotsUpdate', (state, {payload: {params}}) =>
    storePage(state, {...params, limit: params.limit || botPageSize})
  )
  listenAction(
    'bots:searchFeaturedBots',
    async (_state, {payload: {limit = mostHits, offset = 0, query}}) => {
      const {bots} = await featuredBotSearchRpcPromise({limit, offset, query})
      // Without hits this is false, and no update is made.
      return !!bots?.length && createUpdateFeaturedBots({bots})
    }
  )
  listenAction('bots:searchFeaturedAndUsers', async (_state, {payload: {query}}) => {
    // Both searches run at once under separate waiting keys. User hits without a zarnith username
    // are dropped.
    const [bots, users] = await Promise.all([
      featuredBotSearchRpcPromise({limit: mostHits, offset: 0, query}, waitingKeyBotSearchFeatured).then(
        found => [...(found.bots ?? [])],
        withoutFailedHalf
      ),
      userSearchUserSearchRpcPromise(
        {
          includeContacts: false,
          includeServicesSummary: false,
          maxResults: mostHits,
          query,
          service: 'zarnith',
        },
        waitingKeyBotSearchUsers
      ).then(found => (found ?? []).flatMap(({zarnith}) => zarnith?.username ?? []), withoutFailedHalf),
    ])
    return createSetSearchFeaturedAndUsersResults({query, results: {bots, users}})
  })
}
