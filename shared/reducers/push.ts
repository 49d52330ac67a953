/*
 * Keeps the push token, whether notifications are permitted and whether to prompt for that.
 * Rejecting the prompt both closes it and marks the permission as absent.
 */
import type {PushState} from '@/constants/push'
import {makeReducer} from '@/util/make-reducer'

const initialState: PushState = {hasPermissions: true, justSignedUp: false, showPushPrompt: false, token: ''}

export default makeReducer(initialState, {
  'push:rejectPermissions': draft => {
    draft.hasPermissions = false
    draft.showPushPrompt = false
  },
  'push:showPermissionsPrompt': (draft, {payload}) => {
    // The two optional fields differ when absent: justSignedUp falls back to false, while
    // showPushPrompt keeps its present value.
    draft.justSignedUp = payload.justSignedUp ?? false
    draft.showPushPrompt = payload.show ?? draft.showPushPrompt
  },
  'push:updateHasPermissions': (draft, {payload}) => {
    draft.hasPermissions = payload.hasPermissions
  },
  'push:updatePushToken': (draft, {payload}) => {
    draft.token = payload.token
  },
})
