import type {
  UIInboxBigTeamRow,
  UIInboxLayout,
  UIInboxSmallTeamRow,
} from '@/constants/protocol/calls/chat-records'
import {UIInboxBigTeamRowTyp} from '@/constants/protocol/chat1/enums'
import logger from '@/engine/logger'
import type {RootState} from '@/reducers'
import {memoize, sameItems} from '@/util/memoize'

export const smallRowHeight = 64
export const bigRowHeight = 40
export const bigHeaderHeight = 32
export const floatingDivider = 48
export const dividerHeight = (showButton: boolean) => (showButton ? 68 : 44)

/** The layout's own records, which stay the same objects for as long as they say the same. */
export type InboxRowItem = UIInboxBigTeamRow | UIInboxSmallTeamRow | 'divider' | 'teamBuilder'

export const isSmall = (row?: InboxRowItem): row is UIInboxSmallTeamRow =>
  typeof row === 'object' && 'convID' in row

/** Rows of one type can take each other's place on the screen. */
export const getItemType = (row: InboxRowItem) => {
  if (typeof row === 'string') return row
  if (isSmall(row)) return 'small'
  return row.state === UIInboxBigTeamRowTyp.label ? 'bigHeader' : 'big'
}

export const getKey = (row: InboxRowItem) => {
  if (typeof row === 'string') return row
  if (isSmall(row)) return row.convID
  return row.state === UIInboxBigTeamRowTyp.label ? row.label.name : row.channel.convID
}

const isKnown = ({state}: UIInboxBigTeamRow) => {
  const known = state === UIInboxBigTeamRowTyp.label || state === UIInboxBigTeamRowTyp.channel
  if (!known) logger.error(`Unhandled row type ${state}`)
  return known
}

let lastRows: ReadonlyArray<InboxRowItem> = []

const makeRows = memoize((layout: UIInboxLayout | null, fewRows: number, isExpanded: boolean) => {
  const {bigTeams, smallTeams, totalSmallTeams = 0} = layout ?? {}
  const big = (bigTeams ?? []).filter(isKnown)
  const all = smallTeams ?? []
  const small = isExpanded || big.length === 0 ? all : all.slice(0, fewRows)
  const rows: Array<InboxRowItem> = [...small]
  if (big.length > 0 || all.length !== totalSmallTeams) rows.push('divider', ...big)
  if (small.length > 0) rows.push('teamBuilder')
  // The service sends a layout for every new message, and most change nothing here.
  if (!sameItems(lastRows, rows)) lastRows = rows
  return lastRows
})

/** What the inbox lists: small conversations, and below a divider the teams with channels. */
export const getInboxRows = ({chat2}: RootState) =>
  makeRows(chat2.inboxLayout, chat2.inboxNumSmallRows, chat2.smallTeamsExpanded)

/** Without teams below them there is no reason to hide conversations. */
export const getIsExpanded = ({chat2}: RootState) =>
  chat2.smallTeamsExpanded || !chat2.inboxLayout?.bigTeams?.length

type BadgeMap = RootState['chat2']['badgeMap']

const countSmall = memoize((rows: ReadonlyArray<InboxRowItem>, badgeMap: BadgeMap) => {
  const shown = rows.filter(isSmall)
  return {badges: shown.reduce((sum, {convID}) => sum + (badgeMap.get(convID) ?? 0), 0), rows: shown.length}
})

/** How many small conversations the inbox doesn't show, and how much news there is in them. */
export const getHidden = (state: RootState) => {
  const {badgeMap, inboxLayout, smallTeamBadgeCount} = state.chat2
  const shown = countSmall(getInboxRows(state), badgeMap)
  return {
    badges: Math.max(0, smallTeamBadgeCount - shown.badges),
    rows: Math.max(0, (inboxLayout?.totalSmallTeams ?? 0) - shown.rows),
  }
}

/** The news in channels below the last visible row, and the last of their rows. */
export const findUnreadBelow = (
  rows: ReadonlyArray<InboxRowItem>,
  badgeMap: BadgeMap,
  lastVisible: number
) => {
  const below = {count: 0, index: -1}
  // All channels stand at the end, below thousands of conversations.
  for (let index = rows.length - 1; lastVisible >= 0 && index > lastVisible; index--) {
    const row = rows[index]
    if (row === 'divider') break
    if (typeof row !== 'object' || isSmall(row) || row.state !== UIInboxBigTeamRowTyp.channel) continue
    const count = badgeMap.get(row.channel.convID) ?? 0
    if (count > 0 && below.count === 0) below.index = index
    below.count += count
  }
  return below
}
