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
