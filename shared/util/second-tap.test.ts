/*
 * Feeds made-up taps to `isLeftOver` and checks which count as the rest of a double tap. Each call
 * also stores its tap as the last one, so a case taps `first`, notes what has changed, then taps
 * again. This state lives in the module and outlasts a test.
 */
import {
  forgetLastTap,
  getLastTap,
  isLeftOver,
  noteArrow,
  noteChange,
  noteNewMeaning,
  noteNewPage,
} from './second-tap'

const first = {at: 1000, target: 'Skip', x: 200, y: 700}
const second = {at: 1180, target: 'the next Skip', x: 206, y: 697}
const around = {bottom: 720, right: 230}
const slow = {...second, at: 1690}

beforeEach(() => {
  // Too far from the other taps to be left over, so it resets `unreadUntil` and the arrow.
  isLeftOver({at: 0, target: 'elsewhere', x: 0, y: 0})
})

test.each([
  ['the rest of a double tap', second, undefined, true],
  ['a second tap on the same tab', {...second, target: 'Skip'}, undefined, false],
  ['one more step back', second, around, false],
  ['a second tap beside the next arrow', second, {...around, right: second.x}, true],
  ['a second tap below the next arrow', second, {...around, bottom: second.y}, true],
  ['a tap on the neighbour', {...second, x: 170}, undefined, false],
  ['a tap after a look at what has come', {...second, at: 1600}, undefined, false],
])('%s', (_, tap, arrow, expected) => {
  isLeftOver(first)
  // Must follow the first tap, since `isLeftOver` drops the arrow.
  if (arrow) noteArrow(arrow)
  expect(isLeftOver(tap)).toBe(expected)
})

test('a slow second tap is left over only where a page has just come', () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(first.at + 50)
  isLeftOver(first)
  noteNewPage()
  now.mockReturnValue(slow.at)
  // The page came at 1050 and counts as unread until 1800, so 1690 is too early, though 690 ms
  // after the first tap.
  expect(isLeftOver(slow)).toBe(true)
  now.mockReturnValue(slow.at + 500)
  expect(isLeftOver({...slow, at: slow.at + 500})).toBe(false)
  now.mockRestore()
})

test('a button that goes with the last page doesn’t shorten the time to read the next one', () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(first.at)
  isLeftOver(first)
  noteNewPage()
  // Alone this would last until 1400; the later end, 1750, stays, and covers the tap at 1700.
  noteChange(getLastTap())
  now.mockReturnValue(first.at + 700)
  expect(isLeftOver({...first, at: first.at + 700, target: 'something else'})).toBe(true)
  now.mockRestore()
})

test('what is chosen after a hold is no second tap on the last choice', () => {
  isLeftOver(first)
  forgetLastTap()
  noteNewPage()
  expect(isLeftOver(second)).toBe(false)
})

test('a third tap is left over as the second was', () => {
  isLeftOver(first)
  expect(isLeftOver(second)).toBe(true)
  // The stored target is still 'Skip'. Had the second tap's replaced it, this one would match and
  // pass.
  expect(isLeftOver({...second, at: second.at + 200})).toBe(true)
  expect(isLeftOver({...second, at: second.at + 700})).toBe(false)
})

test('a button that has come to mean something else is another one', () => {
  isLeftOver(first)
  noteNewMeaning(getLastTap())
  expect(isLeftOver({...first, at: slow.at})).toBe(true)
})
