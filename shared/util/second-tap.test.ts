import {isLeftOver, noteAppearance} from './second-tap'

const first = {at: 1000, target: 'Skip', x: 200, y: 700}
const second = {at: 1180, target: 'the next Skip', x: 206, y: 697}
const around = {bottom: 720, right: 230}

test.each([
  ['the rest of a double tap', second, [noteAppearance], true],
  ['a double tap that changes nothing', second, [], false],
  ['a second tap on the same tab', {...second, target: 'Skip'}, [noteAppearance], false],
  ['one more step back', second, [() => noteAppearance(around)], false],
  ['a second tap beside the next arrow', second, [() => noteAppearance({...around, right: second.x})], true],
  ['a second tap below the next arrow', second, [() => noteAppearance({...around, bottom: second.y})], true],
  ['a second tap where a sheet has gone, too', second, [noteAppearance, () => noteAppearance(around)], true],
  ['a tap beside the first one', {...second, x: 90}, [noteAppearance], false],
  ['a tap after a look at what has come', {...second, at: 1600}, [noteAppearance], false],
])('%s', (_, tap, meanwhile, expected) => {
  isLeftOver(first)
  for (const happen of meanwhile) happen()
  expect(isLeftOver(tap)).toBe(expected)
  expect(isLeftOver({...tap, at: tap.at + 100, target: 'more'})).toBe(false)
})
