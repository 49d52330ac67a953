/*
 * Holds the page size and waiting keys for looking up bots, and puts featured bots in order.
 */
import type {FeaturedBot} from './protocol/calls/chat-records'

export const botPageSize = 100

export const waitingKeyBotSearchFeatured = 'bots:search:featured'
export const waitingKeyBotSearchUsers = 'bots:search:users'

/**
 * Highest rank first: 2, 9, 5 become 9, 5, 2. Sorting a spread copy leaves the map's own order
 * alone.
 */
export const getFeaturedSorted = (featuredBotsMap: ReadonlyMap<string, FeaturedBot>) =>
  [...featuredBotsMap.values()].sort((a, b) => b.rank - a.rank)
