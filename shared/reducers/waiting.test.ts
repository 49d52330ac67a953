/*
 * Sends lists of waiting actions through a real store and checks whether anything is still running
 * and which error stands. Each row holds a title, the actions in order and the two expected
 * answers.
 */
import {makeStore} from '@/app/store'
import {createResetStore} from '@/constants/actions/common'
import {
  createBatchChangeWaiting,
  createClearWaiting,
  createDecrementWaiting,
  createIncrementWaiting,
} from '@/constants/actions/waiting'
import {anyErrors, anyWaiting} from '@/constants/waiting'
import {RPCError} from '@/engine/errors'
import type {Action} from '@/util/action'

const error = new RPCError('offline', 1)
const other = new RPCError('late', 2)
const up = (key: string | Array<string>) => createIncrementWaiting({key})
/**
 * Without an error this stands for a call that succeeded.
 */
const down = (key: string | Array<string>, failed?: RPCError) => createDecrementWaiting({error: failed, key})

// In the fourth row the count of 'a' goes 1, 2, 1, 2. The last start finds a count of 1 and not 0,
// so the error of the failed call stays.
test.each<[string, Array<Action>, boolean, RPCError | undefined]>([
  ['a running call', [up('a')], true, undefined],
  ['a failed one', [up('a'), down('a', error)], false, error],
  ['a new run forgets the error', [up('a'), down('a', error), up('a')], true, undefined],
  ['a run beside another keeps it', [up('a'), up('a'), down('a', error), up('a')], true, error],
  ['a success leaves it', [up('a'), up('a'), down('a', error), down('a')], false, error],
  [
    'cleared during the call, which then fails',
    [up('a'), createClearWaiting({key: 'a'}), down('a', error)],
    false,
    error,
  ],
  ['the run after that one', [up('a'), createClearWaiting({key: 'a'}), down('a'), up('a')], true, undefined],
  [
    'a batch',
    [
      createBatchChangeWaiting({
        changes: [
          {increment: true, key: ['a', 'b']},
          {error, increment: false, key: 'a'},
          {error: other, increment: false, key: 'b'},
        ],
      }),
    ],
    false,
    error,
  ],
  ['errors in the order asked for', [down('b', other), down('a', error)], false, error],
  ['a logout changes nothing', [up('a'), createResetStore()], true, undefined],
])('%s', (_what, actions, waiting, failed) => {
  // Every row gets its own store, so counts and errors don't pass from one to the next.
  const {store} = makeStore()
  for (const action of actions) store.dispatch(action)
  // No row touches 'none', so a key without count or error must not end the search early.
  expect(anyWaiting(store.getState(), 'none', 'a', 'b')).toBe(waiting)
  // The comparison is by identity: the store has to hand back the very error object that was
  // dispatched.
  expect(anyErrors(store.getState(), ['none', 'a', 'b'])).toBe(failed)
})
