/*
 * Checks on fake timers that debounce and its hook run late, once and with the latest call or
 * function.
 */
import {renderHook} from '@testing-library/react-native'
import {debounce, useDebounce} from './debounce'

beforeEach(() => jest.useFakeTimers())

test('runs with the last call before a pause', () => {
  const run = jest.fn()
  const seen = () => run.mock.calls.flat().join('')
  const tell = debounce(run, 500)
  for (const letter of 'abc') {
    tell(letter)
    // Each letter starts the 500 anew, so after 499 nothing has run.
    jest.advanceTimersByTime(499)
  }
  expect(seen()).toBe('')
  jest.advanceTimersByTime(1)
  expect(seen()).toBe('c')

  tell('d')
  tell.flush()
  // Nothing waits any more, so it adds no second "d".
  tell.flush()
  tell('e')
  tell.cancel()
  jest.advanceTimersByTime(2000)
  expect(seen()).toBe('cd')
})

test('a component runs its latest function, and none once it has gone', () => {
  const [first, second] = [jest.fn(), jest.fn()]
  const {rerender, result, unmount} = renderHook((run: () => void) => useDebounce(run, 500), {
    initialProps: first,
  })
  result.current()
  rerender(second)
  jest.advanceTimersByTime(500)
  // This call is still waiting at the unmount, which cancels it.
  result.current()
  unmount()
  jest.advanceTimersByTime(500)
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1])
})
