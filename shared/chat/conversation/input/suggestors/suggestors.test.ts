/*
 * Checks the two steps between typing and rows: finding the word before the cursor, and ordering
 * what an "@" may mean. Both are plain functions, so no store or rendering is needed.
 */
import {filterAndJoin} from './filter-users'
import {getWordAtCursor} from './word'

// The bar stands for the cursor, and undefined means that nothing is suggested.
test.each([
  ['See #gen|', ['channels', '#', 'gen']],
  ['See #gen |', undefined],
  ['x@y|', undefined],
  ['Here\n+5.5XLM@al|', ['users', '+5.5XLM@', 'al']],
  ['@al|ice', ['users', '@', 'al']],
  ['+:sm|', ['emoji', '+:', 'sm']],
  ['!remind m|', ['commands', '!', 'remind m']],
  ['/msg @al|', ['users', '@', 'al']],
  ['hello /fl|', undefined],
])('the word at the cursor in %j', (marked, expected) => {
  const start = marked.indexOf('|')
  const word = getWordAtCursor({selection: {end: start, start}, text: marked.replace('|', '')})
  expect(word && [word.kind, word.marker, word.filter]).toEqual(expected)
})

/**
 * With "regen" before "general", the row "ops#gen" shows a match at the start moving ahead, while
 * "ops#" keeps this order.
 */
const candidates = {
  channels: ['regen', 'general', 'alerts'].map(channelname => ({channelname, teamname: 'ops'})),
  teams: ['alps', 'ops'].map(teamname => ({channelname: '', teamname})),
  users: [
    {fullName: 'Sal Brown', username: 'brown'},
    {fullName: 'Al Smith', username: 'smith'},
    {fullName: '', username: 'alice'},
    {fullName: '', username: 'bob'},
  ],
}

test.each([
  ['', ['brown', 'smith', 'alice', 'bob', 'alps', 'ops']],
  ['AL', ['alice', 'smith', 'brown', 'alps']],
  ['op', ['ops', 'regen', 'general', 'alerts']],
  ['ops#', ['regen', 'general', 'alerts']],
  ['ops#gen', ['general', 'regen']],
  ['alps#', []],
])('"@%s" suggests %j', (filter, expected) => {
  const names = filterAndJoin(candidates, filter).map(item =>
    'username' in item ? item.username : item.channelname || item.teamname
  )
  expect(names).toEqual(expected)
})
