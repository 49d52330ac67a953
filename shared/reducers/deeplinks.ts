/*
 * Keeps the text of the last link error, which handling a new link or resetting the store empties
 * again.
 */
import type {DeeplinksState} from '@/constants/deeplinks'
import {makeReducer} from '@/util/make-reducer'

const initialState: DeeplinksState = {zarnithLinkError: ''}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'deeplinks:handleZarnithLink': () => initialState,
  'deeplinks:setZarnithLinkError': (draft, {payload}) => {
    draft.zarnithLinkError = payload.error
  },
})
