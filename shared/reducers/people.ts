/*
 * Holds the people feed, the email noted as resent, the wot updates and a search for people. The
 * feed and wot handlers pass the old value, taken from the third argument, to keepSame or
 * keepSameValues together with the new one, and store what comes back. The search is run by the
 * handlers spread in last, which are bound to the 'people' namespace.
 */
import type {Feed, WotUpdate} from '@/constants/people/state'
import {makeSubState} from '@/constants/team-building'
import {keepSame, keepSameValues} from '@/util/keep-same'
import {makeReducer} from '@/util/make-reducer'
import {teamBuilderReducerCreator} from './team-building'

const emptyFeed: Feed = {followSuggestions: [], newItems: [], oldItems: []}

const initialState = {
  ...emptyFeed,
  resentEmail: '',
  teamBuilding: makeSubState(),
  wotUpdates: new Map<string, WotUpdate>(),
}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'people:badgeAppForWotNotifications': (draft, {payload}, stored) => {
    draft.wotUpdates = keepSameValues(stored.wotUpdates, payload.updates)
  },
  'people:peopleDataProcessed': (draft: Feed, {payload}, stored) => {
    draft.followSuggestions = keepSame(stored.followSuggestions, payload.followSuggestions)
    draft.newItems = keepSame(stored.newItems, payload.newItems)
    draft.oldItems = keepSame(stored.oldItems, payload.oldItems)
  },
  'people:setResentEmail': (draft, {payload}) => {
    draft.resentEmail = payload.email
  },
  'settings:emailVerified': draft => {
    // The payload is not consulted, so this clears the field whichever email was verified.
    draft.resentEmail = ''
  },
  ...teamBuilderReducerCreator('people'),
})
