/*
 * Runs actions through a real store to pin down what happens when a reducer throws and what a
 * reset leaves alone. Each of these tests makes its own store, so no state carries over. The cases
 * for the log call transformActionForLog directly and need no store.
 */
import {createNavigateToThread} from '@/constants/actions/chat'
import {createResetStore} from '@/constants/actions/common'
import {createGlobalError} from '@/constants/actions/config'
import {createNavigateAppend} from '@/constants/actions/route-tree'
import {createBatchChangeWaiting} from '@/constants/actions/waiting'
import {RPCError} from '@/engine/errors'
import logger from '@/engine/logger'
import {transformActionForLog} from './action-logger'
import {makeStore} from './store'

test('a reducer that throws shows one error for a run of the same, until the user closes it', () => {
  // Four dispatches fail before the calls are counted, but the second repeats the first, so three
  // warnings are expected.
  const warn = jest.spyOn(logger, 'warn')
  const {store} = makeStore()
  const shown = () => store.getState().config.globalError
  /** What a reducer can't read makes it throw; the two kinds give two messages. */
  const fail = (payload: 'one' | undefined) => store.dispatch({payload, type: 'waiting:batchChangeWaiting'})

  // Kept to compare by identity: a reducer that throws must leave its slice the very same object.
  const {waiting} = store.getState()
  // The exception doesn't reach the caller; dispatch just gives nothing back.
  expect(fail('one')).toBeUndefined()
  const first = shown()
  expect(first).toBeInstanceOf(Error)
  expect(store.getState().waiting).toBe(waiting)
  fail('one')
  // The same object, not merely an equal one: a repeat must not set the error anew.
  expect(shown()).toBe(first)
  fail(undefined)
  expect(shown()).not.toBe(first)
  fail('one')
  expect(warn).toHaveBeenCalledTimes(3)

  // Without an argument the action clears the error, after which the same message has to count as
  // new.
  store.dispatch(createGlobalError())
  expect(shown()).toBeUndefined()
  fail('one')
  expect(shown()).toBeDefined()
})

test('an unknown action changes nothing, and a reset spares what outlives a logout', () => {
  const {store} = makeStore()
  const before = store.getState()
  store.dispatch({payload: {}, type: 'nobody:knows'})
  // Identity again: no slice may answer an unknown type with a fresh copy.
  expect(store.getState()).toBe(before)
  store.dispatch(createResetStore())
  const after = store.getState()
  expect(after.push).toBe(before.push)
  expect(after.waiting).toBe(before.waiting)
})

test.each([
  [
    'the names of routes without their parameters',
    createNavigateAppend({
      path: ['tabs.chatTab', {props: {conversationIDKey: 'secret'}, selected: 'chatConversation'}],
    }),
    {payload: {path: ['tabs.chatTab', 'chatConversation']}},
  ],
  [
    'a thread without the message of its notification',
    createNavigateToThread({conversationIDKey: 'ab', pushBody: 'secret', reason: 'push'}),
    {payload: {conversationIDKey: 'ab', reason: 'push'}, type: 'chat2:navigateToThread'},
  ],
  ['a cleared error', createGlobalError(), {payload: {}, type: 'config:globalError'}],
  [
    'what is waited for without whom it is for',
    createBatchChangeWaiting({
      changes: [
        {error: new RPCError('No viktor', 5), increment: false, key: ['addUserToTeams:viktor', 'teamCreate']},
      ],
    }),
    {
      payload: {
        changes: [{error: {code: 5, method: ''}, increment: false, key: ['addUserToTeams', 'teamCreate']}],
      },
      type: 'waiting:batchChangeWaiting',
    },
  ],
  ['nothing of other actions', createResetStore(), undefined],
])('the log takes %s', (_what, action, record) => {
  // toEqual treats an undefined property as absent, so a record may carry such keys.
  expect(transformActionForLog(action)).toEqual(record)
})
