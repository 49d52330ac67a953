/*
 * Checks what the time formatters write on a fixed Wednesday afternoon. The fake clock matters
 * because the formatters that depend on today read it from `Date.now()` when none is passed, as
 * here. Tables cover the edges between today, the last week, the last month and older times. The
 * last two tests deal with state that the module keeps: the texts remembered for chat, and the
 * clock style picked while it loads.
 */
import {
  formatTimeForAssertionPopup,
  formatTimeForChat,
  formatTimeForConversationList,
  formatTimeForDeviceTimeline,
  formatTimeForFS,
  formatTimeForMessages,
  formatTimeForPeopleItem,
  formatTimeForPopup,
  formatTimeForRevoked,
  formatTimeForTeamMember,
  formatTimeRelativeToNow,
} from './format-time'

/**
 * Months count from 1 here, and a time left out means 15:05.
 */
const at = (...[year, month, day, hours = 15, minutes = 5]: number[]) =>
  new Date(year ?? 0, (month ?? 0) - 1, day, hours, minutes).getTime()

// A Wednesday, after a leap day.
const now = at(2024, 3, 13)

beforeEach(() => {
  jest.useFakeTimers({now})
})
afterEach(() => {
  jest.useRealTimers()
})

// The last week begins just after midnight seven days back: on 6 March, 00:01 still gives the
// weekday and 00:00 the date. Likewise 13 February at 15:05 lies after midnight one month back and
// goes without a year, while the 12th needs one.
test.each([
  [formatTimeForChat, at(2024, 3, 13), '3:05 PM'],
  [formatTimeForChat, at(2024, 3, 12), '3:05 PM - Yesterday'],
  [formatTimeForChat, at(2024, 3, 6, 0, 1), '12:01 AM - Wed'],
  [formatTimeForChat, at(2024, 3, 6, 0, 0), '12:00 AM - 6 Mar'],
  [formatTimeForChat, at(2024, 2, 13), '3:05 PM - 13 Feb'],
  [formatTimeForChat, at(2024, 2, 12), '3:05 PM - 12 Feb 24'],
  [formatTimeForConversationList, at(2024, 3, 13, 0, 0), '12:00 AM'],
  [formatTimeForConversationList, at(2024, 3, 12), 'Tue'],
  [formatTimeForConversationList, at(2024, 1, 5), 'Jan 5'],
  [formatTimeForConversationList, at(2023, 12, 5), '5 Dec 23'],
  [formatTimeForMessages, at(2024, 3, 13), 'Today 3:05 PM'],
  [formatTimeForMessages, at(2024, 3, 12), 'Yesterday 3:05 PM'],
  [formatTimeForMessages, at(2024, 3, 7), 'Thu 3:05 PM'],
  [formatTimeForMessages, at(2024, 2, 3), 'Feb 03 3:05 PM'],
  [formatTimeForMessages, at(2023, 3, 13), 'Mar 13 2023 3:05 PM'],
  [formatTimeForPopup, now, 'Wed Mar 13 3:05:00 PM'],
  [formatTimeForRevoked, now, 'Wed Mar 13'],
  [formatTimeForAssertionPopup, now, 'Wed Mar 13, 2024'],
  [formatTimeForDeviceTimeline, now, 'Mar 13, 2024'],
  [formatTimeForTeamMember, now, 'Mar 2024'],
  [formatTimeForPeopleItem, now - 1000, 'now'],
  [formatTimeForPeopleItem, now - 2000, '2s'],
  [formatTimeForPeopleItem, now - 59 * 60_000, '59m'],
  [formatTimeForPeopleItem, now - 365 * 86_400_000, '1y'],
  [formatTimeRelativeToNow, now - 3 * 86_400_000, '3 days ago'],
])('%p of %d is %j', (format, time, text) => {
  expect(format(time).replaceAll('\u00a0', ' ')).toBe(text)
})

// File times count calendar days instead: 7 March is six days back and gets its weekday, 6 March
// is seven back and gets the date at any hour. Only the three near days have a lowercase form.
test.each([
  [at(2024, 3, 13), 'Today at 3:05 PM', 'today at 3:05 PM'],
  [at(2024, 3, 12), 'Yesterday at 3:05 PM', 'yesterday at 3:05 PM'],
  [at(2024, 3, 14), 'Tomorrow at 3:05 PM', 'tomorrow at 3:05 PM'],
  [at(2024, 3, 7), 'Thu at 3:05 PM', 'Thu at 3:05 PM'],
  [at(2024, 3, 6), 'Wed Mar 6 at 3:05 PM', 'Wed Mar 6 at 3:05 PM'],
  [at(2024, 3, 18), 'Mon Mar 18 at 3:05 PM', 'Mon Mar 18 at 3:05 PM'],
  [at(2023, 3, 13), 'Mon Mar 13 2023 at 3:05 PM', 'Mon Mar 13 2023 at 3:05 PM'],
])('a file time of %d is %j', (time, text, lowercase) => {
  expect([false, true].map(lower => formatTimeForFS(time, lower))).toEqual([text, lowercase])
})

test('a chat time moves on at midnight and never breaks across lines', () => {
  expect(formatTimeForChat(now)).toBe('3:05\u00a0PM')
  // The same time was remembered a moment ago as plain "3:05 PM". The new day has to empty that
  // store, or the old text would come back without "Yesterday".
  jest.setSystemTime(at(2024, 3, 14, 0, 1))
  expect(formatTimeForChat(now)).toBe('3:05\u00a0PM\u00a0-\u00a0Yesterday')
})

test('a phone with a 24-hour clock shows one, but not for files', () => {
  jest.isolateModules(() => {
    // The clock style is a constant of the module, so the mock must be in place before a separate
    // copy is loaded. File times use the `p` format of date-fns, which follows the locale and not
    // this setting.
    jest.doMock('@/engine/native-module', () => ({uses24HourClock: true}))
    const clock24: typeof import('./format-time') = require('./format-time')
    expect([
      clock24.formatTimeForMessages(now),
      clock24.formatTimeForPopup(now),
      clock24.formatTimeForFS(now, false),
    ]).toEqual(['Today 15:05', 'Wed Mar 13 15:05:00', 'Today at 3:05 PM'])
  })
})
