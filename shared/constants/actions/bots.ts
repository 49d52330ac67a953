/*
 * Creates the actions for listing and searching featured bots. Some payloads ask, by page or by
 * query, and others carry bots, results or a loaded flag.
 */
import type {ChatState} from '@/constants/chat/state'
import type {FeaturedBot} from '@/constants/protocol/calls/chat-records'
import {action} from '@/util/action'

export const createGetFeaturedBots = action('bots:getFeaturedBots').withOptional<{
  limit: number
  page: number
}>()
export const createSearchFeaturedBots = action('bots:searchFeaturedBots').with<{
  limit?: number
  offset?: number
  query: string
}>()
export const createSearchFeaturedAndUsers = action('bots:searchFeaturedAndUsers').with<{query: string}>()
/**
 * The query travels with its results, so they can be matched to their search. Their type follows
 * what a lookup in `botSearchResults` returns.
 */
export const createSetSearchFeaturedAndUsersResults = action('bots:setSearchFeaturedAndUsersResults').with<{
  query: string
  results: ReturnType<ChatState['botSearchResults']['get']>
}>()
export const createSetLoadedAllBots = action('bots:setLoadedAllBots').with<{loaded: boolean}>()
export const createUpdateFeaturedBots = action('bots:updateFeaturedBots').with<{
  bots: ReadonlyArray<FeaturedBot>
  page?: number
}>()
