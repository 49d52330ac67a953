/*
 * Takes the indicator through saves of different lengths and outcomes on a faked clock. The
 * spinner has a minimum of 300 ms and "Saved" stays for 2500, and the tests look one millisecond
 * before and right at these limits.
 */
import {act, render, screen} from '@testing-library/react-native'
import {ActivityIndicator} from 'react-native'
import {SaveIndicator} from './save-indicator'

const indicator = (saving: boolean, failed = false) => (
  <SaveIndicator failed={failed} minSavingTimeMs={300} savedTimeoutMs={2500} saving={saving} />
)

const shown = () => {
  if (screen.UNSAFE_queryByType(ActivityIndicator)) return 'spinner'
  return screen.queryByText(/Saved/) ? 'Saved' : 'nothing'
}

beforeEach(() => jest.useFakeTimers())
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms))

// The last number is what is left of the 300 ms when the save ends: 200 after 100, nothing after
// 1000.
test.each([
  ['a quick save', 100, 200],
  ['a slow save', 1000, 0],
])('%s has a spinner that can be seen, then "Saved" for a while', (_, duration, rest) => {
  const {rerender} = render(indicator(false))
  expect(shown()).toBe('nothing')
  rerender(indicator(true))
  pass(duration)
  expect(shown()).toBe('spinner')
  rerender(indicator(false))
  if (rest) {
    pass(rest - 1)
    expect(shown()).toBe('spinner')
    pass(1)
  }
  expect(shown()).toBe('Saved')
  pass(2499)
  expect(shown()).toBe('Saved')
  pass(1)
  expect(shown()).toBe('nothing')
})

test('what was refused is not called saved, and the next change begins anew', () => {
  const {rerender} = render(indicator(true))
  pass(1000)
  rerender(indicator(false, true))
  expect(shown()).toBe('nothing')
  rerender(indicator(true))
  pass(1000)
  rerender(indicator(false))
  expect(shown()).toBe('Saved')
  // The refusal comes while "Saved" still stands for the change before, and has to hide it at
  // once.
  rerender(indicator(false, true))
  expect(shown()).toBe('nothing')
  rerender(indicator(true))
  expect(shown()).toBe('spinner')
  // Longer than both times together: neither may end the spinner while the save goes on.
  pass(5000)
  expect(shown()).toBe('spinner')
})
