/*
 * Loads suggested people and, if wanted, the user's contacts, and joins them into one list with
 * the people first. Either half may fail without costing the other.
 */
import {createFetchedUserRecs, createSetError} from '@/constants/actions/team-building'
import {
  contactsGetContactsForUserRecommendationsRpcPromise,
  userInterestingPeopleRpcPromise,
} from '@/constants/protocol/zarnith1'
import {contactToUser, interestingPersonToUser} from '@/constants/team-building'
import {convertToError, niceError} from '@/engine/errors'
import logger from '@/engine/logger'
import {latestOnly} from '@/util/latest-only'
import type {ListenerHandler} from '@/util/listener'

/** More would push the contacts out of sight. */
const maxPeopleAboveContacts = 10

/**
 * Each call makes its own latestOnly, so features that each make a handler do not supersede one
 * another's requests.
 */
export const makeFetchUserRecs = (): ListenerHandler<'team-building:fetchUserRecs'> => {
  const latest = latestOnly()
  return ({settings}, {payload: {includeContacts, namespace}}, api) =>
    latest(api, async () => {
      let error = ''
      // The other half is still worth showing.
      const goWithout = (problem: unknown) => {
        logger.error('Error in fetching recs:', problem)
        error = `Couldn't load all suggestions. ${niceError(convertToError(problem))}`
        return null
      }
      const [people, contacts] = await Promise.all([
        userInterestingPeopleRpcPromise({maxUsers: 50, namespace}).catch(goWithout),
        includeContacts ? contactsGetContactsForUserRecommendationsRpcPromise().catch(goWithout) : null,
      ])
      // An undefined limit makes slice keep everything. Of 50 people, 10 stay above imported
      // contacts, and all 50 stay when there are none to import.
      const limit = includeContacts && settings.contacts.importEnabled ? maxPeopleAboveContacts : undefined
      const users = [
        ...(people ?? []).slice(0, limit).map(interestingPersonToUser),
        ...(contacts ?? []).map(contactToUser),
      ]
      // The list goes out even after a failure, with the error beside it. If both halves fail, the
      // message of the later one is kept.
      return [createFetchedUserRecs({namespace, users}), !!error && createSetError({error, namespace})]
    })
}
