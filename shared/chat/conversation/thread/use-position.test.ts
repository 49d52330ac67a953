import {act, renderHook} from '@testing-library/react-native'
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
