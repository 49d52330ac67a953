import {isPlayable} from './playable'

test.each([
  ['http://localhost:3000/video?a=b&c=%20', 'always'],
  ['https://127.0.0.1/video', 'always'],
  ['http://localhost/a b', 'never'],
  ['http://localhost/video#part', 'never'],
  ['https://example.org/localhost', 'never'],
  ['http://localhost.example.org/video', 'never'],
  ['http://localhost:80@example.org/video', 'never'],
  ['//example.org/video', 'never'],
  ['file://example.org/video', 'never'],
  ['javascript:alert(1)', 'never'],
  ['', 'never'],
  ['file:///cache/Mein Urlaub.mp4', 'as a file'],
  ['/cache/Mein Urlaub.mp4', 'as a file'],
])('%s is played %s', (url, when) => {
  expect(isPlayable(url, false)).toBe(when === 'always')
  expect(isPlayable(url, true)).toBe(when !== 'never')
})
