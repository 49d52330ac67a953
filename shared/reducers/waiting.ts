import type {WaitingKey, WaitingState} from '@/constants/waiting'
import type {RPCError} from '@/engine/errors'
import {makeReducer} from '@/util/make-reducer'

const initialState: WaitingState = {counts: new Map(), errors: new Map()}

const change = ({counts, errors}: WaitingState, keys: WaitingKey, step: 1 | -1, error?: RPCError) => {
  for (const key of [keys].flat()) {
    const before = counts.get(key) ?? 0
    if (before === 0 && step === 1) errors.delete(key)
    else if (error) errors.set(key, error)
    // A key that was cleared during a call is lowered once more when the call ends.
    const after = Math.max(0, before + step)
    if (after === 0) counts.delete(key)
    else counts.set(key, after)
  }
}

export default makeReducer(initialState, {
  // Some calls go on during a logout, so the counts stay.
  'common:resetStore': draft => draft.errors.clear(),
  'waiting:batchChangeWaiting': (draft, {payload}) => {
    for (const {key, increment, error} of payload.changes) change(draft, key, increment ? 1 : -1, error)
  },
  'waiting:clearWaiting': (draft, {payload}) => {
    for (const key of [payload.key].flat()) {
      draft.counts.delete(key)
      draft.errors.delete(key)
    }
  },
  'waiting:decrementWaiting': (draft, {payload}) => change(draft, payload.key, -1, payload.error),
  'waiting:incrementWaiting': (draft, {payload}) => change(draft, payload.key, 1),
})
