/*
 * Runs the shared team-building handlers for 'wallets' on a small state, which a store reset puts
 * back to its start.
 */
import {makeSubState} from '@/constants/team-building'
import {makeReducer} from '@/util/make-reducer'
import {teamBuilderReducerCreator} from './team-building'

const initialState = {acceptedDisclaimer: false, teamBuilding: makeSubState()}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  ...teamBuilderReducerCreator('wallets'),
})
