import {act, renderHook} from '@testing-library/react-native'
import {ScrollView} from 'react-native'
import {usePosition} from './use-position'

const aList = {
  getAbsoluteLastScrollOffset: () => 0,
  getFirstVisibleIndex: () => 4,
  getNativeScrollRef: () => null,
  scrollToEnd: async () => {},
  scrollToIndex: async () => {},
}

afterEach(() => {
  jest.useRealTimers()
})

test('a phone that draws a new message only after the list has gone to its end is sent there once more', () => {
  jest.useFakeTimers()
  const scroller = new ScrollView({})
  const toEnd = jest.spyOn(scroller, 'scrollToEnd').mockImplementation()
  const list = {...aList, getNativeScrollRef: () => scroller}
  const older = {hasMore: false, held: 1, isLoading: false, load: jest.fn()}
  const {listeners} = renderHook(() => usePosition({current: list}, older)).result.current
  const timesAfter = (...heights: ReadonlyArray<number>) => {
    toEnd.mockClear()
    for (const height of heights) listeners.onContentSizeChange(400, height)
    const atOnce = toEnd.mock.calls.length
    jest.runAllTimers()
    return [atOnce, toEnd.mock.calls.length]
  }
  expect(timesAfter(900, 940)).toEqual([2, 3])
  listeners.onScrollBeginDrag()
  expect(timesAfter(980)).toEqual([1, 1])
  listeners.onScrollEndDrag()
  expect(timesAfter(1020)).toEqual([1, 2])
})

test('a thread that is still being laid out loads no older messages for it', async () => {
  jest.useFakeTimers()
  let first = -1
  const load = jest.fn()
  const older = {hasMore: true, held: 1, isLoading: false, load}
  const list = {...aList, getFirstVisibleIndex: () => first}
  const {result} = renderHook(() => usePosition({current: list}, older))
  result.current.listeners.onContentSizeChange(400, 800)
  jest.runAllTimers()
  expect(load).not.toHaveBeenCalled()
  first = 0
  void result.current.jumpTo()
  await jest.runAllTimersAsync()
  expect(load).toHaveBeenCalled()
})

test('the end of one jump does not end the next, which older messages would lead astray', async () => {
  const ends: Array<() => void> = []
  const list = {...aList, scrollToIndex: () => new Promise<void>(resolve => ends.push(resolve))}
  const load = jest.fn()
  const older = {hasMore: true, held: 1, isLoading: false, load}
  const {result} = renderHook(() => usePosition({current: list}, older))
  const jump = () => {
    result.current.willJump()
    void result.current.jumpTo(9)
  }
  const end = () => act(async () => ends.shift()?.())

  jump()
  jump()
  await end()
  result.current.listeners.onStartReached()
  expect(load).not.toHaveBeenCalled()
  await end()
  result.current.listeners.onStartReached()
  expect(load).toHaveBeenCalled()
})
