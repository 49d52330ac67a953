import {screen} from '@testing-library/react-native'
import {type MessageText, makeMessageText} from '@/constants/chat'
import {UnfurlType} from '@/constants/protocol/chat1'
import type {TeamRoleType} from '@/constants/teams/roles'
import {conversationIDKey, drawWith, lines} from '../testing'
import {MessagePopup} from '.'

const open = (fields: Partial<MessageText>, role?: TeamRoleType) => {
  const message = makeMessageText({author: 'bob', conversationIDKey, id: 1, ordinal: 1, ...fields})
  drawWith(message, <MessagePopup message={message} onHidden={() => {}} />, {role})
}

const preview = {siteName: '', title: 'Here', url: 'm'}
const place = {
  ...preview,
  mapInfo: {coord: {accuracy: 5, lat: 1, lon: 2}, isLiveLocationDone: false, time: 1},
}
const withPreview = (generic: typeof preview) => {
  const unfurl = {generic, unfurlType: UnfurlType.generic}
  return {unfurls: new Map([['m', {isCollapsed: false, unfurl, unfurlMessageID: 6, url: 'm'}]])}
}

const byRights = [
  'Edit',
  'Forward',
  'Reply privately',
  'Delete',
  'Pin message',
  'Explode now',
  'Kick user',
  'Report user',
  'Block user',
]

test.each<[string, Partial<MessageText>, TeamRoleType | undefined, string[]]>([
  ['her own', {author: 'alice'}, undefined, ['Edit', 'Delete', 'Pin message']],
  ["a friend's", {}, undefined, ['Pin message', 'Block user']],
  ["a member's, to a reader", {}, 'reader', ['Reply privately', 'Report user']],
  [
    "a member's, to an admin",
    {},
    'admin',
    ['Reply privately', 'Delete', 'Pin message', 'Kick user', 'Report user'],
  ],
  ["a friend's link in a", withPreview(preview), undefined, ['Forward', 'Pin message', 'Block user']],
  ["a friend's location in a", withPreview(place), undefined, ['Pin message', 'Block user']],
  ["a friend's exploding", {exploding: true}, undefined, ['Pin message', 'Explode now', 'Block user']],
  ["a member's exploding, to a reader", {exploding: true}, 'reader', ['Reply privately', 'Report user']],
])('the menu of %s text', (_, fields, role, expected) => {
  open(fields, role)
  expect(lines().filter(line => byRights.includes(line))).toEqual(expected)
})

test('the text of a location, which would share that of the user, is not to be copied', () => {
  open(withPreview(place))
  expect(screen.queryByText('Copy text')).toBeNull()
})

test('what the service does not know of yet can be copied and deleted, and nothing else', () => {
  open({author: 'alice', exploding: true, id: 0, isSending: true, submitState: 'pending'})
  expect(lines()).toContain('EXPLODING MESSAGE')
  const {length} = screen.getAllByRole('menuitem')
  expect(lines().slice(-length)).toEqual(['Copy text', 'Delete', 'Close'])
})

test('what needs the number of a message is off until it has one', () => {
  open({author: 'alice', id: 0, submitState: 'pending'})
  for (const name of [/^Copy a link/, /^Reply/, /^Pin message/, /^Mark as unread/])
    expect(screen.getByText(name)).toBeDisabled()
  expect(screen.getByLabelText('React with :+1:')).toBeDisabled()
  expect(screen.getByText('Delete')).toBeEnabled()
})
