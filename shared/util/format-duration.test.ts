/*
 * Holds the duration formatters to their texts, mostly at the edges where the unit or the rounding
 * changes: a table covers those that take one duration, and two more tests those that need the
 * clock or two times.
 */
import {
  formatAudioRecordDuration,
  formatDuration,
  formatDurationForAutoreset,
  formatDurationForLocation,
  formatDurationFromNowTo,
  formatDurationLong,
  formatDurationShort,
  msToDHMS,
} from './format-duration'

const second = 1000
const minute = 60 * second
const hour = 60 * minute
const day = 24 * hour

afterEach(() => {
  jest.useRealTimers()
})

// The short form takes a larger unit only above its limit, so a whole minute is still "60s". For
// autoreset, 1 ms comes off before rounding up: 7 days and 1 ms would still read "7 days", 2 ms
// make it 8.
test.each([
  [formatDurationShort, -5, '0s'],
  [formatDurationShort, 59_999, '59s'],
  [formatDurationShort, minute, '60s'],
  [formatDurationShort, 1.5 * minute, '2m'],
  [formatDurationShort, hour, '60m'],
  [formatDurationShort, 1.5 * hour, '2h'],
  [formatDurationShort, day, '24h'],
  [formatDurationShort, 7 * day, '7d'],
  [msToDHMS, -5, '0d 0h 0m 0s'],
  [msToDHMS, day + hour + minute + second, '1d 1h 1m 1s'],
  [formatDuration, 0, ''],
  [formatDuration, -second, ''],
  [formatDuration, 30 * second, '30 s'],
  [formatDuration, 90 * second, '1 min'],
  [formatDuration, hour + minute, '1 hr'],
  [formatDuration, 25 * hour, '25 hr'],
  [formatAudioRecordDuration, 65 * second, '01:05'],
  [formatDurationForAutoreset, 0, ''],
  [formatDurationForAutoreset, -1, 'no time'],
  [formatDurationForAutoreset, 7 * day, '7 days'],
  [formatDurationForAutoreset, 7 * day + 2, '8 days'],
  [formatDurationForLocation, 0, ''],
  [formatDurationForLocation, 8 * hour, '8h'],
])('%p of %d is %j', (format, duration, text) => {
  expect(format(duration)).toBe(text)
})

test('the time left until a moment', () => {
  jest.useFakeTimers({now: day})
  expect([0, 2 * day, hour].map(formatDurationFromNowTo)).toEqual(['', '24 hr', ''])
})

test('a long distance reads in words', () => {
  // 364 days are 12.13 months of 30 days; date-fns rounds that to 12, which it writes as a year.
  expect(formatDurationLong(0, 364 * day)).toBe('1 year')
  expect(formatDurationLong(hour, 2 * hour)).toBe('1 hour')
})
