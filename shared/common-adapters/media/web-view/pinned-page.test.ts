import {decide} from './pinned-page'

const url = 'http://localhost:3000/notes.txt'

test.each([
  [url, true, 'load'],
  [url, false, 'load'],
  ['https://example.org/', false, 'open'],
  ['mailto:a@example.org', false, 'open'],
  ['https://example.org/', true, 'refuse'],
  ['intent://scan/#Intent;end', false, 'refuse'],
  ['tel:+123', false, 'refuse'],
  ['javascript:alert(1)', false, 'refuse'],
])('%s while the page loads (%j): %s', (wish, isLoading, decision) => {
  expect(decide(wish, {isLoading, isPinned: true, url})).toBe(decision)
})

test.each([
  [`${url}/`, true, 'load'],
  ['https://example.org/', false, 'load'],
  ['mailto:a@example.org', false, 'open'],
  ['intent://scan/#Intent;end', false, 'refuse'],
])('%s in a page that is not pinned and loads (%j): %s', (wish, isLoading, decision) => {
  expect(decide(wish, {isLoading, isPinned: false, url})).toBe(decision)
})
