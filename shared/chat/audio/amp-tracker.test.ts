/*
 * Checks how AmpTracker turns levels into bars, with numbers worked out from one level per 100 ms.
 */
import {AmpTracker} from './amp-tracker'

const fold = (amps: ReadonlyArray<number>, duration: number) => {
  const tracker = new AmpTracker()
  for (const amp of amps) tracker.addAmp(amp)
  return tracker.getBucketedAmps(duration)
}
const rising = (length: number) => Array.from({length}, (_, index) => index)

// In the half minute, 60 bars cover 500 ms each, so the first is the mean of 0 to 4, which is 2.
test.each([
  ['nothing heard', [], 1000, []],
  ['no time', [1], 0, []],
  ['a second', rising(10), 1000, rising(10).flatMap(amp => [amp, amp])],
  ['half a minute', rising(300), 30_000, rising(60).map(bar => bar * 5 + 2)],
  ['a bar wider than all', [1, 2, 6], 60_000, [3]],
])('the waveform of %s', (_what, amps, duration, bars) => {
  expect(fold(amps, duration)).toEqual(bars)
})

test('a bar weighs each level by the time that they share', () => {
  const bars = fold([0, 1, 0, 0, 1], 8250)
  // 40 bars of 206.25 ms.
  expect(bars[0]).toBeCloseTo(100 / 206.25)
  // This bar ends at 412.5 ms, and the fifth level begins at 400.
  expect(bars[1]).toBeCloseTo(12.5 / 206.25)
})
