import {isLeftOver, noteArrow} from './second-tap'

const first = {at: 1000, target: 'Skip', x: 200, y: 700}
const second = {at: 1180, target: 'the next Skip', x: 206, y: 697}
const around = {bottom: 720, right: 230}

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
  if (arrow) noteArrow(arrow)
  expect(isLeftOver(tap)).toBe(expected)
})
