/*
 * Checks the word helpers at their edges: empty input, capitals, a missing count, umlauts and
 * filters with special characters.
 */
import {indefiniteArticle, makeInsertMatcher, matches, pluralize} from './words'

test.each([
  ['', ''],
  ['Admin', 'an'],
  ['owner', 'an'],
  ['writer', 'a'],
  ['8-ball', 'a'],
])('the article of "%s"', (word, article) => {
  expect(indefiniteArticle(word)).toBe(article)
})

test.each([
  ['device', 0, 'devices'],
  ['device', 1, 'device'],
  ['device', undefined, 'devices'],
  ['news', 2, 'news'],
])('%s, %p of them', (word, count, expected) => {
  expect(pluralize(word, count)).toBe(expected)
})

test('a search finds an umlaut of one character and of two', () => {
  // The first holds ü as one character, the second as u with a combining mark; each is searched
  // for in the other's spelling.
  const [one, two] = ['M\u00fcll', 'Mu\u0308ll']
  expect([matches('m\u00fcl', two), matches('mu\u0308l', one)]).toEqual([true, true])
})

// 'c++' shrinks to 'c', and '[*]' to an empty pattern, which matches every text.
test.each([
  ['g l', 'General', true],
  ['lg', 'General', false],
  ['c++', 'abc', true],
  ['[*]', 'anything', true],
])('the filter "%s" on %s', (filter, text, found) => {
  expect(makeInsertMatcher(filter).test(text)).toBe(found)
})
