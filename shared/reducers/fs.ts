import {makeReducer} from '@/util/make-reducer'

const initialState = {}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
})
