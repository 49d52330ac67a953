/*
 * Checks the list of inbox rows and the numbers derived from it: how many conversations are
 * hidden, how much news they hold, and what is unread below the visible part. The states are built
 * from small layouts by the helpers at the top, and the selectors are called directly, without
 * rendering.
 */
import {stateWith} from '@/constants/chat/testing'
import type {UIInboxBigTeamRow, UIInboxSmallTeamRow} from '@/constants/protocol/calls/chat-records'
import {SnippetDecoration} from '@/constants/protocol/chat1/enums'
import logger from '@/engine/logger'
import {findUnreadBelow, getHidden, getInboxRows, getItemType} from './rows'

const small = (count: number) =>
  Array.from(
    {length: count},
    (_, index): UIInboxSmallTeamRow => ({
      convID: `c${index}`,
      isMuted: false,
      isTeam: false,
      name: 'bob',
      snippetDecoration: SnippetDecoration.none,
      time: 0,
    })
  )

/**
 * One team as the layout lists it: a label with state 1, followed by two channels with state 2.
 */
const team: UIInboxBigTeamRow[] = [
  {label: {id: 'ac', name: 'acme'}, state: 1},
  ...['general', 'random'].map(
    (channelname): UIInboxBigTeamRow => ({
      channel: {channelname, convID: channelname, isMuted: false, teamname: 'acme'},
      state: 2,
    })
  ),
]

/**
 * The total is given apart from the list, since the service may know of more conversations than it
 * sends. The fields of chat2 are spread last and so add to the layout or replace it.
 */
const stateOf = (
  smallTeams: UIInboxSmallTeamRow[],
  totalSmallTeams: number,
  bigTeams: UIInboxBigTeamRow[] = [],
  chat2: NonNullable<Parameters<typeof stateWith>[0]>['chat2'] = {}
) => stateWith({chat2: {inboxLayout: {bigTeams, smallTeams, totalSmallTeams}, ...chat2}})

// Each case gives the rows in order and the number hidden. The divider appears above a team, or
// when the total differs from the conversations sent, as with 3 of 10. Above a team the list is
// cut to 5 unless expanded, so 12 - 5 = 7 are hidden, against 12 - 7 = 5 when expanded.
test.each([
  ['nothing yet', stateWith(), '', 0],
  ['few conversations', stateOf(small(3), 3), '3 small, teamBuilder', 0],
  ['conversations that the service keeps back', stateOf(small(3), 10), '3 small, divider, teamBuilder', 7],
  [
    'conversations above a team',
    stateOf(small(7), 12, team),
    '5 small, divider, bigHeader, 2 big, teamBuilder',
    7,
  ],
  [
    'all of them',
    stateOf(small(7), 12, team, {smallTeamsExpanded: true}),
    '7 small, divider, bigHeader, 2 big, teamBuilder',
    5,
  ],
  [
    'as many as the user wants',
    stateOf(small(10), 10, team, {inboxNumSmallRows: 8}),
    '8 small, divider, bigHeader, 2 big, teamBuilder',
    2,
  ],
  ['a team alone', stateOf([], 0, team), 'divider, bigHeader, 2 big', 0],
])('the inbox lists %s', (_, state, expected, hidden) => {
  const counts = new Map<string, number>()
  // A Map keeps the order of first insertion, so the joined string also shows the order in which
  // the types appear.
  for (const type of getInboxRows(state).map(getItemType)) counts.set(type, (counts.get(type) ?? 0) + 1)
  expect([...counts].map(([type, count]) => (count === 1 ? type : `${count} ${type}`)).join(', ')).toBe(
    expected
  )
  expect(getHidden(state).rows).toBe(hidden)
})

test('a layout that changes nothing here leaves the list as it is', () => {
  const smallTeams = small(7)
  const rows = getInboxRows(stateOf(smallTeams, 7, team))
  // The arrays are copies but hold the same records. toBe asks for the very same list, which is
  // what spares its users a needless update.
  expect(getInboxRows(stateOf([...smallTeams], 7, [...team]))).toBe(rows)
})

test('an entry of no known kind is left out', () => {
  const error = jest.spyOn(logger, 'error').mockImplementation()
  // Parsed JSON has the type any, which lets a state through that the row type would forbid. The
  // total of 0 keeps a divider from being added.
  const state = stateWith({
    chat2: {inboxLayout: JSON.parse('{"bigTeams": [{"state": 3}], "totalSmallTeams": 0}')},
  })
  expect(getInboxRows(state)).toEqual([])
  expect(error).toHaveBeenCalledWith('Unhandled row type 3')
})

test('news in hidden conversations is counted on the button that shows them', () => {
  const badgeMap = new Map([
    ['c0', 1],
    ['c3', 1],
    ['c6', 4],
  ])
  // Of the seven conversations c0 to c4 are shown, with 1 + 1 = 2 badges, which leaves 7 - 2 = 5.
  // That is more than the 4 of c6, as the total also covers conversations the layout doesn't list.
  expect(getHidden(stateOf(small(7), 12, team, {badgeMap, smallTeamBadgeCount: 7}))).toEqual({
    badges: 5,
    rows: 7,
  })
})

// The last visible row itself is left out: below 10 there are 1 + 2 + 4 = 7, below 12 only 2 + 4 =
// 6. The index is that of the lowest channel with news, and -1 if there is none. A lastVisible of
// -1 finds nothing, although there are badges.
test.each([
  [-1, 0, -1],
  [10, 7, 31],
  [12, 6, 31],
  [25, 4, 31],
  [31, 0, -1],
])('below row %i there are %i unread messages in channels', (lastVisible, count, index) => {
  const channels = Array.from(
    {length: 40},
    (_, place): UIInboxBigTeamRow => ({
      channel: {channelname: 'general', convID: `${place}`, isMuted: false, teamname: 'acme'},
      state: 2,
    })
  )
  const badgeMap = new Map([
    ['12', 1],
    ['20', 2],
    ['31', 4],
  ])
  expect(findUnreadBelow(channels, badgeMap, lastVisible)).toEqual({count, index})
})
