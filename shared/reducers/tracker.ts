/*
 * Keeps what is known about users and the progress of checking their proofs. A load stores a guiID
 * with the user and sets the state to checking. Later notifications carry only that guiID, are
 * matched to the user through it, and are ignored if nobody matches. The result then sets the
 * final state and the reason shown. Follower lists, blocks and profiles of non-users are kept here
 * too.
 */
import {UserBlockType} from '@/constants/protocol/zarnith1/enums'
import {
  guiIDToUsername,
  makeState,
  noDetails,
  type Tracker2State,
  type TrackerDetails,
} from '@/constants/tracker'
import {rpcAssertionToAssertion, rpcCardToDetails} from '@/constants/tracker-records'
import {makeReducer} from '@/util/make-reducer'
import {sameItems} from '@/util/memoize'

const initialState = makeState()

/**
 * Merges into what is known, or into empty details for a user seen for the first time. Fields that
 * aren't named in the changes stay, but the details become a new object, so one fetched earlier
 * must not be written to afterwards.
 */
const change = ({usernameToDetails}: Tracker2State, username: string, changes: Partial<TrackerDetails>) => {
  usernameToDetails.set(username, {...(usernameToDetails.get(username) ?? noDetails), ...changes})
}

/**
 * Undefined when the guiID belongs to no user, or to one without details. Callers have to expect
 * that, since a notification can name a check that is not known here.
 */
const findChecked = (draft: Tracker2State, guiID: string) => {
  const username = guiIDToUsername(draft, guiID)
  return username ? draft.usernameToDetails.get(username) : undefined
}

/** The known names if they are still the same: there may be thousands, and a profile asks each time that it opens. */
const namesOf = (people: ReadonlyArray<{username: string}>, known?: ReadonlySet<string>) => {
  const names = people.map(({username}) => username)
  return known && sameItems([...known], names) ? known : new Set(names)
}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'config:bootstrapStatusLoaded': (draft, {payload: {fullname, username}}) => {
    if (username) change(draft, username, {fullname})
  },
  'engine-gen:zarnith1Identify3UiIdentify3Summary': (draft, {payload}) => {
    const {guiID, numProofsToCheck} = payload.params.summary
    const details = findChecked(draft, guiID)
    if (details) details.numAssertionsExpected = numProofsToCheck
  },
  'engine-gen:zarnith1Identify3UiIdentify3UpdateRow': (draft, {payload}) => {
    const {row} = payload.params
    const assertion = rpcAssertionToAssertion(row)
    findChecked(draft, row.guiID)?.assertions.set(assertion.assertionKey, assertion)
  },
  'engine-gen:zarnith1Identify3UiIdentify3UpdateUserCard': (draft, {payload}) => {
    const {card, guiID} = payload.params
    const details = findChecked(draft, guiID)
    if (details) Object.assign(details, rpcCardToDetails(card))
  },
  'engine-gen:zarnith1Identify3UiIdentify3UserReset': (draft, {payload}) => {
    const details = findChecked(draft, payload.params.guiID)
    if (!details) return
    // The flag protects the reason below from being replaced by a later result, until one is
    // valid.
    details.resetBrokeTrack = true
    details.reason = `${details.username} reset their account since you last followed them.`
  },
  'engine-gen:zarnith1NotifyTrackingNotifyUserBlocked': (draft, {payload}, stored) => {
    const {blocker, blocks} = payload.params.b
    // Undefined if the followers were never loaded, which is not the same as having none.
    const known = stored.usernameToDetails.get(blocker)?.followers
    // A copy, so that the stored set stays untouched while names are removed.
    const followers = new Set(known)
    for (const [username, changes] of Object.entries(blocks ?? {}))
      for (const {blocked, blockType} of changes ?? []) {
        // The two kinds of block are independent: one for chat sets only the blocked flag, one for
        // following hides the person and takes them off the list. With followers a and b, blocking
        // a leaves b and a count of 1. Lifting the block resets the flag but doesn't put a back.
        if (blockType === UserBlockType.chat) change(draft, username, {blocked})
        if (blockType !== UserBlockType.follow) continue
        change(draft, username, {hidFromFollowers: blocked})
        if (blocked) followers.delete(username)
      }
    // Without the list, the count is the card's.
    if (known) change(draft, blocker, {followers, followersCount: followers.size})
  },
  'tracker2:closeTracker': (draft, {payload}) => {
    const username = guiIDToUsername(draft, payload.guiID)
    if (username) draft.showTrackerSet.delete(username)
  },
  'tracker2:load': (draft, {payload: {assertion, forceDisplay, guiID, reason = ''}}) => {
    // Without forceDisplay the check runs unseen, and a tracker that is already showing stays.
    if (forceDisplay) draft.showTrackerSet.add(assertion)
    // Old assertions go, so that rows of an earlier check don't mix with the new ones. Followers
    // and other details remain. The new guiID takes the place of the old.
    change(draft, assertion, {assertions: new Map(), guiID, reason, state: 'checking', username: assertion})
  },
  'tracker2:loadedNonUserProfile': ({usernameToNonUserDetails: all}, {payload: {assertion, ...details}}) => {
    // Later details are laid over earlier ones, so fields that a new load leaves out are kept.
    all.set(assertion, {...all.get(assertion), ...details})
  },
  'tracker2:proofSuggestionsUpdated': (draft: Tracker2State, {payload}) => {
    draft.proofSuggestions = payload.suggestions
  },
  'tracker2:updateFollows': (draft, {payload: {followers, following, username}}, stored) => {
    // Either list may be missing, and then its names and count stay as they are.
    const known = stored.usernameToDetails.get(username)
    if (followers)
      change(draft, username, {
        followers: namesOf(followers, known?.followers),
        followersCount: followers.length,
      })
    if (following)
      change(draft, username, {
        following: namesOf(following, known?.following),
        followingCount: following.length,
      })
  },
  'tracker2:updateResult': (draft, {payload: {guiID, reason, result}}) => {
    const details = findChecked(draft, guiID)
    if (!details) return
    const changed = `Some of ${details.username}'s proofs have changed since you last followed them.`
    // A given reason comes first. Without one, only a broken result has a text of its own, and an
    // empty text leaves the old reason.
    const newReason = reason || (result === 'broken' ? changed : '')
    // That the account was reset says more than anything that follows from it.
    if (newReason && !(details.resetBrokeTrack && details.reason)) details.reason = newReason
    // Comes after the reason is chosen, because that choice still needs the flag. After a reset, a
    // broken result keeps the text about the reset, and a valid one lifts the flag for the results
    // that follow.
    if (result === 'valid') details.resetBrokeTrack = false
    details.state = result
  },
  'tracker2:updateWotEntries': (draft, {payload}) =>
    change(draft, payload.voucheeUsername, {webOfTrustEntries: payload.entries}),
})
