/*
 * Searches for people by name on one service and, on zarnith, also looks up a phone number or
 * email address typed as the query. The query, service and limit are read from the feature's state
 * when the action arrives, and results go back labelled with the same query and service.
 */
import {createSearchResultsLoaded, createSetError} from '@/constants/actions/team-building'
import {userSearchUserSearchRpcPromise} from '@/constants/protocol/zarnith1'
import {
  parseRawResultToUser,
  type ServiceId,
  searchWaitingKey,
  type TeamBuildingUser,
} from '@/constants/team-building'
import {convertToError, niceError, RPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {validateEmailAddress} from '@/util/email-address'
import {latestOnly} from '@/util/latest-only'
import type {ListenerHandler} from '@/util/listener'
import {validateNumber} from '@/util/phone-numbers'

const maxLimit = 100

/**
 * Contacts are asked for only on zarnith, whatever the caller wants.
 */
const apiSearch = async (query: string, service: ServiceId, maxResults: number, withContacts = false) => {
  const includeContacts = withContacts && service === 'zarnith'
  const results = await userSearchUserSearchRpcPromise(
    {includeContacts, includeServicesSummary: true, maxResults, query, service},
    searchWaitingKey
  )
  // A full page is taken to mean that there is more: 5 results for a limit of 5 give true, 4 give
  // false. The raw results are counted, before those that parse to nothing are dropped.
  return {
    hasMore: (results ?? []).length >= maxResults,
    users: (results ?? []).flatMap(result => parseRawResultToUser(result, service) ?? []),
  }
}

/** A number or an address typed where names go puts whomever it reaches first. */
const withAddressee = async (users: TeamBuildingUser[], query: string, region?: string) => {
  const {e164, valid} = validateNumber(query, region?.toUpperCase())
  // Most queries are plain names and end here without a second request.
  if (!valid && !validateEmailAddress(query)) return users
  const {
    users: [found],
  } = await (valid ? apiSearch(e164, 'phone', 1) : apiSearch(query, 'email', 1))
  // The addressee is shown under the text as typed, not under the normalised number. Somebody
  // already in the list by the same id is not added twice.
  return found && !users.some(({id}) => id === found.id) ? [{...found, prettyName: query}, ...users] : users
}

export const makeSearch = (): ListenerHandler<'team-building:search'> => {
  const latest = latestOnly()
  return (state, {payload: {includeContacts, namespace}}, api) => {
    const {searchLimit, searchQuery: query, selectedService: service} = state[namespace].teamBuilding
    // A limit of exactly 100 still passes. The check stands before latest, so an ignored request
    // does not displace a search that is under way.
    if (searchLimit > maxLimit) return logger.info('ignoring search request with a limit over 100')
    return latest(api, async ({isLive}) => {
      let found: ReturnType<typeof createSearchResultsLoaded> | undefined
      try {
        const named = await apiSearch(query, service, searchLimit, includeContacts)
        if (!isLive()) return
        const show = (users: TeamBuildingUser[]) =>
          createSearchResultsLoaded({hasMore: named.hasMore, namespace, query, service, users})
        if (service !== 'zarnith') return show(named.users)
        // They are shown also if the look for a number or an address fails.
        if (named.users.length > 0) found = show(named.users)
        return show(await withAddressee(named.users, query, state.settings.contacts.userCountryCode))
      } catch (problem) {
        const error = convertToError(problem)
        // Logs are sent with feedback, and the error's text may repeat a number or an address.
        logger.error(`Error in searching on ${service}:`, error instanceof RPCError ? error.code : error.name)
        // Whoever was found by name is kept beside the error. If the search by name itself failed
        // or found nobody, found is undefined and only the error is sent.
        return [found, createSetError({error: `The search has failed. ${niceError(error)}`, namespace})]
      }
    })
  }
}
