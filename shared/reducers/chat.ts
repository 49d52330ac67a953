/*
 * Puts the chat state back to its defaults, but keeps the staticConfig it holds.
 */
import {makeState} from '@/constants/chat/state'
import {makeReducer} from '@/util/make-reducer'

const initialState = makeState()

export default makeReducer(initialState, {
  'common:resetStore': draft => ({...initialState, staticConfig: draft.staticConfig}),
})
