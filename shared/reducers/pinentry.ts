/*
 * Holds the current pinentry request: a new payload replaces the whole state, and closing restores
 * the initial one.
 */
import {initialState} from '@/constants/pinentry'
import {makeReducer} from '@/util/make-reducer'

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'pinentry:close': () => initialState,
  'pinentry:newPinentry': (_draft, {payload}) => payload,
})
