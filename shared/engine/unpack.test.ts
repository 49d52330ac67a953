/*
 * Writes values with the library's encoder and checks that unpack gives them back, above all at
 * the sizes where the format changes its head byte. Then come single cases: the lists that are
 * kept whole between reads, input that is cut short, and input that must be refused. The kept
 * names and long lists belong to the module, so they outlive each test.
 */
import {encode} from '@msgpack/msgpack'
import {forgetLongLists, unpack} from './unpack'

/**
 * Lengths on both sides of a change: a list's head holds its length up to 15, a text's up to 31,
 * and wider lengths follow at 256 and 65,536. Between 40 and 41 the text reader goes over to
 * TextDecoder.
 */
const edges = [0, 1, 15, 16, 31, 32, 40, 41, 255, 256, 65_535, 65_536]
const powers = [5, 7, 8, 15, 16, 31, 32, 52].map(power => 2 ** power)
const fields = (count: number) => Object.fromEntries(Array.from({length: count}, (_, at) => [`k${at}`, at]))

// "abc" and "axc" agree in length, first and last byte, so they fall into one slot of the kept
// names and must be told apart letter by letter.
test.each<[string, unknown]>([
  ['constants', [null, true, false]],
  ['whole numbers', [0, ...powers.flatMap(edge => [edge - 1, edge, -edge, -edge - 1])]],
  ['fractions', [0.1, -1e300]],
  ['texts', edges.map(length => 'x'.repeat(length))],
  ['other letters', ['Zoë', 'a😀', '\ufeffmarked', '語'.repeat(300)]],
  ['bytes', edges.map(length => new Uint8Array(length).fill(200))],
  ['lists', edges.map(length => new Array(length).fill(1))],
  ['records', edges.map(fields)],
  [
    'names that look alike',
    [
      {abc: 1, axc: 2, é: 3},
      {'': 4, axc: 5, abc: 6, ['n'.repeat(32)]: 7, Ã: 8},
    ],
  ],
])('%s come back as they were written', (_, value) => {
  expect(unpack(encode(value))).toEqual(value)
})

test('short fractions, numbered fields and a piece of a larger buffer are read', () => {
  expect(unpack(encode(1.5, {forceFloat32: true}))).toBe(1.5)
  // The 9 at either end lies outside the piece, so a view that ignored the offset would read it.
  // Inside, 0x81 opens a record of one field, 7 is its name, and 0xcd 1 0 makes 256.
  expect(unpack(Uint8Array.of(9, 0x81, 7, 0xcd, 1, 0, 9).subarray(1, -1))).toEqual({7: 256})
})

test('a long list that comes again as it was is the very same, until it is forgotten', () => {
  const people = (last: string) => [
    ...new Array(300).fill({role: 2, username: 'bob'}),
    {role: 1, username: last},
  ]
  const read = (last: string) => unpack(encode({after: 7, people: people(last)}))
  const first = read('ann')
  const listOf = (value: unknown) => Object(value).people
  expect(listOf(read('ann'))).toBe(listOf(first))
  expect(read('ann')).toEqual({after: 7, people: people('ann')})
  expect(read('eve')).toEqual({after: 7, people: people('eve')})
  expect(listOf(read('ann'))).toBe(listOf(first))
  // The kept list is one byte longer than what is left here, so it can't match. The list is read
  // anew and runs out.
  expect(() => unpack(encode({people: people('ann')}).subarray(0, -1))).toThrow(RangeError)
  const last = read('ann')
  forgetLongLists()
  expect(listOf(read('ann'))).not.toBe(listOf(last))
})

test('a value that is cut short anywhere is refused', () => {
  const whole = encode({bytes: Uint8Array.of(1, 2), list: [300, 0.5, 'text'], long: 'é'.repeat(30)})
  for (let length = 0; length < whole.length; length++)
    expect(() => unpack(whole.subarray(0, length))).toThrow(RangeError)
})

// The errors differ in kind, so any will do. The promised four billion items cost nothing: the
// list grows item by item, and the first one is already missing.
test.each([
  ['more after the value', Uint8Array.of(1, 2)],
  ['an extension', encode(new Date(0))],
  ['a list as a name', Uint8Array.of(0x81, 0x90, 1)],
  ['a field that would become the prototype', encode(JSON.parse('{"__proto__": {"isAdmin": true}}'))],
  ['four billion items promised', Uint8Array.of(0xdd, 0xff, 0xff, 0xff, 0xff)],
])('%s is refused', (_, bytes) => {
  expect(() => unpack(bytes)).toThrow()
})
