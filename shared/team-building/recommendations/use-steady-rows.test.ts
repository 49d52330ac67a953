import {act, renderHook} from '@testing-library/react-native'
import {useSteadyRows} from './use-steady-rows'

test('a phone that scrolls no farther than its old end goes on once the list has become lower', () => {
  jest.useFakeTimers()
  let height = 600
  const scrollToOffset = jest.fn()
  const list = {current: {getWindowSize: () => ({height, width: 400}), scrollToOffset}}
  const {rerender, result} = renderHook((picks: number) => useSteadyRows(list, picks), {initialProps: 0})
  const commit = () => act(() => result.current.listeners.onCommitLayoutEffect())
  commit()
  height = 510
  rerender(1)
  commit()
  jest.runAllTimers()
  const move = [{animated: false, offset: 90}]
  expect(scrollToOffset.mock.calls).toEqual([move, move])
  jest.useRealTimers()
})
