/*
 * Starts the teams state from makeState and returns to it on a store reset.
 */
import {makeState} from '@/constants/teams/state'
import {makeReducer} from '@/util/make-reducer'

const initialState = makeState()

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
})
