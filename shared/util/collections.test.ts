/*
 * Checks small helpers for lists and maps: separators between neighbours, equality of maps and a
 * default that stays once it is stored.
 */
import {intersperseFn} from './lists'
import {mapEqual, mapGetEnsureValue} from './maps'

test('separators stand between neighbours', () => {
  // The separator gets the index and value of the element after it, so none stands before "a".
  expect(intersperseFn((index, next) => `${index}${next}`, ['a', 'b', 'c'])).toEqual([
    'a',
    '1b',
    'b',
    '2c',
    'c',
  ])
  expect(intersperseFn(() => '-', [])).toEqual([])
})

/**
 * One object for both maps, since values match by identity and an equal {} does not.
 */
const record = {}
test.each<[string, Array<[string, unknown]>, boolean]>([
  [
    'in another order',
    [
      ['b', 2],
      ['a', record],
    ],
    true,
  ],
  [
    'with an equal record',
    [
      ['a', {}],
      ['b', 2],
    ],
    false,
  ],
  [
    'with another key',
    [
      ['a', record],
      ['c', 2],
    ],
    false,
  ],
  [
    'with more',
    [
      ['a', record],
      ['b', 2],
      ['c', 3],
    ],
    false,
  ],
])('a map compared with one %s', (_how, other, equal) => {
  expect(
    mapEqual(
      new Map<string, unknown>([
        ['a', record],
        ['b', 2],
      ]),
      new Map(other)
    )
  ).toBe(equal)
})

test('a map keeps the first value put under a key', () => {
  const map = new Map([['a', 1]])
  expect([mapGetEnsureValue(map, 'd', 4), mapGetEnsureValue(map, 'd', 5)]).toEqual([4, 4])
})
