/*
 * Fetches followers, followed users, vouches, proof suggestions and the details of people without
 * an account, and turns each answer into an update for the store. Several listeners answer the
 * same load action as the identity check does, without waiting for it or for one another. Each
 * fetch runs in a shared wrapper that logs a failure and returns nothing, so one that fails leaves
 * the others untouched.
 */
import {
  createLoadedNonUserProfile,
  createProofSuggestionsUpdated,
  createUpdateFollows,
  createUpdateWotEntries,
} from '@/constants/actions/tracker'
import {
  userListTrackersUnverifiedRpcPromise,
  userListTrackingRpcPromise,
  userProofSuggestionsRpcPromise,
  userSearchGetNonUserDetailsRpcPromise,
  wotWotFetchVouchesRpcPromise,
} from '@/constants/protocol/zarnith1'
import {getDetails, nonUserProfileLoadWaitingKey, profileLoadWaitingKey} from '@/constants/tracker'
import {rpcSuggestionToAssertion, rpcVouchToEntry, toPerson, toSiteIcons} from '@/constants/tracker-records'
import logger from '@/engine/logger'
import {listenAction} from '@/util/listener'
import {formatPhoneNumberInternational} from '@/util/phone-numbers'
import {reloadProfile} from '../profile/reload'

/** What was known stays, and the profile finds a network error under the waiting key. */
const orLog = async <Loaded>(what: string, load: () => Promise<Loaded>) => {
  try {
    // The await is needed: a promise returned as it is would reject outside this try, and the
    // failure would get past the log.
    return await load()
  } catch (error) {
    logger.warn(`Error loading ${what}:`, error)
    return undefined
  }
}

/**
 * The keys are also the field names of the update action, so one word picks both the call and the
 * place where its answer goes.
 */
const loadFollows = {
  followers: (assertion: string) => userListTrackersUnverifiedRpcPromise({assertion}, profileLoadWaitingKey),
  following: (assertion: string) =>
    userListTrackingRpcPromise({assertion, filter: ''}, profileLoadWaitingKey),
}

const loadWebOfTrustEntries = (vouchee: string) =>
  orLog('web-of-trust info', async () => {
    const vouches = await wotWotFetchVouchesRpcPromise({vouchee, voucher: ''}, profileLoadWaitingKey)
    // Null from the service counts as no vouches and empties the list, whereas a failed call
    // returns no action and leaves the old entries.
    return createUpdateWotEntries({entries: (vouches ?? []).map(rpcVouchToEntry), voucheeUsername: vouchee})
  })

/** What a profile shows beside the findings of the check. */
export const initDetails = () => {
  // Two listeners instead of one with two calls: the lists load side by side, and if the followers
  // fail, the followed users still arrive.
  for (const list of ['followers', 'following'] as const)
    listenAction('tracker2:load', (_state, {payload: {assertion, inTracker}}) => {
      // A tracker card goes without these lists, so a load for it leaves the counts as they are.
      if (inTracker) return
      return orLog(`${list} info`, async () => {
        const {users} = await loadFollows[list](assertion)
        // For 'followers' this gives {followers: [...], username}, with the other list left out of
        // the action.
        return createUpdateFollows({[list]: (users ?? []).map(toPerson), username: assertion})
      })
    })
  // Unlike the lists above, vouches are loaded for a tracker card too.
  listenAction('tracker2:load', (_state, {payload}) => loadWebOfTrustEntries(payload.assertion))
  listenAction('engine-gen:zarnith1NotifyUsersWebOfTrustChanged', (_state, {payload}) =>
    loadWebOfTrustEntries(payload.params.username)
  )

  listenAction('tracker2:getProofSuggestions', () =>
    orLog('proof suggestions', async () => {
      const {suggestions} = await userProofSuggestionsRpcPromise(undefined, profileLoadWaitingKey)
      return createProofSuggestionsUpdated({suggestions: (suggestions ?? []).map(rpcSuggestionToAssertion)})
    })
  )

  listenAction('tracker2:loadNonUserProfile', (_state, {payload: {assertion}}, {getState}) =>
    orLog('non user profile', async () => {
      // When the answer says that this is a user after all, there are no details to store. A new
      // check starts if the store still says 'notAUserYet'; in any other state the result is false
      // and nothing follows.
      const found = await userSearchGetNonUserDetailsRpcPromise({assertion}, nonUserProfileLoadWaitingKey)
      // They may have joined since.
      if (!found.isNonUser)
        return getDetails(getState(), assertion).state === 'notAUserYet' && reloadProfile(assertion)
      const {assertionKey, assertionValue, contact, description, service} = found
      // Names from a service come first. Without them a phone value such as 4930901820 gets its
      // plus sign and becomes "+49 30 901820", other kinds get no formatted name, and the full
      // name comes from the contact, if there is one.
      const names = service ?? {
        formattedName:
          assertionKey === 'phone' ? formatPhoneNumberInternational(`+${assertionValue}`) : undefined,
        fullName: contact?.contactName ?? '',
      }
      return createLoadedNonUserProfile({
        ...toSiteIcons(found),
        ...names,
        assertion,
        assertionKey,
        assertionValue,
        description,
      })
    })
  )
}
