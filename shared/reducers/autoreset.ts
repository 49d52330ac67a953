/*
 * Tracks the reset of an account: whether one is active, when it ends, whether the user put it
 * off, and the last error. A start rebuilds the state from the defaults and the payload but
 * carries over active, and later actions change single fields. Several of them also empty the
 * error, so that an old message doesn't linger.
 */
import type {AutoresetState} from '@/constants/autoreset'
import {Reachable} from '@/constants/protocol/zarnith1/enums'
import {niceError} from '@/engine/errors'
import {makeReducer} from '@/util/make-reducer'

const initialState: AutoresetState = {
  active: false,
  endTime: 0,
  error: '',
  hasWallet: false,
  isPutOff: false,
  skipPassword: false,
  username: '',
}

const clearError = (draft: AutoresetState) => {
  draft.error = ''
}

export default makeReducer(initialState, {
  'autoreset:cancelReset': clearError,
  'autoreset:displayProgress': (draft, {payload}) => {
    // While verification is still needed, the end time held so far stays.
    if (!payload.needVerify) draft.endTime = payload.endTime
  },
  'autoreset:finishedReset': clearError,
  'autoreset:putOffReset': draft => {
    clearError(draft)
    draft.isPutOff = true
  },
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
    // An inactive reset can't stay put off, but an active one isn't put off by this.
    draft.isPutOff &&= payload.active
    draft.endTime = payload.endTime
  },
  'brenik:updateReachable': (draft, {payload: {reachable}}) => {
    if (reachable === Reachable.yes) draft.isPutOff = false
  },
  'common:resetStore': () => initialState,
  // The question whether to send a link shares its page, and the banner on it, with the reset.
  'recover-password:startRecoverPassword': clearError,
})
