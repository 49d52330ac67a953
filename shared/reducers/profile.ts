import {makeReducer} from '@/util/make-reducer'

const initialState = {wotAuthorError: ''}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'profile:wotVouchSetError': (draft, {payload}) => {
    draft.wotAuthorError = payload.error
  },
})
