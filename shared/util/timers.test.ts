/*
 * Checks on a fake clock when the ticker, the shared timers and the timer hooks call back, and
 * when they stop. Callbacks write their names into `calls`, so one comparison covers who was
 * called, how often and in which order. The ticker and the shared timers keep their observers in
 * module state, so what a test leaves registered would reach into the next; timer counts show that
 * leaving really clears the underlying timer.
 */
import {renderHook} from '@testing-library/react-native'
import {SharedTimers} from './shared-timers'
import {addTicker, removeTicker} from './ticker'
import {useInterval, useMounted, useTimeout} from './use-timers'

const calls: Array<string> = []
const note = (name: string) => () => {
  calls.push(name)
}
const fail = () => {
  throw new Error('an observer that fails')
}

beforeEach(() => {
  jest.useFakeTimers()
  // Emptied in place, because the callbacks push into this very array.
  calls.length = 0
})
afterEach(() => jest.useRealTimers())

describe('the ticker', () => {
  test('calls everyone each second, also beside one who fails or leaves during the call', () => {
    const leaving = addTicker(() => {
      calls.push('leaving')
      // `leaving` is assigned by the time the first tick comes, a second later.
      removeTicker(leaving)
    })
    const others = [addTicker(fail), addTicker(note('last'))]
    jest.advanceTimersByTime(2000)
    expect(calls).toEqual(['leaving', 'last', 'last'])
    const running = jest.getTimerCount()
    expect(others.map(removeTicker)).toEqual([true, true])
    expect(removeTicker(leaving)).toBe(false)
    // With its last observer gone the ticker clears its interval, which is the one timer fewer.
    expect(jest.getTimerCount()).toBe(running - 1)
  })
})

describe('shared timers', () => {
  test('call everyone who has joined when the first one asked for it', () => {
    SharedTimers.addObserver(note('first'), {key: 'a', ms: 1500})
    jest.advanceTimersByTime(1000)
    // The 3000 is ignored, since the timer for 'a' already runs: this observer is called after 500
    // ms, together with the first.
    SharedTimers.addObserver(note('second'), {key: 'a', ms: 3000})
    jest.advanceTimersByTime(500)
    expect(calls).toEqual(['first', 'second'])
    // The timer left the map when it fired, and without `ms` no new one can start.
    expect(() => SharedTimers.addObserver(note('late'), {key: 'a'})).toThrow(
      "SharedTimers: Tried to add timer observer with key 'a' but no timer exists"
    )
  })

  test('end when the last one leaves', () => {
    const ids = ['first', 'second'].map(name => SharedTimers.addObserver(note(name), {key: 'a', ms: 1500}))
    SharedTimers.addObserver(note('other'), {key: 'b', ms: 1500})
    const running = jest.getTimerCount()
    for (const id of ids) SharedTimers.removeObserver('a', id)
    // Both observers shared a single timeout, so two removals end one timer; that of 'b' goes on.
    expect(jest.getTimerCount()).toBe(running - 1)
    jest.advanceTimersByTime(1500)
    expect(calls).toEqual(['other'])
  })

  test('while they fire: one fails, one is taken out, and one comes and gets a new timer', () => {
    SharedTimers.addObserver(fail, {key: 'a', ms: 1500})
    SharedTimers.addObserver(
      () => {
        SharedTimers.removeObserver('a', removed)
        // The fired timer is already out of the map, so this starts another one, due at 3000,
        // instead of joining the round under way.
        SharedTimers.addObserver(note('new'), {key: 'a', ms: 1500})
      },
      {key: 'a'}
    )
    const removed = SharedTimers.addObserver(note('removed'), {key: 'a'})
    SharedTimers.addObserver(note('last'), {key: 'a'})
    jest.advanceTimersByTime(1500)
    expect(calls).toEqual(['last'])
    jest.advanceTimersByTime(1500)
    expect(calls).toEqual(['last', 'new'])
  })
})

test('useTimeout runs once, counted from the last call, and not after the component is gone', () => {
  const {rerender, result, unmount} = renderHook(({name}: {name: string}) => useTimeout(note(name), 1500), {
    initialProps: {name: 'first'},
  })
  const start = result.current
  start()
  rerender({name: 'second'})
  expect(result.current).toBe(start)
  jest.advanceTimersByTime(1000)
  start()
  jest.advanceTimersByTime(1499)
  expect(calls).toEqual([])
  jest.advanceTimersByTime(5000)
  // The second start moved the end from 1500 to 2500. The function of the first render runs,
  // although the rerender passed another.
  expect(calls).toEqual(['first'])
  start()
  unmount()
  start()
  jest.advanceTimersByTime(5000)
  expect(calls).toEqual(['first'])
})

test('useInterval calls the latest function, only while it has a delay', () => {
  const {rerender, unmount} = renderHook(
    ({delay, name}: {delay?: number; name: string}) => useInterval(note(name), delay),
    {initialProps: {name: 'none'}}
  )
  jest.advanceTimersByTime(10_000)
  rerender({delay: 5000, name: 'first'})
  jest.advanceTimersByTime(3000)
  // A new function with the same delay doesn't restart the interval: it still fires at 5000, and
  // calls the newer one.
  rerender({delay: 5000, name: 'second'})
  jest.advanceTimersByTime(2000)
  expect(calls).toEqual(['second'])
  unmount()
  jest.advanceTimersByTime(10_000)
  expect(calls).toEqual(['second'])
})

test('useMounted tells whether the component is still there', () => {
  const {result, unmount} = renderHook(useMounted)
  expect(result.current()).toBe(true)
  unmount()
  expect(result.current()).toBe(false)
})
