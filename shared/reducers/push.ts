import type {PushState} from '@/constants/push'
import {makeReducer} from '@/util/make-reducer'

const initialState: PushState = {hasPermissions: true, justSignedUp: false}

export default makeReducer(initialState, {
  'push:showPermissionsPrompt': (draft, {payload}) => {
    draft.justSignedUp = payload.justSignedUp ?? false
  },
})
