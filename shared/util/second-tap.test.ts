import {isLeftOver, noteAppearance} from './second-tap'

const first = {at: 1000, x: 200, y: 700}

test.each([
  ['the rest of a double tap', {at: 1180, x: 206, y: 697}, true, true],
  ['a double tap that changes nothing', {at: 1180, x: 206, y: 697}, false, false],
  ['a tap beside the first one', {at: 1180, x: 90, y: 700}, true, false],
  ['a tap after a look at what has come', {at: 1600, x: 200, y: 700}, true, false],
])('%s', (_, second, hasAppeared, expected) => {
  isLeftOver(first)
  if (hasAppeared) noteAppearance()
  expect(isLeftOver(second)).toBe(expected)
  expect(isLeftOver({...second, at: second.at + 100})).toBe(false)
})
