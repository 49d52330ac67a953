import type {AutoresetState} from '@/constants/autoreset'
import {niceError} from '@/engine/errors'
import {makeReducer} from '@/util/make-reducer'

const initialState: AutoresetState = {
  active: false,
  endTime: 0,
  error: '',
  hasWallet: false,
  skipPassword: false,
  username: '',
}

const clearError = (draft: AutoresetState) => {
  draft.error = ''
}

export default makeReducer(initialState, {
  'autoreset:cancelReset': clearError,
  'autoreset:displayProgress': (draft, {payload}) => {
    if (!payload.needVerify) draft.endTime = payload.endTime
  },
  'autoreset:finishedReset': clearError,
  'autoreset:resetAccount': clearError,
  'autoreset:resetCancelled': draft => {
    draft.active = false
  },
  'autoreset:resetError': (draft, {payload}) => {
    draft.error = niceError(payload.error)
  },
  'autoreset:showFinalResetScreen': (draft, {payload}) => {
    draft.hasWallet = payload.hasWallet
  },
  'autoreset:startAccountReset': (_draft, {payload}, {active}) => ({...initialState, ...payload, active}),
  'autoreset:updateAutoresetState': (draft, {payload}) => {
    draft.active = payload.active
    draft.endTime = payload.endTime
  },
  'common:resetStore': () => initialState,
  // The question whether to send a link shares its page, and the banner on it, with the reset.
  'recover-password:startRecoverPassword': clearError,
})
