import {makeState} from '@/constants/users'
import {makeReducer} from '@/util/make-reducer'

const initialState = makeState()

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
})
