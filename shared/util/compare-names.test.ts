/*
 * Checks sortNames on a list that a plain sort gets right and one that it doesn't.
 */
import {sortNames} from './compare-names'

test.each([
  ['one case', 'photo-10 alice photo-9 zoe', 'alice photo-10 photo-9 zoe'],
  ['capitals, marks and digits', 'b Zoe élan a_b a1 Alice zebra', 'a_b a1 Alice b élan zebra Zoe'],
])('%s: names stand from A to Z', (_, names, sorted) => {
  expect(sortNames(names.split(' ')).join(' ')).toBe(sorted)
})
