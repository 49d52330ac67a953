import {isLeftOver, noteAppearance} from './second-tap'

const appear = () => noteAppearance()
const first = {at: 1000, target: 'Skip', x: 200, y: 700}
const second = {at: 1180, target: 'the next Skip', x: 206, y: 697}

test.each([
  ['the rest of a double tap', second, [appear], true],
  ['a double tap that changes nothing', second, [], false],
  ['a second tap on the same tab', {...second, target: 'Skip'}, [appear], false],
  ['a second tap above all that is new', second, [() => noteAppearance(second.y + 1)], false],
  ['a second tap on what is new below the rest', second, [() => noteAppearance(second.y - 1)], true],
  ['a second tap after something new everywhere', second, [appear, () => noteAppearance(800)], true],
  ['a tap beside the first one', {...second, x: 90}, [appear], false],
  ['a tap after a look at what has come', {...second, at: 1600}, [appear], false],
])('%s', (_, tap, meanwhile, expected) => {
  isLeftOver(first)
  for (const happen of meanwhile) happen()
  expect(isLeftOver(tap)).toBe(expected)
  expect(isLeftOver({...tap, at: tap.at + 100, target: 'more'})).toBe(false)
})
