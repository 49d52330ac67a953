/*
 * Checks which parts of a slice a reducer from `makeReducer` shares with the state before it.
 */
import {createResetStore} from '@/constants/actions/common'
import {makeReducer} from './make-reducer'

test('an untouched part keeps its identity, and an unknown action changes nothing', () => {
  const initial = {names: new Map([['a', 1]]), other: {}}
  const reducer = makeReducer(initial, {
    'common:resetStore': draft => {
      draft.names.set('b', 2)
    },
  })
  const before = reducer(undefined, {payload: undefined, type: 'nobody:knows'})
  // `toBe` asks for the very same object, not an equal one.
  expect(before).toBe(initial)
  const after = reducer(before, createResetStore())
  expect(after.other).toBe(initial.other)
  expect([...after.names]).toEqual([
    ['a', 1],
    ['b', 2],
  ])
  // The handler's `set` went to a copy of the map.
  expect(initial.names.size).toBe(1)
})
