/*
 * Checks how a message is shortened to a label, and how the rows change from tick to tick.
 */
import {type DigestRow, labelOf, tick} from './digest'

// The target keeps its last two pieces between dots, so the first label begins with the 0 of
// '1.0'.
test.each([
  ['GET https://api.zarnith.app/_/api/1.0/user/lookup.json 200', '<w:0/user/lookup.json'],
  ['GET /lookup', '<w:/lookup'],
  ['POST /sig/multi.json', '>w:/sig/multi.json'],
  ['CallCompressed chat.1.remote.getInbox', 'cc:remote.getInbox'],
  ['Call chat.1.remote.getInbox 12ms', 'c:remote.getInbox'],
  ['FullCachingSource: avatars', 'fcs:avatars'],
  ['FullCachingSource avatars', 'FullCachingSource avatars'],
  ['Call', 'Call'],
  ['localizeConversation finished', 'localizeConversation finished'],
])('%s', (message, label) => {
  expect(labelOf(message)).toBe(label)
})

const texts = (rows: ReadonlyArray<DigestRow>) => rows.map(({count, label}) => label && `${count} ${label}`)
const several = (label: string, count: number) => Array<string>(count).fill(label)

test('the most frequent operations stay, and go blank one by one when nothing happens', () => {
  // Both f and e count 1; the sort is stable, so f, seen first, takes the fifth place and e is
  // dropped.
  let rows = tick([], ['f', ...several('a', 4), ...several('c', 3), ...several('b', 3), 'd', 'd', 'e'])
  expect(texts(rows)).toEqual(['4 a', '3 b', '3 c', '2 d', '1 f'])
  rows = tick(rows, [])
  expect(texts(rows)).toEqual(['', '4 a', '3 b', '3 c', '2 d'])
  // Updated rows come first in the cut, so z enters with a count of 1 and the blank row falls out.
  rows = tick(rows, ['b', 'z'])
  expect(texts(rows)).toEqual(['4 a', '4 b', '3 c', '2 d', '1 z'])
  expect(rows.filter(({updated}) => updated).map(({label}) => label)).toEqual(['b', 'z'])
  for (let idle = 0; idle < 5; idle++) rows = tick(rows, [])
  expect(texts(rows)).toEqual(['', '', '', '', ''])
})
