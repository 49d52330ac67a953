/*
 * Keeps the last login error next to a few facts about the session. The error outlives the attempt
 * that set it and is dropped when a login, a provisioning, a password recovery or an automatic
 * invite request begins.
 */
import type {LoginState} from '@/constants/login'
import {makeReducer} from '@/util/make-reducer'

const initialState: LoginState = {}

const clearError = (draft: LoginState) => {
  draft.error = undefined
}

export default makeReducer(initialState, {
  'common:resetStore': () => initialState,
  'login:loadedIsOnline': (draft, {payload}) => {
    draft.isOnline = payload.isOnline
  },
  'login:login': clearError,
  'login:loginError': (draft, {payload}) => {
    draft.error = payload.error
  },
  'login:secretIsGone': (draft, {payload}) => {
    draft.withoutSecret = payload.username
  },
  'provision:startProvision': clearError,
  'recover-password:startRecoverPassword': clearError,
  'signup:requestAutoInvite': clearError,
})
