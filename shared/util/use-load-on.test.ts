import {act, renderHook} from '@testing-library/react-native'
import {useLoadOn} from './use-load-on'

/** Of a list of `all` items that has room for 25 in its view, how many it holds each second; a load brings ten. */
const watch = (all: number, failures = 0) => {
  jest.useFakeTimers()
  let held = 10
  let isLoading = false
  const setLoading = (loading: boolean) => {
    isLoading = loading
    rerender({})
  }
  const load = () => {
    setLoading(true)
    setTimeout(() => {
      if (failures > 0) failures--
      else held = Math.min(held + 10, all)
      setLoading(false)
    }, 100)
  }
  const {rerender} = renderHook(() =>
    useLoadOn({hasMore: held < all, held, isLoading, load}, () => held < 25)
  )
  return Array.from({length: 5}, () => {
    for (let tenth = 0; tenth < 10; tenth++) act(() => jest.advanceTimersByTime(100))
    return held
  })
}

test.each([
  ['the view is full', 100, 0, [30, 30, 30, 30, 30]],
  ['nothing is left', 18, 0, [18, 18, 18, 18, 18]],
  ['it does, after failures that take more and more time', 18, 2, [10, 10, 10, 18, 18]],
])('a list loads on until %s', (_, all, failures, expected) => {
  expect(watch(all, failures)).toEqual(expected)
})
