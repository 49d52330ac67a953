import {act, renderHook} from '@testing-library/react-native'
import {formatDurationShort} from '@/util/format-duration'
import {useTimeLeft} from './use-time-left'

beforeEach(() => jest.useFakeTimers())

test('a countdown is never a second behind, and rests between its changes', () => {
  const end = Date.now() + 200_000
  let drawn = 0
  const {result, unmount} = renderHook(() => {
    drawn++
    return formatDurationShort(useTimeLeft(end))
  })
  const seen = new Map<number, string>()
  for (let left = 199; left >= 0; left--) {
    act(() => jest.advanceTimersByTime(1000))
    seen.set(left, result.current)
    if (left === 61) expect(drawn).toBeLessThan(8)
  }
  expect([151, 149, 91, 89, 61, 59, 1, 0].map(left => seen.get(left)).join()).toBe('3m,2m,2m,1m,1m,59s,1s,0s')
  unmount()
})

test('a countdown names every second once, also when the ticks come a little late or early', () => {
  const clock = Date.now
  let delay = 0
  jest.spyOn(Date, 'now').mockImplementation(() => clock() + delay)
  const ends = [9995, 10_000, 10_005].map(length => Date.now() + length)
  const {result, unmount} = renderHook(() => ends.map(end => formatDurationShort(useTimeLeft(end))).join())
  const seen = Array.from({length: 4}, (_, tick) => {
    delay = tick % 2 ? -8 : 8
    act(() => jest.advanceTimersByTime(1000))
    return result.current
  })
  expect(seen).toEqual(['8s,9s,9s', '7s,8s,8s', '6s,7s,7s', '5s,6s,6s'])
  unmount()
})
